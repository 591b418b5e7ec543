import { packageId } from '@/platform/device';
import type { EntityRoleRecord } from '@/Store/records';
import type { AppState } from '@/Store/state';
import { constants } from '@/settings/constants';
import { aesUtil } from './ciphers';

type Value = string | number | null | undefined;
/** Makes a group of headers from the app's state as it is at the moment. A header without a value is not sent. */
export type HeaderRule = (state: AppState, path: string) => Record<string, Value>;

const present = (value: Value): boolean => value !== null && value !== undefined;
export const isChosen = (entity: EntityRoleRecord): boolean => present(entity.clusterId);
const loggedIn = ({ decryptResponse }: AppState): boolean => Boolean(decryptResponse.userid);

export const fixed =
  (headers: Record<string, string>): HeaderRule =>
  () =>
    headers;

/** The headers by which nearly every client says that it is a phone, and which bodies it sends and accepts. */
export const mobileJson = {
  Accept: 'application/json, text/plain, */*',
  'Content-Type': 'application/json; charset=UTF-8',
  'Request-Agent': 'mobile',
};

/** Some servers want the headers of an entity even if none is chosen. */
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

/** A beneficiary has no entity, and so no entity's state. The state from `stateCode` is sent instead. */
export const beneficiary =
  (stateCode: (state: AppState) => string): HeaderRule =>
  (state) =>
    loggedIn(state) && state.isBenUser ? { scode: stateCode(state), urole: state.currentUser } : {};

/** The headers for the chosen entity and role. If none is chosen, the headers come from `without`. */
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

/** DRUX wants every header of a role, and in "ustate" it wants the entity itself, not its parent. */
export const roleWithDefaults: HeaderRule = ({ currentUserRole: entity, currentUser }) => ({
  cid: entity.clusterId ?? '0',
  hid: entity.entityId ?? '0',
  scode: entity.stateCode ?? '0',
  ustate: present(entity.parentEntityId) ? entity.entityId : '0',
  pid: entity.parentEntityId ?? '0',
  etype: entity.entityType ?? '',
  urole: currentUser,
});

/**
 * Uses `rule` for the path that ends with `end`, and `otherwise` for all other paths. Only the end is compared, because
 * the beginning depends on the app mode.
 */
export const onPath =
  (end: string, rule: HeaderRule, otherwise: HeaderRule = () => ({})): HeaderRule =>
  (state, path) =>
    path.endsWith(end) ? rule(state, path) : otherwise(state, path);

const printable = /^[\x20-\x7e]*$/;

/**
 * Joins the groups of headers. If two headers have the same name, in capital or small letters, the later one is sent.
 */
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
        // Neither a phone nor a browser can send a header with Devanagari letters, such as a name. The whole request
        // would fail.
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
