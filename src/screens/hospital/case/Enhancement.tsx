/*
 * Opens `CaseScreen` with the fixed kind `enhancement`; no route parameters are read.
 */
import type { ReactElement } from 'react';
import { CaseScreen } from './CaseScreen';
import { enhancement } from './kinds/enhancement';

export const Enhancement = (): ReactElement => <CaseScreen kind={enhancement} />;
