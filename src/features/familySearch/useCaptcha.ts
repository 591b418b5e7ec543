import { useMutation } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import type { SearchCaptcha } from '@/services/replies/searchReplies';

/** Stands for a picture that could not be had. */
const noPicture: SearchCaptcha = { captcha: '', transactionid: '' };

/**
 * The picture that guards the next search, and the text typed for it. `fetch` gets one for a search; the first comes
 * by itself where `first` says what it is for.
 */
export function useCaptcha<Subject extends object>(
  fetch: (subject: Subject) => Promise<SearchCaptcha>,
  first?: Subject,
) {
  const [captcha, setCaptcha] = useState<SearchCaptcha>();
  const [typed, type] = useState('');
  const { mutate, variables: subject } = useMutation({ mutationFn: fetch });

  /** Gets another picture, for the same search unless told otherwise. */
  const get = (wanted: Subject | undefined = subject): void => {
    if (wanted) {
      // Callbacks given here hear of the latest picture only.
      mutate(wanted, { onSuccess: setCaptcha, onError: () => setCaptcha(noPicture) });
    }
  };
  const begin = useEffectEvent(() => get(first));
  useEffect(() => begin(), []);
  /** Each captcha serves one search. */
  const replace = (): void => {
    type('');
    get();
  };
  return {
    captcha,
    typed,
    type,
    get,
    replace,
    /** Nothing can be searched before there is another picture. */
    hasNoPicture: captcha === noPicture,
  };
}

/** What is drawn of it. */
export type CaptchaState = Omit<ReturnType<typeof useCaptcha>, 'get'> & { get: () => void };
