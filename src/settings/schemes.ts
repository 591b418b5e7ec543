import type { Identifier, Maybe } from './records';

/** What was chosen in the family search, under the names that the app's state has for it. */
export interface ChosenCodes {
  selectedMasterSchemeCode: string;
  selectedSchemeCode: string;
  benSelectedStateCode: string;
}

/** Two master schemes are run by sub-schemes, the others as one. */
export const schemeCodeOf = ({
  selectedMasterSchemeCode: master,
  selectedSchemeCode: scheme,
}: ChosenCodes): string => (master === 'REVOZ' || master === 'CAPF' ? scheme : master);

/** Only one master scheme is kept by state; the others have a state of their own. */
export const stateCodeOf = (
  { selectedMasterSchemeCode: master }: ChosenCodes,
  stateCode: Maybe<Identifier>,
): Maybe<Identifier> => (master === 'REVOZ' ? stateCode : '99');

/** One state keeps only digests of its members' Aadhaar numbers. */
export const keepsDigests = ({ benSelectedStateCode, selectedSchemeCode }: ChosenCodes): boolean =>
  String(benSelectedStateCode) === '29' && selectedSchemeCode === 'ROZ-UVIZ';
