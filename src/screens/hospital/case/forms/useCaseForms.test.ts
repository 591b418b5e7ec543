/*
 * Checks what a person sees in the forms of a case, which forms are locked, and what is sent to
 * the server while the case is filled, left and opened again. The hook tests render
 * `useCaseForms`, type through `open.change`, and compare the values, the locks or the calls of
 * the `save` spy. Unsaved input outlives an unmounted screen in a store kept by case, so tests
 * that leave input behind use a `registrationid` of their own. The last group runs the query for
 * saved and blank forms directly, and checks which server failures count as "nothing saved".
 */
import { act, renderHook } from '@testing-library/react-native';
import * as dialog from '@/platform/dialog';
import { CallFailure } from '@/services/failures';
import { queryClient } from '@/services/queries';
import type { DynamicForm } from '@/services/replies/formReplies';
import { riru } from '@/services/riru';
import { Ground } from '../../../../../test/show';
import { caseForms } from '../facts/queries';
import { claimQueried } from '../kinds/claimQueried';
import { initiateClaim } from '../kinds/initiateClaim';
import { preAuth } from '../kinds/preAuth';
import { preAuthQueried } from '../kinds/preAuthQueried';
import { resubmission } from '../kinds/resubmission';
import { admissionIn } from './admission';
import { filledKindOf, formKindOf } from './formKinds';
import { filling, openForms } from './openForms';
import { fieldsIn, isComplete } from './rules';
import { type FormsReply, useCaseForms } from './useCaseForms';

const ADMISSION = 100020;
/**
 * The form index stays 0 for each form of the list, because the hook opens every form separately,
 * as a list of one.
 */
const place = { form: 0, group: 0, fieldid: 1 };
const formOf = (formid: number, value: string | null) => ({
  formid,
  formdesc: `Form ${formid}`,
  groups: [{ groupid: 1, subfields: [{ fieldid: 1, label: 'Answer', type: 'text', value }] }],
});
/**
 * Form 7 is both saved and blank. The saved one wins, so the hook lists ADMISSION, 7, 8 and 9, and
 * form 9 is at index 3.
 */
const reply = {
  saved: [formOf(ADMISSION, 'a'), formOf(7, 'a')],
  designs: [7, 8, 9].map((id) => formOf(id, null)),
};

let save: jest.SpyInstance;
beforeEach(() => {
  save = jest.spyOn(riru, 'saveDynamicForms').mockResolvedValue('saved');
});
afterEach(() => jest.restoreAllMocks());

const start = (registrationid = '1000', answer: FormsReply = reply) => {
  const { result, unmount, rerender } = renderHook(
    () => useCaseForms(registrationid, { statusid: 34, kindOf: filledKindOf }),
    {
      wrapper: Ground,
    },
  );
  // Reads `result.current` on each call, because a lock changes only with a new render. The typed
  // values survive these calls, since the hook keeps one entry for each form key.
  const forms = () => result.current.formsOf(answer);
  const type = (formid: number, value: string) =>
    forms()
      .find((form) => form.formid === formid)
      ?.open.change(filling(place, { value }));
  const leave = () => result.current.saveChanged(forms());
  return { forms, type, leave, unmount, rerender: () => rerender({}) };
};
/**
 * The ids of the forms that are locked now, in the order of the list.
 */
const locked = (forms: ReturnType<ReturnType<typeof start>['forms']>) =>
  forms.filter(({ isSaved }) => isSaved).map(({ formid }) => formid);

