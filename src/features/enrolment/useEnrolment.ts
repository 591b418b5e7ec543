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

/** The texts for answers that have no message. */
const wordless = {
  success: 'requestApproved',
  pending: 'requestSent',
  failure: 'requestNotAccepted',
} as const;

/** The outcome of a request. With `pending` it still needs approval. */
export type Outcome = keyof typeof wordless;

export function outcomeOf({ referenceId, autoApproved }: EnrolmentReply): Outcome {
  if (!referenceId) {
    return 'failure';
  }
  return autoApproved === 'Y' ? 'success' : 'pending';
}

export interface EnrolmentSteps<Given> {
  /** Sends the request. It fails if no answer comes. The form then stays, and the usual alert tells the person. */
  send: (given: Given) => Promise<{ outcome: Outcome; message: Maybe<string> }>;
  /**
   * Called when the request was accepted and the person has closed the message. After a refusal the form stays, so that
   * it can be corrected.
   */
  onEnrolled: () => void;
  /**
   * The flag of the list that led to this form. It is raised after the request, because the list may then be outdated.
   */
  flag?: RefreshFlag | undefined;
}

interface Enrolment<Given> {
  submit: (given: Given) => void;
  isSending: boolean;
  result: ComponentProps<typeof ResultSheet>;
  /** Why the last try was refused. The person can read it while they correct the form. */
  refusal: string | undefined;
}

/** The last step of every enrolment: it sends the request and tells the person the result. */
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
      // The person may be enrolled even if no answer came, so the flag is raised then too.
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
