/*
 * Shows the time spent and the member's card above an e-KYC of kind "L", and restarts at the
 * dashboard once that is accepted, where `EkycTab` merely pops the screen.
 */
import type { ReactElement } from 'react';
import { MainBenCard } from '@/features/member/MainBenCard';
import { useStrings } from '@/Store/useStrings';
import { MemberEkyc } from '@/screens/beneficiary/enrolment/MemberEkyc';
import { TimeBadge, useTimeSpent } from '@/screens/beneficiary/enrolment/timeSpent';
import { startAgainAt } from '@/services/navigation';
import type { TabProps } from './tabProps';

/** Gives a card the Aadhaar number that it lacks. */
export function LinkTab({ member, schemecode, tab }: TabProps): ReactElement {
  const strings = useStrings();
  // The place isn't added to the tab here, because this tab offers no other member to pick.
  const time = useTimeSpent(tab);
  return (
    <>
      <TimeBadge time={time} />
      <MainBenCard item={member} />
      <MemberEkyc
        acceptedText={`Authenticated by ${member.name ?? ''} for linking Aadhaar.`}
        kind="L"
        member={member}
        onEnrolled={() => startAgainAt('DashboardScreen')}
        schemecode={schemecode}
        time={time}
        title={strings.authentication}
      />
    </>
  );
}
