import type { BackEnd } from '../operations';
import { aadhaar } from './aadhaar';
import { audit } from './audit';
import { cards } from './cards';
import { configuration } from './configuration';
import { demographics } from './demographics';
import { enrolment } from './enrolment';
import { lists } from './lists';
import { login } from './login';
import { newFamilies } from './newFamilies';
import { profiles } from './profiles';
import { search } from './search';
import { seniors } from './seniors';
import { tokens } from './tokens';

/** KWYX, the system that knows who is insured. */
export const kwyx: BackEnd = {
  prefix: '/prodkwyx',
  app: 'KWYX',
  refusalStatus: 200,
  files: {
    aadhaar,
    audit,
    cards,
    configuration,
    demographics,
    enrolment,
    lists,
    login,
    profiles,
    newFamilies,
    search,
    seniors,
    tokens,
  },
};
