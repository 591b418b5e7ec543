import type { EntityRoleRecord } from '@/Store/records';
import { constants } from '@/settings/constants';
import { accessToken, anonymousToken, fixed, role, user } from './headers';
import { makeClient, schemas } from './http';

const none = { cid: '', hid: '', scode: '', pid: '', ustate: '', etype: '' };

/** This part of the user-management platform takes the headers of the identification system. */
const client = makeClient({
  base: () => constants.base_url_Drux,
  rules: [
    fixed({
      Accept: 'application/json, text/plain, */*',
      'Content-Type': 'application/json; charset=UTF-8',
      'Request-Agent': 'mobile',
    }),
    anonymousToken,
    accessToken,
    user,
    role(({ currentUser }) => ({ ...none, urole: currentUser })),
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
