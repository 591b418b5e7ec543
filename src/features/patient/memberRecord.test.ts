import { act, renderHook, waitFor } from '@testing-library/react-native';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../../test/server';
import { Ground } from '../../../test/show';
import { useMemberRecord } from './memberRecord';

const path = '/verify/beneficiary';

test('nobody is shown with the record of the member before them', async () => {
  const server = fakeServer();
  server.answer('/fetchEntity/27', { body: { StateEntityList: [{ entityId: '5027' }] } });
  server.answer(path, { body: [{ name: 'Older' }, { name: 'Vithal' }] });
  store.dispatch(saveTogether({ ...defaults, benSelectedStateCode: '27' }));
  const { result, rerender } = renderHook(useMemberRecord, {
    initialProps: 'P1',
    wrapper: Ground,
  });
  await waitFor(() => expect(result.current.data?.name).toBe('Vithal'));

  server.answer(path, { status: 500 });
  rerender('P2');
  expect(result.current.data).toBeUndefined();
  await waitFor(() => expect(result.current.isError).toBe(true));

  server.answer(path, { body: [] });
  act(() => void result.current.refetch());
  await waitFor(() => expect(result.current.data).toBeNull());
  // The state's agency was not known yet: without it nobody is found.
  expect(server.sent.filter(({ url }) => url.endsWith('/27'))).toHaveLength(1);
  expect(JSON.parse(server.sent.at(-1)?.body ?? '')).toEqual({ participantcode: '5027', id: 'P2' });
});
