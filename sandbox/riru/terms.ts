/*
 * Serves small lists of coded medical terms, and tells other code whether a code belongs to one of
 * them. The search endpoints and `isTerm` share the rows that `rowsOf` builds from one constant
 * table, so a code found by a search is also accepted by the check for that kind.
 */
import { type Operations, session } from '../operations';

/**
 * An entry in the international list of medical terms: its code, its words and, for a drug, the forms in which it is
 * made.
 */
type Term = readonly [conceptId: string, term: string, formulations?: readonly string[]];

const terms = {
  diagnostics: [
    ['26604007', 'Complete blood count'],
    ['16310003', 'Ultrasonography of abdomen'],
    ['252416005', 'Histopathology test'],
    ['168537006', 'Plain X-ray of knee'],
  ],
  drugs: [
    ['387517004', 'Paracetamol', ['Tablet 500 mg', 'Injection 150 mg/ml', 'Syrup 120 mg/5 ml']],
    ['372670001', 'Ceftriaxone', ['Injection 1 g']],
    ['387207008', 'Ibuprofen', ['Tablet 400 mg']],
    ['346712003', 'Oral rehydration salts'],
  ],
  implants: [
    ['304120007', 'Total knee replacement prosthesis'],
    ['705643001', 'Drug-eluting coronary stent'],
    ['257327007', 'Bone cement'],
  ],
  consumables: [
    ['52291003', 'Surgical gloves'],
    ['470568007', 'Infusion set'],
    ['27065002', 'Surgical suture'],
  ],
} as const satisfies Record<string, readonly Term[]>;
type Kind = keyof typeof terms;

/**
 * The id is the first letter of the kind before the concept id: Paracetamol becomes D387517004.
 * Diagnostics start with D as well, so the letter alone doesn't tell the kind.
 */
const rowsOf = (kind: Kind) =>
  terms[kind].map(([conceptId, term]) => {
    return {
      id: `${kind.slice(0, 1).toUpperCase()}${conceptId}`,
      term,
      activeStatus: '1',
      conceptId,
    };
  });

export const isTerm = (kind: Kind, code: string): boolean =>
  rowsOf(kind).some(({ id }) => id === code);

/** Finds terms by any part of their words. */
const search = (kind: Kind) =>
  session(({ text }) => {
    // A blank text finds every term of the kind, since each word includes the empty text.
    const wanted = text().trim().toLowerCase();
    return rowsOf(kind).filter(({ term }) => term.toLowerCase().includes(wanted));
  });

export const codedTerms: Operations = {
  'POST /payer/hbp/get/snomed/diagnostics': search('diagnostics'),
  'POST /payer/hbp/get/snomed/drugs': search('drugs'),
  'POST /payer/hbp/get/snomed/implants': search('implants'),
  'POST /payer/hbp/get/snomed/consumables': search('consumables'),

  'POST /payer/hbp/get/snomed/formulation': session(({ text }) => {
    // The wider type allows reading a third element, which some drugs lack; they yield an empty
    // list. The lookup takes the bare concept id, without the letter.
    const drugs: readonly Term[] = terms.drugs;
    return drugs.find(([conceptId]) => conceptId === text())?.[2] ?? [];
  }),
};
