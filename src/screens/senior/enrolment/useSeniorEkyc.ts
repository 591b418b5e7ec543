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
  /** Where a list has them, if one does. */
  place: Pick<BenMemberRecord, 'stateCode' | 'familyId' | 'memberId'>;
  number: AadhaarSource;
  /** Says whom the scheme leaves out, whatever the servers answer. */
  bar?: (ekyc: EkycDetails) => string | undefined;
}

export interface SeniorEkyc {
  exchange: AadhaarExchange;
  /** The scheme is for them, and they still have to agree. */
  isAsked: boolean;
  agree: () => void;
  /** Who is enrolled, once they have agreed. */
  senior: { identity: Identity; ekyc: EkycDetails } | undefined;
  /** Why the scheme is not for them. */
  refusal: string | undefined;
  /** Asks once more whether it is, where the answer said neither or never came. */
  retry: (() => void) | undefined;
}

/** The steps from an Aadhaar number to a person who may be enrolled. `SeniorPage` draws them. */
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
