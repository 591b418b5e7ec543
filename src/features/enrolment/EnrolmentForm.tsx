import { useNavigation } from '@react-navigation/native';
import type { ComponentProps, ReactElement } from 'react';
import { ResultSheet } from '@/components/ResultSheet';
import { MemberDetails } from '@/features/memberDetails/MemberDetails';
import type { Details } from '@/features/memberDetails/rules';
import { type EnrolmentSteps, useEnrolment } from './useEnrolment';

interface Props
  extends EnrolmentSteps<Details>,
    Omit<ComponentProps<typeof MemberDetails>, 'isSending' | 'onSubmit' | 'onCancel'> {}

/** What follows an accepted e-KYC: the rest of the details, the request and what has become of it. */
export function EnrolmentForm({ send, onRead, ...form }: Props): ReactElement {
  const navigation = useNavigation();
  const { submit, isSending, result } = useEnrolment({ send, onRead });
  return (
    <>
      <MemberDetails
        {...form}
        isSending={isSending}
        onCancel={() => navigation.goBack()}
        onSubmit={submit}
      />
      <ResultSheet {...result} />
    </>
  );
}
