import { type AppState, actions } from '@/Store/state';
import { store } from '@/Store/store';
import { constants } from '@/settings/constants';
import { aesUtil } from './ciphers';
import { CallFailure, noAnswerMessage } from './failures';
import {
  accessToken,
  anonymousToken,
  beneficiary,
  buildHeaders,
  deviceHeaders,
  fixed,
  type HeaderRule,
  isChosen,
  mobileJson,
  noEntity,
  role,
  user,
} from './headers';
import { sendRequest } from './http';

const MINUTE = 60_000;
const base = (): string => constants.base_url + (constants.appMode === 'PROD' ? '/prodkwyx' : '');

const weekdays = ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];

/** Writes a time as the token service expects it: weekday, month, year, and then the time up to the milliseconds. */
export function timeStamp(now: Date): string {
  const digits = (value: number, length = 2): string => String(value).padStart(length, '0');
  return [
    weekdays[now.getDay()],
    digits(now.getMonth() + 1),
    digits(now.getFullYear(), 4),
    digits(now.getHours()),
    digits(now.getMinutes()),
    digits(now.getSeconds()),
    digits(now.getMilliseconds(), 3),
  ].join('');
}

/**
 * Whether an answer is a token, which is one word. It is no token if a network wants a login of its own, because such a
 * network answers everything with a web page.
 */
const isToken = (reply: unknown): reply is string =>
  typeof reply === 'string' && /^[^\s<]+$/.test(reply);

/** Gets and stores the anonymous token, which the phone uses before anybody logs in. */
export async function requestAnonymousToken(deviceId: string): Promise<void> {
  const [device, body] = await Promise.all([
    deviceHeaders(deviceId),
    aesUtil.encrypt(constants.jumble, deviceId + timeStamp(new Date())),
  ]);
  const token = await sendRequest({
    method: 'POST',
    address: `${base()}/configkwyx/kwyx/token/data`,
    headers: { 'Content-Type': 'text/plain', 'Request-Agent': 'mobile', ...device },
    body,
  });
  if (!isToken(token)) {
    throw CallFailure.unreadable(token);
  }
  store.dispatch(actions.saveIDMTokenTime(Date.now()));
  store.dispatch(actions.saveIDMToken(token));
}

/** The user's id for the body of a request, without "BEN" or "USER" before it. */
export const plainUserId = ({ decryptResponse, isBenUser }: AppState): string =>
  (decryptResponse.userid ?? '').replace(isBenUser ? /^BEN/ : /^USER/, '');

/**
 * The headers for a new access token. All headers of a role are sent, even if they are empty. The parameter says which
 * entity `ustate` names: the chosen one or its parent.
 */
const refreshRules = (ustate: 'entityId' | 'parentEntityId'): HeaderRule[] => [
  fixed(mobileJson),
  anonymousToken,
  accessToken,
  user,
  fixed({ ...noEntity, urole: '' }),
  beneficiary((state) => state.benSelectedStateCode),
  role(),
  ({ currentUserRole: entity }) => (isChosen(entity) ? { ustate: entity[ustate] } : {}),
  ({ selectedCurrentApp }) => ({ appname: selectedCurrentApp }),
];

/** Asks for a new access token. Gives undefined if the answer has none, and fails if the server refuses. */
async function newAccessToken(ustate: 'entityId' | 'parentEntityId'): Promise<string | undefined> {
  const device = await deviceHeaders(store.getState().deviceUniqueId);
  const state = store.getState();
  const reply = await sendRequest({
    method: 'POST',
    address: `${base()}/authService/kwyx/auth/token/refreshToken`,
    headers: buildHeaders([...refreshRules(ustate), () => device], state, ''),
    body: JSON.stringify({
      role: state.isBenUser ? 'ben' : 'user',
      userid: plainUserId(state),
      authtoken: state.accessToken,
    }),
  });
  const { token, error } = Object(reply);
  if (typeof token === 'string' && token !== '') {
    return token;
  }
  if (error) {
    throw new CallFailure('refused', noAnswerMessage, { data: reply });
  }
  return undefined;
}

const isDue = ({ accessToken, decryptResponse, accessTokenTime }: AppState, now: number): boolean =>
  accessToken !== '' &&
  Boolean(decryptResponse.userid) &&
  accessTokenTime !== null &&
  now >= accessTokenTime + 8 * MINUTE &&
  now < accessTokenTime + 10 * MINUTE;

/** Renews an access token that is 8 to 10 minutes old. A timer calls this, so a failure shows no alert. */
export async function refreshTken(): Promise<void> {
  if (!isDue(store.getState(), Date.now())) {
    return;
  }
  try {
    const token = await newAccessToken('parentEntityId');
    // If the answer has no token, nobody must be logged out: the old token is used until the next try.
    if (token !== undefined) {
      store.dispatch(actions.saveAccessToken(token));
      store.dispatch(actions.saveAccessTokenTime(Date.now()));
    }
  } catch {
    // The timer tries again.
  }
}

/** Renews the access token of a stored session, whatever its age; fails when the server refuses it. */
export async function resumeSession(): Promise<void> {
  const token = await newAccessToken('entityId');
  if (token !== undefined && token !== store.getState().accessToken) {
    store.dispatch(actions.saveAccessTokenTime(Date.now()));
    store.dispatch(actions.saveAccessToken(token));
  }
}
