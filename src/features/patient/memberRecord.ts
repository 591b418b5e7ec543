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

/** The calls have no overlay, so that the rest of the screen can be read meanwhile. A failure is told in an alert. */
const withoutOverlay = { offline: 'Oops!, ', overlay: false } as const satisfies CallMeta;

/**
 * Who runs the scheme in the member's own state: some schemes are searched without one, or after a search in another. The
 * calls that follow name the agency in the app's state: left there, a former one would serve a member without a state.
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
 * The member's record in the hospitals' system, null where there is none. All screens of a member's services share this
 * one query, or one of them could show another person; `refetch` is another try.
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
    meta: { ...withoutOverlay, button: 'Ok', expired: 'stay' },
  });
}

/** A member and their cover, with another try for what did not come. */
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
