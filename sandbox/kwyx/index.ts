import type { BackEnd } from '../operations';
import { aadhaar } from './aadhaar';
import { audit } from './audit';
import { cards } from './cards';
import { configuration } from './configuration';
import { enrolment } from './enrolment';
import { lists } from './lists';
import { login } from './login';
import { search } from './search';
import { tokens } from './tokens';

/** The beneficiary identification system. */
export const kwyx: BackEnd = {
  prefix: '/prodkwyx',
  app: 'KWYX',
  refusalStatus: 200,
  files: {
    aadhaar,
    audit,
    cards,
    configuration,
    enrolment,
    lists,
    login,
    search,
    tokens,
  },
};
