/*
 * Connects the member form to the enrolment hook. Submitted details go to `send`; an answer opens
 * the sheet, and a refusal returns to the form, which stays mounted throughout.
 */
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps, ReactElement } from 'react';
import { ResultSheet } from '@/components/ResultSheet';
import { MemberDetails } from '@/features/memberDetails/MemberDetails';
import type { Details } from '@/features/memberDetails/rules';
import { type EnrolmentSteps, useEnrolment } from './useEnrolment';

interface Props
  extends EnrolmentSteps<Details>,
    Omit<ComponentProps<typeof MemberDetails>, 'isSending' | 'onSubmit' | 'onCancel' | 'refusal'> {}

/** The form after an accepted e-KYC. It asks for the other details, sends the request and shows its result. */
export function EnrolmentForm({ send, onEnrolled, flag, ...form }: Props): ReactElement {
  const navigation = useNavigation();
  // `sending` holds `isSending` and `refusal`. The props type omits both, so callers can't set
  // what the hook decides.
  const { result, submit, ...sending } = useEnrolment({ send, onEnrolled, flag });
  return (
    <>
      <MemberDetails
        {...form}
        {...sending}
        onCancel={() => navigation.goBack()}
        onSubmit={submit}
      />
      <ResultSheet {...result} />
    </>
  );
}
