import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { type RefreshFlag, useRefreshFlag } from '@/Store/useRefreshFlag';
import { CallFailure } from '@/services/failures';
import type { SearchCaptcha } from '@/services/replies/searchReplies';
import type { BenFamilyRecord } from '@/settings/records';
import type { CaptchaState } from './useCaptcha';

/** What was searched for, and the families that were found. */
export type Found<Wanted> = Wanted & {
  families: readonly BenFamilyRecord[];
  /** False if the search failed, or has to be made again. */
  isAnswer: boolean;
  /** The server's message, if it refused the search. It may say that there are no records. */
  refusal: string | undefined;
};

interface Options<Wanted> {
  captcha: CaptchaState;
  /** Searches for the families. Each search uses up its captcha, whatever the answer is. */
  find: (
    wanted: Wanted,
    typed: string,
    captcha: SearchCaptcha | undefined,
  ) => Promise<readonly BenFamilyRecord[]>;
  onFound?: (families: readonly BenFamilyRecord[], wanted: Wanted) => void;
  /** The flag that is raised when the same search has to be made again. */
  flag: RefreshFlag;
  /** Gives what to search for when a search is made again. If it is left out, that is the same as before. */
  again?: (found: Found<Wanted>) => Wanted;
}

const nothing = { families: [], isAnswer: false, refusal: undefined };
const searching = ['family search'];

/**
 * The server's message if it refused the search. An expired session is no refusal, because it says nothing about the
 * search.
 */
const refusalIn = (error: unknown): string | undefined =>
  error instanceof CallFailure && error.kind === 'refused' && !error.sessionExpired
    ? error.message
    : undefined;

/**
 * A search for families. Each search needs a new captcha. `CaptchaGate` asks for it if the search was not started from
 * the form.
 */
export function useGuardedSearch<Wanted extends object>({
  captcha,
  find,
  onFound,
  flag,
  again = (found) => found,
}: Options<Wanted>) {
  const queryClient = useQueryClient();
  const [result, setResult] = useState<Found<Wanted>>();
  /** The search that waits until its captcha is typed. */
  const [asked, ask] = useState<Wanted>();

  const { mutate, isPending: isSearching } = useMutation({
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

  /** Searches. A second press during a search does nothing, because it would use the same captcha again. */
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
    isSearching,
    proceed: () => asked && search(asked),
    forget: () => setResult(undefined),
  };
}
