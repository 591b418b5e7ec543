import { useNavigation } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { type ComponentProps, type ReactElement, useState } from 'react';
import { ResultSheet } from '@/components/ResultSheet';
import { MatchCard } from '@/features/matchScore/MatchCard';
import { fetchMatchScore, useMatchScore } from '@/features/matchScore/useMatchScore';
import { MemberDetails } from '@/features/memberDetails/MemberDetails';
import type { Details } from '@/features/memberDetails/rules';
import type { TimeSpent } from '@/screens/beneficiary/enrolment/timeSpent';
import type { EnrolmentReply } from '@/services/enrolmentReplies';
import type { MatchRequest } from '@/services/kwyx';
import { once } from '@/services/queries';

type Form = Omit<
  ComponentProps<typeof MemberDetails>,
  'isSending' | 'onSubmit' | 'onCancel' | 'children'
>;

interface Props extends Form {
  /** Whom the list has, to be compared with the accepted e-KYC. */
  match: MatchRequest;
  time: TimeSpent;
  send: (details: Details, score: number) => Promise<EnrolmentReply>;
  /** The request is taken, and the person has read what follows. */
  onEnrolled: () => void;
}

/** What follows an accepted e-KYC: the match, the rest of the details, the request and what has become of it. */
export function EnrolmentForm({ match, time, send, onEnrolled, ...form }: Props): ReactElement {
  const navigation = useNavigation();
  const score = useMatchScore(match);
  const [isTold, setIsTold] = useState(false);
  const { mutate, isPending, data } = useMutation({
    mutationFn: async (details: Details) => send(details, await fetchMatchScore(match)),
    meta: { rejected: { title: 'Error' } },
    onSuccess: ({ referenceId }) => {
      if (referenceId) {
        time.stop();
      }
      setIsTold(true);
    },
  });
  return (
    <>
      <MemberDetails
        {...form}
        isSending={isPending}
        onCancel={() => navigation.goBack()}
        onSubmit={once((details) => mutate(details))}
      >
        <MatchCard name={match.nameby} score={score} />
      </MemberDetails>
      <ResultSheet
        message={data?.message ?? ''}
        onClose={() => {
          setIsTold(false);
          if (data?.referenceId) {
            onEnrolled();
          }
        }}
        open={isTold}
        outcome={data && outcomeOf(data)}
      />
    </>
  );
}

function outcomeOf({ referenceId, autoApproved }: EnrolmentReply) {
  if (!referenceId) {
    return 'failure';
  }
  return autoApproved === 'Y' ? 'success' : 'pending';
}
