/*
 * Checks the rules of a text field as plain functions, without drawing anything. `judge` decides
 * which text the parent component gets and which message shows; `keepUp` takes the field's last
 * state and the parent's present text, and decides what the field shows next.
 */
import { judge, keepUp, typedOf } from './typedText';

/**
 * Ten digits, the first from 6 to 9. The lookahead refuses a number that merely repeats its first
 * two digits, such as 9898989898.
 */
const mobile = /^([6-9]{1}[0-9])(?!\1+$)\d{8}$/;

test.each([
  ['no pattern', 'any text', {}, 'any text', ''],
  ['an empty pattern', 'x', { validation: '' as const, errorMsg: 'wrong' }, 'x', ''],
  ['a whole number', '9822014821', { validation: mobile, errorMsg: 'wrong' }, '9822014821', ''],
  ['nine digits', '982201482', { validation: mobile, errorMsg: 'wrong' }, '', 'wrong'],
  ['a pattern without anchors', 'a1b', { validation: /\d/, errorMsg: 'wrong' }, 'a1b', ''],
  ['equal passwords', 'secret', { matchString: true, matchingString: 'secret' }, 'secret', ''],
  [
    'different passwords: the typed one is still passed on',
    'secre',
    { matchString: true, matchingString: 'secret', errorMsg: 'differs' },
    'secre',
    'differs',
  ],
])('%s', (_, typed, rules, handed, message) => {
  expect(judge(typed, rules)).toEqual({ handed, message });
});

// With "g", `test` would remember that it stopped at index 2 and fail on the second "12".
test('a pattern with the flag "g" checks each text from its start', () => {
  const rules = { validation: /\d+/g };
  expect([judge('12', rules), judge('12', rules)].map(({ handed }) => handed)).toEqual([
    '12',
    '12',
  ]);
});

/** The field shows "98220". That was refused, so its parent component has got an empty text. */
const refused = { ...typedOf('', 0), shown: '98220', message: 'wrong' };
/** The field shows "25" and has passed it on, but its parent component still has "2". */
const typed = { ...typedOf('2', 0), shown: '25', handed: '25' };

// After the name come the last state, the parent's text, its count of resets, `strict`, and the
// text shown. With `typed`, the parent's "2" equals `owned`, so "25" stays unless the field is
// strict; "20" equals neither `owned` nor `handed` and replaces it.
test.each([
  ['a refused text stays while the parent has an empty text', refused, '', 0, false, '98220'],
  [
    'a new text from the parent replaces a refused one',
    refused,
    '9822014821',
    0,
    false,
    '9822014821',
  ],
  ['a reset empties a refused text', refused, '', 1, false, ''],
  ['a text that the parent has taken stays', typed, '25', 0, false, '25'],
  ['a text that the parent has not taken yet stays', typed, '2', 0, false, '25'],
  ['a strict field goes back to the text that the parent keeps', typed, '2', 0, true, '2'],
  ['a text that the parent has changed is shown', typed, '20', 0, false, '20'],
])('%s', (_, last, text, resets, strict, shown) => {
  expect(keepUp(last, text, resets, strict).shown).toBe(shown);
});

test('the message of a text goes when the text is replaced', () => {
  expect(keepUp(refused, '9822014821', 0, false).message).toBe('');
});
