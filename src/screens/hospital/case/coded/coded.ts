import type { CaseRow } from '@/features/caseRows/rowKind';
import type { CasePerson, SnomedTerm } from '@/services/replies/caseReplies';
import { recordOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';

/** Something that a patient received. `term` was found in the catalogue of medical terms, the texts were typed. */
export interface DrgEntry {
  readonly sno: number;
  readonly term: SnomedTerm;
  /** For diagnostics this is the number of tests, for consumables the number of pieces in a unit. */
  readonly quantity: string;
  /** The price of one piece, not a number of units. */
  readonly units: string;
  readonly formulation: string;
  readonly specificationname: string;
}

/** The lists in the order in which the servers expect them. */
export const codedLists = ['diagnostics', 'drugs', 'implants', 'consumables'] as const;
export type CodedList = (typeof codedLists)[number];
export type Coded = Readonly<Record<CodedList, readonly CaseRow<DrgEntry>[]>>;

export const nothingCoded: Coded = { diagnostics: [], drugs: [], implants: [], consumables: [] };

/** The rows of a case, and what the servers have of them. */
export interface Coding {
  readonly rows: Coded;
  /** The rows as they were last saved. */
  readonly saved: Coded | undefined;
  /** Counts the added rows, so that each gets a key of its own. */
  readonly added: number;
}
export const noCoding: Coding = { rows: nothingCoded, saved: undefined, added: 0 };

const typecodes = { diagnostics: 'DIAG', drugs: 'DRG', implants: 'IMPL', consumables: 'CONS' };

/** The patient who received the rows, and the role of the user who enters them. */
export interface CodedFor {
  readonly registrationid: Maybe<Identifier>;
  readonly person: CasePerson | undefined;
  readonly userrole: string | null;
}

/**
 * The rows as the servers expect them. With a discharge, the quantities of diagnostics and consumables are repeated in
 * `quantity`.
 */
export function drgDetails(
  coded: Coded,
  { registrationid, person, userrole }: CodedFor,
  purpose: 'save' | 'discharge',
) {
  const { careplanid, careplancode } = recordOf(person?.careplan);
  const all = codedLists.flatMap((list) => coded[list].map(({ record }) => ({ list, record })));
  return all.map(({ list, record: { term, quantity, units, ...one } }, place) => {
    const isCommon = purpose === 'discharge' || list === 'drugs' || list === 'implants';
    return {
      id: place + 1,
      drgcode: term.id,
      drgdescpath: term.term,
      activeyn: term.activeStatus,
      userrole,
      caseid: careplancode,
      testcount: list === 'diagnostics' ? quantity : null,
      unitprice: units,
      formulation: list === 'drugs' ? one.formulation : null,
      quantity: isCommon ? quantity : null,
      quantperunit: list === 'consumables' ? quantity : null,
      careplanid,
      specifications: list === 'implants' ? one.specificationname : null,
      typecode: typecodes[list],
      patientid: registrationid,
    };
  });
}
export type DrgTransactionDetail = ReturnType<typeof drgDetails>[number];
