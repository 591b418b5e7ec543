import type { ReactElement, ReactNode } from 'react';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { MissingInfo, SendButton, useMissing } from '@/components/fields/MissingInfo';
import { PincodeField } from '@/components/fields/PincodeField';
import { NextStep } from '@/components/NextStep';
import { ProblemBox } from '@/components/ProblemBox';
import { AreaFields } from '@/features/area/AreaFields';
import { MobileFields } from '@/features/mobileProof/MobileFields';
import { useStrings } from '@/Store/useStrings';
import type { Maybe } from '@/settings/records';
import { CategoryField } from './CategoryField';
import { Photos } from './Photos';
import { RelationFields } from './RelationFields';
import { type Details, detailsGaps, type PersonDetails } from './rules';
import { type Reach, useMemberDetails } from './useMemberDetails';

interface Props extends Reach {
  /** The screen keeps these details, because it may have asked for some of them before. */
  person: PersonDetails;
  setPerson: (change: Partial<PersonDetails>) => void;
  /**
   * False if the screen has asked for the relation and the year of birth before. The request needs them all the same.
   */
  asksRelation?: boolean;
  /** The photo of the e-KYC, which is shown beside the live photo. Null if the e-KYC has none. */
  ekycPhoto?: Maybe<string>;
  mobileTitle?: string;
  /** What is missing elsewhere on the screen before the request can be sent. */
  reminders?: readonly string[];
  isSending: boolean;
  /** Why the last try was refused. */
  refusal: string | undefined;
  onSubmit: (details: Details) => void;
  onCancel: () => void;
  /** Shown between the photo and the fields. */
  children?: ReactNode;
  /** The other members who are enrolled with this person. */
  family?: Family;
}

interface Family {
  /** The fields for the other members. They are between the person's fields and the buttons. */
  fields: ReactNode;
  missing: readonly string[];
  /** While this is false, the form has no buttons and only says what is missing. */
  isBegun: boolean;
}

/** The form for what a request needs besides the e-KYC, for instance a photo, a mobile number and an address. */
export function MemberDetails({
  person,
  setPerson,
  asksRelation = true,
  ekycPhoto,
  mobileTitle,
  reminders = [],
  isSending,
  refusal,
  onSubmit,
  onCancel,
  children,
  family,
  ...reach
}: Props): ReactElement {
  const strings = useStrings();
  const { details, area, mobile, setPincode, setCategory } = useMemberDetails(person, reach);
  // The set removes duplicates, because a screen that asks for the relation itself may also list it as missing.
  const own = new Set([...reminders, ...useMissing(detailsGaps, details)]);
  const missing = [...own, ...(family?.missing ?? [])];
  return (
    <>
      <NextStep>
        <Card title={strings.benPhoto}>
          <Photos
            ekycPhoto={ekycPhoto}
            photo={person.photo}
            setPhoto={(photo) => setPerson({ photo })}
          />
        </Card>
      </NextStep>
      {children}
      <Card title={strings.additionalInfo}>
        <MobileFields proof={mobile} title={mobileTitle} />
        {asksRelation && <RelationFields person={person} setPerson={setPerson} />}
        {details.category !== undefined && (
          <CategoryField category={details.category ?? undefined} setCategory={setCategory} />
        )}
        <PincodeField pincode={details.pincode} setPincode={setPincode} />
        <AreaFields {...area} />
      </Card>
      {family?.fields}
      {refusal && (
        <NextStep>
          <ProblemBox text={refusal} />
        </NextStep>
      )}
      {family?.isBegun === false ? (
        <MissingInfo missing={missing} />
      ) : (
        <>
          <SendButton
            disabled={isSending}
            missing={missing}
            namesAll
            onPress={() => onSubmit(details)}
            title={strings.submit}
          />
          <Button kind="outline" onPress={onCancel} title={strings.cancel} />
        </>
      )}
    </>
  );
}
