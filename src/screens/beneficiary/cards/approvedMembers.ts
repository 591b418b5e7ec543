import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { Obstacle } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import { entriesOf } from '@/settings/helpers';
import { getBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';

export interface ApprovedMembers {
  members: readonly BenMemberRecord[];
  /** Takes the same members with other ticks, until the next search. */
  setMembers: (members: readonly BenMemberRecord[]) => void;
  /** Reads the list again. It comes without ticks. */
  search: () => void;
  /** Reads the list again and keeps the ticks, if all those cards can still be ticked. */
  refresh: (canTick: (member: BenMemberRecord) => boolean) => void;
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

interface Ticked {
  members: readonly BenMemberRecord[];
  /** When their list was read. */
  foundAt: number;
  /** Says which cards of the next list can be ticked. Without it that list comes without ticks. */
  canTick?: ((member: BenMemberRecord) => boolean) | undefined;
}

/** The next list, with the ticks of the last one if each of them can stay. */
function passTicks({ members, canTick }: Ticked, next: readonly BenMemberRecord[]) {
  const cards = members.filter(({ isChecked }) => isChecked).map(({ cardNo }) => String(cardNo));
  const isTicked = (member: BenMemberRecord): boolean =>
    cards.includes(String(member.cardNo)) && canTick?.(member) === true;
  return next.filter(isTicked).length === cards.length
    ? next.map((member) => (isTicked(member) ? { ...member, isChecked: true } : member))
    : next;
}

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
  const [ticked, setTicked] = useState<Ticked>({ members: nobody, foundAt: 0 });
  const found = useMemo(
    () => (ticked.foundAt === dataUpdatedAt ? ticked.members : passTicks(ticked, data ?? nobody)),
    [ticked, data, dataUpdatedAt],
  );
  const readAgain = (canTick?: Ticked['canTick']): void => {
    setTicked({ members: found, foundAt: dataUpdatedAt, canTick });
    void refetch();
  };
  const isEmpty = error instanceof Obstacle;
  return {
    members: isEmpty ? nobody : found,
    setMembers: (members) => setTicked({ members, foundAt: dataUpdatedAt }),
    search: () => readAgain(),
    refresh: readAgain,
    isSearching: isFetching,
    hasFailed: error !== null && !isEmpty,
  };
}
