import type { StringKey } from '@/settings/AppString';

/** What can be done for a member, a tab for each, with its label. The first one leaves the screen. */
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

/** The tabs that have something to show. */
export type ActionTab = Exclude<Tab, 'Search'>;
