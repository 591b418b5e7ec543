import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Obstacle } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import { entriesOf } from '@/settings/helpers';
import { getBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';

export interface ApprovedMembers {
  members: readonly BenMemberRecord[];
  /** Takes the same members with other ticks, until the next search. */
  setMembers: (members: readonly BenMemberRecord[]) => void;
  search: () => void;
  isSearching: boolean;
  /** Another search may bring what the last one did not. */
  hasFailed: boolean;
}

export interface MemberSearch {
  /** The lists of cards are read at once, those of whole families at a press. */
  source?: 'cards' | 'families';
  schemeCode: string;
  /** Of the operator, where the servers keep account of who asks. */
  userId?: string | null;
}

type Search = (
  home: Home,
  schemeCode: string,
  userId: string | null,
) => Promise<readonly BenMemberRecord[]>;
type Home = Pick<BenMemberRecord, 'familyId' | 'stateCode' | 'districtCode'>;

const searches: Readonly<Record<NonNullable<MemberSearch['source']>, Search>> = {
  cards: async ({ familyId, stateCode, districtCode }, schemeCode, userId) => {
    const [family] = await kwyx.cardSearch({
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
    return entriesOf(family?.familyMember);
  },
  families: async ({ familyId, stateCode, districtCode }, schemeCode) => {
    const [family] = await kwyx.getSearchResultV1({
      stateCd: String(stateCode ?? ''),
      districtCd: String(districtCode ?? ''),
      scheme: schemeCode,
      searchType: 'fid',
      value: String(familyId ?? ''),
      name: '',
      gender: '',
      fatherName: '',
      lgd: { mandalOrMuncipal: '', ruralOrUrban: '', villageCd: '', mandalCd: '', block: '' },
      pagenumber: 0,
      pagesize: '100',
    });
    return entriesOf(family?.familyMember).filter(
      (member) => getBenCardStatusDetails(member).status === 'Approved',
    );
  },
};

const nobody: readonly BenMemberRecord[] = [];

/** The members of a family whose cards are approved. */
export function useApprovedMembers(
  { familyId, stateCode, districtCode }: BenMemberRecord,
  { source = 'cards', schemeCode, userId = null }: MemberSearch,
): ApprovedMembers {
  const home = { familyId, stateCode, districtCode };
  const { data, dataUpdatedAt, error, isFetching, refetch } = useQuery({
    queryKey: ['approved members', source, home, schemeCode, userId],
    queryFn: async () => {
      const members = await searches[source](home, schemeCode, userId);
      if (members.length === 0) {
        throw new Obstacle(' ', 'No Beneficiary with Approved Card', { button: 'Ok' });
      }
      return members;
    },
    enabled: source === 'cards' && schemeCode !== '',
  });
  const [ticked, setTicked] = useState({ members: nobody, foundAt: 0 });
  const found = ticked.foundAt === dataUpdatedAt ? ticked.members : (data ?? nobody);
  const isEmpty = error instanceof Obstacle;
  return {
    members: isEmpty ? nobody : found,
    setMembers: (members) => setTicked({ members, foundAt: dataUpdatedAt }),
    search: () => void refetch(),
    isSearching: isFetching,
    hasFailed: error !== null && !isEmpty,
  };
}
