import type { BeneficiarySearchRecord } from '@/services/replies/hospitalReplies';
import { entriesOf } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';

/** By which somebody is covered: of several plans the first counts. */
export const carePlanOf = (record: Maybe<Pick<BeneficiarySearchRecord, 'careplan'>>) =>
  entriesOf(record?.careplan)[0];
