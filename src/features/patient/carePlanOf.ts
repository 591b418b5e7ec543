import type { BeneficiarySearchRecord } from '@/services/replies/hospitalReplies';
import { entriesOf } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';

/** The care plan that covers a patient. If there are several, the first one counts. */
export const carePlanOf = (record: Maybe<Pick<BeneficiarySearchRecord, 'careplan'>>) =>
  entriesOf(record?.careplan)[0];
