import type { BackEnd } from '../operations';
import { profile } from './profile';

/** The user-management platform. */
export const drux: BackEnd = {
  prefix: '/proddrux',
  app: 'DRUX',
  refusalStatus: 400,
  files: {
    profile,
  },
};
