import { useNavigation } from '@react-navigation/native';
import { type ReactElement, useState } from 'react';
import { MissingInfo } from '@/components/fields/MissingInfo';
import { isUnused } from '@/features/aadhaarExchange/calls';
import { ExchangePanel } from '@/features/aadhaarExchange/ExchangePanel';
import { useAadhaarExchange } from '@/features/aadhaarExchange/useAadhaarExchange';
import { EnrolmentForm } from '@/features/enrolment/EnrolmentForm';
import { Button } from '../../../components/Button';
import { Card } from '../../../components/Card';
import { useChosenCodes } from '../../../Store/useChosenCodes';
import { useStrings } from '../../../Store/useStrings';
import { startAgainAt } from '../../../services/navigation';
import { CardFamilyView } from '../cards/CardFamilyView';
import { useCardFamily } from '../cards/useCardFamily';
import { enrol } from '../enrolment/enrol';
import { TimeBadge, useTimeSpent } from '../enrolment/timeSpent';
import type { TabProps } from '../OperatorActionView/bodies';
import { NewcomerCard } from './NewcomerCard';
import { missingFor, newcomerMatch, nothingTyped, type Typed } from './newcomer';

/** Takes somebody into a family, once one of its approved members has vouched for them. */
export function AddMemberTab({ member, schemecode, tab }: TabProps): ReactElement {
  const strings = useStrings();
  const navigation = useNavigation();
  const chosen = useChosenCodes();
  const family = useCardFamily(member, {
    source: 'families',
    schemeCode: schemecode ?? '',
    purpose: 'A',
  });
  const { person } = family;
  const time = useTimeSpent(String(family.place));
  const ekyc = useAadhaarExchange({
    subject: person && { member: person, purpose: 'A' },
    authType: 'EKYC',
    number: { entry: 'hidden', sealed: null },
    check: isUnused,
  });
  const vouchedBy = family.exchange.state.identity;
  const { identity } = ekyc.state;

  const [typed, setTyped] = useState(nothingTyped);
  const change = (part: Partial<Typed>): void => setTyped((former) => ({ ...former, ...part }));
  const missing = missingFor(typed).map((key) => strings[key]);

  return (
    <>
      <TimeBadge time={time} />
      <CardFamilyView family={family} reason="adding a new family member" tab={tab}>
        <NewcomerCard
          change={change}
          schemecode={schemecode}
          stateCode={member.stateCode}
          typed={typed}
        />
        {person && vouchedBy && identity ? (
          <EnrolmentForm
            asksRelation={false}
            match={newcomerMatch(typed, person, identity.reply, chosen)}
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
              <MissingInfo reminders={missing} />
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
