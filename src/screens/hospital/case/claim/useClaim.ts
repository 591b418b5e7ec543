import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { listOf } from '@/components/fields/serverList';
import type { Problem } from '@/components/ProblemList';
import { queryClient } from '@/services/queries';
import { useHeld } from '@/services/useHeld';
import { entriesOf } from '@/settings/helpers';
import type { CaseRows } from '../edits';
import { packagesIn } from '../facts/amount';
import { claimAmountOf } from '../facts/claimAmount';
import { claimInvestigations } from '../facts/queries';
import { followErupi } from '../follow';
import type { CaseKind } from '../kinds/kind';
import type { Facts } from '../useFacts';
import { type Kept, useKept } from '../useKept';
import { claimedAmount, isClaimable, noAmounts, type Packages, typedAmount } from './claimAmount';

/** The investigations and e-RUPI items that a hospital can add to a claim, and the amount that it claims. */
export function useClaim(
  facts: Facts,
  { erupi }: CaseRows,
  { claims = false }: CaseKind,
  unsent: Kept,
) {
  const { careplanid, hospitalid, stored } = facts;
  const enabled = claims && Boolean(stored?.requestid) && Boolean(careplanid);
  const procedureids = entriesOf(stored?.treatments).map(({ procedureid }) => procedureid);
  const query = claimInvestigations(careplanid, hospitalid, procedureids);
  const asked = useQuery({ ...query, enabled });
  const investigations = listOf(asked);
  /** Also true after a failure, because the step holds the retry button. */
  const hasInvestigations =
    investigations.items.length > 0 || (asked.data === undefined && asked.errorUpdatedAt > 0);
  const [problems, setProblems] = useState<readonly Problem[]>([]);
  return {
    investigations,
    hasInvestigations,
    /**
     * Asks again for the investigations if the server has refused them. If it gives them now, the clerk must see them
     * before the claim goes out, because nobody could add any until now. In all other cases the result is null.
     */
    settleInvestigations: async () => {
      if (asked.data !== null) {
        return null;
      }
      try {
        return await queryClient.query(query);
      } catch (error) {
        // A failure stops the claim only once, because a claim can be sent without investigations.
        if (asked.isError) {
          return null;
        }
        throw error;
      }
    },
    isWaiting: asked.isFetching,
    erupi: followErupi(
      erupi,
      investigations.items.map((row) => ({ row, form: [] })),
    ),
    amount: useAmount(facts, enabled, unsent),
    problems,
    setProblems,
  };
}
export type Claim = ReturnType<typeof useClaim>;

/**
 * Milliseconds without typing before the amount is calculated. The answer may change the quantities in the boxes, so it
 * must not come while somebody types.
 */
const PAUSE = 250;

/**
 * The calculated amount of a claim, with the quantities that the clerk changes. Each change asks the servers for a new
 * amount.
 */
function useAmount(facts: Facts, isWanted: boolean, unsent: Kept) {
  const { registrationid, careplanid, hospitalid, stored, unpriced, property, retryAmount } = facts;
  const { gstpercentage } = facts;
  const [{ packages, claimed }, change] = useKept(unsent, 'amounts', noAmounts);
  const [asked, ask] = useState(packages);
  useEffect(() => {
    const timer = setTimeout(() => ask(packages), PAUSE);
    return () => clearTimeout(timer);
  }, [packages]);

  const gstapplicable = property('GST Applicable') || 'N';
  const { data, isError, refetch } = useQuery({
    ...claimAmountOf(
      {
        ...{ registrationid, gstapplicable, gstpercentage },
        ...{ careplanid, hospitalid },
      },
      stored ?? {},
      asked ?? packagesIn(stored?.amount),
    ),
    enabled: isWanted && !unpriced,
  });
  const held = useHeld(data);
  const isCurrent = data !== undefined && packages === asked;

  const [complaint, pointOut] = useState<object>();
  const proposed = typedAmount(held?.claimedamount);
  const isOwn = claimed?.proposed === proposed && isClaimable(claimed.text, held);
  const own = isOwn ? claimed.text : undefined;
  return {
    amount: held && {
      ...held,
      calculatedamount: isCurrent ? held.calculatedamount : (packages ?? held.calculatedamount),
    },
    changePackages: (next: Packages): void => change({ packages: next }),
    /** False while the shown amount is older than the typed quantities. */
    isCurrent,
    hasFailed: isError,
    retry: () => void retryAmount(refetch),
    /** The text in the box for the claimed amount. It is the proposed amount until the clerk types another one. */
    claimed: own ?? proposed,
    /** The claimed amount as it is sent, or undefined while it is not valid. */
    claimedamount: claimedAmount(own, proposed),
    claim: (text: string): void => change({ claimed: { text, proposed } }),
    /**
     * Set if only the claimed amount keeps the preview from opening. Each press on the button makes a new object, so
     * that the page moves to the amount again.
     */
    complaint,
    pointOut,
  };
}
