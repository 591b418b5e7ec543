import { queryOptions } from '@tanstack/react-query';
import type { DiagnosisItem, Procedure } from '@/services/replies/caseReplies';
import { riru } from '@/services/riru';
import { type Id, silent, told } from '../facts/queries';

/*
 * What there is to choose from for a treatment. Each list is known by the choices that it follows, so that an answer for
 * a choice that was changed meanwhile goes nowhere.
 */

export interface Asking {
  careplanid: Id;
  hospitalid: Id;
  diagnosis: readonly DiagnosisItem[];
  /** Of the patient; some kinds of cases ask without. They narrow whole lists only. */
  member: { bentype?: Id; renewalid?: Id };
}

/** Each picker shows that its list is loading, so no overlay is needed. */
const toldWithoutOverlay = { ...told, overlay: false } as const;

/** Those of a procedure, once one is chosen. */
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

/** A procedure may come once for each way in which it is offered: its last row counts, where its first one stood. */
export const oncePerId = (rows: readonly Procedure[]): Procedure[] => [
  ...new Map(rows.map((row) => [String(row.procedureid), row])).values(),
];

/** Those of a speciality, once one is chosen. */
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

/** In which forms there is a drug. */
export const formulations = (conceptId: Id) =>
  queryOptions({
    queryKey: ['formulations', conceptId],
    queryFn: async () =>
      (await riru.getFormulation(String(conceptId))).map((name) => ({ name: String(name) })),
    meta: toldWithoutOverlay,
  });
