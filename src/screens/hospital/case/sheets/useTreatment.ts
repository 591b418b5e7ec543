import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { listOf } from '@/components/fields/serverList';
import { recordsOf } from '../edits';
import type { Case } from '../useCase';
import * as ask from './catalogues';
import { isStratified, noTreatment, type TreatmentChoice, withProcedure } from './records';

/** What the servers need to know of a case before they list its treatments. */
export const askingOf = ({ facts, rows, kind }: Case): ask.Asking => ({
  careplanid: facts.careplanid,
  hospitalid: facts.hospitalid,
  diagnosis: recordsOf(rows.diagnosis),
  member: kind.asksForMember
    ? { bentype: facts.person?.bentype, renewalid: facts.person?.renewalid }
    : {},
});

/**
 * The treatment that the clerk puts together in the sheet. The clerk may begin with the speciality or with the
 * procedure: each of them shortens the list of the other.
 */
export function useTreatment(at: Case, first = noTreatment) {
  const [choice, setChoice] = useState(first);
  const { speciality, procedure } = choice;
  const asking = askingOf(at);
  const ichiCodes = listOf(
    useQuery({ ...ask.ichiCodes(procedure?.procedurecode), enabled: Boolean(procedure) }),
  );
  const [only, another] = ichiCodes.items;
  return {
    /** If a procedure has a single ICHI code, that one is chosen already. */
    choice: { ...choice, ichi: choice.ichi ?? (another ? undefined : only) },
    change: (part: Partial<TreatmentChoice>) => setChoice((now) => ({ ...now, ...part })),
    chooseProcedure: (chosen: NonNullable<typeof procedure>) =>
      setChoice((now) => withProcedure(now, chosen)),
    specialities: listOf(useQuery(ask.specialities(asking, procedure?.procedureid))),
    procedures: listOf(useQuery(ask.procedures(asking, speciality?.specialityid))),
    ichiCodes,
    stratifications: listOf(
      useQuery({
        ...ask.stratifications(asking, procedure?.procedureid),
        enabled: isStratified(procedure),
      }),
    ),
  };
}
