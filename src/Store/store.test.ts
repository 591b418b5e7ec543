/*
 * Checks which keys the end of a session empties, which keys are stored, and what an older record
 * may bring back. The reducer and `fittingState` are called directly, as pure functions. `persist`
 * runs against a small store and a storage in memory, so its tests don't change the app's own
 * state.
 */
import { persist, type RecordStorage } from './persist';
import {
  type AppState,
  actions,
  defaults,
  fittingState,
  persistedKeys,
  reducers,
  resetAllData,
} from './state';

test('the end of a session empties 29 keys and keeps what belongs to the phone', () => {
  // Each key gets a text such as "old isLogin", which is no reset value. So a key that still has
  // its text afterwards was kept.
  const full = Object.fromEntries(Object.keys(defaults).map((key) => [key, `old ${key}`]));
  const after = reducers(full as unknown as AppState, resetAllData()) as unknown as typeof full;
  const kept = Object.keys(after).filter((key) => after[key] === full[key]);
  expect(Object.keys(full)).toHaveLength(50);
  expect(kept).toHaveLength(21);
  expect(kept).toEqual(
    expect.arrayContaining(['IDMToken', 'localLang', 'deviceUniqueId', 'privacyPolicyConsent']),
  );
  expect(after.selectedMenuTab).toBe('HOME');
  expect(after.accessTokenTime).toBeNull();
});

test('actions with irregular names change their keys, and unknown actions change nothing', () => {
  expect(actions.saveBenMob('x')).toEqual({ type: 'SAVE_PRIMARY_BENMOB', primaryBenMobile: 'x' });
  expect(reducers(defaults, actions.isLogin(true)).isLogin).toBe(true);
  // `toBe` asks for the same object: a copy with equal values would fail here.
  expect(reducers(defaults, { type: 'SAVE_WEXLA_DASHBOARD_DATA' })).toBe(defaults);
});

describe('what survives a restart', () => {
  // The record "locked" makes the read fail. Only `kept` is named to `persist`, so `lost` shows
  // what happens to a key that isn't stored.
  const start = (record: string | null) => {
    const written: string[] = [];
    const storage: RecordStorage = {
      read: () => (record === 'locked' ? Promise.reject(new Error()) : Promise.resolve(record)),
      write: (_key, value) => {
        written.push(value);
        return Promise.resolve();
      },
    };
    let state = { kept: 0, lost: 0 };
    const listeners: (() => void)[] = [];
    const set = (change: Partial<typeof state>): void => {
      state = { ...state, ...change };
      for (const listener of listeners) {
        listener();
      }
    };
    const store = {
      getState: () => state,
      subscribe: (listener: () => void) => listeners.push(listener),
      restore: set,
    };
    return { store, set, written, restored: persist(store, storage, 'root', ['kept']) };
  };

  test.each([
    ['only the stored keys come back', '{"kept":5,"lost":7}', { kept: 5, lost: 0 }],
    ['a broken record is ignored', '{"kept":', { kept: 0, lost: 0 }],
    ['null in place of a record is ignored', 'null', { kept: 0, lost: 0 }],
    ['a storage that cannot be opened is ignored', 'locked', { kept: 0, lost: 0 }],
  ])('%s', async (_what, record, expected) => {
    const { store, restored } = start(record);
    await restored;
    expect(store.getState()).toEqual(expected);
  });

  test('changes in one step are written as one record, and only those of kept keys', async () => {
    const { set, written, restored } = start(null);
    const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
    await restored;
    set({ lost: 1 });
    await settle();
    // The empty list also shows that a start without a record writes nothing.
    expect(written).toEqual([]);
    // Both changes come before any wait, so a single record with the last value, 3, is expected.
    set({ kept: 2 });
    set({ kept: 3 });
    await settle();
    expect(written).toEqual(['{"kept":3}']);
  });

  test('28 keys are stored', () => {
    expect(persistedKeys).toHaveLength(28);
    expect(persistedKeys).not.toContain('deviceUniqueId');
  });

  // A reset keeps these two keys and empties those of `session`. That difference decides how much
  // a misfit costs.
  const phone = { localLang: 'HND', privacyPolicyConsent: true };
  const session = { isLogin: true, decryptResponse: { userid: 'USER1' }, accessTokenTime: 5 };

  test.each<[string, object, object]>([
    ['all first values fit', defaults, defaults],
    [
      'a session fits, though newer keys are missing',
      { ...phone, ...session },
      { ...phone, ...session },
    ],
    [
      'a missing record in a session ends it',
      { ...phone, ...session, decryptResponse: null },
      phone,
    ],
    [
      'a list in place of a record ends it too',
      { ...phone, ...session, currentUserRole: [] },
      phone,
    ],
    [
      'a date in place of a number ends it too',
      { ...phone, ...session, accessTokenTime: '2020-01-01' },
      phone,
    ],
    ['an unknown language leaves the session alone', { ...session, localLang: 'XX' }, session],
    ['an entity that is null leaves it alone too', { ...session, parentEntityIDs: null }, session],
  ])('of an older record, %s', (_what, stored, expected) => {
    // For example, null in `decryptResponse` has the kind "undefined" and not "object", and a
    // reset empties that key, so only `phone` is left. Null in `parentEntityIDs` is a misfit too,
    // but a reset keeps that key, so it alone is dropped.
    expect(fittingState(stored)).toEqual(expected);
  });
});
