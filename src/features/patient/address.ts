import { capitalizeString, emptyOrNullCheck } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';

interface Address {
  addressline1?: Maybe<string>;
  state?: Maybe<string>;
  pincode?: Maybe<Identifier>;
}

/** Where a patient lives, in one line. */
export const addressLine = (address: Maybe<Address | ''>): Maybe<string> =>
  address &&
  [emptyOrNullCheck(address.addressline1, 'NA'), address.state, address.pincode]
    .map(capitalizeString)
    .join(', ');
