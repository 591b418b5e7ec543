import type { BackEnd } from '../operations';
import { aadhaar } from './aadhaar';
import { hospitalCases } from './cases';
import { mobile } from './mobile';
import { notifications } from './notifications';

/** The transaction system: hospitals and payers. */
export const riru: BackEnd = {
  prefix: '',
  app: 'RIRU-Provider',
  refusalStatus: 200,
  files: {
    aadhaar,
    hospitalCases,
    mobile,
    notifications,
  },
};
