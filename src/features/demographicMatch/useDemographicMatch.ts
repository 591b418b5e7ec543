import { useMutation } from '@tanstack/react-query';
import { missingIn } from '@/components/fields/MissingInfo';
import { isUnused, UsedNumber } from '@/features/aadhaarExchange/calls';
import { store } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { CallFailure } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import { once } from '@/services/queries';
import type { Relation } from '@/services/replies/enrolmentReplies';
import {
  type Claim,
  claimGaps,
  type Described,
  demographicRequest,
  gapText,
  hasCard,
  isRefuted,
  type Match,
  matchOf,
} from './rules';

export interface MatchOptions {
  described: Described;
  /** Answers come late: they change what stands there then. */
  setDescribed: (change: (now: Described) => Described) => void;
  /** The numbers of those who belong to the family already. */
  taken?: readonly string[];
  /** Why this number can't be that of the person. */
  problem?: string | undefined;
  /** The button that takes the person out of the family. The head has none, and can only be verified again. */
  remover?: string;
  /**
   * For the family of a senior citizen: it is asked first whether the number has a card, the number is hidden, and an
   * alert tells of details that don't match. Otherwise a line below the number does.
   */
  ofSenior?: boolean;
}

export interface DemographicMatch extends Pick<Described, 'claim' | 'relation'> {
  change: (part: Partial<Claim>) => void;
  relate: (relation: Relation) => void;
  match: Match | undefined;
  /** These very details are not those of the number's holder. */
  isRefuted: boolean;
  problem: string | undefined;
  ofSenior: boolean;
  canVerify: boolean;
  verify: () => void;
}

export const notMatched = 'Entered demographic details not matched';

/** Nothing where the details are not those of the number's holder. */
async function proofOf(
  claim: Claim,
  ofSenior: boolean,
): Promise<Pick<Match, 'txn' | 'code'> | undefined> {
  if (ofSenior) {
    await isUnused(claim.aadhaar, store.getState().validateResponse.transactionid ?? '');
  }
  const reply = await kwyx.DemoAuth(demographicRequest(claim));
  const status = String(reply.status);
  if (status === 'NO') {
    throw new UsedNumber();
  }
  if (status !== 'true') {
    return undefined;
  }
  if (!reply.txn) {
    // Without the `txn` the match could not be found again.
    throw CallFailure.unreadable(reply);
  }
  return { txn: String(reply.txn), code: String(reply.code ?? '') };
}

/**
 * Compares a person's claimed details with the holder of their Aadhaar number, who need not be there. `ClaimFields` and
 * `ClaimedNumber` draw it.
 */
export function useDemographicMatch({
  described,
  setDescribed,
  taken = [],
  remover,
  ofSenior = false,
  ...given
}: MatchOptions): DemographicMatch {
  const strings = useStrings();
  const { claim, relation } = described;
  const problem =
    given.problem ??
    (remover && hasCard(described) ? gapText(strings, 'memberHasCard', remover) : undefined);
  const { mutate } = useMutation({
    mutationFn: (about: Claim) => proofOf(about, ofSenior),
    onSuccess: async (proof, about) => {
      setDescribed((now) => ({ ...now, verdict: { about, proof } }));
      if (ofSenior && !proof) {
        await showAlert('ERROR', notMatched);
      }
    },
    onError: (error, about) => {
      if (error instanceof UsedNumber) {
        setDescribed((now) => ({ ...now, verdict: { about, proof: undefined, hasCard: true } }));
      }
    },
  });
  return {
    claim,
    relation,
    change: (part) => setDescribed((now) => ({ ...now, claim: { ...now.claim, ...part } })),
    relate: (chosen) => setDescribed((now) => ({ ...now, relation: chosen })),
    match: matchOf(described),
    isRefuted: isRefuted(described),
    problem,
    ofSenior,
    canVerify: !problem && missingIn(claimGaps, described).length === 0,
    verify: once(() => {
      if (taken.includes(claim.aadhaar)) {
        void showAlert('ERROR', strings.numberInFamily);
      } else {
        mutate({ ...claim, name: claim.name.trim() });
      }
    }),
  };
}
