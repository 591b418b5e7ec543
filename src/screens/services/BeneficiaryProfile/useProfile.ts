import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useChosenCodes } from '@/Store/useChosenCodes';
import { CallFailure, isRefusal, orNone } from '@/services/failures';
import { kwyx, type ProfileOwner } from '@/services/kwyx';
import { once } from '@/services/queries';
import type { HealthProfile } from '@/services/replies/profileReplies';
import type { BenMemberRecord } from '@/settings/records';
import { sessionSchemeCode, sessionStateCode } from '@/settings/schemes';
import { type Health, healthOf, problemsIn } from './profile';

/**
 * The stored profile of a member, or null if there is none. The server says so by a refusal in words, by a 404 or by an
 * answer without fields.
 */
async function findProfile(owner: ProfileOwner) {
  const isNone = ({ status }: CallFailure): boolean => status === 404;
  const profile = await kwyx.getBeneficiaryData(owner).catch(orNone({}, isNone));
  return Object.keys(profile).length === 0 ? null : profile;
}

/** Whether the server itself has answered, but with an error or a sentence in place of a profile. */
const isAnswerWithoutProfile = (error: unknown): boolean =>
  isRefusal(error) || (error instanceof CallFailure && error.isBareNo);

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
  /** A profile that was loaded or saved stays, even if the server says later that there is none. */
  const load = async () =>
    (await findProfile(owner)) ?? client.getQueryData<Partial<HealthProfile>>(queryKey) ?? null;
  const query = useQuery({ queryKey, queryFn: load });
  const { data, refetch } = query;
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
        client.setQueryData(queryKey, await load().catch(() => undefined));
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
    isMissing: data === undefined && query.isError,
    retry: () => void refetch(),
    /**
     * Begins with an empty profile. Set only if the server has answered without a profile: there may be none, or one that
     * the new profile then replaces.
     */
    startEmpty:
      data === undefined && isAnswerWithoutProfile(query.error)
        ? () => {
            client.setQueryData(queryKey, null);
            setChanges({});
          }
        : undefined,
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
