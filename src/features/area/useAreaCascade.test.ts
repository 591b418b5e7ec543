/*
 * Runs the choice of state, district, rural or urban, block and village against a fake server.
 * `cascadeOf` mounts the hook for a home address, and its helpers wait for a list, pick from it by
 * position and compare the area. The tests cover places filled in from a member, lists that come
 * late, empty or not at all, and schemes in which the state is fixed or free.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../../test/server';
import { allLoaded, Ground } from '../../../test/show';
import { type AreaCascade, type PlaceLevel, useAreaCascade } from './useAreaCascade';
import { type Place, useStateNamed } from './useAreaLists';

/**
 * The state code is a number here, but the area is expected to hold every code as text.
 */
const member = { uId: 'S1', stateCode: 27, districtCode: '2703' };
const places = '/getlistOfLGD';
const states = '/activeStates/details/mob';

/**
 * The places that the server knows, by the type of the list and the code of the place above. Two districts have the
 * same name.
 */
const lists: Record<string, [name: string, code: number][]> = {
  'ST 27': [
    ['Sangli', 2702],
    ['Satara', 2703],
    ['Satara', 2704],
  ],
  'DT-R 2704': [['Wai', 270401]],
  'DT-U 2704': [['Wai Town', 270451]],
  'SD-R 270401': [['Bavdhan', 27040101]],
};

let server: ReturnType<typeof fakeServer>;
beforeEach(() => {
  server = fakeServer();
  // The order matters to tests that pick by position: Karnataka is 0 and Maharashtra is 1.
  server.answer(states, { body: { StateList: { Karnataka: '29', Maharashtra: '27' } } });
  // Type DT-R with parent 2704 finds Wai. A pair that is not in the table gets an empty list, not
  // a failure.
  server.answer(places, ({ body }) => {
    const { lgdtype, parentcd } = JSON.parse(body ?? '');
    const found = lists[`${lgdtype} ${parentcd}`] ?? [];
    return { body: found.map(([lgdname, lgdcode]) => ({ lgdname, lgdcode })) };
  });
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, [button] = []) => {
    button?.onPress?.();
  });
  // Undoes the scheme that an earlier test may have saved in the shared store.
  store.dispatch(saveTogether({ ...defaults, selectedMasterSchemeCode: 'REVOZ' }));
});

/** Waits for the last request. Otherwise it would reach the server of the next test. */
afterEach(allLoaded);

function cascadeOf(home: Parameters<typeof useAreaCascade>[0]) {
  const { result, rerender } = renderHook(useAreaCascade, { initialProps: home, wrapper: Ground });
  const reaches = (part: Partial<Record<keyof AreaCascade['area'], unknown>>) =>
    waitFor(() => expect(result.current.area).toMatchObject(part));
  // The cast hides that the item may be undefined, so the list must be loaded before this is
  // called.
  const placeAt = (level: PlaceLevel, place: number): Place =>
    result.current.lists[level].items[place] as Place;
  // Waits until the list has an item at this position, because each list is loaded only after the
  // choice above it.
  const pick = async (level: 'district' | 'block' | 'village', place: number) => {
    await waitFor(() => expect(result.current.lists[level].items[place]).toBeDefined());
    act(() => result.current.choose(level, placeAt(level, place)));
  };
  return { result, rerender, reaches, pick, placeAt };
}

test("a member's district is there at once, and a choice by hand stays until another member comes", async () => {
  const { result, rerender, reaches, pick } = cascadeOf(member);
  await reaches({ state: { name: 'Maharashtra', code: '27' }, district: { code: '2703' } });
  // Position 2 is the second Satara, 2704. The member's own is 2703, so a mix-up by name would
  // show in the codes below.
  await pick('district', 2);
  act(() => result.current.chooseKind('R'));
  await pick('block', 0);
  await pick('village', 0);
  expect(result.current.area).toEqual({
    state: { name: 'Maharashtra', code: '27' },
    district: { name: 'Satara', code: '2704' },
    kind: 'R',
    block: { name: 'Wai', code: '270401' },
    village: { name: 'Bavdhan', code: '27040101' },
  });
  // Only `uId` differs, and that is enough to drop the choices by hand and go back to the member's
  // district.
  rerender({ ...member, uId: 'S2' });
  await reaches({ district: { code: '2703' } });
  expect(result.current.area.kind).toBeUndefined();
});

test('another district empties the choices below it, and a list that comes late changes no newer choice', async () => {
  const { result, pick, placeAt } = cascadeOf(member);
  await pick('district', 2);
  let answerLate = (): void => undefined;
  // Holds the rural list back until `answerLate` is called.
  server.answer(places, () => {
    return new Promise((resolve) => {
      answerLate = () => resolve({ body: [{ lgdname: 'Wai', lgdcode: 270401 }] });
    });
  });
  act(() => result.current.chooseKind('R'));
  // The rural request must have left before the server's answer is replaced, or it would get the
  // urban list.
  await waitFor(() => expect(server.sent.at(-1)?.body).toMatch('DT-R'));
  server.answer(places, { body: [{ lgdname: 'Wai Town', lgdcode: 270451 }] });
  act(() => result.current.chooseKind('U'));
  await pick('block', 0);
  answerLate();
  // Gives the late answer time to be handled. Without this the next check could pass before it had
  // any effect.
  await act(async () => undefined);
  expect(result.current.lists.block.items).toEqual([{ name: 'Wai Town', code: '270451' }]);
  act(() => result.current.choose('district', placeAt('district', 0)));
  // `kind`, `block` and `village` must be gone, because they belonged to the other district.
  expect(result.current.area).toEqual({
    state: { name: 'Maharashtra', code: '27' },
    district: { name: 'Sangli', code: '2702' },
  });
});

