/*
 * Pins the exact text that names a person to the servers, and the answers that count as proof of
 * one authentication. Both tables call pure functions, so neither needs a store or a server.
 */
import { isProven, type Subject, subjectText } from './rules';

const member = { stateCode: 27, familyId: 'F1', memberId: 'M1', uId: 'U1' };
const chosen = (master: string, scheme: string) => ({
  selectedMasterSchemeCode: master,
  selectedSchemeCode: scheme,
  benSelectedStateCode: '27',
});
const byScheme: Subject = { member, purpose: 'N' };

// Under SM the same member is 99~SM for purpose N but 27~S1 for K, because only some purposes let
// the master scheme name the state and the scheme. Missing ids leave empty places, so the later
// parts keep their positions.
test.each<[Subject, master: string, scheme: string, text: string]>([
  [byScheme, 'REVOZ', 'S1', '27~S1~F1~M1~123~N'],
  [byScheme, 'CAPF', 'BSF', '99~BSF~F1~M1~123~N'],
  [byScheme, 'SM', 'S1', '99~SM~F1~M1~123~N'],
  [{ member, purpose: 'K' }, 'SM', 'S1', '27~S1~F1~M1~123~K'],
  [{ member: {}, purpose: 'D' }, 'REVOZ', '', '~~~~123~D'],
  [{ ids: ['9', 'YEXA', '', ''], purpose: 'F' }, 'REVOZ', 'S1', '9~YEXA~~~123~F'],
  [{ userId: 'USER4102' }, 'REVOZ', 'S1', 'USER4102'],
])('%j under %s and %s is "%s"', (subject, master, scheme, text) => {
  expect(subjectText(subject, '123', chosen(master, scheme))).toBe(text);
});

// The id must be a-1 and the time 1700. "UKC:" is taken off only if the answer is marked, so the
// same text fails without the mark.
test.each([
  ['true~a-1~1700', false, true],
  ['true~UKC:a-1~1700', true, true],
  ['true~UKC:a-1~1700', false, false],
  ['true~a-2~1700', true, false],
  ['true~a-1~1701', true, false],
  ['false~a-1~1700', true, false],
  ['true', true, false],
])(
  '"%s" answers an authentication (e-KYC by one-time password: %s): %s',
  (status, marked, proven) => {
    expect(isProven(status, { ts: 1700 }, { transactionid: 'a-1' }, marked)).toBe(proven);
  },
);
