/*
 * Runs the hook against a fake server that holds back its answers about the flags, so that a test
 * can change something between a press and its answer. Each test calls open() for a new server,
 * queue and navigation spy, then presses, answers and looks at which members were opened. The
 * store and mockIsFocused are shared by the whole module.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../../../test/server';
import { Ground } from '../../../../test/show';
import { useMemberActions } from './useMemberActions';

/**
 * Jest lifts jest.mock above the imports and lets its factory use an outer variable only if the
 * name starts with "mock". The value is read at each call, so a new focus reaches the hook at the
 * next render.
 */
let mockIsFocused: boolean;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
}));

const criteria = {
  master: { schemecode: 'REVOZ', nextlevel: 1 },
  state: { name: 'Maharashtra', code: '27' },
  scheme: { schemecode: 'REVOZ-G' },
  value: '',
};
/**
 * These codes differ from those in `criteria`, so a request or a session that took the wrong ones
 * is noticed.
 */
const others = { ...defaults, selectedMasterSchemeCode: 'PB', benSelectedStateCode: '29' };
const familyOf = (familyId: string) => {
  const member = { familyId, aadharStatus: 'I', aadharId: 'x', sourceType: 'RATION' };
  return { member, family: { familyId, familyMember: [member] } };
};
/**
 * Two separate family objects, because the hook remembers flags by object: a press on each sends
 * its own request.
 */
const one = familyOf('1');
const another = familyOf('2');

type Answer = { status?: number; body: unknown };
const allowed: Answer = { body: { ENROLLMENT: 'Y' } };

function open() {
  mockIsFocused = true;
  const server = fakeServer();
  const held: ((answer: Answer) => void)[] = [];
  server.answer('/source/config/properties', () => new Promise((resolve) => held.push(resolve)));
  const navigate = jest.fn();
  const navigation = { isFocused: () => mockIsFocused, navigate } as unknown as Parameters<
    typeof useMemberActions
  >[2];
  const { result, rerender } = renderHook(
    (page: object) => useMemberActions(criteria, page, navigation),
    { wrapper: Ground, initialProps: { page: 1 } },
  );
  return {
    server,
    rerender,
    // `requests` is the total sent so far, not the number that this press adds. A press that
    // reuses remembered flags therefore passes the same total again.
    press: async (pressed: typeof one, requests: number) => {
      act(() => result.current.press(pressed));
      await waitFor(() => expect(server.sent).toHaveLength(requests));
    },
    /** Gives an answer to the oldest request that has none. */
    answer: (answer: Answer) =>
      act(async () => {
        held.shift()?.(answer);
        // The pause lets the hook's callbacks run first. Without it, a check that nothing was
        // opened could pass too early.
        await new Promise((resolve) => setTimeout(resolve, 20));
      }),
    opened: () => navigate.mock.calls.map(([, { Beninfo }]) => Beninfo),
  };
}

test('a member opens with the codes of the search that found the family, even if others were chosen since', async () => {
  const { server, press, answer, opened } = open();
  store.dispatch(saveTogether(others));
  await press(one, 1);
  // The first change shows that the request takes its codes from the search, this second one that
  // they are put back before the member opens.
  store.dispatch(saveTogether(others));
  await answer(allowed);
  expect(opened()).toEqual([one.member]);
  expect(JSON.parse(server.sent[0]?.body ?? '')).toMatchObject({
    stateCd: '27',
    sourceId: 'RATION',
  });
  expect(store.getState()).toMatchObject({
    selectedMasterSchemeCode: 'REVOZ',
    selectedSchemeCode: 'REVOZ-G',
    benSelectedStateCode: '27',
  });
});

test('the last press counts, and an earlier one that fails shows no alert', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const { press, answer, opened } = open();
  await press(one, 1);
  await press(another, 2);
  await answer({ status: 500, body: '' });
  expect(alert).not.toHaveBeenCalled();
  await answer(allowed);
  expect(opened()).toEqual([another.member]);

  // The failure made the hook forget the flags of this family, so the press sends a third request.
  await press(one, 3);
  await answer({ status: 500, body: '' });
  expect(alert).toHaveBeenCalledTimes(1);
});

test.each<[string, (rerender: (page: object) => void) => void]>([
  ['turned to another page', (rerender) => rerender({ page: 2 })],
  [
    'opened another screen and come back',
    (rerender) => {
      // The hook has to render once without focus to see that the person left; coming back doesn't
      // revive the press.
      for (const isFocused of [false, true]) {
        mockIsFocused = isFocused;
        rerender({ page: 1 });
      }
    },
  ],
])('a member does not open if the person has %s, but at the next press', async (_, goOn) => {
  const { rerender, press, answer, opened } = open();
  await press(one, 1);
  goOn(rerender);
  await answer(allowed);
  expect(opened()).toEqual([]);
  // The total stays at 1: the answer that came too late was still remembered, so the member opens
  // without another request.
  await press(one, 1);
  await waitFor(() => expect(opened()).toEqual([one.member]));
});
