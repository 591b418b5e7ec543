import { judge, keepUp, typedOf } from './typedText';

const mobile = /^([6-9]{1}[0-9])(?!\1+$)\d{8}$/;

test.each([
  ['no pattern', 'any text', {}, 'any text', ''],
  ['an empty pattern', 'x', { validation: '' as const, errorMsg: 'wrong' }, 'x', ''],
  ['a whole number', '9822014821', { validation: mobile, errorMsg: 'wrong' }, '9822014821', ''],
  ['nine digits', '982201482', { validation: mobile, errorMsg: 'wrong' }, '', 'wrong'],
  ['a pattern without anchors', 'a1b', { validation: /\d/, errorMsg: 'wrong' }, 'a1b', ''],
  ['equal passwords', 'secret', { matchString: true, matchingString: 'secret' }, 'secret', ''],
  [
    'other passwords, still handed on',
    'secre',
    { matchString: true, matchingString: 'secret', errorMsg: 'differs' },
    'secre',
    'differs',
  ],
])('%s', (_, typed, rules, handed, message) => {
  expect(judge(typed, rules)).toEqual({ handed, message });
});

test('a pattern that remembers its last match judges each text anew', () => {
  const rules = { validation: /\d+/g };
  expect([judge('12', rules), judge('12', rules)].map(({ handed }) => handed)).toEqual([
    '12',
    '12',
  ]);
});

/** A field that shows "98220", of which its owner was handed nothing. */
const refused = { ...typedOf('', 0), shown: '98220', message: 'wrong' };
/** Shows "25", handed on as typed, while the owner still holds "2". */
const typed = { ...typedOf('2', 0), shown: '25', handed: '25' };

test.each([
  ['a refused text stays while the owner holds nothing', refused, '', 0, false, '98220'],
  ['a prefilled value takes its place', refused, '9822014821', 0, false, '9822014821'],
  ['a reset empties it', refused, '', 1, false, ''],
  ['a taken text stays', typed, '25', 0, false, '25'],
  ['so does one that the owner has not taken yet', typed, '2', 0, false, '25'],
  ['a strict field goes back to what its owner keeps', typed, '2', 0, true, '2'],
  ['an owner that changes the text is followed', typed, '20', 0, false, '20'],
])('%s', (_, last, text, resets, strict, shown) => {
  expect(keepUp(last, text, resets, strict).shown).toBe(shown);
});

test('a text that is replaced takes its message with it', () => {
  expect(keepUp(refused, '9822014821', 0, false).message).toBe('');
});
