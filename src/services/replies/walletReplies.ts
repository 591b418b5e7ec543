import * as v from 'valibot';
import { list, maybeIdentifier, recordOrWords } from './replyFields';

/** What is left of a family's cover. */
const details = v.object({
  balanceAmount: maybeIdentifier,
  policyTotalAmount: maybeIdentifier,
  /** Only the first wallet counts. */
  wallets: list(
    v.object({
      balanceamount: maybeIdentifier,
      consumedamount: maybeIdentifier,
      walletamount: maybeIdentifier,
    }),
  ),
});
export type WalletDetails = v.InferOutput<typeof details>;
export const walletDetails = recordOrWords(details);
