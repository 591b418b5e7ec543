/**
 * The words of an alert about an error that no server and no phone has caused. During development, such an error is
 * usually a mistake in the code. So the alert then shows its first line, and the console shows the whole error. A
 * released app says `released` instead.
 */
export function wordsFor(error: unknown, released: string): string {
  if (!__DEV__) {
    return released;
  }
  // biome-ignore lint/suspicious/noConsole: only the console can show where the error comes from
  console.error(error);
  return String(error).split('\n')[0] ?? '';
}
