import type { ChosenCodes } from '@/settings/schemes';
import { useAppState } from './store';

/** Where the family search was made. */
export const useChosenCodes = (): ChosenCodes => ({
  selectedMasterSchemeCode: useAppState('selectedMasterSchemeCode'),
  selectedSchemeCode: useAppState('selectedSchemeCode'),
  benSelectedStateCode: useAppState('benSelectedStateCode'),
});
