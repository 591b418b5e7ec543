import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { isUnused, usedNumber } from '@/features/aadhaarExchange/calls';
import { store } from '@/Store/store';
import { CallFailure } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import { once } from '@/services/queries';
import { validateAadhar } from '@/settings/aadhaar';
import { type Claim, demographicRequest, type Match } from './rules';

interface Options {
  /**
   * For the family of a senior citizen: it is asked first whether the number has a card, the number is hidden, and an
   * alert tells of details that don't match. Otherwise a line below the number does.
   */
  ofSenior?: boolean;
  /** Gets each match, and nothing once it counts no more. */
  onChange?: (match: Match | undefined) => void;
}

export interface DemographicMatch extends Required<Pick<Options, 'ofSenior'>> {
  claim: Claim;
  /** Another name, gender, date or number: what was matched before says nothing about them. */
  change: (part: Partial<Claim>) => void;
  match: Match | undefined;
  /** These very details are not those of the number's holder. */
  isRefuted: boolean;
  canVerify: boolean;
  verify: () => void;
}

const nobody: Claim = { name: '', gender: undefined, birth: undefined, aadhaar: '' };

/** Nothing where the details are not those of the number's holder. */
async function matchOf(claim: Claim, ofSenior: boolean): Promise<Match | undefined> {
  if (ofSenior) {
    await isUnused(claim.aadhaar, store.getState().validateResponse.transactionid ?? '');
  }
  const reply = await kwyx.DemoAuth(demographicRequest(claim));
  const status = String(reply.status);
  if (status === 'NO') {
    throw usedNumber();
  }
  if (status !== 'true') {
    return undefined;
  }
  if (!reply.txn) {
    // Without it nobody could find the match again.
    throw CallFailure.unreadable(reply);
  }
  return { ...claim, txn: String(reply.txn), code: String(reply.code ?? '') };
}

/**
 * Compares what is said of somebody with the holder of their Aadhaar number, who need not be there. `ClaimFields` and
 * `ClaimedNumber` draw it.
 */
export function useDemographicMatch({
  ofSenior = false,
  onChange,
}: Options = {}): DemographicMatch {
  const [claim, setClaim] = useState(nobody);
  const { mutate, reset, data, isSuccess } = useMutation({
    mutationFn: async (claimed: Claim) => {
      const match = await matchOf(claimed, ofSenior);
      if (!match && ofSenior) {
        throw new CallFailure('refused', 'Entered demographic details not matched');
      }
      return match;
    },
  });
  return {
    ofSenior,
    claim,
    change: (part) => {
      setClaim((now) => ({ ...now, ...part }));
      // An answer that is still to come is about somebody else too.
      reset();
      if (data) {
        onChange?.(undefined);
      }
    },
    match: data,
    isRefuted: isSuccess && !data,
    canVerify: claim.aadhaar !== '' && validateAadhar(claim.aadhaar) && claim.birth !== undefined,
    verify: once(() => mutate(claim, { onSuccess: (match) => match && onChange?.(match) })),
  };
}
