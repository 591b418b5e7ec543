/*
 * Brings two authentications together: that of the family member who vouches, held by the card
 * family, and that of the newcomer, held here. CardFamilyView shows its children once the first is
 * accepted. The newcomer's details are then typed, and when none is missing, the second can start.
 * With both identities present, MatchedForm compares the typed details with the newcomer's e-KYC
 * and sends the enrolment.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactElement, useState } from 'react';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { MissingInfo, useMissing } from '@/components/fields/MissingInfo';
import { NextStep } from '@/components/NextStep';
import { askBeforeLeaving, useLeaveQuestion } from '@/components/useLeaveQuestion';
import { isUnused } from '@/features/aadhaarExchange/calls';
import { ExchangePanel } from '@/features/aadhaarExchange/ExchangePanel';
import { useAadhaarExchange } from '@/features/aadhaarExchange/useAadhaarExchange';
import { useStrings } from '@/Store/useStrings';
import { CardFamilyView } from '@/screens/beneficiary/cards/CardFamilyView';
import { useCardFamily } from '@/screens/beneficiary/cards/useCardFamily';
import { enrol } from '@/screens/beneficiary/enrolment/enrol';
import { MatchedForm } from '@/screens/beneficiary/enrolment/MatchedForm';
import { TimeBadge, useTimeSpent } from '@/screens/beneficiary/enrolment/timeSpent';
import type { TabProps } from '@/screens/beneficiary/OperatorActionView/tabProps';
import { startAgainAt } from '@/services/navigation';
import { NewcomerCard } from './NewcomerCard';
import { newcomerGaps, newcomerMatch, nothingTyped, type Typed } from './newcomer';

/** Adds a person to a family, after an approved member of the family has vouched for them. */
export function AddMemberTab({ member, schemecode, tab }: TabProps): ReactElement {
  const strings = useStrings();
  const navigation = useNavigation();
  const family = useCardFamily(member, {
    source: 'families',
    schemeCode: schemecode ?? '',
    purpose: 'A',
  });
  const { person } = family;
  const time = useTimeSpent(String(person?.uId));
  // The newcomer has no record yet, so this exchange runs under the record of the member who
  // vouches, and no sealed number is given. Until a member is picked it has no subject.
  const ekyc = useAadhaarExchange({
    subject: person && { member: person, purpose: 'A' },
    authType: 'EKYC',
    number: { entry: 'hidden', sealed: null },
    check: isUnused,
  });
  // The two identities must not be swapped: this one travels inside the newcomer's details, while
  // the newcomer's own is the identity that is enrolled and whose reply is compared.
  const vouchedBy = family.exchange.state.identity;
  const { identity } = ekyc.state;
  // One of the two identities is enough to make leaving a loss, so the question is asked from the
  // first one on.
  useLeaveQuestion(Boolean(vouchedBy || identity), 'leaveEnrolment', 'enrolmentLost');

  const [typed, setTyped] = useState(nothingTyped);
  // Merges into the latest state, not that of the render, so two changes in a row, such as a name
  // and then a gender, are both kept.
  const change = (part: Partial<Typed>): void => setTyped((former) => ({ ...former, ...part }));
  // Gaps hold back the newcomer's authentication. They are still passed on afterwards as
  // reminders, because MatchedForm can change the typed details too.
  const missing = useMissing(newcomerGaps, typed);

  // Another member has not vouched for the newcomer. If one is picked, both the member and the newcomer have to prove
  // again who they are, so the user is asked first.
  const pick = (place: number): void => {
    // A press on the member who is already picked changes nothing, so nobody is asked.
    if (place !== family.place) {
      askBeforeLeaving(() => family.pick(place));
    }
  };

  // The guarded pick replaces the one of the family, so both the member tabs and the dropdown in
  // CardFamilyView ask first.
  return (
    <>
      <TimeBadge time={time} />
      <CardFamilyView family={{ ...family, pick }} reason="adding a new family member" tab={tab}>
        <NextStep>
          <NewcomerCard
            change={change}
            schemecode={schemecode}
            stateCode={member.stateCode}
            typed={typed}
          />
        </NextStep>
        {person && vouchedBy && identity ? (
          <MatchedForm
            isNewcomer
            match={newcomerMatch(typed, person, identity.reply)}
            needsApproval
            onEnrolled={() => startAgainAt('DashboardScreen')}
            person={typed}
            record={person}
            reminders={missing}
            schemecode={schemecode}
            send={(details, score) =>
              enrol({
                kind: 'A',
                member: person,
                newcomer: { ...typed, vouchedBy },
                identity,
                details,
                score,
                schemecode,
                seconds: time.seconds(),
              })
            }
            setPerson={change}
            time={time}
          />
        ) : (
          <>
            {missing.length > 0 ? (
              <MissingInfo missing={missing} />
            ) : (
              <Card title="Authentication of New Member">
                <ExchangePanel exchange={ekyc} />
              </Card>
            )}
            <Button kind="outline" onPress={() => navigation.goBack()} title={strings.cancel} />
          </>
        )}
      </CardFamilyView>
    </>
  );
}
