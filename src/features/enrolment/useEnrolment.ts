import { useMutation } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import type { ResultSheet } from '@/components/ResultSheet';
import { useStrings } from '@/Store/useStrings';
import type { EnrolmentReply } from '@/services/enrolmentReplies';
import { once } from '@/services/queries';
import type { Maybe } from '@/settings/records';

/** What is said where the servers send no words. */
const wordless = {
  success: 'requestApproved',
  pending: 'requestSent',
  failure: 'requestNotAccepted',
} as const;

/** What has become of a request. `pending`: somebody has to approve it. */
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
  /** The person has read what has become of it. `message`: the servers' own words. */
  onRead: (outcome: Outcome, message: Maybe<string>) => void;
}

interface Enrolment<Given> {
  submit: (given: Given) => void;
  isSending: boolean;
  result: ComponentProps<typeof ResultSheet>;
}

/** The end of every enrolment: its request, and what the person is told of it. */
export function useEnrolment<Given>({ send, onRead }: EnrolmentSteps<Given>): Enrolment<Given> {
  const strings = useStrings();
  const [isTold, setIsTold] = useState(false);
  const { mutate, isPending, data } = useMutation({
    mutationFn: send,
    meta: { rejected: { title: 'Error' } },
    onSuccess: () => setIsTold(true),
  });
  return {
    submit: once((given) => mutate(given)),
    isSending: isPending,
    result: {
      message: data ? data.message || strings[wordless[data.outcome]] : '',
      onClose: () => {
        setIsTold(false);
        if (data) {
          onRead(data.outcome, data.message);
        }
      },
      open: isTold,
      outcome: data?.outcome,
    },
  };
}
