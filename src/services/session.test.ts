/*
 * Follows a session through the real store: which roles and entities a login leaves, what
 * `startSession` saves, what the audit sends and what remains after `endSession`. `operator` and
 * `beneficiary` build the logins, and most tests pass them to `startSession` and then read the
 * state. The store is shared by all tests, so it is set back to `defaults` before each one.
 */
import type { DecryptResponse, EntityRoleRecord } from '@/Store/records';
import { actions, defaults, fittingState, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../test/server';
import { aesUtil } from './ciphers';
import { auditSession, endSession, startSession } from './session';
import { admitOperator, type Login } from './sessionRecords';

beforeEach(() => store.dispatch(saveTogether(defaults)));

const validated = { transactionid: 'login-1', authtoken: 'token-1' };
type Roles = EntityRoleRecord['appRoleList'];
/**
 * Each argument becomes one entity, and its `entityId` is its place among the arguments, counted
 * from 0.
 */
const operator = (...systems: Roles[]): Login => ({
  isBenUser: false,
  benAuthMode: 'Password',
  primaryBenMobile: 'sealed',
  validated,
  user: {
    userid: 'USER42',
    ekycFlag: 'Y',
    entityapprolelist: systems.map((appRoleList, entityId) => ({ entityId, appRoleList })),
  },
});
/**
 * The given roles go into the second entity. The first offers only DRUX, so `admitBeneficiary` has
 * to pass over it to find one with KWYX.
 */
const beneficiary = (appRoleList: Roles): Login => ({
  ...operator({ DRUX: ['PB'] }, appRoleList),
  isBenUser: true,
  benAuthMode: 'Mobile_OTP',
});

// The boolean is `isNewApp`. With false, only KWYX is served: it is filtered, DRUX is dropped, and
// any other system keeps its roles but can't admit the entity by itself. With true, the hospital
// and payer systems count too, so an entity with roles in two served systems appears twice.
test.each([
  [
    'unknown roles and other systems go',
    false,
    { DRUX: ['Admin'], KWYX: ['Viewer', 'WEXLA', 'Operator-KWYX'] },
    [{ KWYX: ['WEXLA', 'Operator-KWYX'] }],
  ],
  ['user managers have no entity here', false, { DRUX: ['Admin'] }, []],
  ['hospital roles alone do not count yet', false, { 'RIRU-Provider': ['RUVER'] }, []],
  [
    'a system that is not served yet stays as it came',
    false,
    { 'RIRU-Provider': ['Cook', 'RUVER'], KWYX: ['WEXLA'] },
    [{ 'RIRU-Provider': ['Cook', 'RUVER'], KWYX: ['WEXLA'] }],
  ],
  [
    'an entity is listed once for each system it offers',
    true,
    { 'RIRU-Provider': ['Cook', 'RUVER'], KWYX: ['WEXLA'] },
    [
      { 'RIRU-Provider': ['RUVER'], KWYX: ['WEXLA'] },
      { 'RIRU-Provider': ['RUVER'], KWYX: ['WEXLA'] },
    ],
  ],
  ['payers keep all their roles', true, { 'RIRU-Payer': ['Any'] }, [{ 'RIRU-Payer': ['Any'] }]],
])('of an operator’s roles, %s', (_, isNewApp, appRoleList, expected) => {
  const { user, entities } = admitOperator(operator(appRoleList).user, isNewApp);
  expect(entities.map((entity) => entity.appRoleList)).toEqual(expected);
  // Comparing the texts also covers the order of the keys. It shows that the listed entities and
  // the stored user record carry the same filtered roles.
  expect(JSON.stringify(entities)).toBe(
    JSON.stringify(entities.map(() => user.entityapprolelist?.[0])),
  );
});

test('an operator starts in the system that the server names first', () => {
  // Entity 0 has only DRUX and drops out, so entity 1 becomes current. Its first key with a role
  // decides the system, although `rolesServed` names KWYX first.
  expect(
    startSession(operator({ DRUX: ['Admin'] }, { 'RIRU-Provider': ['RUVER'], KWYX: ['WEXLA'] })),
  ).toBe(true);
  expect(store.getState()).toMatchObject({
    isLogin: true,
    isBenUser: false,
    accessToken: 'token-1',
    selectedCurrentApp: 'RIRU-Provider',
    currentUser: 'RUVER',
    currentUserRole: { entityId: 1 },
    selectedCurrentUser: { currentUser: 'RUVER', currentAppIndex: 0 },
    benAuthMode: '',
    primaryBenMobile: '',
  });
});

test('missing entities and missing roles lock nobody out', () => {
  const login = operator('', null, { DRUX: '', 'RIRU-Payer': null, KWYX: [null, 'WEXLA'] });
  // The list is now null, then the entities 0, 1 and 2. Only entity 2 has a usable role, and it
  // stands at index 3 because the null keeps its place. DRUX is removed from it, which leaves
  // RIRU-Payer at 0 and KWYX at 1, hence `currentAppIndex` 1.
  const entityapprolelist = [null, ...(login.user.entityapprolelist ?? [])];
  startSession({ ...login, user: { ...login.user, entityapprolelist } });
  const { decryptResponse, userRoleList, ...state } = store.getState();
  expect(state).toMatchObject({
    currentUser: 'WEXLA',
    selectedCurrentApp: 'KWYX',
    selectedCurrentUser: { currentAppIndex: 1 },
  });
  expect(userRoleList.map(({ entityId }) => entityId)).toEqual([2]);
  // `indexOf` compares by identity, so the entity in `userRoleList` must be the very object in the
  // stored record, not an equal copy.
  expect(decryptResponse.entityapprolelist?.indexOf(userRoleList[0])).toBe(3);
  // A state that has been through JSON must pass `fittingState` unchanged, even with the gaps of
  // this login.
  const stored = JSON.parse(JSON.stringify(store.getState()));
  expect(fittingState(stored)).toEqual(stored);
  // For a beneficiary the key KWYX is enough: `admitBeneficiary` doesn't look at the roles, so
  // null still admits.
  expect(startSession(beneficiary({ KWYX: null }))).toBe(true);
});

test('a beneficiary works in KWYX, at whatever place the list names it', () => {
  // RIRU-Payer comes first and has a role, but a beneficiary's system is fixed. Nothing is removed
  // from their record, so KWYX stays at index 1.
  startSession(beneficiary({ 'RIRU-Payer': ['X'], KWYX: ['PB'] }));
  expect(store.getState()).toMatchObject({
    isLogin: true,
    isBenUser: true,
    selectedCurrentApp: 'KWYX',
    currentUser: 'PB',
    selectedCurrentUser: { currentAppIndex: 1 },
    benAuthMode: 'Mobile_OTP',
    primaryBenMobile: 'sealed',
  });
});

test('for an operator without e-KYC, the records of the session are saved, but it does not begin', () => {
  const login = operator({ KWYX: ['WEXLA'] });
  expect(startSession({ ...login, user: { ...login.user, ekycFlag: 'N' } })).toBe(false);
  expect(store.getState()).toMatchObject({ isLogin: false, accessToken: 'token-1' });
});

// `sessionOf` throws while the argument of `dispatch` is still being built, so the state stays
// equal to `defaults`.
test.each<[string, Login]>([
  ['an operator', operator({ DRUX: ['Admin'] }, {})],
  ['a beneficiary', beneficiary({ DRUX: ['PB'] })],
  ['somebody whose record is empty', { ...operator(), user: {} as DecryptResponse }],
])('%s without a role here is turned away, and nothing is stored', (_, login) => {
  expect(() => startSession(login)).toThrow("you don't have access");
  expect(store.getState()).toEqual(defaults);
});

// The body carries the user id without its letters, while the `uid` header keeps it whole. Without
// a position, the location is sent as '0.0, 0.0'.
test.each([
  ['USER42', { latitude: 28.6, longitude: 77.2 }, { userid: '42', location: '28.6, 77.2' }],
  ['BEN77', undefined, { userid: '77', location: '0.0, 0.0' }],
])('the audit of %s', async (userid, place, expected) => {
  const { sent } = fakeServer();
  const login = userid.startsWith('BEN')
    ? beneficiary({ KWYX: ['PB'] })
    : operator({ KWYX: ['WEXLA'] });
  startSession({ ...login, user: { ...login.user, userid } });
  await auditSession('Logout', place);
  expect(JSON.parse(sent[0]?.body ?? '')).toMatchObject({ ...expected, transactionid: 'login-1' });
  expect(sent[0]?.headers).toMatchObject({ uid: userid, appName: 'KWYX', tid: 'login-1' });
});

test('the end of a session keeps the values that belong to the phone', async () => {
  store.dispatch(actions.saveLocalLang('HND'));
  store.dispatch(actions.savePrivacyPolicyAccepted(true));
  startSession(operator({ KWYX: ['WEXLA'] }));
  // The same pass phrase is used before and after, so a changed beginning of the text shows that
  // `endSession` made the cipher forget what it had kept for it.
  const saltOfText = async () => (await aesUtil.encrypt('login-1', '')).slice(0, 64);
  const salt = await saltOfText();
  await endSession();
  expect(await saltOfText()).not.toBe(salt);
  expect(store.getState()).toEqual({
    ...defaults,
    localLang: 'HND',
    privacyPolicyConsent: true,
    selectedMenuTab: 'HOME',
  });
});
