import type { Detail } from '@/components/DetailGrid';
import type { BeneficiarySearchRecord } from '@/services/replies/hospitalReplies';
import type { WalletDetails } from '@/services/replies/walletReplies';
import { entriesOf, parseStrintToINR, recordOf } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import { addressLine } from './address';
import { carePlanOf } from './carePlanOf';

/** The details of a member on the screens about their earlier stays in hospitals. */
export function coverDetails(
  record: Maybe<BeneficiarySearchRecord>,
  cover: Maybe<WalletDetails>,
): Detail[] {
  const wallet = entriesOf(cover?.wallets)[0];
  return [
    { label: 'Care Plan', value: carePlanOf(record)?.careplandesc },
    { label: 'REVOZ ID', value: record?.miravelid },
    { label: 'ZAZIZ Number', value: record?.kovaeid },
    { label: 'Mobile Number', value: recordOf(record?.permanentcontact).contactnumber },
    { label: 'Family ID', value: record?.sourcefamilyid },
    { label: 'Consumed Amount ', value: parseStrintToINR(wallet?.consumedamount) },
    { label: 'Address', value: addressLine(record?.permanentaddress) },
    { label: 'Total Wallet Amount', value: parseStrintToINR(wallet?.walletamount) },
  ];
}
