import { useState } from 'react';
import { useSentCode } from '@/components/fields/useSentCode';
import { codeSent, granted, withoutSession } from '@/screens/hospital/case/forms/answers';
import { drux } from '../../../services/drux';
import type { Identifier, Maybe } from '../../../settings/records';
import type { Step } from './steps';
import { mobile } from './things';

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
    send: async () =>
      codeSent(
        await drux.mobileCheck({
          transactionid,
          mobileNumber: number,
          forgotPasswordflag: isForgotten ? 'true' : '',
        }),
      ),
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

export const mobileSteps: readonly Step<{ mobile: AccountMobile }>[] = [
  {
    isDone: ({ mobile: { number } }) => mobile.isValid(number),
    hint: ['Type your mobile number', 'अपना मोबाइल नंबर लिखें', 'तुमचा मोबाईल क्रमांक लिहा'],
  },
  {
    isDone: ({ mobile: { code } }) => code.sent !== undefined,
    hint: [
      'Press “VERIFY” beside the mobile number',
      'मोबाइल नंबर के पास “VERIFY” दबाएं',
      'मोबाईल क्रमांकाजवळ “VERIFY” दाबा',
    ],
  },
  {
    isDone: ({ mobile: { isProven } }) => isProven,
    hint: ['Type the 6 digits of the OTP', 'ओटीपी के 6 अंक लिखें', 'ओटीपीचे 6 अंक लिहा'],
  },
];
