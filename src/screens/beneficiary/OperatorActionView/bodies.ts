/*
 * Maps each action tab to a component made with React's `lazy`, which needs a `Suspense` boundary
 * above it to show something while the code loads. `lazy` expects a default export, so each loader
 * wraps a named one.
 */
import { type ComponentType, lazy } from 'react';
import type { ActionTab } from '@/features/member/actionTabs';
import type { TabProps } from './tabProps';

/**
 * Both e-KYC tabs share this component, which tells them apart by its `tab` prop.
 */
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

/** The component that each tab shows. Its code is loaded when the tab is first opened. */
export const bodies: Readonly<Record<ActionTab, ComponentType<TabProps>>> = {
  'e-KYC': ekyc,
  'Redo e-KYC': ekyc,
  'Link Aadhaar': link,
  'Add Family Member': addition,
  'Download Card': download,
  'Card Delivery': delivery,
};
