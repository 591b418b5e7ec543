/*
 * Opens `CaseScreen` with the fixed kind `claimQueried`; no route parameters are read.
 */
import type { ReactElement } from 'react';
import { CaseScreen } from './CaseScreen';
import { claimQueried } from './kinds/claimQueried';

export const ClaimQueried = (): ReactElement => <CaseScreen kind={claimQueried} />;
