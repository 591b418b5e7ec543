import { queryOptions } from '@tanstack/react-query';
import type { EntityRoleRecord } from '@/Store/records';
import { constants } from '@/settings/constants';
import { entriesOf } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import { orNone } from './failures';
import { accessToken, anonymousToken, fixed, mobileJson, noEntity, role, user } from './headers';
import { makeClient, recordCall, schemas } from './http';
import { beside } from './queries';
import type { Entities } from './replies/searchReplies';

/** This part of the user-management platform takes the headers of the identification system. */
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

/** Whoever runs the scheme in a state: the last one of its list counts. */
export async function fetchEntity(stateCode: string): Promise<EntityRoleRecord | undefined> {
  const ask = recordCall(
    client.get<Maybe<Entities | string>>(
      `/drux/drux/fetchEntity/${encodeURIComponent(stateCode)}`,
      search('entityList'),
    ),
  );
  const { StateEntityList } = await ask().catch(orNone<Partial<Entities>>({}));
  return entriesOf(StateEntityList).at(-1);
}

/**
 * The same, asked for once: it doesn't change while the app runs. Null isn't kept, which may be a server's bad moment.
 */
export const agencyIn = (stateCode: string) =>
  queryOptions({
    queryKey: ['agency', stateCode],
    queryFn: async () => (await fetchEntity(stateCode)) ?? null,
    gcTime: Number.POSITIVE_INFINITY,
    staleTime: ({ state }) => (state.data ? Number.POSITIVE_INFINITY : 0),
    meta: beside,
  });
