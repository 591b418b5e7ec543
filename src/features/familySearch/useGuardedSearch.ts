import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { type RefreshFlag, useRefreshFlag } from '@/Store/useRefreshFlag';
import { CallFailure } from '@/services/failures';
import type { SearchCaptcha } from '@/services/replies/searchReplies';
import type { BenFamilyRecord } from '@/settings/records';
import type { CaptchaState } from './useCaptcha';

/** What was looked for, and what that has found. */
export type Found<Wanted> = Wanted & {
  families: readonly BenFamilyRecord[];
  /** False where the search failed, or has to be made again. */
  isAnswer: boolean;
  /** The server's own words, if it refused the search with any: perhaps that there are no records. */
  refusal: string | undefined;
};

interface Options<Wanted> {
  captcha: CaptchaState;
  /** Spends the captcha, whatever the answer. */
  find: (
    wanted: Wanted,
    typed: string,
    captcha: SearchCaptcha | undefined,
  ) => Promise<readonly BenFamilyRecord[]>;
  onFound?: (families: readonly BenFamilyRecord[], wanted: Wanted) => void;
  /** Has the same search made again. */
  flag: RefreshFlag;
  /** By what they are found now, if not as before. */
  again?: (found: Found<Wanted>) => Wanted;
}

const nothing = { families: [], isAnswer: false, refusal: undefined };
const searching = ['family search'];

/** An expired session says nothing about the search. */
const refusalIn = (error: unknown): string | undefined =>
  error instanceof CallFailure && error.kind === 'refused' && !error.sessionExpired
    ? error.message
    : undefined;

/** A search for families, each of which takes a captcha of its own. `CaptchaGate` asks for it where no form does. */
export function useGuardedSearch<Wanted extends object>({
  captcha,
  find,
  onFound,
  flag,
  again = (found) => found,
}: Options<Wanted>) {
  const queryClient = useQueryClient();
  const [result, setResult] = useState<Found<Wanted>>();
  /** Waits until the captcha is typed that it needs. */
  const [asked, ask] = useState<Wanted>();

  const { mutate } = useMutation({
    mutationKey: searching,
    mutationFn: (wanted: Wanted) =>
      find(wanted, captcha.typed, captcha.captcha).catch((error) => {
        if (error.kind !== 'offline') {
          setResult({ ...wanted, ...nothing, refusal: refusalIn(error) });
        }
        throw error;
      }),
    onSuccess: (families, wanted) => {
      setResult({ ...wanted, ...nothing, families, isAnswer: true });
      onFound?.(families, wanted);
      ask(undefined);
      captcha.replace();
    },
    onError: (error) => {
      ask(undefined);
      if (!(error instanceof CallFailure && error.isVoid)) {
        captcha.replace();
      }
    },
  });

  /** A second press while the first is on its way would spend the same captcha again. */
  const search = (wanted: Wanted): void => {
    if (queryClient.isMutating({ mutationKey: searching }) === 0) {
      mutate(wanted);
    }
  };

  useRefreshFlag(flag, () => {
    if (result) {
      setResult({ ...result, ...nothing });
      captcha.replace();
      ask(again(result));
    }
  });

  return {
    result,
    asked,
    ask,
    search,
    proceed: () => asked && search(asked),
    forget: () => setResult(undefined),
  };
}
