/** The label of an entry. It is the field `labelKey` of a record, or else the text or number itself. */
export const labelOf = (entry: unknown, labelKey?: string): string =>
  String((labelKey === undefined ? entry : Object(entry)[labelKey]) ?? '');

/** The app shows one of the servers' labels with other words. A search still looks for the words of the servers. */
export const relabelled = (label: string): string =>
  label === 'Discharge Information' ? 'Normal Discharge' : label;

function pattern(text: string): RegExp | undefined {
  try {
    return new RegExp(text);
  } catch {
    return undefined;
  }
}

/**
 * The entries whose label contains the search text or matches it as a pattern. Small and capital letters are the same.
 */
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

/** The text that a picker shows, and the label of the row that is marked in its list. */
export function shownChoice(choice: Choice, select: string) {
  const { mode, isObjVal, labelKey, isShowValueAsMode, placeholder } = choice;
  const asText = !isObjVal || isShowValueAsMode;
  const label = labelOf(mode, asText ? undefined : labelKey);
  if (label !== '' && label !== 'Select') {
    return { text: relabelled(label), marked: isObjVal && asText ? '' : label, none: false };
  }
  // If a screen passes "Select" itself, it is shown in English in every language.
  const word = asText && label !== '' ? label : select;
  return { text: placeholder ?? word, marked: '', none: true };
}

/** The years of birth to choose from, the latest first. */
export const yearsOfBirth = (today = new Date()): number[] => {
  const latest = today.getFullYear();
  return Array.from({ length: latest - 1900 + 1 }, (_, before) => latest - before);
};
