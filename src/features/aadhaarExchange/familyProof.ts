import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import type { Identifier, Maybe } from '@/settings/records';
import type { Identity } from './machine';

interface Proof {
  aadhaar: string;
  transactionid: string;
  reply: Identity['reply'];
}

/**
 * The proofs of each family, by the record of the login. A new login has a new record, so the proofs of a session are
 * gone when it ends.
 */
const sessions = new WeakMap<object, Map<string, Proof>>();

/** Puts the proof of a family into the app's state, where enrolments and card downloads look for it. */
function show({ aadhaar, transactionid, reply }: Proof): void {
  store.dispatch(actions.saveBenAadhaar(aadhaar));
  store.dispatch(actions.saveBenTxn(transactionid));
  store.dispatch(actions.savePrimaryMemberAadharAuth(reply));
}

/** Keeps the proof of a family. From then on the signed-in user may act for all its members. */
export async function keepProof(
  familyId: Maybe<Identifier>,
  { aadhaar, transactionid, reply }: Identity,
): Promise<void> {
  const { validateResponse } = store.getState();
  const sealed = await aesUtil.encrypt(validateResponse.transactionid ?? '', aadhaar);
  const proof = { aadhaar: sealed, transactionid: String(transactionid), reply };
  const proofs = sessions.get(validateResponse) ?? new Map<string, Proof>();
  sessions.set(validateResponse, proofs.set(String(familyId), proof));
  const { primaryBenAuthenticatedIDs: families } = store.getState();
  store.dispatch(actions.savePrimaryBenAuthenticatedIDs([...families, String(familyId)]));
  show(proof);
}

/**
 * Whether a member of the family has proven who they are in this session. If so, this proof is used again, because the
 * proof of another family may have replaced it.
 */
export function recallProof(familyId: Maybe<Identifier>): boolean {
  const proof = sessions.get(store.getState().validateResponse)?.get(String(familyId));
  if (proof) {
    show(proof);
  }
  return proof !== undefined;
}
