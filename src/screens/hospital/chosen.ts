import { useAppState } from '@/Store/store';
import type { BeneficiarySearchRecord, CaseRecord } from '@/services/hospitalReplies';

/** The case that a worklist has opened. It shares its place in the state with the chosen beneficiary. */
export const useOpenedCase = (): CaseRecord => useAppState('selectedBeneficiaryData') as CaseRecord;

/** Whom the search has found and who is to be registered. */
export const useChosenPatient = (): BeneficiarySearchRecord =>
  useAppState('selectedBeneficiaryData') as BeneficiarySearchRecord;
