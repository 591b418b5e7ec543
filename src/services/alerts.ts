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

/** Whether an alert is open. */
export const useAlertOpen = (): boolean => useSyncExternalStore(watch, () => open.size > 0);

/**
 * Shows an alert, and gives the place of the pressed button when the alert is closed. If an alert with the same words
 * is already open, no second one opens, so that ten failed calls show only one.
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
