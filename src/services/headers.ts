import { packageId } from '@/platform/device';
import type { EntityRoleRecord } from '@/Store/records';
import type { AppState } from '@/Store/state';
import { constants } from '@/settings/constants';
import { aesUtil } from './ciphers';

type Value = string | number | null | undefined;
/** A group of headers as the state of the moment makes them; a value that is missing sends none. */
export type HeaderRule = (state: AppState, path: string) => Record<string, Value>;

const present = (value: Value): boolean => value !== null && value !== undefined;
export const isChosen = (entity: EntityRoleRecord): boolean => present(entity.clusterId);
const loggedIn = ({ decryptResponse }: AppState): boolean => Boolean(decryptResponse.userid);

export const fixed =
  (headers: Record<string, string>): HeaderRule =>
  () =>
    headers;

/** What nearly every client says of itself and of the bodies that it sends and takes. */
export const mobileJson = {
  Accept: 'application/json, text/plain, */*',
  'Content-Type': 'application/json; charset=UTF-8',
  'Request-Agent': 'mobile',
};

/** Some servers want the headers of an entity even while none is chosen. */
export const noEntity = { cid: '', hid: '', scode: '', pid: '', etype: '', ustate: '' };

export const anonymousToken: HeaderRule = ({ IDMToken }) =>
  IDMToken === '' ? {} : { Authorization: `Bearer ${IDMToken}` };

export const accessToken: HeaderRule = (state) =>
  state.accessToken && loggedIn(state) && state.accessTokenTime !== null
    ? { UAuthorization: `Bearer ${state.accessToken}` }
    : {};

export const user: HeaderRule = (state) =>
  loggedIn(state)
    ? {
        uid: state.decryptResponse.userid,
        uname: state.decryptResponse.username,
        tid: state.validateResponse.transactionid,
      }
    : {};

/** A beneficiary has no entity whose state could be sent: the one of the family search stands in. */
export const beneficiary =
  (stateCode: (state: AppState) => string): HeaderRule =>
  (state) =>
    loggedIn(state) && state.isBenUser ? { scode: stateCode(state), urole: state.currentUser } : {};

/** The chosen entity and role, or `without` while none is chosen. */
export const role =
  (without: HeaderRule = () => ({})): HeaderRule =>
  (state, path) => {
    const entity = state.currentUserRole;
    return isChosen(entity)
      ? {
          cid: entity.clusterId,
          hid: entity.entityId,
          scode: entity.stateCode,
          pid: entity.parentEntityId,
          ustate: entity.parentEntityId,
          etype: entity.entityType,
          urole: state.currentUser,
        }
      : without(state, path);
  };

/** The user-management platform wants every role header, and its "state" is the entity itself. */
export const roleWithDefaults: HeaderRule = ({ currentUserRole: entity, currentUser }) => ({
  cid: entity.clusterId ?? '0',
  hid: entity.entityId ?? '0',
  scode: entity.stateCode ?? '0',
  ustate: present(entity.parentEntityId) ? entity.entityId : '0',
  pid: entity.parentEntityId ?? '0',
  etype: entity.entityType ?? '',
  urole: currentUser,
});

/** `rule` on the path that ends so (the app mode decides what stands before it), `otherwise` on the others. */
export const onPath =
  (end: string, rule: HeaderRule, otherwise: HeaderRule = () => ({})): HeaderRule =>
  (state, path) =>
    path.endsWith(end) ? rule(state, path) : otherwise(state, path);

const printable = /^[\x20-\x7e]*$/;

/** Joins the groups: names ignore case, and of two values the later one is sent. */
export function buildHeaders(
  rules: readonly HeaderRule[],
  state: AppState,
  path: string,
): Record<string, string> {
  const headers = new Map<string, [name: string, value: string]>();
  for (const rule of rules) {
    for (const [name, value] of Object.entries(rule(state, path))) {
      if (value !== null && value !== undefined) {
        const text = String(value);
        // Neither a phone nor a browser sends a name in Devanagari as it stands: the whole request would fail.
        headers.set(name.toLowerCase(), [name, printable.test(text) ? text : encodeURI(text)]);
      }
    }
  }
  return Object.fromEntries(headers.values());
}

/** The enciphered headers that every request carries. */
export async function deviceHeaders(id: string): Promise<Record<string, string>> {
  const [deviceUniqueId = '', appPackageName = ''] = await Promise.all(
    [id, packageId].map((text) => aesUtil.encrypt(constants.jumble1, text)),
  );
  return { deviceUniqueId, appPackageName };
}
