import { sentDetails } from '../CasePatient';
import type { CaseKind } from './kind';

/** How the patient's details are shown once the first request was sent. */
export const sentCard: CaseKind['card'] = {
  details: sentDetails('Registration Number', 'ZAZIZ ID'),
  years: ' y.o. | ',
  noWallet: 'Refreshing',
};
