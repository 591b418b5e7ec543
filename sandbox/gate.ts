import { type BackEnd, expired, type Operation, reject, type Session } from './operations';
import { stateAgencies } from './places';
import { isAnonymousToken, sessionOf } from './sessions';
import type { World } from './worlds';

/** By lower-case name, the enciphered ones as they read in clear. */
export type Headers = Readonly<Record<string, string>>;

/** Lets only an installed app pass, with the token that its operation needs. */
export function admitDevice(
  { access, app, withoutToken }: Operation,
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
  if (withoutToken) {
    refuseHeaders(['authorization'], headers);
    return;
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
  checkHeaders(headers, { uid: account.userid, uname: name, tid: session.transaction });
  const systems = account.entities.flatMap(({ appRoleList }) => Object.entries(appRoleList));
  if (headers.urole && !systems.some(([, roles]) => roles.includes(headers.urole ?? ''))) {
    reject(`${name} has no role "${headers.urole}"`);
  }
  if (app === 'chosen') {
    checkApp(['', ...systems.map(([system]) => system)], headers);
  }
  return session;
}

const ofClients = ['request-agent', 'deviceuniqueid', 'uauthorization', 'tid', 'appname'];

/** The same where a request comes without a device: the session's own token stands in the place of the device's. */
export function admitBare(headers: Headers, world: World): Session {
  const session = sessionOf(world, bearer(headers.authorization)) ?? expired();
  const { account, name } = session.person;
  const entity =
    account.entities.find(({ entityId }) => entityId === headers.hid) ??
    reject(`${name} has nothing to do with the entity "${headers.hid}"`);
  checkHeaders(headers, {
    accept: 'application/json',
    'content-type': 'application/json; charset=UTF-8',
    uid: account.userid,
    uname: name,
    cid: entity.clusterId ?? '',
    pid: entity.parentEntityId ?? '',
    urole: entity.appRoleList.KWYX?.[0] ?? '',
  });
  refuseHeaders(ofClients, headers);
  return session;
}

/** Lets pass who says nothing of themselves. The payers want to know which agency they are asked for. */
export function admitAnybody({ asks }: Operation, headers: Headers): void {
  refuseHeaders([...ofClients, 'authorization'], headers);
  if (asks === 'agency') {
    const json = 'application/json';
    checkHeaders(headers, { accept: json, 'content-type': json, source: 'internal' });
    if (headers.pid && !stateAgencies.some(({ entityId }) => entityId === headers.pid)) {
      reject(`The header pid must be an agency's id, but is "${headers.pid}"`);
    }
  }
}

function refuseHeaders(names: readonly string[], headers: Headers): void {
  const foreign = names.find((header) => headers[header]);
  if (foreign) {
    reject(`The header ${foreign} doesn't belong here`);
  }
}

function checkHeaders(headers: Headers, expected: Headers): void {
  for (const [header, value] of Object.entries(expected)) {
    // The app writes a name in another script as it would stand in an address.
    if (decodeURI(headers[header] ?? '') !== value) {
      reject(`The header ${header} must be "${value}", but is "${headers[header]}"`);
    }
  }
}

const bearer = (header = ''): string => header.replace(/^Bearer /, '');

function checkApp(allowed: readonly string[], { appname = '' }: Headers): void {
  if (!allowed.includes(appname)) {
    reject(`The header appname must be "${allowed.join('" or "')}" here, but is "${appname}"`);
  }
}
