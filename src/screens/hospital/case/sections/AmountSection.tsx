/*
 * Asks for the calculated amount of a request and shows its totals and packages, with the wallet
 * notice for the kinds of case that have one. Each answer is handed to the case through
 * `keepAmount`, and the case's `lastAmount` fills the screen when the step is opened again, until
 * a new answer arrives. While the request is unpriced, no amount is asked for and `Unpriced`
 * speaks instead of the failure notice.
 */
import { useQuery } from '@tanstack/react-query';
import { type ReactElement, useEffect, useState } from 'react';
import { AppText } from '@/components/AppText';
import { NotLoaded } from '@/components/NotLoaded';
import { RowList } from '@/features/caseRows/RowList';
import { useStrings } from '@/Store/useStrings';
import { useHeld } from '@/services/useHeld';
import { packageRow } from '../rows/rowKinds';
import { type Total, Totals, WalletNotice } from '../rows/Totals';
import type { Case } from '../useCase';
import { Unpriced } from './Unpriced';

/** The cost of the request, calculated again each time the step is opened. */
export function AmountSection({ at }: { at: Case }): ReactElement {
  const { facts, keepAmount } = at;
  const { hasWalletNotice, amount: look = usual } = at.kind;
  const strings = useStrings();
  const { data, isError, isFetching, refetch } = useQuery({
    ...at.amountQuery,
    enabled: !facts.unpriced,
    refetchOnMount: 'always',
  });
  // Without a dependency list this runs after each render, so `keepAmount` gets the same data
  // repeatedly and must not cause another render each time.
  useEffect(() => {
    if (data) {
      keepAmount(data);
    }
  });
  // Frozen at the first render, so what is kept later can't change this fallback.
  const [last] = useState(at.lastAmount);
  const amount = useHeld(data) ?? last;
  return (
    <>
      <Unpriced at={at} />
      {isError && !facts.unpriced && (
        <NotLoaded onRetry={() => void facts.retryAmount(refetch)} text={strings.amountNotLoaded} />
      )}
      {hasWalletNotice && (
        <WalletNotice
          patientPays={facts.property('PatientLiabilityFlag') === 'Y'}
          total={amount?.totalamount}
          wallet={facts.person?.walletamount}
        />
      )}
      {isFetching && <AppText tone="quiet">{strings.loading}</AppText>}
      <Totals amount={amount} lines={look.totals} />
      <RowList kind={look.row(at.isGstApplicable)} records={amount?.calculatedamount} />
    </>
  );
}

const totals: readonly Total[] = [
  ['Total Package Amount(without incentives): ', 'packageamount', '₹ 0.00'],
  ['Total Adjusted Package Amount(As per the guideline): ', 'totalpackageamount', '₹ 0.00'],
  ['Total payable amount (after incentives): ', 'totalamount', 'NA'],
  ['e-RUPI Amount: ', 'erupiamount', 'NA'],
  ['Miscellaneous Amount: ', 'misamount', 'NA'],
];

/**
 * For kinds of case without an amount look of their own.
 */
const usual: NonNullable<Case['kind']['amount']> = {
  totals,
  row: (hasGst) => packageRow({ hasGst, noStratification: 'NA' }),
};
