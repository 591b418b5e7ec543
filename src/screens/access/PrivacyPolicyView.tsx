/*
 * Puts a small header bar above the policy's pages, which scroll on their own in the height that
 * is left.
 */
import type { ReactElement } from 'react';
import type { ScreenProps } from '@/app/routes';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { PrivacyPolicyDocView } from './PrivacyPolicyDocView';

export const PrivacyPolicyView = ({
  navigation,
}: ScreenProps<'PrivacyPolicyView'>): ReactElement => (
  <>
    <HeaderBarSmall navigation={navigation} title="Privacy Policy" />
    <PrivacyPolicyDocView />
  </>
);
