import type { BackEnd } from '../operations';
import { feedback } from './feedback';
import { filing } from './filing';
import { lookups } from './lookups';
import { tracking } from './tracking';

/** ZELVO, the system of the grievances. */
export const zelvo: BackEnd = {
  prefix: '/prodzelvo',
  app: 'ZELVO',
  refusalStatus: 400,
  files: {
    feedback,
    filing,
    lookups,
    tracking,
  },
};
