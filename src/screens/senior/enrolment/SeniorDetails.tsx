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
  /** The person's relation to the head of the family. */
  relation: Relation | undefined;
  /** Called when the form is sent. It gives the part of the request that depends on whether the person is on a list. */
  enrolee: () => Enrolee | Promise<Enrolee>;
}

/**
 * The form for what the card of a senior citizen needs beyond their e-KYC. After the enrolment the app goes back to the
 * search, which then shows the new status.
 */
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
