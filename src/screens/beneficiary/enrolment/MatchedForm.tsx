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
   * The person is a newcomer to the family. They live in the same state, and the screen has already asked for their
   * relation and year of birth.
   */
  isNewcomer?: boolean;
  /** A member of the family. Their family id, state and district are used for the enrolment. */
  record: BenMemberRecord;
  schemecode: Maybe<string>;
  /** The record of the person, to be compared with the accepted e-KYC. */
  match: MatchRequest;
  time: TimeSpent;
  send: (details: Details, score: number) => Promise<EnrolmentReply>;
}

/** The form for an enrolment whose approval depends on how well the e-KYC matches the person's record. */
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
