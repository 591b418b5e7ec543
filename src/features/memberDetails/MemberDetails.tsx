import type { ReactElement, ReactNode } from 'react';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { MissingInfo } from '@/components/fields/MissingInfo';
import { AreaFields } from '@/features/area/AreaFields';
import { LivePhoto } from '@/features/livePhoto/LivePhoto';
import { MobileFields } from '@/features/mobileProof/MobileFields';
import { useStrings } from '@/Store/useStrings';
import { pincode } from '@/settings/patterns';
import type { BenMemberRecord, Maybe } from '@/settings/records';
import { RelationFields } from './RelationFields';
import { type Details, missingIn, type PersonDetails } from './rules';
import { useMemberDetails } from './useMemberDetails';

interface Props {
  /** Held by the screen, which may have asked for some of it before. */
  person: PersonDetails;
  setPerson: (change: Partial<PersonDetails>) => void;
  /** False where the screen asks for relation and year of birth elsewhere. They count all the same. */
  asksRelation?: boolean;
  /** Somebody of the family, which lends its id, state and district. */
  record: BenMemberRecord;
  schemecode: Maybe<string>;
  /** What else the screen misses before anything can be sent. */
  reminders?: readonly string[];
  isSending: boolean;
  onSubmit: (details: Details) => void;
  onCancel: () => void;
  /** Stands between the photo and the fields. */
  children?: ReactNode;
}

/** What a request needs of somebody beyond their e-KYC: a photo, a mobile number of their own and an address. */
export function MemberDetails({
  person,
  setPerson,
  asksRelation = true,
  record,
  schemecode,
  reminders = [],
  isSending,
  onSubmit,
  onCancel,
  children,
}: Props): ReactElement {
  const strings = useStrings();
  const { details, area, mobile, setPincode } = useMemberDetails(person, record, schemecode);
  // A screen that asks for the relation elsewhere may remind of it too.
  const missing = [...new Set([...reminders, ...missingIn(details).map((key) => strings[key])])];
  return (
    <>
      <Card title={strings.benPhoto}>
        <LivePhoto photo={person.photo} setPhoto={(photo) => setPerson({ photo })} />
      </Card>
      {children}
      <Card title={strings.additionalInfo}>
        <MobileFields proof={mobile} />
        {asksRelation && <RelationFields person={person} setPerson={setPerson} />}
        <CustomTextInputWithTitle
          errorMsg="Invalid Pincode"
          hideCharCount
          keyBoardType="number-pad"
          mandatory
          maxCharaterAllowed={6}
          setText={setPincode}
          text={details.pincode}
          title={strings.pin}
          validation={pincode}
        />
        <AreaFields {...area} />
      </Card>
      <MissingInfo reminders={missing} />
      <Button
        disabled={isSending || missing.length > 0}
        onPress={() => onSubmit(details)}
        title={strings.submit}
      />
      <Button kind="outline" onPress={onCancel} title={strings.cancel} />
    </>
  );
}
