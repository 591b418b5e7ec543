/*
 * Shows the time spent, a picker for the family, the member's card, and then either the e-KYC or
 * the reason why there is none. Picking another member first goes through `askBeforeLeaving`, and
 * `pick` then decides which tab and refusal come back as props. A successful enrolment pops the
 * screen, while a refusal leaves only a button that goes back.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { EmptyState } from '@/components/EmptyState';
import { askBeforeLeaving } from '@/components/useLeaveQuestion';
import { FamilyTabbedView } from '@/features/member/FamilyTabbedView';
import { MainBenCard } from '@/features/member/MainBenCard';
import { refusals } from '@/features/member/refusals';
import { useStrings } from '@/Store/useStrings';
import { MemberEkyc } from '@/screens/beneficiary/enrolment/MemberEkyc';
import { TimeBadge, useTimeSpent } from '@/screens/beneficiary/enrolment/timeSpent';
import { capitalizeString } from '@/settings/helpers';
import type { TabProps } from './tabProps';

/**
 * The tab for the e-KYC of a member, whether it is their first one or a repeated one. Above it the user can pick
 * another member of the family.
 */
export function EkycTab({
  member,
  family,
  place,
  pick,
  refusal,
  schemecode,
  tab,
}: TabProps): ReactElement {
  const strings = useStrings();
  const navigation = useNavigation();
  // Tab and place together name one e-KYC, such as "Redo e-KYC 1". As the `key` of `MemberEkyc` it
  // makes React mount a new one for another member, so no half-finished state passes from one
  // person to the next.
  const person = `${tab} ${place}`;
  const time = useTimeSpent(person);
  const isFirst = tab === 'e-KYC';
  return (
    <>
      <TimeBadge time={time} />
      {place >= 0 && (
        <FamilyTabbedView
          currentTabIndex={place}
          enableScroll
          setCurrentTabIndex={(other) => other !== place && askBeforeLeaving(() => pick(other))}
          tabList={family}
        />
      )}
      <MainBenCard item={member} />
      {refusal ? (
        <>
          <EmptyState icon="info" text={refusals[refusal][1]} />
          <Button kind="outline" onPress={() => navigation.goBack()} title={strings.cancel} />
        </>
      ) : (
        <MemberEkyc
          key={person}
          kind={isFirst ? 'N' : 'R'}
          member={member}
          onEnrolled={() => navigation.dispatch(StackActions.pop())}
          schemecode={schemecode}
          time={time}
          title={`${isFirst ? strings.ekyc : strings.redoEkyc} - ${capitalizeString(member.name) || 'NA'}`}
        />
      )}
    </>
  );
}
