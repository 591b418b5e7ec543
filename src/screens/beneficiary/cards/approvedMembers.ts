import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Obstacle } from '../../../services/failures';
import { kwyx } from '../../../services/kwyx';
import type { BenMemberRecord } from '../../../settings/records';

export interface ApprovedMembers {
  members: readonly BenMemberRecord[];
  /** Takes the same members with other ticks, until the next search. */
  setMembers: (members: readonly BenMemberRecord[]) => void;
  search: () => void;
  /** Another search may bring what the last one did not. */
  hasFailed: boolean;
}

interface Options {
  schemeCode: string;
  /** Of the operator, where the servers keep account of who asks. */
  userId?: string | null;
}

const nobody: readonly BenMemberRecord[] = [];

/** The members of a family whose cards are approved. */
export function useApprovedMembers(
  { familyId, stateCode, districtCode }: BenMemberRecord,
  { schemeCode, userId = null }: Options,
): ApprovedMembers {
  const { data, dataUpdatedAt, error, refetch } = useQuery({
    queryKey: ['approved members', familyId, stateCode, districtCode, schemeCode, userId],
    queryFn: async () => {
      const families = await kwyx.cardSearch({
        idtype: 'fid',
        idvalue: familyId,
        stateCd: stateCode,
        distCd: districtCode,
        searchType: 'F',
        schemeCd: schemeCode,
        advanceSearch: { userId, approveFlag: 'Y' },
        pagenumber: '0',
        pagesize: '100',
      });
      const members = families?.[0]?.familyMember ?? nobody;
      if (members.length === 0) {
        throw new Obstacle(' ', 'No Beneficiary with Approved Card', { button: 'Ok' });
      }
      return members;
    },
    enabled: schemeCode !== '',
  });
  const [ticked, setTicked] = useState({ members: nobody, foundAt: 0 });
  const found = ticked.foundAt === dataUpdatedAt ? ticked.members : (data ?? nobody);
  const isEmpty = error instanceof Obstacle;
  return {
    members: isEmpty ? nobody : found,
    setMembers: (members) => setTicked({ members, foundAt: dataUpdatedAt }),
    search: () => void refetch(),
    hasFailed: error !== null && !isEmpty,
  };
}
