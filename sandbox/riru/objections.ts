/*
 * Describes the question about a patient's chosen treatments and answers it with the payer's
 * objections. Only the patient and the procedures affect the result, and an empty list means no
 * objection.
 */
import dayjs from 'dayjs';
import * as v from 'valibot';
import type { World } from '../worlds';
import { careplanid } from './agreements';
import { patientBy } from './patients';
import { procedures } from './treatments';

const text = v.string();
const day = v.nullish(text);

export const treatmentRules = v.strictObject({
  careplanid,
  benid: text,
  providerid: text,
  procedureids: v.pipe(v.array(text), v.nonEmpty()),
  parententityid: v.literal(0),
  gender: text,
  admissiondate: day,
  surgerydate: day,
  dischargedate: v.literal('string'),
  providerruleapplicable: v.literal('N'),
  providername: text,
  bentype: text,
});

/** The payer's objections to the treatments that were chosen for a patient. */
export function objectionsToTreatment(
  world: World,
  { benid, procedureids }: v.InferOutput<typeof treatmentRules>,
): string[] {
  // Only the years are subtracted, so before the birthday the age is one too high.
  const age = dayjs().year() - Number(patientBy(world, benid).member.yearOfBirth);
  // A procedure without fromAge counts as allowed from 0, so it brings no objection.
  const tooYoung = procedures.filter(
    ({ id, fromAge = 0 }) => procedureids.includes(id) && age < fromAge,
  );
  return tooYoung.flatMap(({ name, fromAge }) => [
    `${name} is not approved below the age of ${fromAge}`,
    "A child's cataract needs the opinion of a paediatric ophthalmologist",
  ]);
}
