/*
 * Takes a listed member through an e-KYC and then through the form that requests their card. The
 * exchange holds the identity, which is undefined until the e-KYC is accepted. Its arrival puts
 * the form in place of the cancel button and switches on the question before leaving. On sending,
 * the identity, the typed details and the match score go to enrol together.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactElement, useState } from 'react';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { useLeaveQuestion } from '@/components/useLeaveQuestion';
import { ExchangePanel } from '@/features/aadhaarExchange/ExchangePanel';
import { useAadhaarExchange } from '@/features/aadhaarExchange/useAadhaarExchange';
import { matchRequest } from '@/features/matchScore/rules';
import type { PersonDetails } from '@/features/memberDetails/rules';
import { useChosenCodes } from '@/Store/useChosenCodes';
import { useStrings } from '@/Store/useStrings';
import { yearIn } from '@/settings/dates';
import type { BenMemberRecord, Maybe } from '@/settings/records';
import { sessionStateCode } from '@/settings/schemes';
import { enrol } from './enrol';
import type { EnrolmentKind } from './enrolmentRequest';
import { MatchedForm } from './MatchedForm';
import { numberFor } from './rules';
import type { TimeSpent } from './timeSpent';

interface Props {
  /**
   * Used three times: as the purpose of the exchange, as input for numberFor, and as the
   * requestType that is sent.
   */
  kind: EnrolmentKind;
  member: BenMemberRecord;
  schemecode: Maybe<string>;
  /**
   * Its seconds are read anew at each send, after the score has been fetched.
   */
  time: TimeSpent;
  title: string;
  /** The text that stays above the form once the e-KYC is accepted. Without it nothing of the e-KYC stays there. */
  acceptedText?: string;
  onEnrolled: () => void;
}

/**
 * The steps from a member's Aadhaar number to the request for their card. Use a `key` that changes with the member, so
 * that nothing typed for one member is kept for the next.
 */
export function MemberEkyc({
  kind,
  member,
  schemecode,
  time,
  title,
  acceptedText,
  onEnrolled,
}: Props): ReactElement {
  const { cancel } = useStrings();
  const navigation = useNavigation();
  const chosen = useChosenCodes();
  // The member's year is read only on the first render. Later changes are merged into the former
  // state, so the form can pass just the fields that changed.
  const [person, setPerson] = useState<PersonDetails>({
    photo: '',
    relation: undefined,
    yearOfBirth: yearIn(member.dob),
  });
  // The fields from numberFor are spread last, so they win over any of the same name above.
  const exchange = useAadhaarExchange({
    subject: { member, purpose: kind },
    authType: 'EKYC',
    ...numberFor(kind, member),
  });
  const { identity } = exchange.state;
  // A hook has to run on every render, so the condition is passed as an argument and not put
  // around the call.
  useLeaveQuestion(identity !== undefined, 'leaveEnrolment', 'enrolmentLost');
  return (
    <>
      {(!identity || acceptedText) && (
        <Card title={title}>
          <ExchangePanel acceptedText={acceptedText} exchange={exchange} />
        </Card>
      )}
      {identity ? (
        <MatchedForm
          match={matchRequest(member, identity.reply, sessionStateCode(chosen, member.stateCode))}
          onEnrolled={onEnrolled}
          person={person}
          record={member}
          schemecode={schemecode}
          send={(details, score) =>
            enrol({ kind, member, identity, details, score, schemecode, seconds: time.seconds() })
          }
          setPerson={(change) => setPerson((former) => ({ ...former, ...change }))}
          time={time}
        />
      ) : (
        <Button kind="outline" onPress={() => navigation.goBack()} title={cancel} />
      )}
    </>
  );
}
