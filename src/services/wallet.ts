import { constants } from '@/settings/constants';
import type { Identifier, Listed, Maybe } from '@/settings/records';
import { type CallFailure, orNone } from './failures';
import { fixed, type HeaderRule, role } from './headers';
import { listCall, makeClient, recordCall, schemas } from './http';
import type { ClaimView, PastHistoryEntry } from './replies/caseReplies';
import type { WalletDetails } from './replies/walletReplies';

const json = fixed({ Accept: 'application/json', 'Content-Type': 'application/json' });

const agency: HeaderRule = ({ parentEntityIDs }) => ({
  pid: Array.isArray(parentEntityIDs) ? undefined : parentEntityIDs.entityId,
  source: 'internal',
});

const holder: HeaderRule = (state, path) =>
  state.decryptResponse.userid
    ? {
        ...agency(state, path),
        uid: state.decryptResponse.userid,
        urole: state.isBenUser ? state.currentUser : undefined,
        cid: '0',
        ustate: state.currentUserRole.parentEntityId,
      }
    : {};

/** The payer's server accepts no tokens, and gets no headers that name the phone. */
const walletApiInstance = makeClient({
  base: () => constants.base_url_payer,
  rules: [json, holder, role()],
  namesDevice: false,
});

const ofMember = { rules: [json, agency] };
const wallets = schemas(() => import('./replies/walletReplies'));
const cases = schemas(() => import('./replies/caseReplies'));

type Id = Maybe<Identifier>;

/** The beneficiary whose cover is asked for, with their family and their care plan. */
type Cover = Record<'benId' | 'carePlanId' | 'familyID', Id>;

const coverOf = recordCall(
  walletApiInstance.post<Cover, Maybe<WalletDetails | string>>(
    '/payer/payer/get/beneficiary/walletdetails',
    wallets('walletDetails'),
  ),
);

const historyOf = listCall(
  walletApiInstance.get<Listed<PastHistoryEntry>, [{ benId: Id }]>(
    '/payer/payer/patientHistory',
    cases('pastCases'),
    ofMember,
  ),
);

/**
 * If a patient has no past case, the payer's server may answer with an error that has a message, or with a plain text.
 * The status of this answer may be that of a server error.
 */
const saysNoPast = ({ kind, isBareNo }: CallFailure): boolean => kind === 'refused' || isBareNo;

/** The calls to the payer, who knows a beneficiary's cover and past cases. */
export const wallet = {
  walletInfo: (asked: Cover): Promise<Partial<WalletDetails>> => coverOf(asked).catch(orNone({})),
  /** The past cases of a patient. `benId` is the number of the patient's card. */
  patientHistory: (asked: { benId: Id }): Promise<readonly PastHistoryEntry[]> =>
    historyOf(asked).catch(orNone([], saysNoPast)),
  /** One past case. `caseid` is the whole id, with all its parts. */
  claimView: walletApiInstance.get<ClaimView, [{ caseid: Id }]>(
    '/payer/payer/claim/view',
    cases('claimView'),
    ofMember,
  ),
};
