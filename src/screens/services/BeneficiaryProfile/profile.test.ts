/*
 * Checks the pure functions of the profile: the limits on typed values, the exemption for values
 * already stored, the text of the QR code and the test for a finished card number.
 */
import { codeText, hasCardNumber, healthOf, problemsIn, type TypedValue } from './profile';

/**
 * An empty stored profile, so that the exemption for unchanged values can't hide a broken rule.
 */
const none = healthOf(null);

// '1e2' is 100 as a number and within the height limits, so only the pattern refuses it. '0.1'
// fits the weight pattern and fails on the range.
test.each<[TypedValue, string[], string[]]>([
  ['height', ['', '50', '305', '364'], ['49', '365', '050', '170.5', '1e2']],
  ['weight', ['', '0.2', '75.5', '500.0'], ['0', '0.1', '500.5', '12.34', '75.', ' 75']],
  ['ben_email_id', ['', 'a.b-c@d.in'], ['a..b@d.in', 'a@d.i', 'a@d', 'a@d.in ']],
])('%s may be %j, but not %j', (name, right, wrong) => {
  // Changes one value at a time and looks only for that value's key.
  const isRight = (text: string) => !(name in problemsIn({ ...none, [name]: text }, none));
  expect([right.every(isRight), wrong.some(isRight)]).toEqual([true, false]);
});

test('a stored value that breaks the rules does not keep other values from being changed', () => {
  // '168.4' is no whole number, but typed and stored heights are equal, so only the new weight is
  // judged.
  const stored = healthOf({ height: 168.4, weight: null });
  expect(problemsIn({ ...stored, weight: '70' }, stored)).toEqual({});
});

test("the card's code holds what readers expect, in their order", () => {
  // An empty dob becomes 'NA' like an absent value. Only addr1 feeds the address, so 'Wai' does
  // not appear.
  expect(codeText({ name: 'SAVITA', familyId: '2704', dob: '', cardNo: 'P27', addr2: 'Wai' })).toBe(
    '{"Name":"SAVITA","Family Id":"2704","Gender":"NA","Relation":"NA","DOB":"NA","Address":"NA","REVOZ ID":"P27"}',
  );
});

test.each([
  ['P27222221', true],
  ['27_0098', false],
  ['', false],
  [null, false],
])('the card number %j is complete: %s', (cardNo, expected) => {
  expect(hasCardNumber({ cardNo })).toBe(expected);
});
