import type { AppState } from '@/Store/state';

/** The title and text that tell why a member's next step is not taken. */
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

/** Beneficiaries who came by a code on their phone: nothing ties them to a family yet, and they can link no Aadhaar. */
export const cameByMobile = ({
  isBenUser,
  benAuthMode,
}: Pick<AppState, 'isBenUser' | 'benAuthMode'>): boolean =>
  isBenUser && benAuthMode === 'Mobile_OTP';
