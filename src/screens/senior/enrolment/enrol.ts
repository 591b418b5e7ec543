import { familyEnrolmentRequest } from '@/features/enrolment/familyEnrolmentRequest';
import type { Outcome } from '@/features/enrolment/useEnrolment';
import { store } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { kwyx } from '@/services/kwyx';
import type { Maybe } from '@/settings/records';
import type { Enrolee, SeniorEnrolment } from './enrolees';

/**
 * The words in the servers' message that tell the outcome of a request. Nothing else in the answer does, so every
 * letter counts.
 */
const words: readonly (readonly [words: string, outcome: Outcome])[] = [
  ['e-KYC is completed. Please download the Miravel card after sometime', 'success'],
  ['e-KYC is completed and record is sent for approval', 'pending'],
];

const outcomeOf = (message: Maybe<string>): Outcome =>
  words.find(([part]) => message?.includes(part))?.[1] ?? 'failure';

/** Sends the request for a senior citizen's card. */
export async function enrolSenior(
  enrolment: SeniorEnrolment,
  enrolee: Enrolee,
): Promise<{ outcome: Outcome; message: Maybe<string> }> {
  const session = store.getState();
  const login = session.validateResponse.transactionid ?? '';
  const sealed = await aesUtil.encrypt(login, enrolment.identity.aadhaar);
  const { message } = await kwyx.saveYexaEnrolmentDetails(
    familyEnrolmentRequest(enrolment, enrolee(enrolment, sealed, session)),
  );
  return { outcome: outcomeOf(message), message };
}