test('saveChanged saves what was typed since the last SAVE, and nothing else', async () => {
  const { forms, type, leave } = start();
  expect(locked(forms())).toEqual([ADMISSION, 7]);
  type(ADMISSION, 'b');
  type(8, 'b');
  // Only the first call fails. Saving stops there, so form 8 isn't tried, and both forms still
  // count as unsaved for the next attempt.
  save.mockRejectedValueOnce(CallFailure.offline());
  await act(() => expect(leave()).rejects.toThrow('internet'));
  expect(save).toHaveBeenCalledTimes(1);
  await act(leave);
  const common = { registrationid: '1000', process: '', statusid: 34 };
  // Leaves out the failed call. Form 7 is missing because nobody typed into it, and only the form
  // whose kind has `isUpdate` is sent with `update`.
  expect(save.mock.calls.slice(1)).toEqual([
    [{ ...common, forms: [{ ...formOf(ADMISSION, 'b'), update: 'Y' }] }],
    [{ ...common, forms: [formOf(8, 'b')] }],
  ]);
  // A successful save makes the sent forms the new ground for comparison, so leaving again finds
  // nothing unsaved and the count stays at 3.
  await act(leave);
  expect(save).toHaveBeenCalledTimes(3);
  expect(locked(forms())).toEqual([ADMISSION, 7, 8]);
});

test('SAVE locks one form until somebody edits it', async () => {
  jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  const { forms, type } = start();
  type(9, 'b');
  await act(async () => forms()[3]?.save());
  expect(locked(forms())).toEqual([ADMISSION, 7, 9]);
  // Unlocking stores `false` for this form, but it still counts as stored on the server.
  act(() => forms()[3]?.edit());
  expect(locked(forms())).toEqual([ADMISSION, 7]);
});

test('a saved form that is not complete can be edited until it is saved again', () => {
  const { result } = renderHook(
    () => useCaseForms('1002', { statusid: 21, opensGaps: true, kindOf: filledKindOf }),
    { wrapper: Ground },
  );
  const saved = [formOf(1, null), formOf(2, 'a')];
  const forms = () => result.current.formsOf({ saved, designs: [] });
  // Form 1 has no answer, so `opensGaps` leaves it open, while the complete form 2 is locked as
  // usual.
  expect(locked(forms())).toEqual([2]);
  // The first letter completes the form, but must not lock it while the person is typing.
  forms()[0]?.open.change(filling(place, { value: 'b' }));
  expect(locked(forms())).toEqual([2]);
});

const texts = (forms: ReturnType<ReturnType<typeof start>['forms']>) =>
  forms.map(({ open }) => fieldsIn(open.forms())[0]?.value);

test('when the case is opened again, unsaved input is put into the forms that the servers have by then', async () => {
  const told = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  const first = start('1001');
  for (const formid of [ADMISSION, 7, 8]) {
    first.type(formid, 'b');
  }
  // Unmounting is what puts the unsaved input into the store, so it must come before the second
  // opening.
  first.unmount();
  // Somebody else has changed a form meanwhile.
  const saved = [formOf(ADMISSION, 'a'), formOf(7, 'c')];
  const again = start('1001', { ...reply, saved });
  // ADMISSION is still "a" on the server, as it was loaded, so the typed "b" is put back. Form 7
  // went from "a" to "c" there, so "c" replaces the typed "b". Form 8 is still blank and gets its
  // "b", and nobody typed into form 9.
  expect(texts(again.forms())).toEqual(['b', 'c', 'b', null]);
  // ADMISSION came saved, but the restored input differs from the saved form, so it opens
  // unlocked. Form 7 keeps the server's value and stays locked.
  expect(locked(again.forms())).toEqual([7]);
  // The forms are restored by `formsOf`, which runs here after the first render. The message waits
  // for the effect of the next render.
  again.rerender();
  expect(told.mock.calls).toEqual([['Alert', expect.stringMatching(/\nForm 7: Answer$/), ['Ok']]]);
  await act(again.leave);
  // Only ADMISSION and form 8 are sent. The overruled form 7 equals what the server has.
  expect(save).toHaveBeenCalledTimes(2);
  again.unmount();
  // With everything saved, unmounting removes the stored input of this case, so the third opening
  // shows the plain reply.
  expect(texts(start('1001').forms())).toEqual(['a', 'a', null, null]);
});

