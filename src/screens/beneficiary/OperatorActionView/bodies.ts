import { type ComponentType, lazy } from 'react';
import type { BenMemberRecord, Maybe } from '../../../settings/records';
import type { Tab } from './tabs';

export interface TabProps {
  member: BenMemberRecord;
  /** Those for whom something can still be done, and the place of the member among them; -1 for none. */
  family: readonly BenMemberRecord[];
  place: number;
  /** Goes on with another of them. */
  pick: (place: number) => void;
  /** False for a member who was picked here, and for whom nothing can be done. */
  isApplicable: boolean;
  schemecode: Maybe<string>;
  tab: Tab;
  showTab: (tab: Tab) => void;
}

const ekyc = lazy(async () => ({ default: (await import('./EkycTab')).EkycTab }));
const download = lazy(async () => ({
  default: (await import('../cards/DownloadTab')).DownloadTab,
}));
const delivery = lazy(async () => ({
  default: (await import('../cards/DeliveryTab')).DeliveryTab,
}));
const link = lazy(async () => ({ default: (await import('./LinkTab')).LinkTab }));
const addition = lazy(async () => ({
  default: (await import('../addMember/AddMemberTab')).AddMemberTab,
}));

/** What each tab shows. Its code is loaded when it is first opened. */
export const bodies: Readonly<Record<Exclude<Tab, 'Search'>, ComponentType<TabProps>>> = {
  'e-KYC': ekyc,
  'Redo e-KYC': ekyc,
  'Link Aadhaar': link,
  'Add Family Member': addition,
  'Download Card': download,
  'Card Delivery': delivery,
};
