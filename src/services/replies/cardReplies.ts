import * as v from 'valibot';
import { flag, list, maybeIdentifier, maybeRecord, recordOrWords, text } from './replyFields';

const downloadedCard = v.object({
  /** The number of the card. */
  beneficiaryId: maybeIdentifier,
  /** A PDF in Base64. */
  beneficiaryCard: text,
  /** False if the server could not give the card. The message says why. */
  status: flag,
  message: text,
});
export type DownloadedCard = v.InferOutput<typeof downloadedCard>;

const cards = v.object({ cards: list(downloadedCard) });
export type CardsReply = v.InferOutput<typeof cards>;
export const cardsReply = maybeRecord(cards);

/** The delivery has failed only if `success` is "Failed". */
const delivery = v.object({ success: v.optional(v.unknown()), errormessage: text });
export type DeliveryReply = v.InferOutput<typeof delivery>;
export const deliveryReply = recordOrWords(delivery);
