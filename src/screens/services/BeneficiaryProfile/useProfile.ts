import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useChosenCodes } from '@/Store/useChosenCodes';
import { CallFailure } from '@/services/failures';
import { kwyx, type ProfileOwner } from '@/services/kwyx';
import { once } from '@/services/queries';
import type { BenMemberRecord } from '@/settings/records';
import { sessionSchemeCode, sessionStateCode } from '@/settings/schemes';
import { type Health, healthOf, isNone, problemsIn } from './profile';

async function findProfile(owner: ProfileOwner) {
  try {
    return await kwyx.getBeneficiaryData(owner);
  } catch (error) {
    if (isNone(error)) {
      return null;
    }
    throw error;
  }
}

/** The stored health profile of a member, and the changes that are being typed. */
export function useProfile(member: BenMemberRecord) {
  const chosen = useChosenCodes();
  const owner: ProfileOwner = {
    family_id: member.familyId,
    member_id: member.memberId,
    scheme_code: sessionSchemeCode(chosen),
    state_cd: sessionStateCode(chosen, member.stateCode),
  };
  const queryKey = ['health profile', owner];
  const client = useQueryClient();
  const { data, isError, refetch } = useQuery({ queryKey, queryFn: () => findProfile(owner) });
  const stored = healthOf(data);
  /**
   * Only the values that the person has changed. The others still follow the server if its answer comes later. While
   * the profile is only read, this is undefined.
   */
  const [changes, setChanges] = useState<Partial<Health>>();
  const typed = changes && { ...stored, ...changes };
  const { mutate, isSuccess, reset } = useMutation({
    mutationFn: (health: Health) => {
      const save = data === null ? kwyx.addBeneficiaryData : kwyx.BeneficiaryDataUpdate;
      return save({ benId: member.uId, ...owner, ...health, other_json_obj: '' });
    },
    meta: { rejected: { title: 'Error' } },
    onSuccess: (_reply, health) => client.setQueryData(queryKey, { ...data, ...health }),
    // The profile may have been saved although the answer was lost, so it is loaded again. If that fails too, there is
    // no second alert.
    onError: async (error) => {
      if (!(error instanceof CallFailure && error.kind === 'offline')) {
        client.setQueryData(queryKey, await findProfile(owner).catch(() => undefined));
      }
    },
  });
  return {
    stored,
    typed,
    /**
     * False until the server has answered. Before that nothing can be changed, because the stored values aren't known.
     */
    isKnown: data !== undefined,
    isMissing: data === undefined && isError,
    retry: () => void refetch(),
    toggle: () => setChanges(changes ? undefined : {}),
    change: (change: Partial<Health>) => setChanges((now) => now && { ...now, ...change }),
    problems: typed ? problemsIn(typed, stored) : {},
    save: once(() => typed && mutate(typed)),
    isSaved: isSuccess,
    finish: () => {
      reset();
      setChanges(undefined);
      void refetch();
    },
  };
}
