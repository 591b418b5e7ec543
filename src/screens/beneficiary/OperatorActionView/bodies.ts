import { type ComponentType, lazy } from 'react';
import type { ActionTab, Tab } from '@/features/member/actionTabs';
import type { Refusal } from '@/features/member/refusals';
import type { BenMemberRecord, Maybe } from '@/settings/records';

export interface TabProps {
  member: BenMemberRecord;
  /** Those for whom something can still be done, and the place of the member among them; -1 for none. */
  family: readonly BenMemberRecord[];
  place: number;
  /** Goes on with another of them. */
  pick: (place: number) => void;
  /** Why nothing can be done for a member who was picked here. */
  refusal: Refusal | undefined;
  schemecode: Maybe<string>;
  tab: ActionTab;
  showTab: (tab: Tab) => void;
}

const ekyc = lazy(async () => ({ default: (await import('./EkycTab')).EkycTab }));
const download = lazy(async () => ({
  default: (await import('@/screens/beneficiary/cards/DownloadTab')).DownloadTab,
}));
const delivery = lazy(async () => ({
  default: (await import('@/screens/beneficiary/cards/DeliveryTab')).DeliveryTab,
}));
const link = lazy(async () => ({ default: (await import('./LinkTab')).LinkTab }));
const addition = lazy(async () => ({
  default: (await import('@/screens/beneficiary/addMember/AddMemberTab')).AddMemberTab,
}));

/** What each tab shows. Its code is loaded when it is first opened. */
export const bodies: Readonly<Record<ActionTab, ComponentType<TabProps>>> = {
  'e-KYC': ekyc,
  'Redo e-KYC': ekyc,
  'Link Aadhaar': link,
  'Add Family Member': addition,
  'Download Card': download,
  'Card Delivery': delivery,
};
