import { type BackEnd, expired, type Operation, reject, type Session } from './operations';
import { isAnonymousToken, sessionOf } from './sessions';
import type { World } from './worlds';

/** By lower-case name, the enciphered ones as they read in clear. */
export type Headers = Readonly<Record<string, string>>;

/** Lets only an installed app pass, with the token that its operation needs. */
export function admitDevice(
  { access, app }: Operation,
  backEnd: BackEnd,
  headers: Headers,
  world: World,
): void {
  if (headers['request-agent'] !== 'mobile') {
    reject('The header Request-Agent must be "mobile"');
  }
  for (const name of ['deviceuniqueid', 'apppackagename']) {
    if (!headers[name]) {
      reject(`The header ${name} is missing or empty, or not enciphered under "jumble1"`);
    }
  }
  if (app === undefined || app === 'KWYX') {
    checkApp([app ?? backEnd.app], headers);
  }
  const token = bearer(headers.authorization);
  if (access !== 'open' && !isAnonymousToken(world, token, headers.deviceuniqueid ?? '')) {
    expired();
  }
}

/** Tells who is signed in, once all that the request says of them is true. */
export function admitUser({ app }: Operation, headers: Headers, world: World): Session {
  const session = sessionOf(world, bearer(headers.uauthorization)) ?? expired();
  const { account, name } = session.person;
  const expected = { uid: account.userid, uname: name, tid: session.transaction };
  for (const [header, value] of Object.entries(expected)) {
    // The app writes a name in another script as it would stand in an address.
    if (decodeURI(headers[header] ?? '') !== value) {
      reject(`The header ${header} must be "${value}", but is "${headers[header]}"`);
    }
  }
  const systems = account.entities.flatMap(({ appRoleList }) => Object.entries(appRoleList));
  if (headers.urole && !systems.some(([, roles]) => roles.includes(headers.urole ?? ''))) {
    reject(`${name} has no role "${headers.urole}"`);
  }
  if (app === 'chosen') {
    checkApp(['', ...systems.map(([system]) => system)], headers);
  }
  return session;
}

const bearer = (header = ''): string => header.replace(/^Bearer /, '');

function checkApp(allowed: readonly string[], { appname = '' }: Headers): void {
  if (!allowed.includes(appname)) {
    reject(`The header appname must be "${allowed.join('" or "')}" here, but is "${appname}"`);
  }
}
