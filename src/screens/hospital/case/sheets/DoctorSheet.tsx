/*
 * Adds a doctor to the care team, either one from a list or one whose details the clerk types in.
 * The list holds the known doctors and ends with an entry for another doctor, which brings up
 * `OtherDoctor`. Both ways fill the same kept choice, from which `doctorRecord` makes the record
 * and `doctorGaps` the titles of the empty fields.
 */
import type { ReactElement } from 'react';
import { AppText } from '@/components/AppText';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { Dropdown } from '@/components/fields/Dropdown';
import { ListField } from '@/components/fields/ListField';
import { missingIn } from '@/components/fields/MissingInfo';
import { mobileText } from '@/components/fields/typedText';
import { NextStep } from '@/components/NextStep';
import { entriesOf } from '@/settings/helpers';
import { useKept } from '../useKept';
import { AddSheet, type SheetProps } from './AddSheet';
import {
  type DoctorChoice,
  doctorGaps,
  doctorRecord,
  isOther,
  noDoctor,
  otherDoctor,
} from './records';

/**
 * The choice keeps only the label as text, so the dropdown gets it wrapped again as `{ label }`.
 */
const qualifications = [{ label: 'M.B.B.S.' }, { label: 'M.D.' }];

export function DoctorSheet({ at, onClose }: SheetProps): ReactElement {
  const [choice, change] = useKept(at.kept, 'doctor', noDoctor);
  const { doctors } = at.offers;
  const { stored } = at.facts;
  const hasTreatment = at.rows.treatments.length > 0;
  // The servers offer doctors for the treatments. Before a treatment is added, the doctors of the stored draft can be
  // chosen.
  const known = hasTreatment ? doctors.items : entriesOf(stored?.careteam);
  // With neither a treatment nor a stored request id, the list is empty and no field is named as
  // missing. The error text asks for a treatment instead.
  const isOffered = hasTreatment || Boolean(stored?.requestid);
  // As long as this is undefined, so is `onAdd`, and ADD is disabled.
  const record = doctorRecord(choice);
  return (
    <AddSheet
      missing={isOffered ? missingIn(doctorGaps, choice) : []}
      onAdd={
        record &&
        (() => {
          at.edit({ type: 'add', list: 'careteam', record, alone: true });
          // After another doctor was added, the typed details are cleared too. After a doctor from
          // the list, only the selection is cleared, so details typed earlier for another doctor
          // are still there.
          change(isOther(record) ? noDoctor : { doctor: undefined });
        })
      }
      onClose={onClose}
      title="Care Team Details"
    >
      {!isOffered && <AppText tone="error">Please select a Treatment Plan</AppText>}
      <ListField
        {...doctors}
        items={isOffered ? [...known, otherDoctor(known.length)] : []}
        labelKey="docname"
        mode={choice.doctor}
        setMode={(doctor) => change({ doctor })}
        title="Select Doctor"
        withSearch
      />
      {isOther(choice.doctor) && <OtherDoctor change={change} choice={choice} />}
    </AddSheet>
  );
}

/**
 * Holds no state of its own. The typed details live in the kept choice, so they survive a switch
 * to a doctor from the list and back.
 */
function OtherDoctor({
  choice: { name, contact, regNumber, qualification },
  change,
}: {
  choice: DoctorChoice;
  /**
   * Takes only the fields that change. Typing a name sends `{ name }`, and the contact,
   * registration number and qualification keep their values.
   */
  change: (part: Partial<DoctorChoice>) => void;
}): ReactElement {
  return (
    <NextStep>
      <CustomTextInputWithTitle
        mandatory
        setText={(text) => change({ name: text })}
        text={name}
        title="Doctor's Name"
      />
      <CustomTextInputWithTitle
        {...mobileText}
        mandatory
        setText={(text) => change({ contact: text })}
        text={contact}
        title="Contact No."
      />
      <CustomTextInputWithTitle
        mandatory
        setText={(text) => change({ regNumber: text })}
        text={regNumber}
        title="Registration No."
      />
      <Dropdown
        isObjVal
        items={qualifications}
        mandatory
        labelKey="label"
        mode={{ label: qualification }}
        setMode={({ label }) => change({ qualification: label })}
        title="Qualification"
        withSearch
      />
    </NextStep>
  );
}
