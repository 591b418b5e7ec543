import { constants } from '@/settings/constants';
import type { ActivityLogEntry, Identifier, Listed, Maybe } from '@/settings/records';
import { accessToken, anonymousToken, fixed, mobileJson, noEntity, role, user } from './headers';
import { listCall, makeClient, schemas } from './http';
import type { ClaimView, PastHistoryEntry } from './replies/caseReplies';
import { rolesIn } from './sessionRecords';

/** These calls don't belong to one system, so their headers name the system that the user has chosen. */
const { get } = makeClient({
  base: () => constants.base_url_provider,
  rules: [
    fixed({ ...mobileJson, ...noEntity }),
    anonymousToken,
    accessToken,
    user,
    role(),
    ({ currentUser, isBenUser, selectedCurrentApp }) => ({
      urole: currentUser,
      appName: isBenUser ? '' : selectedCurrentApp,
    }),
  ],
});

/**
 * The history of a queried case comes from another server. It expects only these headers, and none that name the phone.
 */
const { get: getOfQuery } = makeClient({
  base: () => constants.base_url,
  rules: [
    fixed({ Accept: 'application/json', 'Content-Type': 'application/json; charset=UTF-8' }),
    ({ accessToken: token, decryptResponse, currentUserRole: entity }) => ({
      Authorization: `Bearer ${token}`,
      uid: decryptResponse.userid,
      uname: decryptResponse.username,
      cid: entity.clusterId,
      hid: entity.entityId,
      pid: entity.parentEntityId,
      urole: rolesIn(entity, constants.App_Name)[0],
    }),
  ],
  namesDevice: false,
});

const cases = schemas(() => import('./replies/caseReplies'));

/** The calls that read a case. Their parameters are in the address, and they have no body. */
export const caseGets = {
  log: listCall(
    get<Listed<ActivityLogEntry>, [{ registrationid: Maybe<Identifier> }]>(
      '/provider/provider/activity/log',
      cases('activityLog'),
    ),
  ),
  /** One past case. `caseid` is the whole id, with all its parts. */
  claim: get<ClaimView, [{ caseid: Maybe<Identifier> }]>(
    '/provider/provider/claim/view',
    cases('claimView'),
  ),
  /** The patient's earlier cases, for the person who answers a query. */
  queriedPast: listCall(
    getOfQuery<Listed<PastHistoryEntry>, [{ benId: Maybe<Identifier> }]>(
      '/provider/patientHistory',
      cases('pastCases'),
    ),
  ),
  queriedLog: listCall(
    getOfQuery<Listed<ActivityLogEntry>, [{ registrationid: Maybe<Identifier> }]>(
      '/provider/activity/log',
      cases('activityLog'),
    ),
  ),
};
