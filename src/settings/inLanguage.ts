import type { Language } from './AppString';

/** A text that belongs to one place only, in the order English, Hindi, Marathi. */
export const inLanguage = (
  language: Language | '',
  [english, hindi, marathi]: readonly [string, string, string],
): string => ({ ENG: english, HND: hindi, MARATHI: marathi })[language || 'ENG'];

export const tryAgain = ['Try again', 'फिर से कोशिश करें', 'पुन्हा प्रयत्न करा'] as const;
