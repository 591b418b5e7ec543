import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchCaptcha } from '@/screens/beneficiary/OperatorDashboard/calls';
import type { CaptchaSubject } from '@/services/kwyx';
import type { SearchCaptcha } from '@/services/searchReplies';

const noPicture: SearchCaptcha = {};

/** The picture that guards the next search, and what somebody reads in it. */
export function useCaptcha() {
  const [captcha, setCaptcha] = useState<SearchCaptcha>();
  const [typed, type] = useState('');
  const { mutate, variables: subject } = useMutation({ mutationFn: fetchCaptcha });

  /** Gets another picture, for the same search unless told otherwise. */
  const get = (wanted: CaptchaSubject | undefined = subject): void => {
    if (wanted) {
      // Callbacks given here hear of the latest picture only.
      mutate(wanted, { onSuccess: setCaptcha, onError: () => setCaptcha(noPicture) });
    }
  };
  /** Each captcha serves one search. */
  const replace = (): void => {
    type('');
    get();
  };
  return { captcha, typed, type, get, replace };
}

export type CaptchaState = ReturnType<typeof useCaptcha>;
