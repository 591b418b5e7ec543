import { useMutation } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import type { ResultSheet } from '@/components/ResultSheet';
import { saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import type { RefreshFlag } from '@/Store/useRefreshFlag';
import { useStrings } from '@/Store/useStrings';
import { CallFailure } from '@/services/failures';
import { once } from '@/services/queries';
import type { EnrolmentReply } from '@/services/replies/enrolmentReplies';
import type { Maybe } from '@/settings/records';

/** What is said where the servers send no words. */
const wordless = {
  success: 'requestApproved',
  pending: 'requestSent',
  failure: 'requestNotAccepted',
} as const;

/** The outcome of a request. `pending`: it still needs approval. */
export type Outcome = keyof typeof wordless;

export function outcomeOf({ referenceId, autoApproved }: EnrolmentReply): Outcome {
  if (!referenceId) {
    return 'failure';
  }
  return autoApproved === 'Y' ? 'success' : 'pending';
}

export interface EnrolmentSteps<Given> {
  /** Fails where there is no answer: then nothing is told here, and the form stays. */
  send: (given: Given) => Promise<{ outcome: Outcome; message: Maybe<string> }>;
  /** The request is taken, and the person has read what follows. A refused one stays, to be corrected. */
  onEnrolled: () => void;
  /** Of the list that led here: its answer may be an old one from now on. */
  flag?: RefreshFlag | undefined;
}

interface Enrolment<Given> {
  submit: (given: Given) => void;
  isSending: boolean;
  result: ComponentProps<typeof ResultSheet>;
  /** Why the last try was refused, to be read again while it is mended. */
  refusal: string | undefined;
}

/** The end of every enrolment: its request, and what the person is told of it. */
export function useEnrolment<Given>({
  send,
  onEnrolled,
  flag,
}: EnrolmentSteps<Given>): Enrolment<Given> {
  const strings = useStrings();
  const [isTold, setIsTold] = useState(false);
  const { mutate, isPending, data, error } = useMutation({
    mutationFn: send,
    meta: { rejected: { title: 'Error' } },
    onSuccess: () => setIsTold(true),
    onSettled: (_answer, failure) => {
      // Without an answer the person may be enrolled all the same: the flag must be set then too.
      if (flag && !(failure instanceof CallFailure && failure.isVoid)) {
        store.dispatch(saveTogether({ [flag]: true }));
      }
    },
  });
  const message = data && (data.message || strings[wordless[data.outcome]]);
  const refused =
    error instanceof CallFailure && error.kind === 'refused' ? error.message : undefined;
  return {
    submit: once((given) => mutate(given)),
    isSending: isPending,
    result: {
      message: message ?? '',
      onClose: () => {
        setIsTold(false);
        if (data && data.outcome !== 'failure') {
          onEnrolled();
        }
      },
      open: isTold,
      outcome: data?.outcome,
    },
    refusal: data?.outcome === 'failure' && !isTold ? message : refused,
  };
}
