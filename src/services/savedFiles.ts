import { openFile } from '@/platform/documents';
import { Obstacle } from './failures';

/** What fails is told to the person, with the phone's own reason. */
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
 * A server's or a person's words may hold what would lead into another folder, or what the phone takes in no file's
 * address.
 */
export const safeName = (name: string): string => name.replace(/[/\\|[\]]/g, '-');

/** Opens a saved file in the phone's own reader. */
export const openSaved = (uri: string, mimeType = 'application/pdf'): Promise<void> =>
  orTell(
    () => openFile(uri, mimeType),
    (reason) => ['Error', reason],
  );
