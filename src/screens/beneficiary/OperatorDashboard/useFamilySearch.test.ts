/*
 * Runs the search hook against a fake server and the app's own store, and checks what it keeps,
 * drops and sends when choices or the refresh flag change. Visibility of the screen, the server's
 * answers and the store are shared by the tests, so they are set anew before each one. Several
 * tests start from patils(), which fills in the form step by step and completes one search. They
 * then change something and look at the hook's state, the store or the requests that were sent.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { actions, defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { searchRequest } from '@/screens/beneficiary/search/criteria';
import { fakeServer } from '../../../../test/server';
import { Ground, settled } from '../../../../test/show';
import { useFamilySearch } from './useFamilySearch';

/**
 * Jest moves the mock below above the imports and lets its factory use only outer variables whose
 * names begin with "mock". The value is read at each render, so a change shows up only when the
 * hook renders again.
 */
let mockIsVisible = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsVisible,
}));

const captchas = '/generateCaptcha_mob';
const searches = '/nameSearch/mob1';

let server: ReturnType<typeof fakeServer>;
beforeEach(() => {
  mockIsVisible = true;
  server = fakeServer();
  server.answer(captchas, { body: { captcha: 'picture', transactionid: 'c-1' } });
  server.answer(searches, { body: [{ familyId: '1', totalFamilies: 11 }] });
  // The store outlives a single test, so the defaults are written over whatever the former test
  // left in it.
  store.dispatch(saveTogether({ ...defaults, validateResponse: { transactionid: 'login-1' } }));
});

/**
 * The bodies of all requests to one address, in the order they were sent. A request without a body
 * would make JSON.parse throw.
 */
const sentTo = (end: string) =>
  server.sent.filter(({ url }) => url.endsWith(end)).map(({ body }) => JSON.parse(body ?? ''));

/** Searches for the name Patil. It finds eleven families, and the second page of them is shown. */
async function patils() {
  const { result, rerender } = renderHook(useFamilySearch, { wrapper: Ground });
  // Each render returns a new object whose functions close over the criteria of that render.
  // Reading it afresh, with every pick in an act of its own, lets each choice build on the one
  // before.
  const state = () => result.current;
  act(() => state().pick('master', { schemecode: 'REVOZ', nextlevel: 1 }));
  act(() => state().pick('state', { name: 'Maharashtra', code: '27' }));
  act(() => state().pick('scheme', { schemecode: 'G' }));
  act(() => state().pick('type', { id: 'name', value: 'Name' }));
  act(() => state().pick('district', { name: 'Satara', code: '2703' }));
  act(() => state().setValue('Patil'));
  await waitFor(() => expect(state().captcha.captcha).toBeDefined());
  // Page 2 and size 5 differ from what start() would ask at first, page 1 and size 3, so a repeat
  // that fell back to those would be noticed.
  act(() => state().ask({ criteria: state().criteria, page: 2, size: 5 }));
  act(() => state().proceed());
  await waitFor(() => expect(state().found).toBe(11));
  await settled();
  return { state, rerender };
}

test('after a change of a member, the same page is searched again with the same criteria', async () => {
  const { state, rerender } = await patils();
  // This name is typed but not searched. The repeat must use the criteria of the shown result, so
  // Patil is expected again below.
  act(() => state().setValue('Jadhav'));
  mockIsVisible = false;
  act(() => void store.dispatch(actions.saveRefreshSearch(true)));
  expect(state().asked).toBeUndefined();

  mockIsVisible = true;
  // The mocked visibility is a plain variable, not React state, so the hook has to be rendered
  // again to notice it.
  rerender({});
  expect(state().asked).toMatchObject({ page: 2, size: 5 });
  expect(state().result).toMatchObject({ families: [], isAnswer: false });
  expect(store.getState().refreshSearch).toBe(false);
  act(() => state().proceed());
  await waitFor(() => expect(state().result?.families).toHaveLength(1));
  await settled();
  // Page 2 of the hook goes out as pagenumber 1.
  const [first, again] = sentTo(searches);
  expect(again).toMatchObject({ name: 'Patil', pagenumber: 1, pagesize: 5 });
  expect(first).toMatchObject({ name: 'Patil', pagenumber: 1, pagesize: 5 });
});

test('after a change of a member, a dashboard without a search result asks for no captcha', () => {
  store.dispatch(actions.saveRefreshSearch(true));
  const { result } = renderHook(useFamilySearch, { wrapper: Ground });
  expect(result.current.asked).toBeUndefined();
  // The flag is taken back although there was nothing to repeat.
  expect(store.getState().refreshSearch).toBe(false);
});

test('families and the code of their scheme stay until another state is chosen', async () => {
  const { state } = await patils();
  // A district leaves the type of search in place, so the families stay. Another state clears the
  // scheme and the type, and without a type the hook forgets its result.
  act(() => state().pick('district', { name: 'Pune', code: '2701' }));
  expect(state().result?.families).toHaveLength(1);
  expect(store.getState()).toMatchObject({ selectedSchemeCode: 'G', benSelectedStateCode: '27' });
  act(() => state().pick('state', { name: 'Karnataka', code: '29' }));
  expect(state().result).toBeUndefined();
  expect(store.getState()).toMatchObject({ selectedSchemeCode: '', benSelectedStateCode: '29' });
  await settled();
});

test('a late captcha for the former scheme never replaces the newer one', async () => {
  const { state } = await patils();
  let answerLate = (): void => undefined;
  server.answer(captchas, () => {
    return new Promise((resolve) => {
      answerLate = () => resolve({ body: { captcha: 'late', transactionid: 'c-2' } });
    });
  });
  act(() => state().pick('scheme', { schemecode: 'S' }));
  // Only when this request has arrived does answerLate hold its resolver, and only then may the
  // server get its next answer.
  await waitFor(() => expect(sentTo(captchas).at(-1)).toMatchObject({ schemeCode: 'S' }));
  server.answer(captchas, { body: { captcha: 'new', transactionid: 'c-3' } });
  act(() => state().pick('scheme', { schemecode: 'G' }));
  await waitFor(() => expect(state().captcha.captcha).toMatchObject({ captcha: 'new' }));
  answerLate();
  // An empty async act gives the late reply time to reach the hook before the last check.
  await act(async () => undefined);
  expect(state().captcha.captcha).toMatchObject({ captcha: 'new' });
});

test('a reset keeps the master scheme, so that the next search has a state', async () => {
  const { result } = renderHook(useFamilySearch, { wrapper: Ground });
  // No state is picked here, so the '99' in the request has to come from the master scheme that
  // survived the reset.
  act(() => result.current.pick('master', { schemecode: 'PB', nextlevel: 0 }));
  act(() => result.current.pick('type', { id: 'fid', value: 'Family ID' }));
  act(() => result.current.setValue('77'));
  act(() => result.current.reset());
  expect(searchRequest(result.current.criteria, 1, 3)).toMatchObject({
    stateCd: '99',
    scheme: 'PB',
    searchType: '',
    value: '',
  });
  await settled();
});
