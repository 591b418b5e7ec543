import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, type ReactElement, useState } from 'react';
import { EnrolmentForm } from '@/features/enrolment/EnrolmentForm';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import type { Relation } from '@/services/enrolmentReplies';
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
  /** After a rejection the form stays, to be read and sent again. Otherwise it closes, as after a success. */
  staysRejected?: boolean;
}

/** What a senior citizen's card needs beyond their e-KYC. The search that led here shows what has become of it. */
export function SeniorDetails({
  identity,
  ekyc,
  relation,
  enrolee,
  staysRejected = false,
  ...form
}: Props): ReactElement {
  const navigation = useNavigation();
  const [photo, setPhoto] = useState('');
  const [isLocked, setLocked] = useState(false);
  return (
    <EnrolmentForm
      {...form}
      asksCategory
      asksRelation={false}
      ekycPhoto={ekyc.photo ?? null}
      isLocked={isLocked}
      onRead={(outcome, message) => {
        if (!message) {
          // Without a word nothing is decided, and the form stays as it is.
          return;
        }
        if (outcome === 'failure' && staysRejected) {
          setLocked(true);
        } else {
          store.dispatch(actions.saveRefreshYexaSearch(true));
          navigation.goBack();
        }
      }}
      person={{ photo, relation, yearOfBirth: yearOf(ekyc) ?? '' }}
      send={async (details) => enrolSenior({ identity, ekyc, details }, await enrolee())}
      setPerson={(change) => setPhoto(change.photo ?? photo)}
    />
  );
}
