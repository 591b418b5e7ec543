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

/** The moment as the token service writes it: weekday, month, year, then the time to the millisecond. */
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

/** One word, mostly with a line end behind it. A network that wants a login of its own answers everything with a web page. */
const isToken = (reply: unknown): reply is string =>
  typeof reply === 'string' && /^[^\s<]+$/.test(reply.trim());

/** Gets the token that this phone has before anybody logs in, and stores it. */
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
  // A line end in a header would fail every call that follows.
  store.dispatch(actions.saveIDMToken(token.trim()));
}

/** As request bodies carry it: without the kind of user in front. */
export const plainUserId = ({ decryptResponse, isBenUser }: AppState): string =>
  (decryptResponse.userid ?? '').replace(isBenUser ? /^BEN/ : /^USER/, '');

/** All role headers go out, empty where nothing is chosen. `ustate` is the entity or its parent. */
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

/** Asks for a new access token and gives it, or nothing when the reply holds none. Fails when it is refused. */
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

/** Renews an access token that is 8 to 10 minutes old; run by a timer, and silent. */
export async function refreshTken(): Promise<void> {
  if (!isDue(store.getState(), Date.now())) {
    return;
  }
  try {
    const token = await newAccessToken('parentEntityId');
    // A reply without a token must not log anybody out: the old one goes on until the next try.
    if (token !== undefined) {
      store.dispatch(actions.saveAccessToken(token));
      store.dispatch(actions.saveAccessTokenTime(Date.now()));
    }
  } catch {
    // The next tick tries again.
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
