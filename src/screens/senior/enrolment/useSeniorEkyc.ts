import { skipToken, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { isUnused } from '@/features/aadhaarExchange/calls';
import type { Identity } from '@/features/aadhaarExchange/machine';
import {
  type AadhaarExchange,
  type AadhaarSource,
  useAadhaarExchange,
} from '@/features/aadhaarExchange/useAadhaarExchange';
import { kwyx } from '@/services/kwyx';
import type { EkycDetails } from '@/services/replies/enrolmentReplies';
import type { BenMemberRecord } from '@/settings/records';
import { verdictIn } from './verdict';

interface Options {
  /** The state and the ids that a list has for the person. For a person on no list they are fixed values. */
  place: Pick<BenMemberRecord, 'stateCode' | 'familyId' | 'memberId'>;
  number: AadhaarSource;
  /** Gives the reason if the scheme leaves a person out, even if the servers find them eligible. */
  bar?: (ekyc: EkycDetails) => string | undefined;
}

export interface SeniorEkyc {
  exchange: AadhaarExchange;
  /** The person is eligible, but has not agreed yet. */
  isAsked: boolean;
  agree: () => void;
  /** The person to enrol. Undefined until they have agreed. */
  senior: { identity: Identity; ekyc: EkycDetails } | undefined;
  /** Why the person is not eligible. */
  refusal: string | undefined;
  /**
   * Asks the servers again whether the person is eligible. It is only set if their answer was unclear or never came.
   */
  retry: (() => void) | undefined;
}

/** The steps from an Aadhaar number to a person who may be enrolled. `SeniorPage` shows them. */
export function useSeniorEkyc({ place, number, bar }: Options): SeniorEkyc {
  const { stateCode, familyId, memberId } = place;
  const exchange = useAadhaarExchange({
    subject: { ids: [stateCode, 'YEXA', familyId, memberId], purpose: 'F' },
    authType: 'EKYC',
    number,
    check: isUnused,
  });
  const { identity } = exchange.state;
  const request = identity && {
    aadhaarnbr: identity.aadhaar,
    ekycDate: identity.reply.txn_date,
    familyId,
    stateCode,
    transactionid: identity.reply.txn,
  };
  const { data, isFetching, refetch } = useQuery({
    queryKey: ['eligibility', request],
    queryFn: request ? () => kwyx.checkVsEligibility(request) : skipToken,
  });
  const { ekyc, refusal } = (data && verdictIn(data, bar)) ?? {};
  const [hasAgreed, setAgreed] = useState(false);
  return {
    exchange,
    isAsked: ekyc !== undefined && !hasAgreed,
    agree: () => setAgreed(true),
    senior: identity && ekyc && hasAgreed ? { identity, ekyc } : undefined,
    refusal,
    retry: identity && !(isFetching || ekyc || refusal) ? () => void refetch() : undefined,
  };
}
