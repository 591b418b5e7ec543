/*
 * Opens `CaseScreen` with the fixed kind `underTreatment`; no route parameters are read.
 */
import type { ReactElement } from 'react';
import { CaseScreen } from './CaseScreen';
import { underTreatment } from './kinds/underTreatment';

export const UnderTreatment = (): ReactElement => <CaseScreen kind={underTreatment} />;
