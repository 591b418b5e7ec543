import { AppString, type StringTable } from '@/settings/AppString';
import { useAppState } from './store';

/** The texts in the language of the moment; until one is chosen, in English. */
export const useStrings = (): StringTable => AppString[useAppState('localLang') || 'ENG'];
