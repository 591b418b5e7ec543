import type { ReactElement } from 'react';
import { SendButton, useMissing } from '@/components/fields/MissingInfo';
import { NextStep } from '@/components/NextStep';
import { ProblemBox } from '@/components/ProblemBox';
import { ResultSheet } from '@/components/ResultSheet';
import { useEnrolment } from '@/features/enrolment/useEnrolment';
import { addressGaps } from '@/features/memberDetails/rules';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { startAgainAt } from '@/services/navigation';
import { addressTitle } from './AddressCard';
import { enrolFamily, type FamilyToEnrol } from './enrolFamily';
import { FamilySection } from './family/FamilySection';
import { useFamily } from './family/useFamily';

/** The last step of the enrolment: the members of the family, and the button that sends the request. */
export function FamilyRequest(given: Omit<FamilyToEnrol, 'members'>): ReactElement {
  const strings = useStrings();
  const schemeCode = useAppState('selectedSchemeCode');
  const family = useFamily(given.record, given.identity.aadhaar);
  const ofAddress = useMissing(addressGaps, given.address).map((gap) => `${addressTitle}: ${gap}`);
  const { submit, isSending, result, refusal } = useEnrolment({
    send: (members: FamilyToEnrol['members']) => enrolFamily({ ...given, members }, schemeCode),
    onEnrolled: () => startAgainAt('DashboardScreen'),
  });
  return (
    <>
      <FamilySection family={family} />
      {refusal && (
        <NextStep>
          <ProblemBox text={refusal} />
        </NextStep>
      )}
      <SendButton
        disabled={isSending}
        missing={[...ofAddress, ...family.missing]}
        namesAll
        onPress={() => family.entries && submit(family.entries)}
        title={strings.submit}
      />
      <ResultSheet {...result} />
    </>
  );
}
