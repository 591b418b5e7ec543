import * as v from 'valibot';
import { maybeIdentifier } from './replyFields';

const amounts = v.object({
  balanceAmount: maybeIdentifier,
  policyTotalAmount: maybeIdentifier,
  /** Only the first one counts. */
  wallets: v.nullish(
    v.array(
      v.object({
        balanceamount: maybeIdentifier,
        consumedamount: maybeIdentifier,
        walletamount: maybeIdentifier,
      }),
    ),
  ),
});

/** What is left of a family's cover. A record without any of it tells nothing. */
export const walletDetails = v.pipe(
  amounts,
  v.check((reply) => Object.keys(reply).length > 0),
);
export type WalletDetails = v.InferOutput<typeof walletDetails>;
