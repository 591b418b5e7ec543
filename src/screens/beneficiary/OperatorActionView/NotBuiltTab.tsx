/*
 * Draws a fixed notice, and takes neither props nor state.
 */
import type { ReactElement } from 'react';
import { EmptyState } from '../../../components/EmptyState';

export const NotBuiltTab = (): ReactElement => (
  <EmptyState icon="construction" text="This tab is not built yet." />
);
