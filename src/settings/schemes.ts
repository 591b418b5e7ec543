import type { Identifier, Maybe } from './records';

/** The codes that were chosen in the family search, with the names that they have in the app's state. */
export interface ChosenCodes {
  selectedMasterSchemeCode: string;
  selectedSchemeCode: string;
  benSelectedStateCode: string;
}

/**
 * The ways in which a master scheme can differ from the others. Each field answers one question that the app has about
 * a scheme.
 */
interface SchemeTraits {
  /** Families are searched for and stored by state. In the other schemes, one code stands for all states. */
  isByState: boolean;
  /** The scheme consists of sub-schemes, and the code of the chosen sub-scheme is used in place of its own. */
  hasSubSchemes: boolean;
  /** The sub-schemes are armed forces. Their members file grievances by rules of their own. */
  hasForces: boolean;
  deliversCards: boolean;
  /** Requests for new cards go to a service of their own. */
  hasOwnEnrolment: boolean;
  /** The scheme has no states, so any state can be chosen for a member's address. */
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

/** The traits of the master scheme with this code. Most schemes have only the usual ones. */
export const traitsOf = (master: Maybe<Identifier>): SchemeTraits =>
  masterSchemes.get(master) ?? usual;

/** The code that stands for all states. */
export const everywhere = '99';

/** The code of the scheme that was chosen for this session. It is empty while none is chosen. */
export const sessionSchemeCode = ({
  selectedMasterSchemeCode: master,
  selectedSchemeCode: scheme,
}: ChosenCodes): string => (traitsOf(master).hasSubSchemes ? scheme : master);

/**
 * The state that the servers expect for a member of the chosen scheme. While no scheme is chosen, it is the code for
 * all states.
 */
export const sessionStateCode = (
  { selectedMasterSchemeCode: master }: ChosenCodes,
  stateCode: Maybe<Identifier>,
): Maybe<Identifier> => (traitsOf(master).isByState ? stateCode : everywhere);

/** One scheme of one state stores only digests of its members' Aadhaar numbers. */
export const keepsDigests = ({ benSelectedStateCode, selectedSchemeCode }: ChosenCodes): boolean =>
  String(benSelectedStateCode) === '29' && selectedSchemeCode === 'ROZ-UVIZ';
