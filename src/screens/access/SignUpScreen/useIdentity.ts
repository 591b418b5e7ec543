import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import type { Gap } from '@/components/fields/MissingInfo';
import { useSentCode } from '@/components/fields/useSentCode';
import { aadhaar } from '@/screens/access/accounts/provenKinds';
import { granted, withoutSession } from '@/screens/access/accounts/refusals';
import { codeSent } from '@/services/codes';
import { drux } from '@/services/drux';
import { once } from '@/services/queries';
import type { EkycRecord } from '@/services/replies/accountReplies';
import type { CodeReply } from '@/services/replies/mobileReplies';
import type { Identifier, Maybe } from '@/settings/records';

/** A new user whose identity is proven. */
export interface Newcomer {
  /** The id of the sign-up. */
  transactionid: Maybe<Identifier>;
  ekyc: EkycRecord;
}

/** The modes of an e-KYC. The first one means that none is chosen. */
export const ekycModes = ['Select', 'Aadhar OTP'] as const;
const [none, byCode] = ekycModes;

const emptyForm = {
  number: '',
  /** DRUX has no account with this Aadhaar number yet. */
  isAccepted: false,
  mode: none as (typeof ekycModes)[number],
  isAsked: false,
  hasConsent: false,
};

export function useIdentity(onProven: (newcomer: Newcomer) => void) {
  const [form, setForm] = useState(emptyForm);
  const change = (part: Partial<typeof emptyForm>): void => setForm((now) => ({ ...now, ...part }));
  const { number: aadharnumber, hasConsent } = form;

  const { mutate: validate } = useMutation({
    mutationFn: async () => {
      const answer = await drux.aadhaarCheck({ aadharnumber });
      return granted(typeof answer === 'string' ? { message: answer } : answer);
    },
    meta: withoutSession,
    onSuccess: () => change({ isAccepted: true }),
  });

  const code = useSentCode({
    send: async () =>
      codeSent(
        await drux.aadhaarVerify({
          aadharnumber,
          aadharconsent: hasConsent ? 'Y' : 'N',
          authModes: 'sendAadharOtp',
        }),
      ),
    verify: async (token, { transactionid }: CodeReply) => {
      const authModes = 'verifyAadharOtpEkyc';
      const ekyc = await drux.aadhaarVerifyOTP({ transactionid, token, authModes });
      return granted(ekyc, Boolean(ekyc.name));
    },
    onProven: (ekyc, { transactionid }) => onProven({ transactionid, ekyc }),
    meta: withoutSession,
  });

  return {
    form,
    code,
    change,
    validate: once(() => validate()),
    chooseMode: (mode: typeof form.mode) => change({ mode, isAsked: mode === byCode }),
    allow: (): void => {
      change({ isAsked: false });
      code.ask();
    },
    /** Empties the form. The consent and the code go too, so that the next person can't use them. */
    clear: (): void => {
      setForm(emptyForm);
      code.forget();
    },
  };
}

type Identity = ReturnType<typeof useIdentity>;

export const identityGaps: readonly Gap<Identity>[] = [
  ['typeAadhaarNumber', ({ form }) => !aadhaar.isValid(form.number)],
  ['pressValidate', ({ form }) => !form.isAccepted],
  ['chooseEkycMode', ({ code }) => !code.sent],
  // This gap stays until the end: the last digit of the code opens the next page.
  ['typeOTP', () => true],
];
