/*
 * Shows the part of the registration that deals with the attendant: who it is, the name, the
 * relationship and the mobile number. It holds no state of its own; each input goes through
 * `change` into the form of `registration` and comes back from there as the shown value. `askCode`
 * requests a code for the mobile number, and the popup is open as long as `code` is defined. The
 * popup reports its result through `change`, and `forgetCode` closes it.
 */
import type { ReactElement } from 'react';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { Dropdown } from '@/components/fields/Dropdown';
import { FieldAction, VerifiedMark } from '@/components/fields/fieldActions';
import { RadioButton } from '@/components/fields/RadioButton';
import { mobileText } from '@/components/fields/typedText';
import { Complaint } from '@/components/NextStep';
import { PrimaryModal } from '@/components/PrimaryModal';
import { useStrings } from '@/Store/useStrings';
import { constantStrings } from '@/settings/buttonLabels';
import { VerifyOTPPopup } from '../../VerifyOTPPopup';
import { attendantOf, relations } from './form';
import type { Complaints } from './rules';
import type { PatientForm } from './useRegistration';

/**
 * The labels are also the values kept in `form.attendant` and compared below, so a label can't be
 * reworded without changing those comparisons.
 */
const attendants = [{ label: 'Self' }, { label: 'Other' }] as const;

/** Seconds until a second code can be asked for. */
const WAIT = 30;

interface Props {
  /**
   * Goes to `attendantOf` together with the form to give the name that is shown.
   */
  registration: PatientForm;
  /** The patient's name. */
  patient: string;
  /**
   * What is wrong with the fields. Only `otherRelation` and `mobile` are shown here, each around
   * its own input.
   */
  complaints: Complaints;
}

/** Asks who stays with the patient, and proves the mobile number of that attendant with a code. */
export function AttendantDetails({ registration, patient, complaints }: Props): ReactElement {
  const strings = useStrings();
  // `forgetCode` serves both the popup and the sheet around it, so a finished check and a press on
  // the sheet's handle end in the same way: without a `code` the sheet is closed and has no
  // content.
  const { form, change, askCode, code, forgetCode } = registration;
  // Decides whether the name can be edited and whether a relationship is asked for. The free text
  // for the relationship needs the relation "other" as well.
  const isOther = form.attendant === 'Other';
  return (
    <>
      <RadioButton
        comparisionKey="label"
        optionList={attendants}
        selectedItem={form.attendant}
        setSelectedItem={({ label }) => {
          // Pressing the option that is already selected must not empty a name that was typed. A
          // real switch empties it, so a name typed for "Other" doesn't stay in the form after a
          // change to "Self".
          if (label !== form.attendant) {
            change({ attendant: label, name: '' });
          }
        }}
      />
      <CustomTextInputWithTitle
        disableEditing={!isOther}
        hideCharCount
        setText={(name) => change({ name })}
        text={attendantOf(form, patient).name}
        title="Full Name"
      />
      {isOther && (
        <Dropdown
          isObjVal
          items={relations}
          labelKey="label"
          mode={relations.find(({ value }) => value === form.relation)}
          setMode={({ value }) => change({ relation: value })}
          title="Relationship"
        />
      )}
      {isOther && form.relation === 'other' && (
        <Complaint about={complaints.otherRelation}>
          <CustomTextInputWithTitle
            hideCharCount
            setText={(otherRelation) => change({ otherRelation })}
            text={form.otherRelation}
            title="Other Relation"
          />
        </Complaint>
      )}
      <Complaint about={complaints.mobile}>
        <CustomTextInputWithTitle
          {...mobileText}
          AccessoryView={
            form.isMobileProven ? (
              <VerifiedMark />
            ) : (
              <FieldAction
                disabled={form.mobile === ''}
                onPress={askCode}
                title={constantStrings.verify}
              />
            )
          }
          hasAccessoryView
          hideCharCount
          mandatory
          setText={(mobile) => change({ mobile })}
          text={form.mobile}
          title={strings.mobileNumber}
        />
      </Complaint>
      <PrimaryModal
        childView={
          code && (
            <VerifyOTPPopup
              countDown={WAIT}
              mobileNumber={form.mobile}
              setIsMobileVerified={(isMobileProven) => change({ isMobileProven })}
              setOpenMobileVerify={forgetCode}
              verifyOTPResponse={code}
            />
          )
        }
        open={code !== undefined}
        setOpen={forgetCode}
        title="Verify OTP"
      />
    </>
  );
}
