import { useState } from 'react';
import type { Gap } from '@/components/fields/MissingInfo';
import { useSentCode } from '@/components/fields/useSentCode';
import { codeSent } from '@/services/codes';
import { drux } from '@/services/drux';
import type { Identifier, Maybe } from '@/settings/records';
import { mobile } from './provenKinds';
import { granted, withoutSession } from './refusals';

interface Options {
  /** The id of the sign-up, or of the login during which the user forgot the password. */
  transactionid: Maybe<Identifier>;
  isForgotten: boolean;
}

/** A mobile number, and the code that proves that it belongs to the user. */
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
      // For a forgotten password the code belongs to the login, so the answer needs no transaction id of its own.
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
    /** Changes the number. The old code is forgotten, because it proves only the old number. */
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
