/*
 * Opens `CaseScreen` with the fixed kind `initiateClaim`; no route parameters are read.
 */
import type { ReactElement } from 'react';
import { CaseScreen } from './CaseScreen';
import { initiateClaim } from './kinds/initiateClaim';

export const InitiateClaim = (): ReactElement => <CaseScreen kind={initiateClaim} />;
