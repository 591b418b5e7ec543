/*
 * Checks the rules that `formKindOf`, `filledKindOf` and `dischargeKindOf` pick for a form id. A
 * test asks for the kind of a form, then either reads its rules directly or hands it to
 * `openForms` and looks at field values and completeness. The later tests follow the day that
 * forms share: setting it runs `followDay`, which may empty a date and leave a note in
 * `day.emptied`. The ids are written out as numbers instead of being taken from `ids.ts`, so a
 * changed id there makes tests fail here.
 */
import type { DynamicFormField } from '@/services/replies/formReplies';
import { endsStay } from './discharge';
import { dischargeKindOf, filledKindOf, formKindOf } from './formKinds';
import { type Day, type FormKind, fieldAt, filling, openForms, sharedDay } from './openForms';
import { isComplete, unfinishedGroups } from './rules';

/**
 * The defaults come before the given properties, so a test names only what matters to it. All
 * fields land in one group, which is why `at` can use form 0 and group 0 throughout.
 */
const formOf = (formid: number, ...fields: Partial<DynamicFormField>[]) => ({
  formid,
  groups: [
    {
      groupid: 1,
      groupdesc: 'Group',
      subfields: fields.map((field) => ({ fieldid: 0, type: 'text', ...field })),
    },
  ],
});
const at = (fieldid: number) => ({ form: 0, group: 0, fieldid });

const findings = formKindOf(100008);

test.each([
  [100019, ['75', '98', '111'], ['74', '112', '98.6', '075', '']],
  [100020, ['40', '250'], ['39', '251', '-40', '1000']],
  [100021, ['50', '305', '364'], ['49', '365', '170.5']],
  [100022, ['0.2', '.5', '12.', '75.5', '500.0'], ['0.1', '0', '500.5', '75.55', '501', '1e2']],
])('the vital sign with the id %s has to be in its range', (fieldid, taken, refused) => {
  const { validation } = findings.fields?.[fieldid] ?? {};
  // `filter` keeps the order, so the result equals `taken` only if each accepted text passes and
  // each refused one fails. If the field has no RegExp, nothing gets through and the test fails
  // too.
  expect(
    [...taken, ...refused].filter(
      (typed) => validation instanceof RegExp && validation.test(typed),
    ),
  ).toEqual(taken);
});

test('a request that was sent before also accepts the weight 0', () => {
  // The status 11 has to be among the `later` steps. Otherwise `filledKindOf` falls back to the
  // rules of the first request, which refuse '0'.
  const { validation } = filledKindOf(100008, 11).fields?.[100022] ?? {};
  const taken = ['0.2', '0', '05', '72.', '500.0'];
  const typed = [...taken, '0.1', '500.5', '501'];
  expect(typed.filter((text) => validation instanceof RegExp && validation.test(text))).toEqual(
    taken,
  );
});

test('the body mass is calculated from height and weight, and only the weight is required', () => {
  const ids = [100021, 100022, 100023];
  const open = openForms([formOf(100008, ...ids.map((fieldid) => ({ fieldid })))], findings);
  const bodyMass = () => fieldAt(open.forms(), at(100023))?.value;
  // `openForms` runs `follow` once on opening, so the body mass is '0' before anything is typed.
  expect(bodyMass()).toBe('0');
  expect(unfinishedGroups(findings, open.forms())).toEqual(['Group']);
  open.change(filling(at(100021), { value: '170' }));
  // A height alone isn't enough: the weight is still empty, and the calculated body mass doesn't
  // count as a filled field.
  expect(isComplete(findings, open.forms())).toBe(false);
  open.change(filling(at(100022), { value: '65' }));
  // 170 cm and 65 kg give 65 / (1.7 × 1.7) = 22.49.
  expect(bodyMass()).toBe('22.49');
  expect(isComplete(findings, open.forms())).toBe(true);
  open.change(filling(at(100021), { value: '' }));
  expect(bodyMass()).toBe('0');
});

const [admission, surgery] = [100075, 100074];

