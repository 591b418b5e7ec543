/*
 * Takes a listed senior citizen from the record in the route to the enrolment form.
 * useListedMember completes the details of the record, and the page isn't ready while one of them
 * is missing. The e-KYC runs beside this in useSeniorEkyc; the form appears once that hook
 * supplies the senior, and gets the completed details together with the raw record.
 */
import type { ReactElement } from 'react';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { MissingInfo, useMissing } from '@/components/fields/MissingInfo';
import { ResultSheet } from '@/components/ResultSheet';
import { useStates } from '@/features/area/useAreaLists';
import { useStrings } from '@/Store/useStrings';
import { SeniorPage } from '@/screens/senior/enrolment/SeniorPage';
import { useSeniorEkyc } from '@/screens/senior/enrolment/useSeniorEkyc';
import { ListedForm } from './ListedForm';
import { ListedMemberCard } from './ListedMemberCard';
import { filledGaps, useListedMember } from './useListedMember';

/** Enrols a senior citizen who is on a list of the scheme. */
export function EnrollmentForExistingBen({
  navigation,
  route,
}: ScreenProps<'EnrollmentForExistingBen'>): ReactElement {
  const { Beninfo: member } = route.params;
  const strings = useStrings();
  const listed = useListedMember(member);
  // Looks at the completed details, not at the raw record, so a gap that useListedMember has
  // closed no longer counts.
  const missing = useMissing(filledGaps, listed.filled);
  // Undefined until a state with this code is loaded; the header shows '00' then.
  const home = useStates().items.find(({ code }) => code === String(member.stateCode));
  const ekyc = useSeniorEkyc({
    place: member,
    number: { entry: 'masked', sealed: member.aadharId },
  });
  // Gaps hold the page back even while the relations load and MissingInfo is still hidden.
  return (
    <SeniorPage
      ekyc={ekyc}
      head={
        <>
          <AppText accessibilityRole="header" strong>
            {`${strings.enrollmentforRevozSenvoria}(${home?.name ?? '00'})`}
          </AppText>
          <ListedMemberCard {...listed} isProven={ekyc.exchange.state.step === 'accepted'} />
          {/* Before the relations are loaded, nobody can tell whether that of the record is valid. */}
          {!listed.relations.isLoading && <MissingInfo missing={missing} />}
        </>
      }
      isReady={missing.length === 0}
      name={listed.filled.name}
      navigation={navigation}
    >
      <ResultSheet
        message="e-KYC Successful. You are eligible for REVOZ 70 years or more Scheme. Click OK to continue."
        onClose={ekyc.agree}
        open={ekyc.isAsked}
      />
      {ekyc.senior && <ListedForm {...ekyc.senior} filled={listed.filled} member={member} />}
    </SeniorPage>
  );
}
