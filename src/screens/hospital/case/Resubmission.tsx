/*
 * Opens `CaseScreen` with the fixed kind `resubmission`; no route parameters are read.
 */
import type { ReactElement } from 'react';
import { CaseScreen } from './CaseScreen';
import { resubmission } from './kinds/resubmission';

export const Resubmission = (): ReactElement => <CaseScreen kind={resubmission} />;
