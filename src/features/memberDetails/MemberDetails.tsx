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
  /** Held by the screen, which may have asked for some of it before. */
  person: PersonDetails;
  setPerson: (change: Partial<PersonDetails>) => void;
  /** False where the screen has asked for relation and year of birth before; these count all the same. */
  asksRelation?: boolean;
  /** Stands beside the live photo. Null: the e-KYC has none. */
  ekycPhoto?: Maybe<string>;
  mobileTitle?: string;
  /** What else the screen misses before anything can be sent. */
  reminders?: readonly string[];
  isSending: boolean;
  /** Why the last try was refused. */
  refusal: string | undefined;
  onSubmit: (details: Details) => void;
  onCancel: () => void;
  /** Stands between the photo and the fields. */
  children?: ReactNode;
  /** Who else comes along. */
  family?: Family;
}

interface Family {
  /** Stand between the fields of the person and the buttons. */
  fields: ReactNode;
  missing: readonly string[];
  /** The request can't be sent before. */
  isBegun: boolean;
}

/** What a request needs of a person beyond their e-KYC: a photo, a mobile number of their own and an address. */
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
  // A screen that asks for the relation elsewhere may remind of it too.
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
