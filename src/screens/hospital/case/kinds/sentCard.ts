import { sentDetails } from '../CasePatient';
import type { CaseKind } from './kind';

/** Of a patient whose request was decided, and for whom something more is asked. */
export const sentCard: CaseKind['card'] = {
  details: sentDetails('Registration Number', 'ZAZIZ ID'),
  years: ' y.o. | ',
  noWallet: 'Refreshing',
};
