import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { Obstacle } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import { entriesOf } from '@/settings/helpers';
import { getBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';

export interface ApprovedMembers {
  members: readonly BenMemberRecord[];
  /** Replaces the members by the same ones with other ticks. The next search removes the ticks. */
  setMembers: (members: readonly BenMemberRecord[]) => void;
  /** Reads the members again, without their ticks. */
  search: () => void;
  /** Reads the members again. Their ticks stay if all the ticked cards can still be ticked. */
  refresh: (canTick: (member: BenMemberRecord) => boolean) => void;
  isSearching: boolean;
  /** The search failed, so it isn't known whether there are members. The user can search again. */
  hasFailed: boolean;
}

export interface MemberSearch {
  /** The search that finds the members. `cards` starts by itself, `families` when the user presses a button. */
  source?: 'cards' | 'families';
  schemeCode: string;
  /** The id of the operator. Only the search for the delivery of cards sends it. */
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
  /** The time at which these members were read. */
  foundAt: number;
  /** Says which cards can still be ticked after the members were read again. Without it all ticks are removed. */
  canTick?: ((member: BenMemberRecord) => boolean) | undefined;
}

/** The members as they were read again. They get the former ticks if every one of these can stay. */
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
