import { renderHook, waitFor } from '@testing-library/react-native';
import * as dialog from '@/platform/dialog';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../../test/server';
import { allLoaded, Ground } from '../../../test/show';
import { useProfilePhoto } from './useProfilePhoto';

const refusal = (code: string) => ({ error: { code, message: `Refused: ${code}` } });

let server: ReturnType<typeof fakeServer>;
let openDialog: jest.SpyInstance;
beforeEach(() => {
  server = fakeServer();
  openDialog = jest.spyOn(dialog, 'openDialog').mockReturnValue(new Promise(() => undefined));
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['a photo', { body: { photo: 'iVBOR' } }, 'iVBOR', undefined],
  ['no photo', { body: {} }, null, undefined],
  ['an empty answer', { body: 'null' }, null, undefined],
  ['a refusal', { body: refusal('17') }, undefined, 'Refused: 17'],
  ['an expired session', { body: refusal('401') }, undefined, 'Refused: 401'],
  ['an error status', { status: 500, body: refusal('500') }, null, undefined],
  ['a page of some gateway', { body: '<html>' }, null, undefined],
  ['nothing', 'no answer' as const, null, undefined],
])('the photo and the alert after the server answered with %s', async (_, answer, photo, told) => {
  store.dispatch(
    saveTogether({
      ...defaults,
      isBenUser: true,
      decryptResponse: { userid: 'BEN987' },
      validateResponse: { transactionid: 'login-1' },
    }),
  );
  server.answer('/proddrux/drux/drux/profile/photo', answer);
  const { result } = renderHook(() => useProfilePhoto('profile'), { wrapper: Ground });
  await waitFor(() => expect(server.sent).toHaveLength(1));
  await allLoaded();
  await waitFor(() => expect(result.current).toBe(photo));
  expect(openDialog.mock.calls.map(([, message]) => message)).toEqual(told ? [told] : []);
  expect(JSON.parse(server.sent[0]?.body ?? '')).toEqual({
    adminUserId: '',
    transactionid: 'login-1',
    userid: '987',
  });
});

test.each([
  ['menu', ['Refused: KWYXM00200']],
  ['profile', []],
] as const)('a rejected call ends the session only in the menu: %s', async (place, told) => {
  store.dispatch(saveTogether({ ...defaults, decryptResponse: { userid: 'USER42' } }));
  server.answer('/profile/photo', { status: 401, body: refusal('KWYXM00200') });
  renderHook(() => useProfilePhoto(place), { wrapper: Ground });
  await waitFor(() => expect(server.sent).toHaveLength(1));
  await allLoaded();
  expect(openDialog.mock.calls.map(([, message]) => message)).toEqual(told);
});
