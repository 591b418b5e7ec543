/*
 * Follows the search for families through four requests to a fake server. The first two are
 * narrowed by what is typed at that moment. Once families are found, a change of page and a
 * repeated search both keep the earlier details. The bodies that were sent are compared at the
 * end.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { actions, defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../../../test/server';
import { Ground } from '../../../../test/show';
import { type Narrowing, useFamilies } from './useFamilies';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const criteria = {
  master: { schemecode: 'REVOZ' },
  state: { name: 'Maharashtra', code: '27' },
  scheme: { schemecode: 'G' },
  value: '',
};

test('what is typed narrows the search until it finds families, and is ignored from then on', async () => {
  const server = fakeServer();
  server.answer('/nameSearch/mob', { body: [] });
  store.dispatch(saveTogether(defaults));
  // The hook gets a function that reads this variable, so a later assignment is what the next call
  // sees, without a new render.
  let typed: Narrowing = { gender: undefined, fatherName: 'Dattu' };
  const { result } = renderHook(() => useFamilies(criteria, () => typed), { wrapper: Ground });
  const answered = async (count: number) => {
    await waitFor(() => expect(server.sent).toHaveLength(count));
    await waitFor(() => expect(result.current.families.isFetching).toBe(false));
  };
  const raiseFlag = () => act(() => void store.dispatch(actions.saveRefreshSearch(true)));
  // Mounting alone asks nothing, since the search count is still 0.
  expect(server.sent).toHaveLength(0);
  raiseFlag();
  await answered(1);
  expect(store.getState().refreshSearch).toBe(false);

  server.answer('/nameSearch/mob', { body: [{ familyId: '1', totalFamilies: 11 }] });
  typed = { gender: 'F', fatherName: 'Balu' };
  raiseFlag();
  await answered(2);
  // Families are shown by now, so these values must not appear in the last two requests.
  typed = { gender: 'M', fatherName: 'Dattu' };
  act(() => result.current.look({ page: 3, size: 5 }));
  await answered(3);
  raiseFlag();
  await answered(4);

  // Pages are counted from 1 in the hook but from 0 in the request, so page 3 is sent as 2.
  const sent = server.sent.map(({ body }) => JSON.parse(body ?? ''));
  expect(sent.map((each) => [each.gender, each.fatherName, each.pagenumber])).toEqual([
    ['', 'Dattu', 0],
    ['F', 'Balu', 0],
    ['F', 'Balu', 2],
    ['F', 'Balu', 2],
  ]);
  expect(sent[3]).toMatchObject({ stateCd: '27', scheme: 'G', searchType: '', pagesize: 5 });
});
