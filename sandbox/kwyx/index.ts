import type { BackEnd } from '../operations';
import { aadhaar } from './aadhaar';
import { audit } from './audit';
import { configuration } from './configuration';
import { login } from './login';
import { tokens } from './tokens';

/** The beneficiary identification system. */
export const kwyx: BackEnd = {
  prefix: '/prodkwyx',
  app: 'KWYX',
  refusalStatus: 200,
  files: {
    aadhaar,
    audit,
    configuration,
    login,
    tokens,
  },
};
