import type { ReactElement } from 'react';
import type { Detail } from '@/components/DetailGrid';
import { NotLoaded } from '@/components/NotLoaded';
import { useStrings } from '@/Store/useStrings';
import type { BeneficiarySearchRecord } from '@/services/replies/hospitalReplies';
import type { WalletDetails } from '@/services/replies/walletReplies';
import { calculate_age_from_year } from '@/settings/dates';
import { entriesOf, parseStrintToINR, recordOf } from '@/settings/helpers';
import type { BenMemberRecord, Maybe } from '@/settings/records';
import { useMemberCover } from './memberRecord';
import { PatientCard } from './PatientCard';
import { WalletBar } from './WalletBar';

interface Props {
  member: BenMemberRecord;
  details: (record: Maybe<BeneficiarySearchRecord>, wallet: Maybe<WalletDetails>) => Detail[];
  isAlwaysOpen?: boolean;
  /** The label of the amount that is left of the cover, if the label is not in English. */
  balanceLabel?: string;
}

/**
 * A member with their details in the hospitals' system and what is left of their cover. If something could not be
 * loaded, a button tries again.
 */
export function MemberPatient({
  member,
  details,
  isAlwaysOpen,
  balanceLabel,
}: Props): ReactElement {
  const strings = useStrings();
  const { record: known, wallet, isWaiting, retry } = useMemberCover(member);
  const birth = known?.dateofbirth ?? member.dob;
  return (
    <>
      <PatientCard
        about={`${calculate_age_from_year(birth)} Yr | ${known?.gender ?? member.gender ?? ''}`}
        details={details(known, wallet)}
        isAlwaysOpen={isAlwaysOpen}
        name={known?.name ?? member.name}
        photo={recordOf(known?.image).attachmentcontent}
      >
        <WalletBar
          amount={parseStrintToINR}
          balance={entriesOf(wallet?.wallets)[0]?.balanceamount}
          label={balanceLabel}
          total={wallet?.policyTotalAmount}
          unknown={isWaiting ? strings.loading : 'NA'}
        />
      </PatientCard>
      {retry && <NotLoaded onRetry={retry} text={strings.walletNotLoaded} />}
    </>
  );
}
