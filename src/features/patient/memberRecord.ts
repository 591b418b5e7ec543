import { useQuery } from '@tanstack/react-query';
import type { EntityRoleRecord } from '@/Store/records';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { agencyIn } from '@/services/entities';
import { type CallMeta, queryClient } from '@/services/queries';
import type { BeneficiarySearchRecord } from '@/services/replies/hospitalReplies';
import { riru } from '@/services/riru';
import { wallet } from '@/services/wallet';
import type { BenMemberRecord, Identifier, Maybe } from '@/settings/records';
import { everywhere } from '@/settings/schemes';
import { carePlanOf } from './carePlanOf';

/** The calls have no overlay, so that the rest of the screen can be read meanwhile. An alert tells of a failure. */
const withoutOverlay = { offline: 'Oops!, ', overlay: false } as const satisfies CallMeta;

/**
 * The agency that runs the scheme in the member's state. The last search may have been in another state, or in none.
 * The app's store holds the agency for the calls that follow. The former agency is removed first, or it would be used
 * for a member who has no state.
 */
async function agencyOf(
  stateCode: Maybe<Identifier>,
  signal: AbortSignal,
): Promise<EntityRoleRecord | null> {
  store.dispatch(actions.saveParentEntityID([]));
  const code = String(stateCode ?? '');
  const agency = code && code !== everywhere ? await queryClient.query(agencyIn(code)) : null;
  if (agency && !signal.aborted) {
    store.dispatch(actions.saveParentEntityID(agency));
  }
  return agency;
}

/**
 * The member's record in the hospitals' system, or null if there is none. All screens of a member's services share this
 * query. Otherwise one of them could show another person.
 */
export function useMemberRecord(member: BenMemberRecord | undefined) {
  const { cardNo, stateCode } = member ?? {};
  return useQuery({
    queryKey: ['member record', cardNo, stateCode],
    queryFn: async ({ signal }): Promise<BeneficiarySearchRecord | null> => {
      const agency = cardNo ? await agencyOf(stateCode, signal) : null;
      if (!agency) {
        return null;
      }
      const rows = await riru.getBeneficiaryData({
        participantcode: agency.entityId,
        participantname: agency.entityName,
        id: String(cardNo),
      });
      return rows.at(-1) ?? null;
    },
    enabled: member !== undefined,
    meta: withoutOverlay,
  });
}

/** What is left of the cover of the member with this record. */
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
    meta: { ...withoutOverlay, button: 'Ok', expired: 'stay' },
  });
}

/** A member's record and what is left of their cover. `retry` loads again what could not be loaded. */
export function useMemberCover(member: BenMemberRecord | undefined) {
  const record = useMemberRecord(member);
  const wallet = useWallet(record.data);
  const failed = [record, wallet].find(({ isError, isFetching }) => isError && !isFetching);
  return {
    record: record.data,
    wallet: wallet.data,
    isWaiting: record.isFetching || wallet.isFetching,
    retry: failed && (() => void failed.refetch()),
  };
}
