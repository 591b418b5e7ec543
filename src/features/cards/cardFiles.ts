import { printPdf, sharePdf } from '@/platform/documents';
import { saveFile } from '@/platform/files';
import type { DownloadedCard } from '@/services/replies/cardReplies';
import { orTell, safeName } from '@/services/savedFiles';
import { constants } from '@/settings/constants';
import type { Maybe } from '@/settings/records';

const folder = constants.App_Name;

const fileName = (...parts: unknown[]): string =>
  safeName(`REVOZCard${parts.map((part) => part ?? '').join('')}.pdf`);

const isReady = ({ status }: DownloadedCard): boolean => String(status) === 'true';

/** Whether a card has come. A server may call a card ready and still leave out its file. */
export const hasCome = (card: DownloadedCard): boolean =>
  isReady(card) && Boolean(card.beneficiaryCard);

/**
 * The server's reason why it has no card. There is none if the server called the card ready and only left out its file.
 */
export const whyMissing = (card: DownloadedCard): Maybe<string> =>
  isReady(card) ? undefined : card.message;

const pdfOf = ({ beneficiaryCard }: DownloadedCard): string => beneficiaryCard ?? '';

/** Saves a card as a new file each time, and gives the address of this file. */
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
