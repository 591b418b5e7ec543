import { StackActions, useNavigation } from '@react-navigation/native';
import { type ComponentProps, type ReactElement, useState } from 'react';
import { EnrolmentForm } from '@/features/enrolment/EnrolmentForm';
import type { Relation } from '@/services/replies/enrolmentReplies';
import { enrolSenior } from './enrol';
import { type Enrolee, type SeniorEnrolment, yearOf } from './enrolees';

interface Props
  extends Pick<SeniorEnrolment, 'identity' | 'ekyc'>,
    Pick<
      ComponentProps<typeof EnrolmentForm>,
      'home' | 'phone' | 'mobileTitle' | 'family' | 'children'
    > {
  /** To the head of the family. */
  relation: Relation | undefined;
  /** Asked for when the form is sent. */
  enrolee: () => Enrolee | Promise<Enrolee>;
}

/** What a senior citizen's card needs beyond their e-KYC. The search that led here shows what has become of it. */
export function SeniorDetails({ identity, ekyc, relation, enrolee, ...form }: Props): ReactElement {
  const navigation = useNavigation();
  const [photo, setPhoto] = useState('');
  return (
    <EnrolmentForm
      {...form}
      asksCategory
      asksRelation={false}
      ekycPhoto={ekyc.photo ?? null}
      flag="refreshYexaSearch"
      onEnrolled={() => navigation.dispatch(StackActions.pop())}
      person={{ photo, relation, yearOfBirth: yearOf(ekyc) ?? '' }}
      send={async (details) => enrolSenior({ identity, ekyc, details }, await enrolee())}
      setPerson={(change) => setPhoto(change.photo ?? photo)}
    />
  );
}
