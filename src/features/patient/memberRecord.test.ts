import { act, renderHook, waitFor } from '@testing-library/react-native';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import type { BenMemberRecord } from '@/settings/records';
import { fakeServer } from '../../../test/server';
import { Ground } from '../../../test/show';
import { useMemberRecord } from './memberRecord';

const path = '/verify/beneficiary';
const agencies = '/fetchEntity/27';

const look = (member: BenMemberRecord) =>
  renderHook(useMemberRecord, { initialProps: member, wrapper: Ground });

function start() {
  const server = fakeServer();
  server.answer(agencies, { body: { StateEntityList: [{ entityId: '5027' }] } });
  server.answer(path, { body: [{ name: 'Older' }, { name: 'Vithal' }] });
  // This agency is left from a search in another state.
  const parentEntityIDs = { entityId: '5029' };
  store.dispatch(saveTogether({ ...defaults, benSelectedStateCode: '29', parentEntityIDs }));
  return server;
}

test('a member is never shown with the record of another member', async () => {
  const server = start();
  const { result, rerender } = look({ cardNo: 'P1', stateCode: 27 });
  await waitFor(() => expect(result.current.data?.name).toBe('Vithal'));

  server.answer(path, { status: 500 });
  rerender({ cardNo: 'P2', stateCode: '27' });
  expect(result.current.data).toBeUndefined();
  await waitFor(() => expect(result.current.isError).toBe(true));

  server.answer(path, { body: [] });
  act(() => void result.current.refetch());
  await waitFor(() => expect(result.current.data).toBeNull());
  expect(server.sent.filter(({ url }) => url.endsWith(agencies))).toHaveLength(1);
  const last = server.sent.at(-1);
  expect(JSON.parse(last?.body ?? '')).toEqual({ participantcode: '5027', id: 'P2' });
  expect(last?.headers).toMatchObject({ pid: '5027' });
});

test.each<[who: string, member: BenMemberRecord]>([
  ['a state', { cardNo: 'P1' }],
  ['a state of their own', { cardNo: 'P1', stateCode: '99' }],
  ['a card', { stateCode: '27' }],
])('for a member without %s no server is asked, and there is no record', async (_, member) => {
  const server = start();
  const { result } = look(member);
  await waitFor(() => expect(result.current.data).toBeNull());
  expect(server.sent).toEqual([]);
});

test('if the search for the agency is refused, the member’s record is missing only until the next try', async () => {
  const server = start();
  server.answer(agencies, { body: { error: { message: 'Service is busy' } } });
  const { result } = look({ cardNo: 'P1', stateCode: '27' });
  await waitFor(() => expect(result.current.isError).toBe(true));
  server.answer(agencies, { body: { StateEntityList: [{ entityId: '5027' }] } });
  act(() => void result.current.refetch());
  await waitFor(() => expect(result.current.data?.name).toBe('Vithal'));
});

test('the agency of one member is not kept for the next, who has none', async () => {
  start();
  const { result, rerender } = look({ cardNo: 'P1', stateCode: '27' });
  await waitFor(() => expect(result.current.data?.name).toBe('Vithal'));
  expect(store.getState().parentEntityIDs).toEqual({ entityId: '5027' });
  rerender({ cardNo: 'P2', stateCode: '' });
  await waitFor(() => expect(result.current.data).toBeNull());
  expect(store.getState().parentEntityIDs).toEqual([]);
});
