import { useMutation } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import type { SearchCaptcha } from '@/services/replies/searchReplies';

/** Used in place of a captcha that could not be loaded. */
const noPicture: SearchCaptcha = { captcha: '', transactionid: '' };

/**
 * The captcha that the next search needs, and the text that the person has typed for it. `fetch` loads a captcha for a
 * search. If `first` is given, a captcha for this search is loaded at once.
 */
export function useCaptcha<Subject extends object>(
  fetch: (subject: Subject) => Promise<SearchCaptcha>,
  first?: Subject,
) {
  const [captcha, setCaptcha] = useState<SearchCaptcha>();
  const [typed, type] = useState('');
  const { mutate, variables: subject } = useMutation({ mutationFn: fetch });

  /** Loads another captcha. It is for the same search if no other one is given. */
  const get = (wanted: Subject | undefined = subject): void => {
    if (wanted) {
      // These callbacks are called only for the latest request, so an older picture never replaces a newer one.
      mutate(wanted, { onSuccess: setCaptcha, onError: () => setCaptcha(noPicture) });
    }
  };
  const begin = useEffectEvent(() => get(first));
  useEffect(() => begin(), []);
  /** Empties the field and loads another captcha, because each captcha is valid for one search only. */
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
    /** The picture could not be loaded. The person can't search before they have loaded another one. */
    hasNoPicture: captcha === noPicture,
  };
}

/** The captcha as the search and its components use it. Here `get` always loads one for the same search. */
export type CaptchaState = Omit<ReturnType<typeof useCaptcha>, 'get'> & { get: () => void };
