import * as v from 'valibot';
import { maybeIdentifier, text } from './replyFields';

const downloadedCard = v.object({
  /** The number of the card. */
  beneficiaryId: maybeIdentifier,
  /** A PDF in Base64. */
  beneficiaryCard: text,
  /** False where the card did not come; the message says why. */
  status: v.nullish(v.boolean()),
  message: text,
});
export type DownloadedCard = v.InferOutput<typeof downloadedCard>;

export const cardsReply = v.object({ cards: v.nullish(v.array(downloadedCard)) });
export type CardsReply = v.InferOutput<typeof cardsReply>;

/** Anything but "Failed" is a success. */
export const deliveryReply = v.object({ success: v.unknown(), errormessage: text });
export type DeliveryReply = v.InferOutput<typeof deliveryReply>;
