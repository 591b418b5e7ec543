import type { BackEnd } from '../operations';
import { entities } from './entities';
import { mobile } from './mobile';
import { profile } from './profile';
import { signUp } from './signUp';

/** DRUX, the system of accounts: sign-up, passwords and proofs of a number. */
export const drux: BackEnd = {
  prefix: '/proddrux',
  app: 'DRUX',
  refusalStatus: 400,
  files: {
    entities,
    mobile,
    profile,
    signUp,
  },
};
