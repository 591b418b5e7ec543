import type { BackEnd } from '../operations';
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
    audit,
    configuration,
    login,
    tokens,
  },
};
