import { useSyncExternalStore } from 'react';
import { openDialog } from '@/platform/dialog';

const open = new Map<string, Promise<number>>();
const watchers = new Set<() => void>();

function tell(): void {
  for (const watcher of watchers) {
    watcher();
  }
}

function watch(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}

/** Whether the person has something to read away first. */
export const useAlertOpen = (): boolean => useSyncExternalStore(watch, () => open.size > 0);

/**
 * Tells the person something and settles, with the place of the pressed button, once it is closed.
 * The same words again while they stand on the screen join the open alert: ten failed calls tell it once.
 */
export function showAlert(
  title: string,
  message: string,
  buttons: readonly string[] = ['Dismiss'],
): Promise<number> {
  const words = JSON.stringify([title, message, buttons]);
  const shown =
    open.get(words) ??
    openDialog(title, message, buttons).finally(() => {
      open.delete(words);
      tell();
    });
  open.set(words, shown);
  tell();
  return shown;
}
