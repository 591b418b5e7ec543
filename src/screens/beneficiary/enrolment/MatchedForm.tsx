import type { ComponentProps, ReactElement } from 'react';
import { EnrolmentForm } from '@/features/enrolment/EnrolmentForm';
import { outcomeOf } from '@/features/enrolment/useEnrolment';
import { MatchCard } from '@/features/matchScore/MatchCard';
import { fetchMatchScore, useMatchScore } from '@/features/matchScore/useMatchScore';
import type { Details } from '@/features/memberDetails/rules';
import type { MatchRequest } from '@/services/kwyx';
import type { EnrolmentReply } from '@/services/replies/enrolmentReplies';
import type { BenMemberRecord, Maybe } from '@/settings/records';
import type { TimeSpent } from './timeSpent';

interface Props
  extends Pick<
      ComponentProps<typeof EnrolmentForm>,
      'person' | 'setPerson' | 'reminders' | 'onEnrolled'
    >,
    Pick<ComponentProps<typeof MatchCard>, 'needsApproval'> {
  /**
   * The person joins the family. They live where it does, and the screen has asked for their relation and year of
   * birth before.
   */
  isNewcomer?: boolean;
  /** A member of the family, whose id, state and district the enrolment takes over. */
  record: BenMemberRecord;
  schemecode: Maybe<string>;
  /** Whom the list has, to be compared with the accepted e-KYC. */
  match: MatchRequest;
  time: TimeSpent;
  send: (details: Details, score: number) => Promise<EnrolmentReply>;
}

/** An enrolment that is judged by how well the e-KYC fits the list. */
export function MatchedForm({
  isNewcomer = false,
  record,
  schemecode,
  match,
  needsApproval,
  time,
  send,
  ...form
}: Props): ReactElement {
  const shown = useMatchScore(match);
  return (
    <EnrolmentForm
      {...form}
      asksRelation={!isNewcomer}
      flag="refreshSearch"
      home={{ ...record, isFixed: isNewcomer }}
      phone={{ limit: { familyid: record.familyId, schemecd: schemecode } }}
      send={async (details) => {
        const reply = await send(details, await fetchMatchScore(match));
        if (reply.referenceId) {
          time.stop();
        }
        return { outcome: outcomeOf(reply), message: reply.message };
      }}
    >
      <MatchCard match={shown} name={match.nameby} needsApproval={needsApproval} />
    </EnrolmentForm>
  );
}
