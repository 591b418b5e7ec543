/*
 * Shows an earlier case step by step from queries that the caller owns. The claim supplies the
 * request and the amount, while the log and the forms arrive as finished elements. Steps appear
 * once the claim and all `needed` queries have data, and a step with nothing to show is left out.
 * Failed queries can be repeated from a notice above the current step.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactElement, ReactNode } from 'react';
import { Button } from '@/components/Button';
import { NotLoaded } from '@/components/NotLoaded';
import { SteppedScreen } from '@/components/SteppedScreen';
import { type Step, useSteps } from '@/components/useSteps';
import { RowList } from '@/features/caseRows/RowList';
import { caseTitle, storedAmount } from '@/features/caseRows/texts';
import type { ClaimView } from '@/services/replies/caseReplies';
import { constantStrings } from '@/settings/buttonLabels';
import { recordOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { packagesIn } from '../facts/amount';
import { RequestLists } from '../rows/RequestLists';
import { packageRow } from '../rows/rowKinds';
import { type Total, Totals } from '../rows/Totals';

/**
 * The keys must match those of `bodies`, and the order here is the order on the screen.
 */
const steps = [
  { key: 'log', title: 'Activity Log' },
  { key: 'request', title: 'Pre-Authorization Form' },
  { key: 'forms', title: 'Additional Details' },
  { key: 'amount', title: 'Amount and Incentive Details' },
] as const satisfies readonly Step[];

interface Props {
  navigation: { goBack: () => void };
  title: string;
  /** The whole id of the case, as the title shows it. */
  caseid: Maybe<Identifier>;
  /** The patient of the case, above all steps. */
  head: ReactNode;
  claim: UseQueryResult<ClaimView>;
  /** Further queries that must have an answer before any step shows. */
  needed?: readonly UseQueryResult[];
  /** The activity log and the forms. Only a hospital can load them. */
  log?: ReactNode;
  forms?: ReactNode;
}

/** An earlier case, read-only. */
export function PastCase({
  navigation,
  title,
  caseid,
  head,
  claim,
  needed = [],
  log,
  forms,
}: Props): ReactElement {
  const amount = recordOf(claim.data?.amount);
  const packages = packagesIn(amount);
  // An empty value removes its step: no `log` from the caller means no step for the activity log,
  // and an amount without packages means none for the amount.
  const bodies = {
    log,
    request: claim.data && <RequestLists amount={storedAmount} request={claim.data} />,
    forms,
    amount: packages.length > 0 && (
      <>
        <Totals amount={amount} lines={requested} />
        <RowList kind={part} records={packages} />
      </>
    ),
  };
  const asked = [...needed, claim];
  const missing = asked.filter(({ isError }) => isError);
  // This looks at the data and not at `isError`. If a query that has already answered fails on a
  // later load, its old data remains, so the steps stay visible beside the notice.
  const isThere = asked.every(({ data }) => data);
  const shown = useSteps(isThere ? steps.filter(({ key }) => bodies[key]) : []);
  // The step is looked up in `steps` again to get a key of the narrow type that can index
  // `bodies`. Before the data is there nothing is found, and only the head and any notice show.
  const current = steps.find(({ key }) => key === shown.current?.key);
  return (
    <SteppedScreen
      head={head}
      last={<Button kind="outline" onPress={navigation.goBack} title={constantStrings.back} />}
      navigation={navigation}
      steps={shown}
      title={caseTitle(title, caseid)}
    >
      {missing.length > 0 && (
        <NotLoaded
          onRetry={() => {
            // Only the failed queries run again; the others keep their answers.
            for (const { refetch } of missing) {
              // The promise can be dropped because `refetch` by default reports a failure in the
              // query's state and doesn't reject.
              void refetch();
            }
          }}
        />
      )}
      {current && bodies[current.key]}
    </SteppedScreen>
  );
}

const requested: readonly Total[] = [['Total Amount to be Requested: ', 'totalamount', '0.00']];
const part = packageRow({ hasGst: true, guidelines: 'Percentage As Per Guidelines: ' });
