import { constants } from '@/settings/constants';
import type { Identifier, Maybe } from '@/settings/records';
import type { ClaimView, PastHistoryEntry } from './caseReplies';
import { CallFailure } from './failures';
import { fixed, type HeaderRule, role } from './headers';
import { makeClient, schemas } from './http';
import type { WalletDetails } from './walletReplies';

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

/** The payer wants no tokens, and is not told the phone. */
const walletApiInstance = makeClient({
  base: () => constants.base_url_payer,
  rules: [json, holder, role()],
  namesDevice: false,
});

const ofMember = { rules: [json, agency] };
const wallets = schemas(() => import('./walletReplies'));
const cases = schemas(() => import('./caseReplies'));

type Id = Maybe<Identifier>;

const historyOf = walletApiInstance.get<PastHistoryEntry[], [{ benId: Id }]>(
  '/payer/payer/patientHistory',
  cases('pastCases'),
  ofMember,
);

/** What the payer knows of a beneficiary. */
export const wallet = {
  walletInfo: walletApiInstance.post<{ benId: Id; carePlanId: Id; familyID: Id }, WalletDetails>(
    '/payer/payer/get/beneficiary/walletdetails',
    wallets('walletDetails'),
  ),
  /** By the number of the card. Somebody without any case is an error to the payer, in an answer that is none. */
  patientHistory: async (asked: { benId: Id }): Promise<PastHistoryEntry[]> => {
    try {
      return await historyOf(asked);
    } catch (error) {
      if (error instanceof CallFailure && error.isPlainNo) {
        return [];
      }
      throw error;
    }
  },
  /** By the whole id of a past case. */
  claimView: walletApiInstance.get<ClaimView, [{ caseid: Id }]>(
    '/payer/payer/claim/view',
    cases('claimView'),
    ofMember,
  ),
};
