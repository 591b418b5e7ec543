import { useNavigation } from '@react-navigation/native';
import type { ComponentProps, ReactElement } from 'react';
import { ResultSheet } from '@/components/ResultSheet';
import { MemberDetails } from '@/features/memberDetails/MemberDetails';
import type { Details } from '@/features/memberDetails/rules';
import { type EnrolmentSteps, useEnrolment } from './useEnrolment';

interface Props
  extends EnrolmentSteps<Details>,
    Omit<ComponentProps<typeof MemberDetails>, 'isSending' | 'onSubmit' | 'onCancel' | 'refusal'> {}

/** What follows an accepted e-KYC: the rest of the details, the request and what has become of it. */
export function EnrolmentForm({ send, onEnrolled, flag, ...form }: Props): ReactElement {
  const navigation = useNavigation();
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
