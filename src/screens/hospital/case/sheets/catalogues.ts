import { queryOptions } from '@tanstack/react-query';
import type { DiagnosisItem, Procedure } from '@/services/replies/caseReplies';
import { riru } from '@/services/riru';
import { type Id, silent, told } from '../facts/queries';

/*
 * The lists from which a clerk puts a treatment together. The key of each query holds the choices that its list depends
 * on, so that a late answer for an earlier choice is ignored.
 */

export interface Asking {
  careplanid: Id;
  hospitalid: Id;
  diagnosis: readonly DiagnosisItem[];
  /**
   * Details of the patient. They are sent only for a whole list, which no other choice shortens. Some kinds of case
   * never send them.
   */
  member: { bentype?: Id; renewalid?: Id };
}

/** Each field shows that its list is loading, so no overlay is needed. */
const toldWithoutOverlay = { ...told, overlay: false } as const;

/** All specialities, or only those of the chosen procedure. */
export const specialities = ({ member, ...asking }: Asking, procedureid: Id) => {
  const { renewalid } = member;
  const question = {
    ...asking,
    procedureid: procedureid ?? '',
    ...(!procedureid && { renewalid }),
  };
  return queryOptions({
    queryKey: ['specialities', question],
    queryFn: () => riru.getSpecialities(question),
    meta: toldWithoutOverlay,
  });
};

/** The servers may send a procedure several times. The last row with its id counts, in the place of the first one. */
export const oncePerId = (rows: readonly Procedure[]): Procedure[] => [
  ...new Map(rows.map((row) => [String(row.procedureid), row])).values(),
];

/** All procedures, or only those of the chosen speciality. */
export const procedures = ({ member, ...asking }: Asking, specialityid: Id) => {
  const question = { ...asking, specialityid: specialityid ?? '', ...(!specialityid && member) };
  return queryOptions({
    queryKey: ['procedures', question],
    queryFn: async () => oncePerId(await riru.getProcedures(question)),
    meta: silent,
  });
};

export const ichiCodes = (procedurecode: Id) =>
  queryOptions({
    queryKey: ['ICHI codes', procedurecode],
    queryFn: () => riru.getProcedureICHIMaping({ procedurecode }),
    meta: toldWithoutOverlay,
  });

export const stratifications = ({ careplanid, hospitalid }: Asking, procedureid: Id) =>
  queryOptions({
    queryKey: ['stratifications', careplanid, hospitalid, procedureid],
    queryFn: () => riru.getStratifications({ careplanid, hospitalid, procedureid }),
    meta: toldWithoutOverlay,
  });

/** The kinds in which a drug is sold, such as tablets or syrup. */
export const formulations = (conceptId: Id) =>
  queryOptions({
    queryKey: ['formulations', conceptId],
    queryFn: async () =>
      (await riru.getFormulation(String(conceptId))).map((name) => ({ name: String(name) })),
    meta: toldWithoutOverlay,
  });
