/*
 * Runs `enrolSenior` against a fake server, to check how the answer's message becomes an outcome
 * and that the Aadhaar number does not leave in plain form.
 */
import type { Particulars } from '@/features/enrolment/familyEnrolmentRequest';
import { kwyxEncrypt } from '@/services/ciphers';
import { constants } from '@/settings/constants';
import { fakeServer } from '../../../../test/server';
import { enrolSenior } from './enrol';
import type { Enrolee, SeniorEnrolment } from './enrolees';

const enrolment = {
  identity: { aadhaar: '172470325700', reply: {} },
  details: { area: {} },
} as SeniorEnrolment;
/**
 * Passes on just the number it is handed, so the last check fails if `enrolSenior` hands over the
 * plain one.
 */
const enrolee: Enrolee = (_, aadhaar) => ({ aadhaar }) as Particulars;

// Text around the known words is allowed, but a capital 'E' or an added 'the' already makes the
// answer a failure.
test.each([
  ['Dear Asha, e-KYC is completed. Please download the Miravel card after sometime.', 'success'],
  ['e-KYC is completed and record is sent for approval', 'pending'],
  ['E-KYC is completed and record is sent for approval', 'failure'],
  ['e-KYC is completed and the record is sent for approval', 'failure'],
  [undefined, 'failure'],
])('the answer "%s" is a %s', async (message, outcome) => {
  const server = fakeServer();
  server.answer('/save/family/v3/enrolmentDetails', { body: { message } });
  expect(await enrolSenior(enrolment, enrolee)).toEqual({ outcome, message });
  // The body has to be deciphered first, as a search in the enciphered text would prove nothing.
  const request = await kwyxEncrypt.decrypt(constants.jumble2, server.sent[0]?.body ?? '');
  expect(request).not.toMatch('172470325700');
});
