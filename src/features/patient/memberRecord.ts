import { useQuery } from '@tanstack/react-query';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { fetchEntity } from '@/services/entities';
import type { BeneficiarySearchRecord } from '@/services/hospitalReplies';
import type { CallMeta } from '@/services/queries';
import { riru } from '@/services/riru';
import { wallet } from '@/services/wallet';
import type { Identifier, Maybe } from '@/settings/records';
import { carePlanOf } from './carePlanOf';

/** Nobody has to wait for them: what else a screen shows can be read meanwhile. */
const beside = { offline: 'Oops!, ', overlay: false } as const satisfies CallMeta;

/** Who runs the scheme in the member's state. The search keeps it, unless it got no answer: all that follows needs it. */
async function agency() {
  const { parentEntityIDs: kept, benSelectedStateCode } = store.getState();
  const entity = Array.isArray(kept) ? await fetchEntity(benSelectedStateCode) : kept;
  if (entity && entity !== kept) {
    store.dispatch(actions.saveParentEntityID(entity));
  }
  return { participantcode: entity?.entityId, participantname: entity?.entityName };
}

/**
 * What the hospitals' system knows of the member with this card: null where it knows nobody. All screens of a member's
 * services mean this one query, so that none shows somebody else; `refetch` is another try.
 */
export const useMemberRecord = (cardNo: Maybe<Identifier>) =>
  useQuery({
    queryKey: ['member record', cardNo],
    queryFn: async (): Promise<BeneficiarySearchRecord | null> => {
      const rows = await riru.getBeneficiaryData({ ...(await agency()), id: String(cardNo) });
      return rows.at(-1) ?? null;
    },
    enabled: Boolean(cardNo),
    meta: beside,
  });

/** What is left of the cover of whom the record is about. */
function useWallet(record: Maybe<BeneficiarySearchRecord>) {
  const asked = {
    benId: record?.miravelid,
    carePlanId: carePlanOf(record)?.careplanid,
    familyID: record?.sourcefamilyid,
  };
  return useQuery({
    queryKey: ['wallet', asked],
    queryFn: () => wallet.walletInfo(asked),
    enabled: Boolean(record),
    meta: { ...beside, button: 'Ok', expired: 'stay' },
  });
}

/** The member with this card and their cover, with another try for what did not come. */
export function useMemberCover(cardNo: Maybe<Identifier>) {
  const record = useMemberRecord(cardNo);
  const wallet = useWallet(record.data);
  const failed = [record, wallet].find(({ isError, isFetching }) => isError && !isFetching);
  return {
    record: record.data,
    wallet: wallet.data,
    isWaiting: record.isFetching || wallet.isFetching,
    retry: failed && (() => void failed.refetch()),
  };
}