test('two forms with the same id are filled and saved separately', async () => {
  const saved = [formOf(7, 'a'), formOf(7, 'b')];
  const { forms, leave } = start('1005', { saved, designs: [] });
  forms()[1]?.open.change(filling(place, { value: 'c' }));
  expect(texts(forms())).toEqual(['a', 'c']);
  await act(leave);
  // The second form has the key "7#2", so its change and its save don't touch the first one.
  expect(save.mock.calls).toEqual([[expect.objectContaining({ forms: [formOf(7, 'c')] })]]);
});

test('a blank form that two treatments share is filled once', () => {
  // The ids 7 and "7" are compared as text, and the first blank form is kept.
  const designs = [formOf(7, null), formOf(8, null), { ...formOf(7, null), formid: '7' }];
  const { forms } = start('1006', { saved: [], designs });
  expect(forms().map(({ formid }) => formid)).toEqual([7, 8]);
});

// The name of each row is also its `registrationid`, which keeps the input of the two runs apart.
test.each([
  ['first', (forms: DynamicForm[]) => forms],
  ['last', (forms: DynamicForm[]) => forms.reverse()],
])('the admission form, listed %s, sets the day until another form changes it', (at, order) => {
  const form = (formid: number, days: Record<string, string>) => ({
    formid,
    groups: [
      {
        groupid: 1,
        subfields: Object.entries(days).map(([fieldid, value]) => ({
          ...{ fieldid, type: 'date', value },
        })),
      },
    ],
  });
  const saved = order([
    form(ADMISSION, { 100075: '03/05/2024', 100074: '01/05/2024' }),
    form(100005, { 100101: '09/05/2024' }),
    form(100011, { 100075: '02/05/2024' }),
  ]);
  const read = () => {
    const { result, unmount } = renderHook(
      () => useCaseForms(at, { statusid: 12, kindOf: filledKindOf }),
      { wrapper: Ground },
    );
    const forms = result.current.formsOf({ saved, designs: [] });
    // `admission` asks for the shared day at each call, so it also shows changes made after the
    // forms were read.
    return { forms, unmount, admission: () => admissionIn(forms, result.current.sharedDay()) };
  };
  const { forms, unmount, admission } = read();
  // Loading the forms changes no date in them, not even a wrong one.
  expect(admission()).toMatchObject({ admissiondate: '03/05/2024', surgerydate: '01/05/2024' });
  const history = forms.find(({ formid }) => formid === 100011)?.open;
  history?.change(filling({ ...place, fieldid: 100075 }, { value: '05/05/2024' }));
  // The value of the field and the shared day are set by separate calls.
  history?.day.set('05/05/2024');
  // The admission form follows the new day. Its surgery date, 01/05/2024, is emptied, although
  // loading had left it alone.
  const moved = { admissiondate: '05/05/2024', surgerydate: null };
  expect(admission()).toMatchObject(moved);
  unmount();
  // The same saved forms are read again, so these dates can come only from the input kept at
  // unmounting.
  expect(read().admission()).toMatchObject(moved);
});

test('a form that a treatment adds to an approved request is filled and saved like any other', async () => {
  const { result } = renderHook(
    () => useCaseForms('1004', { statusid: 11, kindOf: filledKindOf }),
    {
      wrapper: Ground,
    },
  );
  const subfields = [{ fieldid: 1, type: 'date', required: true, value: null }];
  const design = { ...formOf(100323, null), groups: [{ groupid: 1, subfields }] };
  const forms = result.current.formsOf({ saved: [], designs: [design] });
  // The fallback only satisfies the type checker, as one blank form gives one entry.
  const open = forms[0]?.open ?? openForms([], formKindOf(1));
  expect(isComplete(open.kind, open.forms())).toBe(false);
  open.change(filling(place, { value: '03/05/2024' }));
  expect(isComplete(open.kind, open.forms())).toBe(true);
  await act(() => result.current.saveChanged(forms));
  expect(save.mock.calls).toEqual([[expect.objectContaining({ forms: open.forms() })]]);
  expect(open.forms()[0]).not.toHaveProperty('update');
});

