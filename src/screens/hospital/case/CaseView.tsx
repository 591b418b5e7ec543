/*
 * Opens `CaseScreen` with a kind made from the route's status, so whoever navigates here has to
 * pass one.
 */
import type { ReactElement } from 'react';
import type { ScreenProps } from '@/app/routes';
import { CaseScreen } from './CaseScreen';
import { caseViewOf } from './kinds/caseView';

export const CaseView = ({ route }: ScreenProps<'CaseView'>): ReactElement => (
  <CaseScreen kind={caseViewOf(route.params.status)} />
);
