import type { StringKey } from '@/settings/AppString';

/** The tabs with what can be done for a member, and their labels. The first tab leaves the screen. */
export const tabLabels = {
  Search: 'search',
  'e-KYC': 'ekyc',
  'Redo e-KYC': 'redoEkyc',
  'Link Aadhaar': 'linkAadhaar',
  'Add Family Member': 'addFamilyMember',
  'Download Card': 'downloadCard',
  'Card Delivery': 'cardDelivery',
} as const satisfies Record<string, StringKey>;

export type Tab = keyof typeof tabLabels;

/** The tabs that show something. `Search` only leaves the screen. */
export type ActionTab = Exclude<Tab, 'Search'>;