describe('the saved forms', () => {
  const load = () => queryClient.query(caseForms('1000', '27', preAuth));
  let designs: jest.SpyInstance;
  beforeEach(() => {
    jest.spyOn(riru, 'getFormList').mockResolvedValue({
      response: {
        careplanid: '27',
        forms: [{ formtype: 'CarePlan' }, { formtype: 'Investigation' }],
      },
    });
    designs = jest.spyOn(riru, 'getFormDesignv2').mockResolvedValue([formOf(8, null)]);
  });

  test('if a new case has no saved forms, the blank ones are loaded', async () => {
    jest
      .spyOn(riru, 'getDynamicFormInfov3')
      .mockRejectedValue(new CallFailure('refused', 'No forms'));
    expect(await load()).toMatchObject({ saved: [], designs: [{ formid: 8 }] });
    // A new case asks for blank forms of the care plan only, so "Investigation" is left out, and
    // it passes the status.
    expect(designs.mock.calls).toEqual([
      [{ careplanid: '27', forms: [{ formtype: 'CarePlan' }], statusid: 34 }],
    ]);
  });

  test('if no answer comes, a new case may have saved forms, so no blank ones replace them', async () => {
    jest.spyOn(riru, 'getDynamicFormInfov3').mockRejectedValue(CallFailure.offline());
    await expect(load()).rejects.toThrow('internet');
    // Only a refusal by the server means that nothing is saved. Being offline leaves that open, so
    // the query fails before it asks for blank forms.
    expect(designs).not.toHaveBeenCalled();
  });

  test.each([
    ['claimed', initiateClaim],
    ['resubmitted', resubmission],
  ])('a case that is %s must have saved forms, whatever the server says', async (_, kind) => {
    const ask = () => queryClient.query(caseForms('1000', '27', kind));
    const saved = jest.spyOn(riru, 'getDynamicFormInfov3');
    saved.mockRejectedValueOnce(new CallFailure('refused', 'No forms'));
    await expect(ask()).rejects.toThrow('No forms');
    saved.mockResolvedValue([]);
    // An empty list is as wrong as a refusal here, but it is reported as an unreadable answer.
    await expect(ask()).rejects.toThrow('could not be read');
  });

  test('a queried case must have saved forms, and a form for the answer', async () => {
    const ask = () => queryClient.query(caseForms('1000', '27', claimQueried));
    const saved = jest.spyOn(riru, 'getDynamicFormInfov3');
    saved.mockRejectedValueOnce(new CallFailure('refused', 'No forms'));
    await expect(ask()).rejects.toThrow('No forms');
    saved.mockResolvedValue([formOf(7, 'a')]);
    designs.mockResolvedValueOnce([]);
    // Form 7 is saved, but without any blank form there is nothing to answer with. The next `ask`
    // gets form 8 from the default mock and succeeds.
    await expect(ask()).rejects.toThrow('could not be read');
    expect(await ask()).toMatchObject({ saved: [{ formid: 7 }], designs: [{ formid: 8 }] });
    // Forms of all types are loaded, not only those of the care plan.
    const forms = [{ formtype: 'CarePlan' }, { formtype: 'Investigation' }];
    expect(designs).toHaveBeenLastCalledWith({ careplanid: '27', forms });
    // If the servers send no blank form, the saved answer can be corrected.
    saved.mockResolvedValue([formOf(7, 'a'), formOf(100023, 'a')]);
    designs.mockResolvedValueOnce([]);
    const answered = queryClient.query(caseForms('1000', '27', preAuthQueried));
    // The saved form 100023 takes the place of the blank one, so `designs` isn't empty and the
    // query succeeds.
    expect(await answered).toMatchObject({ designs: [{ formid: 100023 }] });
  });
});
