/** The label of an entry: of a record the field that is named, of a text or number itself. */
export const labelOf = (entry: unknown, labelKey?: string): string =>
  String((labelKey === undefined ? entry : Object(entry)[labelKey]) ?? '');

/** One label of the servers' reads differently in the app. A search still goes by the stored one. */
export const relabelled = (label: string): string =>
  label === 'Discharge Information' ? 'Normal Discharge' : label;

function pattern(text: string): RegExp | undefined {
  try {
    return new RegExp(text);
  } catch {
    return undefined;
  }
}

/** Keeps what holds the search text or matches it as a pattern, whatever the case of its letters. */
export function matching<Entry>(
  entries: readonly Entry[],
  search: string,
  labelKey?: string,
): readonly Entry[] {
  const wanted = search.toLowerCase();
  if (wanted === '') {
    return entries;
  }
  const matches = pattern(wanted);
  return entries.filter((entry) => {
    const label = labelOf(entry, labelKey).toLowerCase();
    return label.includes(wanted) || matches?.test(label);
  });
}

export interface Choice {
  mode: unknown;
  isObjVal?: boolean | undefined;
  labelKey?: string | undefined;
  isShowValueAsMode?: boolean | undefined;
  placeholder?: string | undefined;
}

/** What a picker's field shows, and the label of the row to mark. */
export function shownChoice(choice: Choice, select: string) {
  const { mode, isObjVal, labelKey, isShowValueAsMode, placeholder } = choice;
  const asText = !isObjVal || isShowValueAsMode;
  const label = labelOf(mode, asText ? undefined : labelKey);
  if (label !== '' && label !== 'Select') {
    return { text: relabelled(label), marked: isObjVal && asText ? '' : label, none: false };
  }
  // A screen that says "Select" itself means the English word.
  const word = asText && label !== '' ? label : select;
  return { text: placeholder ?? word, marked: '', none: true };
}

/** The years of birth to choose from, the latest first. */
export const yearsOfBirth = (today = new Date()): number[] => {
  const latest = today.getFullYear();
  return Array.from({ length: latest - 1900 + 1 }, (_, before) => latest - before);
};
