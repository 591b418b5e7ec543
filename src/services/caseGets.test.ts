/*
 * Fills the store with a session, makes both calls for a queried case and compares all their
 * headers with the expected set.
 */
import { saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../test/server';
import { caseGets } from './caseGets';

const common = {
  Authorization: 'Bearer t1',
  Accept: 'application/json',
  'Cache-Control': 'no-store',
  'Content-Type': 'application/json; charset=UTF-8',
  uid: 'u1',
  uname: 'asha',
  cid: '1',
  hid: '2',
  pid: '3',
};

// The role header is the first role found for the app's own scheme. In the second row there is
// none, and `toEqual` treats an undefined header as absent.
test.each([
  ['a role', { KWYX: ['RUVER', 'PB'], DRUX: ['PA'] }, { ...common, urole: 'RUVER' }],
  ['no role of the scheme', { DRUX: ['PA'] }, common],
])(
  'the history of a queried case is read without the headers of the phone, by a user with %s',
  async (_, appRoleList, headers) => {
    store.dispatch(
      saveTogether({
        accessToken: 't1',
        IDMToken: 'anonymous',
        decryptResponse: { userid: 'u1', username: 'asha' },
        currentUserRole: { clusterId: '1', entityId: '2', parentEntityId: '3', appRoleList },
      }),
    );
    const server = fakeServer();
    server.answer('benId=P/1', { body: [] });
    server.answer('registrationid=77', { body: [] });
    await caseGets.queriedPast({ benId: 'P/1' });
    await caseGets.queriedLog({ registrationid: '77' });
    // The whole set is compared, so one additional header would fail the test.
    expect(server.sent.map((request) => request.headers)).toEqual([headers, headers]);
  },
);
