import { keyOf } from '@/Store/belongings';
import type { Identifier, Maybe } from '@/settings/records';
import type { CaseKind } from './kinds/kind';

/**
 * The key of a case that is open for one purpose. The same case may be open for a resubmission and for an enhancement,
 * and the input for one must not show in the other.
 */
export const placeOf = (
  registrationid: Maybe<Identifier>,
  statusid: number,
  mode: CaseKind['mode'] | 'discharge' = '',
): string => `${keyOf(registrationid)}/${statusid}/${mode}`;
