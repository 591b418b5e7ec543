import { openFile } from '@/platform/documents';
import { Obstacle } from './failures';

/** Does something with a file. If this fails, an alert gives the phone's own reason. */
export async function orTell<Result>(
  work: () => Promise<Result>,
  alert: (reason: string) => [title: string, message: string],
): Promise<Result> {
  try {
    return await work();
  } catch (error) {
    throw new Obstacle(...alert(error instanceof Error ? error.message : String(error)), {
      button: 'Ok',
    });
  }
}

/**
 * Makes a name safe for a file. A server or a person may have used characters that lead into another folder, or that
 * the phone doesn't allow in a file's address.
 */
export const safeName = (name: string): string => name.replace(/[/\\|[\]]/g, '-');

/** Opens a saved file in the phone's app for such files. */
export const openSaved = (uri: string, mimeType = 'application/pdf'): Promise<void> =>
  orTell(
    () => openFile(uri, mimeType),
    (reason) => ['Error', reason],
  );
