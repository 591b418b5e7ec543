import type { EntityRoleRecord } from '@/Store/records';
import { constants } from '@/settings/constants';
import { accessToken, anonymousToken, fixed, mobileJson, noEntity, role, user } from './headers';
import { makeClient, schemas } from './http';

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

const search = schemas(() => import('./searchReplies'));

/** Whoever runs the scheme in a state: the last one of its list counts. */
export async function fetchEntity(stateCode: string): Promise<EntityRoleRecord | undefined> {
  const list = client.get(
    `/drux/drux/fetchEntity/${encodeURIComponent(stateCode)}`,
    search('entityList'),
  );
  return (await list()).StateEntityList?.at(-1);
}
