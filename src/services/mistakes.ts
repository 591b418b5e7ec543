/** A difference between an answer and its description. It also holds the received value, which nobody may print. */
interface Difference {
  /** The way to the value: the names of fields, and the positions in lists. */
  path?: readonly (PropertyKey | { key: PropertyKey })[] | undefined;
  /** If the description allows several forms, these are the differences from each of them. */
  issues?: readonly Difference[] | undefined;
}

/** Shows a mistake to the developer. A released app prints nothing. */
export function printMistake(mistake: unknown): void {
  if (__DEV__) {
    // biome-ignore lint/suspicious/noConsole: only the console can show where the mistake is
    console.error(mistake);
  }
}

/**
 * The words of an alert about an error that no server and no phone has caused. During development, such an error is
 * usually a mistake in the code. So the alert then shows its first line, and the console shows the whole error. A
 * released app says `released` instead.
 */
export function wordsFor(error: unknown, released: string): string {
  printMistake(error);
  return __DEV__ ? (String(error).split('\n')[0] ?? '') : released;
}

/**
 * The names of the fields that differ, for example "members.name". Keys that begin with a digit are left out, because
 * they are positions in a list, or could be a person's number.
 */
function fieldsOf({ path = [], issues = [] }: Difference): string[] {
  const names = path
    .map((step) => String(typeof step === 'object' ? step.key : step))
    .filter((name) => !/^\d/.test(name));
  const inner = issues.flatMap(fieldsOf).filter(Boolean);
  return (inner.length === 0 ? [''] : inner).map((field) =>
    [...names, field].filter(Boolean).join('.'),
  );
}

/**
 * Tells the developer which call got an answer that the app can't read, and which fields are wrong. It prints no values,
 * and not the part of the address after the "?", because they may be a person's data.
 */
export function printUnreadable(path: string, differences: readonly Difference[] = []): void {
  const fields = new Set(differences.flatMap(fieldsOf).filter(Boolean));
  const place = fields.size === 0 ? 'the whole answer' : [...fields].join(', ');
  printMistake(`The answer to ${path.split('?')[0]} can't be read. Wrong: ${place}`);
}