describe('the days that can be chosen for', () => {
  // Today has to be fixed, because the limits are counted from it: 3 back-dated days before 10 May
  // give 7 May, and an empty setting leaves only 10 May itself. The time has no zone, so it is
  // local and the date is 10 May wherever the test runs.
  beforeEach(() => jest.useFakeTimers({ now: new Date('2024-05-10T10:00:00') }));
  afterEach(() => jest.useRealTimers());

  const day = '08/05/2024';
  // Each row holds the name, the form id, the field id, the shared day, the back-dated days as
  // text, and the expected limits.
  test.each<[string, number, number, Day, string, object]>([
    ['an admission', 100020, admission, null, '3', { from: '2024-05-07', to: '2024-05-10' }],
    [
      'an admission while the profile of the hospital is not loaded',
      100020,
      admission,
      day,
      '',
      { from: '2024-05-10', to: '2024-05-10' },
    ],
    ['an admission, in another form', 100011, admission, null, '3', { from: '2024-05-07' }],
    ['a surgery without an admission', 100020, surgery, null, '3', { off: true }],
    ['a surgery', 100020, surgery, day, '3', { from: '2024-05-08' }],
    ['another date', 100010, 7, day, '3', { from: '2024-05-08' }],
    ['an admission, in the findings', 100008, admission, day, '3', {}],
    ['a discharge', 100005, 100012, null, '3', { from: '2024-05-10' }],
    ['a discharge after the last treatment', 100005, 100012, day, '3', { from: '2024-05-08' }],
    ['another date in a discharge form', 100005, 100101, day, '3', {}],
    ['a transfer', 100137, 100012, day, '3', {}],
  ])('%s', (_, formid, fieldid, admitted, backDated, expected) => {
    // Discharge forms need their own lookup: `formKindOf` would give them the general rules, which
    // have no `daysFor`.
    const kindOf = endsStay({ formid }) ? dischargeKindOf : formKindOf;
    const rules = kindOf(formid).daysFor?.(fieldid, admitted, backDated);
    const { minimumDate: from, maximumDate: to, disableEditing } = rules ?? {};
    // `toEqual` ignores undefined properties, so `{}` means that the field has no limits, also
    // when the kind has no `daysFor` at all. A `disableEditing` of false is turned into undefined
    // to count the same.
    expect({ from, to, off: disableEditing || undefined }).toEqual(expected);
  });
});

const [treated, home] = [100101, 100012];
test.each<[string, FormKind, number, Day]>([
  ['surgery before the admission is emptied', formKindOf(100020), surgery, null],
  ['discharge before the last treatment is emptied', dischargeKindOf(100005), home, null],
  ['transfer before the last treatment stays', dischargeKindOf(100137), home, '03/05/2024'],
])('the date of a %s', (_, kind, fieldid, expected) => {
  const day = sharedDay('04/05/2024');
  const form = formOf(1, { fieldid, type: 'date', value: '03/05/2024' }, { fieldid: treated });
  const open = openForms([form], kind, day);
  const date = () => fieldAt(open.forms(), at(fieldid))?.value;
  // Opening a form empties none of its dates, even if a date is too early.
  expect(date()).toBe('03/05/2024');
  // The same day is not too early, because only a date strictly before the shared day is emptied.
  // Without a shared day there is nothing to compare with.
  for (const earlier of ['03/05/2024', null]) {
    open.setDay(earlier);
    expect(date()).toBe('03/05/2024');
  }
  expect(open.day.emptied.get()).toBeUndefined();
  // As plain text, '01/06/2024' sorts before '03/05/2024'. The date is emptied only because
  // `withoutEarlier` turns both days before it compares them.
  open.setDay('01/06/2024');
  expect(date()).toBe(expected);
  // `before` is the new shared day that caused the emptying, not the date that was lost.
  const told = { field: expect.objectContaining({ fieldid }), before: '01/06/2024' };
  expect(open.day.emptied.get()).toEqual(expected ? undefined : told);
});

test('discharge forms share the day of the last treatment, but it empties dates only in the form that set it', () => {
  const day = sharedDay();
  // Both forms get the same `day` object. The normal discharge copies it with its own `emptied`,
  // but `get` and `set` still reach the one shared value.
  const openWay = (formid: number) => {
    const discharge = { fieldid: home, type: 'date', value: '03/05/2024' };
    return openForms([formOf(formid, discharge)], dischargeKindOf(formid), day);
  };
  const [normal, transfer] = [openWay(100005), openWay(100137)];
  const date = () => fieldAt(normal.forms(), at(home))?.value;
  transfer.setDay('04/05/2024');
  expect(normal.day.get()).toBe('04/05/2024');
  expect(date()).toBe('03/05/2024');
  // The shared day already has this value, so `set` calls no subscriber. The date is emptied
  // because `setDay` runs `followDay` itself afterwards.
  normal.setDay('04/05/2024');
  expect(date()).toBeNull();
  expect(normal.day.emptied.get()).toBeDefined();
  expect(transfer.day.emptied.get()).toBeUndefined();
});

const photo = { attachmentname: 'a.jpg', attachmentcontent: 'data:image/png;base64,QQ==' };
// The second row fails because discharge kinds need something required, and the third because an
// unknown form can never be complete. In the last row the field keeps the default type 'text': its
// id alone makes it a photo, so its attachment is what counts as filled.
test.each<[string, number, Partial<DynamicFormField>, boolean]>([
  ['with its required field: complete', 100025, { required: true, value: 'a' }, true],
  ['without a required field: incomplete', 100025, { value: 'a' }, false],
  ['that the app does not know: incomplete', 100999, { required: true, value: 'a' }, false],
  ['without photo: incomplete', 100005, { fieldid: 100097, type: 'photo', required: true }, false],
  ['with photo: complete', 100136, { fieldid: 101403, required: true, attachments: photo }, true],
])('a discharge form %s', (_, formid, field, expected) => {
  expect(isComplete(dischargeKindOf(formid), [formOf(formid, field)])).toBe(expected);
});
