/*
 * Maps each action tab to a component that `loadWhenShown` builds from a loader and a spinner. The
 * loaders return the component itself, with no wrapping as a default export. The record is keyed
 * by `ActionTab`, so a new tab doesn't compile until it has a body here.
 */
import type { ComponentType } from 'react';
import { ActivityIndicator } from 'react-native';
import { loadWhenShown } from '@/components/loadWhenShown';
import type { ActionTab } from '@/features/member/actionTabs';
import { themeColors } from '@/settings/theme';
import type { TabProps } from './tabProps';

/**
 * Call this at module level only: a call during rendering would make a new component type each
 * time, and React would remount the tab and lose its state.
 */
const tab = (load: () => Promise<ComponentType<TabProps>>) =>
  loadWhenShown(load, <ActivityIndicator color={themeColors.color2} size="large" />);

const ekyc = tab(async () => (await import('./EkycTab')).EkycTab);
const download = tab(
  async () => (await import('@/screens/beneficiary/cards/DownloadTab')).DownloadTab,
);
const delivery = tab(
  async () => (await import('@/screens/beneficiary/cards/DeliveryTab')).DeliveryTab,
);
const link = tab(async () => (await import('./LinkTab')).LinkTab);
const addition = tab(
  async () => (await import('@/screens/beneficiary/addMember/AddMemberTab')).AddMemberTab,
);

/** The component that each tab shows. Its code is loaded when the tab is first opened. */
export const bodies: Readonly<Record<ActionTab, ComponentType<TabProps>>> = {
  'e-KYC': ekyc,
  'Redo e-KYC': ekyc,
  'Link Aadhaar': link,
  'Add Family Member': addition,
  'Download Card': download,
  'Card Delivery': delivery,
};
