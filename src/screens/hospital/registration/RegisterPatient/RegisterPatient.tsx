/*
 * Leads the clerk through the steps of a registration and sends it after the last one.
 * `useRegistration` holds the single form that the patient card and the steps share. `stepsFor`
 * picks the steps from the proof in the route, and `gapIn` decides whether a step may be left; a
 * gap becomes both an alert and a complaint handed to the step. The box for a new-born is in the
 * card above the steps, so whether a consent is still valid can change at any step. Once the hook
 * reports success, a sheet confirms it.
 */
import { type ReactElement, useState } from 'react';
import type { ScreenProps } from '@/app/routes';
import { Button } from '@/components/Button';
import { CheckBoxComponent } from '@/components/fields/CheckBoxComponent';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { Dropdown } from '@/components/fields/Dropdown';
import { SteppedScreen } from '@/components/SteppedScreen';
import { useLeaveQuestion } from '@/components/useLeaveQuestion';
import { useSteps } from '@/components/useSteps';
import { carePlanOf } from '@/features/patient/carePlanOf';
import { PatientCard } from '@/features/patient/PatientCard';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import type { BeneficiarySearchRecord } from '@/services/replies/hospitalReplies';
import { constantStrings } from '@/settings/buttonLabels';
import { calculate_age_from_year } from '@/settings/dates';
import { capitalizeString, recordOf } from '@/settings/helpers';
import { useChosenPatient } from '../../chosen';
import { SentSheet } from '../../SentSheet';
import { ConsentForm } from '../consent/ConsentForm';
import { useConsent } from '../consent/useConsent';
import { AttendantDetails } from './AttendantDetails';
import { CommunicationAddress } from './CommunicationAddress';
import type { Form } from './form';
import { NewBabyFormPopup } from './NewBabyFormPopup';
import { type Complaints, gapIn, type StepKey, stepsFor } from './rules';
import { type PatientForm, useRegistration } from './useRegistration';

/** Registers the patient whom the search has found. */
export function RegisterPatient({
  navigation,
  route: { params },
}: ScreenProps<'RegisterPatient'>): ReactElement {
  // Not every form of the route params has `selectedAuth`. A patient who comes with
  // `proceedWithoutAuth`, for instance, has no proof and therefore gets the consent step.
  const proof = 'selectedAuth' in params ? params.selectedAuth : undefined;
  const isVerified = proof !== undefined;
  const patient = useChosenPatient();
  const registration = useRegistration(patient, proof);
  const { form, isTouched, isRegistered } = registration;
  // The first argument is true as soon as there is something to lose, be it a proof of identity
  // with an untouched form or some typed input. It turns false again once the registration is
  // through.
  useLeaveQuestion(
    (isVerified || isTouched) && !isRegistered,
    'leaveRegistration',
    isVerified ? 'registrationLost' : 'filledInLost',
  );
  const consent = useConsent({ isNewBorn: form.newBorn !== undefined, isVerified });
  const name = patient.name ?? '';
  // Replaced as a whole at each refusal, not merged, so that it names one field at most. A blank
  // pincode gives { pincode: { text: 'Please enter Pincode', field: 'pincode' } }.
  const [complaints, setComplaints] = useState<Complaints>({});
  // Decides whether a step may be left, and has the side effect of storing the complaint and
  // raising the alert if it may not. `void` marks that the alert isn't awaited: the result is
  // needed at once, not after the clerk has tapped Ok. The cast holds because the keys come from
  // `stepsFor`.
  const mayLeave = (step: string): boolean => {
    const gap = gapIn(step as StepKey, form, { patient: name, isConsentSaved: consent.isSaved });
    if (gap !== undefined) {
      setComplaints({ [gap.field]: gap });
      void showAlert('ERROR', gap.text, ['Ok']);
    }
    return gap === undefined;
  };
  const steps = useSteps(stepsFor(isVerified), {}, mayLeave);
  // The box for a new-born stands above all steps. If the clerk ticks it on the last step, the saved consent isn't
  // valid any more, so that all steps have to be checked again.
  const register = (): void => {
    if (steps.mayEnd()) {
      registration.register();
    }
  };
  // These are functions, so that only the body of the current step is built. They have to be
  // called, not used as components: they are new at each render, and React would then mount the
  // step afresh each time and lose its state. The Record type turns a step without a body into a
  // type error.
  const bodies: Record<StepKey, () => ReactElement> = {
    address: () => (
      <CommunicationAddress
        complaints={complaints}
        card={recordOf(patient.permanentaddress)}
        registration={registration}
      />
    ),
    plan: () => <CarePlan patient={patient} />,
    attendant: () => (
      <AttendantDetails complaints={complaints} patient={name} registration={registration} />
    ),
    consent: () => <ConsentForm complaint={complaints.consent} consent={consent} />,
    declaration: () => <Declaration {...registration} />,
  };
  // `gapIn` has no rule for the declaration step, so the disabled state of the REGISTER button is
  // what enforces the two ticks.
  return (
    <>
      <SteppedScreen
        head={<Patient patient={patient} registration={registration} />}
        last={
          <Button
            disabled={!(form.ownsMobile && form.sharesInformation)}
            onPress={register}
            title={constantStrings.register}
          />
        }
        navigation={navigation}
        steps={steps}
        title="Register Patient"
      >
        {steps.current && bodies[steps.current.key as StepKey]()}
      </SteppedScreen>
      <SentSheet
        message="Registration request has been submitted successfully"
        open={isRegistered}
      />
    </>
  );
}

