import { queryOptions } from '@tanstack/react-query';
import type { EntityRoleRecord } from '@/Store/records';
import { constants } from '@/settings/constants';
import { entriesOf } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import { accessToken, anonymousToken, fixed, mobileJson, noEntity, role, user } from './headers';
import { makeClient, recordCall, schemas } from './http';
import { beside } from './queries';
import type { Entities } from './replies/searchReplies';

/** This part of DRUX expects the headers that KWYX expects. */
const client = makeClient({
  base: () => constants.base_url_Drux,
  rules: [
    fixed(mobileJson),
    anonymousToken,
    accessToken,
    user,
    role(({ currentUser }) => ({ ...noEntity, urole: currentUser })),
  ],
});

const search = schemas(() => import('./replies/searchReplies'));

/** The agency that runs the scheme in a state. The server sends a list, of which only the last entry counts. */
export async function fetchEntity(stateCode: string): Promise<EntityRoleRecord | undefined> {
  const ask = recordCall(
    client.get<Maybe<Entities | string>>(
      `/drux/drux/fetchEntity/${encodeURIComponent(stateCode)}`,
      search('entityList'),
    ),
  );
  const { StateEntityList } = await ask();
  return entriesOf(StateEntityList).at(-1);
}

/**
 * The query for the agency of a state. An agency that was found is kept, because it doesn't change while the app runs.
 * If none was found, the app asks again, because the server may have had a problem.
 */
export const agencyIn = (stateCode: string) =>
  queryOptions({
    queryKey: ['agency', stateCode],
    queryFn: async () => (await fetchEntity(stateCode)) ?? null,
    gcTime: Number.POSITIVE_INFINITY,
    staleTime: ({ state }) => (state.data ? Number.POSITIVE_INFINITY : 0),
    meta: beside,
  });
