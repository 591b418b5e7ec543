/*
 * Opens `CaseScreen` with the fixed kind `preAuth`; no route parameters are read.
 */
import type { ReactElement } from 'react';
import { CaseScreen } from './CaseScreen';
import { preAuth } from './kinds/preAuth';

export const PreAuth = (): ReactElement => <CaseScreen kind={preAuth} />;
