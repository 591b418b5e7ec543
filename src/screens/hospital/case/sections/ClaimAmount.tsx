/*
 * Shows what the claim was calculated to cost and lets the clerk enter the claimed amount and a
 * quantity for each package. The state lives in `at.claim.amount`: a typed quantity goes from
 * `Requested` through `ask` to `changePackages`, and a typed amount goes from `Claimed` to
 * `claim`. While the calculated amount isn't current, the amount box is locked and a loading or
 * failure notice is shown. Input above a limit brings up a short message, timed by `useBriefly`.
 */
import { type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import {
  CustomQuantityTextInput,
  CustomTextInputWithoutTitle,
} from '@/components/fields/CustomTextInputWithTitle';
import { Complaint } from '@/components/NextStep';
import { NotLoaded } from '@/components/NotLoaded';
import { ProblemBox } from '@/components/ProblemBox';
import { RowList } from '@/features/caseRows/RowList';
import { useStrings } from '@/Store/useStrings';
import type { PackageAmountLine } from '@/services/replies/caseReplies';
import { constants } from '@/settings/constants';
import type { Identifier, Maybe } from '@/settings/records';
import { space } from '@/settings/theme';
import { amountFault, isClaimable, isFixed, requestedQuantity } from '../claim/claimAmount';
import { claimPackageRow, requestedRow } from '../rows/claim';
import { Totals, treatedTotals } from '../rows/Totals';
import type { SectionProps } from '../useCase';
import { Unpriced } from './Unpriced';

/** The calculated amount of the claim, and the amount and quantities that the hospital claims. */
export function ClaimAmount({ at }: SectionProps): ReactElement {
  const { loading } = useStrings();
  const { amount, isCurrent, changePackages } = at.claim.amount;
  const packages = amount?.calculatedamount ?? [];
  // Here `at` is the place of the package in the list and hides the case of the same name. The
  // list is copied with one line replaced, so two packages with the same code stay apart.
  const ask = (at: number, quantity: Maybe<Identifier>): void =>
    changePackages(packages.map((each, place) => (place === at ? { ...each, quantity } : each)));
  // The notice stands near the boxes that the clerk uses: at first at the top, later below the quantities.
  const notice = useFailure(at) ?? (!isCurrent && <AppText tone="quiet">{loading}</AppText>);
  // The two conditions on `packages.length` exclude each other, so the notice never appears twice.
  return (
    <>
      {packages.length === 0 && notice}
      <Claimed at={at} />
      <Totals amount={amount} lines={treatedTotals} />
      <RowList kind={claimPackageRow(at.isGstApplicable)} records={packages} />
      <RowList
        kind={requestedRow(at.isGstApplicable)}
        more={(each, place) => <Requested line={each} onAsk={(quantity) => ask(place, quantity)} />}
        records={packages}
      />
      {packages.length > 0 && notice}
    </>
  );
}

/** The first failure that keeps the claim's amount from being calculated, with a retry. */
function useFailure(at: SectionProps['at']): ReactElement | undefined {
  const strings = useStrings();
  const { facts, claim } = at;
  // An unpriced request comes first, since without prices a retry of the amount has nothing to
  // work with. If it is unpriced but hasn't failed, the check goes on to the amount itself.
  if (facts.unpriced?.hasFailed) {
    return <Unpriced at={at} />;
  }
  return claim.amount.hasFailed ? (
    <NotLoaded onRetry={claim.amount.retry} text={strings.amountNotLoaded} />
  ) : undefined;
}

export const CLAIMED = 'Amount claimed by hospital (As per bill): ';

function Claimed({ at }: SectionProps): ReactElement {
  const { amount, claimed, claimedamount, claim, isCurrent, complaint } = at.claim.amount;
  const [isTooMuch, sayTooMuch] = useBriefly();
  // Text that `isClaimable` refuses never reaches `claim`, so the amount claimed so far stays and
  // just the message appears. The field's own error waits until there is a calculated amount, so
  // the box doesn't complain while the first calculation runs.
  return (
    <>
      {isTooMuch && <ProblemBox text="The amount cannot exceed Claim Amount" />}
      <Complaint about={complaint}>
        <Card>
          <AppText kind="label">{CLAIMED}₹</AppText>
          <CustomTextInputWithoutTitle
            disableEditing={!isCurrent}
            generalError={amountFault(claimed)}
            keyBoardType="decimal-pad"
            label={CLAIMED.trim()}
            setText={(typed) => (isClaimable(typed, amount) ? claim(typed) : sayTooMuch())}
            showGeneralError={amount !== undefined && claimedamount === undefined}
            text={claimed}
          />
        </Card>
      </Complaint>
    </>
  );
}

const REQUESTED = 'Requested Quantity: ';

interface RequestedProps {
  line: PackageAmountLine;
  onAsk: (quantity: Maybe<Identifier>) => void;
}

function Requested({ line, onAsk }: RequestedProps): ReactElement {
  const [isTooMuch, sayTooMuch] = useBriefly();
  // The quantity is passed on even when the typed one was refused, because `requestedQuantity` has
  // by then chosen what to store. The message only tells the clerk why the box may show something
  // else.
  const type = (typed: string): void => {
    const { quantity, isRefused } = requestedQuantity(typed, line);
    onAsk(quantity);
    if (isRefused) {
      sayTooMuch();
    }
  };
  return (
    <>
      <View style={styles.request}>
        <AppText kind="label">{REQUESTED}</AppText>
        <CustomQuantityTextInput
          disableEditing={isFixed(line)}
          keyBoardType="decimal-pad"
          label={REQUESTED.trim()}
          setText={type}
          text={line.quantity}
        />
      </View>
      {isTooMuch && (
        <AppText accessibilityLiveRegion="polite" kind="small" tone="error">
          {`Quantity shouldn't exceed ${line.approvedquantity}`}
        </AppText>
      )}
    </>
  );
}

/** A message that disappears after a moment. `say` shows it again. */
function useBriefly(): [isSaid: boolean, say: () => void] {
  // A counter rather than a flag, so that a repeated `say` restarts the wait. A second call within
  // the time turns 1 into 2, the effect clears the first timer, and the message stays for a full
  // new period before the count returns to 0.
  const [times, setTimes] = useState(0);
  useEffect(() => {
    const timer = times > 0 && setTimeout(() => setTimes(0), constants.loaderTimeout);
    // `timer` is false while nothing is said, and `clearTimeout` takes undefined for that.
    return () => clearTimeout(timer || undefined);
  }, [times]);
  return [times > 0, () => setTimes((before) => before + 1)];
}

const styles = StyleSheet.create({
  request: { alignItems: 'center', flexDirection: 'row', gap: space.medium },
});
