import { useState } from 'react';
import type { Gap } from '@/components/fields/MissingInfo';
import { useSentCode } from '@/components/fields/useSentCode';
import { drux } from '@/services/drux';
import type { Identifier, Maybe } from '@/settings/records';
import { mobile } from './provenKinds';
import { codeSent, granted, withoutSession } from './refusals';

interface Options {
  /** Of the sign-up, or of the login for which a password was forgotten. */
  transactionid: Maybe<Identifier>;
  isForgotten: boolean;
}

/** A mobile number, and the code that proves whose it is. */
export function useAccountMobile({ transactionid, isForgotten }: Options) {
  const [number, setNumber] = useState('');
  const [isProven, setIsProven] = useState(false);
  const code = useSentCode({
    send: async () => {
      const reply = await drux.mobileCheck({
        transactionid,
        mobileNumber: number,
        forgotPasswordflag: isForgotten ? 'true' : '',
      });
      // A code for a forgotten password belongs to the login: it is on its way whatever is answered.
      return isForgotten ? reply : codeSent(reply);
    },
    verify: async (mobileotp, sent) =>
      granted(
        await drux.verifyMobileOTP({
          transactionid: isForgotten ? transactionid : sent.transactionid,
          mobileotp,
        }),
      ),
    onProven: () => setIsProven(true),
    meta: withoutSession,
  });
  return {
    number,
    isProven,
    code,
    /** A code proves the number that it was sent to, and no other. */
    change: (typed: string): void => {
      setNumber(typed);
      setIsProven(false);
      code.forget();
    },
  };
}

export type AccountMobile = ReturnType<typeof useAccountMobile>;

export const mobileGaps: readonly Gap<{ mobile: AccountMobile }>[] = [
  ['typeMobileNumber', ({ mobile: { number } }) => !mobile.isValid(number)],
  ['verifyMobileNumber', ({ mobile: { code } }) => !code.sent],
  ['typeOTP', ({ mobile: { isProven } }) => !isProven],
];
