import { openPdf, printPdf, sharePdf } from '@/platform/documents';
import { saveFile } from '@/platform/files';
import type { DownloadedCard } from '@/services/cardReplies';
import { Obstacle } from '@/services/failures';
import { constants } from '@/settings/constants';

const folder = constants.App_Name;

/** A name may hold what would lead into another folder, or what the phone takes in no file's address. */
const fileName = (...parts: unknown[]): string =>
  `REVOZCard${parts.map((part) => part ?? '').join('')}.pdf`.replace(/[/\\|[\]]/g, '-');

const pdfOf = ({ beneficiaryCard }: DownloadedCard): string => beneficiaryCard ?? '';

/** What fails is told to the person, with the phone's own reason. */
async function orTell<Result>(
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

/** Each time in a new file, whose address it gives. */
export const saveCard = (card: DownloadedCard, name: string): Promise<string> =>
  orTell(
    () =>
      saveFile(
        folder,
        fileName(name, card.beneficiaryId, Date.now()),
        pdfOf(card),
        'application/pdf',
      ),
    (reason) => ['ERROR', `Sorry, the card could not be saved: ${reason}`],
  );

export const openCard = (uri: string): Promise<void> =>
  orTell(
    () => openPdf(uri),
    (reason) => ['Error', reason],
  );

export const printCard = (card: DownloadedCard): Promise<void> =>
  orTell(
    () => printPdf(folder, fileName(), pdfOf(card)),
    (reason) => ['ERROR', `Sorry, the card could not be printed: ${reason}`],
  );

export const shareCard = (card: DownloadedCard, name: string): Promise<void> =>
  orTell(
    () => sharePdf(folder, fileName(name, Date.now()), pdfOf(card), 'REVOZ Card'),
    (reason) => [`sharePdfBase64 Error => ${reason}`, ''],
  );
