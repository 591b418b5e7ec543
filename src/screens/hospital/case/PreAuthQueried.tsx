/*
 * Opens `CaseScreen` with the fixed kind `preAuthQueried`; no route parameters are read.
 */
import type { ReactElement } from 'react';
import { CaseScreen } from './CaseScreen';
import { preAuthQueried } from './kinds/preAuthQueried';

export const PreAuthQueried = (): ReactElement => <CaseScreen kind={preAuthQueried} />;
