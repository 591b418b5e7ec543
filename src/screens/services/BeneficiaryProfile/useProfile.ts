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

/** What is stored of a member's health, and what is being typed in its place. */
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
  /** Only what was touched, so that a value which comes to light later is kept. Nothing while the profile is only read. */
  const [changes, setChanges] = useState<Partial<Health>>();
  const typed = changes && { ...stored, ...changes };
  const { mutate, isSuccess, reset } = useMutation({
    mutationFn: (health: Health) => {
      const save = data === null ? kwyx.addBeneficiaryData : kwyx.BeneficiaryDataUpdate;
      return save({ benId: member.uId, ...owner, ...health, other_json_obj: '' });
    },
    meta: { rejected: { title: 'Error' } },
    onSuccess: (_reply, health) => client.setQueryData(queryKey, { ...data, ...health }),
    // It may have been written though its answer was lost. Who has just heard of the failure needn't hear of another.
    onError: async (error) => {
      if (!(error instanceof CallFailure && error.kind === 'offline')) {
        client.setQueryData(queryKey, await findProfile(owner).catch(() => undefined));
      }
    },
  });
  return {
    stored,
    typed,
    /** Without what is stored there is nothing to change. */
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
