import type { BackEnd } from '../operations';
import { entities } from './entities';
import { mobile } from './mobile';
import { profile } from './profile';
import { signUp } from './signUp';

/** The user-management platform. */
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
