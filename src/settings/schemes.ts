import type { Identifier, Maybe } from './records';

/** What was chosen in the family search, under the names that the app's state has for it. */
export interface ChosenCodes {
  selectedMasterSchemeCode: string;
  selectedSchemeCode: string;
  benSelectedStateCode: string;
}

/** What sets a master scheme apart: a column for each question that the app asks of it. */
interface SchemeTraits {
  /** Its families are searched and kept state by state; the others have one state for all. */
  isByState: boolean;
  /** It is run by sub-schemes, the others as one. */
  hasSubSchemes: boolean;
  /** Its sub-schemes are armed forces, whose members file grievances by rules of their own. */
  hasForces: boolean;
  deliversCards: boolean;
  /** Cards are asked for from a service of its own. */
  hasOwnEnrolment: boolean;
  /** It has no states: its members say themselves where they live. */
  leavesStateOpen: boolean;
}

const usual: SchemeTraits = {
  isByState: false,
  hasSubSchemes: false,
  hasForces: false,
  deliversCards: false,
  hasOwnEnrolment: false,
  leavesStateOpen: false,
};

const masterSchemes: ReadonlyMap<unknown, SchemeTraits> = new Map([
  [
    'REVOZ',
    { ...usual, isByState: true, hasSubSchemes: true, deliversCards: true, hasOwnEnrolment: true },
  ],
  ['CAPF', { ...usual, hasSubSchemes: true, hasForces: true }],
  ['SM', { ...usual, leavesStateOpen: true }],
]);

/** By the code of a master scheme. Most have nothing that sets them apart. */
export const traitsOf = (master: Maybe<Identifier>): SchemeTraits =>
  masterSchemes.get(master) ?? usual;

/** The code that stands for all states. */
export const everywhere = '99';

/** The scheme that the session goes by: an empty code while none is chosen. */
export const sessionSchemeCode = ({
  selectedMasterSchemeCode: master,
  selectedSchemeCode: scheme,
}: ChosenCodes): string => (traitsOf(master).hasSubSchemes ? scheme : master);

/** The state that the session's scheme keeps a member in. While no scheme is chosen, that is all states. */
export const sessionStateCode = (
  { selectedMasterSchemeCode: master }: ChosenCodes,
  stateCode: Maybe<Identifier>,
): Maybe<Identifier> => (traitsOf(master).isByState ? stateCode : everywhere);

/** One state keeps only digests of its members' Aadhaar numbers. */
export const keepsDigests = ({ benSelectedStateCode, selectedSchemeCode }: ChosenCodes): boolean =>
  String(benSelectedStateCode) === '29' && selectedSchemeCode === 'ROZ-UVIZ';
