import { AppString, type StringTable } from '@/settings/AppString';
import { store, useAppState } from './store';

/** The texts in the chosen language. They are in English until a language is chosen. */
export const useStrings = (): StringTable => AppString[useAppState('localLang') || 'ENG'];

/** The same texts, for code outside of components. */
export const currentStrings = (): StringTable => AppString[store.getState().localLang || 'ENG'];
