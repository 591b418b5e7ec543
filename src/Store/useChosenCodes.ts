import type { ChosenCodes } from '@/settings/schemes';
import { useAppState } from './store';

/** The scheme and the state that were chosen in the family search. */
export const useChosenCodes = (): ChosenCodes => ({
  selectedMasterSchemeCode: useAppState('selectedMasterSchemeCode'),
  selectedSchemeCode: useAppState('selectedSchemeCode'),
  benSelectedStateCode: useAppState('benSelectedStateCode'),
});
