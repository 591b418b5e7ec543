import { type BackEnd, expired, type Operation, reject, type Session } from './operations';
import { stateAgencies } from './places';
import { isAnonymousToken, sessionOf } from './sessions';
import type { World } from './worlds';

/** The headers of a request, by their names in lower case. The enciphered ones are deciphered already. */
export type Headers = Readonly<Record<string, string>>;

/** Refuses a request that doesn't come from an installed app, or lacks the token that its operation needs. */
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

/** Finds the session of the signed-in user, and checks that the other headers belong to the same user. */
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

/**
 * Finds the session for an operation with the access `bare`. Its requests must not name the device, so they carry the
 * session's token in the place of the device's.
 */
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

/**
 * Checks a request that must name neither a device nor a user. Some of these operations need the agency in a header.
 */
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
    // The app percent-encodes a name that is written in another script.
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