interface PatientProps {
  patient: BeneficiarySearchRecord;
  registration: PatientForm;
}

/**
 * Shows the patient's card with the box for a new-born. Ticking the box only opens the popup; the
 * baby enters the form when the popup reports it. Unticking sets `newBorn` back to undefined,
 * which drops the details given before.
 */
function Patient({ patient, registration: { form, change } }: PatientProps): ReactElement {
  const strings = useStrings();
  // True while the popup is open. The box already looks ticked then, and closing the popup without
  // details unticks it, because `newBorn` is still undefined.
  const [isAsking, setAsking] = useState(false);
  // Parts of the address that come out empty are filtered before the join, so a card with only a
  // state and a pincode gives two parts with one comma.
  const { addressline1, state, pincode } = recordOf(patient.permanentaddress);
  return (
    <>
      <PatientCard
        about={`${calculate_age_from_year(patient.dateofbirth)} Yr | ${patient.gender ?? ''}`}
        details={[
          { label: strings.mobileNumber, value: recordOf(patient.permanentcontact).contactnumber },
          { label: 'REVOZ ID', value: patient.miravelid },
          {
            label: strings.address,
            value: [addressline1, state, pincode].map(capitalizeString).filter(Boolean).join(', '),
            wide: true,
          },
        ]}
        more={
          <CheckBoxComponent
            isChecked={isAsking || form.newBorn !== undefined}
            label2="New Born Baby"
            setChecked={(checked) => (checked ? setAsking(true) : change({ newBorn: undefined }))}
          />
        }
        name={patient.name}
        photo={recordOf(patient.image).attachmentcontent}
      />
      {isAsking && (
        <NewBabyFormPopup
          onClose={() => setAsking(false)}
          responseNewBorn={(newBorn) => {
            // From here on `newBorn` keeps the box ticked, even though `isAsking` goes back to
            // false.
            change({ newBorn });
            setAsking(false);
          }}
          selectedBeneficiaryData={patient}
        />
      )}
    </>
  );
}

/**
 * Serves both as the only item and as the chosen value of the disabled list. The form doesn't hold
 * it: `registrationRequest` sends its own fixed 'I'.
 */
const inpatient = 'Inpatient (IP)';
const nothing = (): void => undefined;

/**
 * Changes nothing in the form, and `gapIn` finds no gap for this step. The plan comes from
 * `carePlanOf`, as it does in the request, so the clerk sees the description of the plan that is
 * sent.
 */
function CarePlan({ patient }: Pick<PatientProps, 'patient'>): ReactElement {
  return (
    <>
      <CustomTextInputWithTitle
        disableEditing
        text={carePlanOf(patient)?.careplandesc}
        title={useStrings().carePlan}
      />
      <Dropdown
        disableEditing
        items={[inpatient]}
        mandatory
        mode={inpatient}
        setMode={nothing}
        title="Patient Status Type"
      />
    </>
  );
}

/**
 * Pairs a field of the form with the words beside its box, in the order shown. Limiting the names
 * to these two boolean fields lets `form[field]` go straight into `isChecked`.
 */
const declarations: readonly [field: 'ownsMobile' | 'sharesInformation', words: string][] = [
  ['ownsMobile', 'This mobile number is owned by beneficiary/beneficiary family and not by WEXLA'],
  [
    'sharesInformation',
    // The backtick before "will" is part of the agreed text, not a mistake.
    'I consent to share my Personally Identifiable Information (PII) including health data with Velidor (ZANDOR) in order to avail services under Sarnavi (REVOZ). I understand that my Personally Identifiable Information (PII) including health data `will be securely stored with ZANDOR on permanent retention period. I have been duly informed that my information as stated above will be shared with ZANDOR empaneled hospitals, Insurance Agencies (ISAs) and State Health Agencies (SHA) for REVOZ operations. I agree to receive feedback/survey calls & SMS on the number shared, made by third party on behalf of ZANDOR.',
  ],
];

/**
 * Each tick changes one field: ticking the first box passes { ownsMobile: true }. The cast is
 * needed because TypeScript widens a computed key of a union type to a plain string key.
 */
const Declaration = ({ form, change }: PatientForm): ReactElement => (
  <>
    {declarations.map(([field, words]) => (
      <CheckBoxComponent
        isChecked={form[field]}
        key={field}
        label2={words}
        setChecked={(checked) => change({ [field]: checked } as Partial<Form>)}
      />
    ))}
  </>
);
