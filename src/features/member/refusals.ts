import type { AppState } from '@/Store/state';

/** The titles and texts of the alerts that tell why a next step is not possible for a member. */
export const refusals = {
  'not applicable': ['ERROR', 'Sorry, This feature is not applicable'],
  'in production': [
    ' ',
    'Your card is getting processed, pls wait for some time, thank you for your patience',
  ],
  unidentified: [
    ' ',
    'For Unidentified users, you cannot authenticate via beneficiary login. Kindly approach operator for authentication.',
  ],
} as const;

export type Refusal = keyof typeof refusals;

/**
 * Whether a beneficiary has signed in with a code on their phone. They belong to no family yet, and can't link an
 * Aadhaar number.
 */
export const cameByMobile = ({
  isBenUser,
  benAuthMode,
}: Pick<AppState, 'isBenUser' | 'benAuthMode'>): boolean =>
  isBenUser && benAuthMode === 'Mobile_OTP';