test.each([
  ['failed', 'no answer'],
  ['came empty', { body: {} }],
] as const)(
  'if the list of states %s, a state counts as not served only after a second try',
  async (_, answer) => {
    server.answer(states, answer);
    // Neither list of states in this file has the code 32.
    const { result } = cascadeOf({ ...member, stateCode: '32' });
    await waitFor(() => expect(result.current.lists.state.retry).toBeDefined());
    // Without a usable list nobody can tell whether the state is served, so the person is offered
    // a retry and not turned away.
    expect(result.current.isOutside).toBe(false);
    server.answer(states, { body: { StateList: { Maharashtra: '27' } } });
    act(() => result.current.lists.state.retry?.());
    await waitFor(() => expect(result.current.isOutside).toBe(true));
    // No places are requested for a state that is not served.
    expect(server.sent.some(({ url }) => url.endsWith(places))).toBe(false);
  },
);

test.each<[string, { body: [] } | 'no answer', string | undefined]>([
  ['came empty ends the area', { body: [] }, 'block'],
  ['failed does not end the area', 'no answer', undefined],
])('a list that %s', async (_, answer, end) => {
  const { result, pick, placeAt } = cascadeOf(member);
  await pick('district', 2);
  act(() => result.current.chooseKind('U'));
  await waitFor(() => expect(result.current.lists.block.items).toHaveLength(1));
  // Replaced only after the blocks are there, so the first request to get this answer is the one
  // for the villages.
  server.answer(places, answer);
  await pick('block', 0);
  await waitFor(() => expect(result.current.lists.village.retry).toBeDefined());
  // An empty list of villages means that the area ends at the block. After a failure it is unknown
  // whether there are villages, so no end is set.
  expect(result.current.area.end).toBe(end);
  act(() => result.current.choose('district', placeAt('district', 0)));
  expect(result.current.area.end).toBeUndefined();
  act(() => result.current.chooseKind('U'));
  await waitFor(() => expect(result.current.lists.block.retry).toBeDefined());
  // The blocks are now the list without places, so the end moves up to the district. For the
  // failed list `end` is undefined and stays so.
  expect(result.current.area.end).toBe(end && 'district');
});

test('an empty list is loaded again for the next person, a full one is kept', async () => {
  server.answer(places, { body: [] });
  const first = renderHook(useAreaCascade, { initialProps: member, wrapper: Ground });
  // `isEmpty` shows that the empty answer has arrived, so the second mount can't merely join the
  // first request.
  await waitFor(() => expect(first.result.current.lists.district.isEmpty).toBe(true));
  first.unmount();
  server.answer(places, { body: [{ lgdname: 'Satara', lgdcode: 2703 }] });
  const { reaches } = cascadeOf(member);
  await reaches({ district: { name: 'Satara', code: '2703' } });
  // Both mounts needed the states, but one request served them, while the empty list of districts
  // was asked for again.
  expect(server.sent.filter(({ url }) => url.endsWith(states))).toHaveLength(1);
});

test('a new member gets the state of the family, even in the scheme without states', async () => {
  store.dispatch(saveTogether({ selectedMasterSchemeCode: 'SM' }));
  // `isFixed` makes the difference to the next test, where the same member under SM gets no state.
  const { result } = renderHook(() => useAreaCascade({ ...member, isFixed: true }), {
    wrapper: Ground,
  });
  await waitFor(() => expect(result.current.area.district?.code).toBe('2703'));
  expect(result.current).toMatchObject({ area: { state: { code: '27' } }, isStateLocked: true });
});

test('in the scheme without states the person chooses the state', async () => {
  store.dispatch(saveTogether({ selectedMasterSchemeCode: 'SM' }));
  const { result, reaches, placeAt } = cascadeOf(member);
  await waitFor(() => expect(result.current.lists.state.items).toHaveLength(2));
  expect(result.current).toMatchObject({ isStateLocked: false, isOutside: false });
  // The member's state code is not used, although the list has it.
  expect(result.current.area.state).toBeUndefined();
  act(() => result.current.choose('state', placeAt('state', 1)));
  await reaches({ state: { code: '27' } });
  await waitFor(() => expect(result.current.lists.district.items).toHaveLength(3));
  // The member's district 2703 is in this list, but it is not filled in after a state chosen by
  // hand.
  expect(result.current.area.district).toBeUndefined();
});

test('a state found by its name need not be served, and is looked up again after a failure', async () => {
  store.dispatch(saveTogether({ selectedMasterSchemeCode: 'SM' }));
  server.answer('/statecode/details', 'no answer');
  const { result } = renderHook(() => useAreaCascade({ states: useStateNamed('Odisha') }), {
    wrapper: Ground,
  });
  await waitFor(() => expect(result.current.lists.state.retry).toBeDefined());
  // While the lookup has failed the state stays empty and locked, and the retry is the way on.
  expect(result.current).toMatchObject({ area: {}, isOutside: false, isStateLocked: true });
  server.answer('/statecode/details', { body: { stateName: 'Odisha', stateCode: 21 } });
  act(() => result.current.lists.state.retry?.());
  await waitFor(() => expect(result.current.area.state).toEqual({ name: 'Odisha', code: '21' }));
  expect(result.current.isOutside).toBe(false);
  // The list of served states is not even requested, so Odisha can't be measured against it.
  expect(server.sent.some(({ url }) => url.endsWith(states))).toBe(false);
});
