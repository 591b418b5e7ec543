import { AppString, type StringTable } from '@/settings/AppString';
import { useAppState } from './store';

/** The texts in the chosen language. They are in English until a language is chosen. */
export const useStrings = (): StringTable => AppString[useAppState('localLang') || 'ENG'];
