/*
 * Presses the claim button three times on a hand-made case: with an unfilled form, with a save
 * that fails, and with everything in order. Together the presses show that a problem stops the
 * saving, that a failed save stops the sending, and that the unsent changes are cleared once the
 * claim went out.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as dialog from '@/platform/dialog';
import { CallFailure } from '@/services/failures';
import { riru } from '@/services/riru';
import { show } from '../../../../../test/show';
import { nothing } from '../edits';
import { formKindOf } from '../forms/formKinds';
import { filling, openForms } from '../forms/openForms';
import type { Case } from '../useCase';
import { AnswerFoot } from './AnswerFoot';

/**
 * One open form whose single required field is empty, so it counts as unfinished until the test
 * fills it.
 */
const formOf = (formid: number) => {
  const subfields = [{ fieldid: 1, type: 'text', required: true, value: null }];
  const groups = [{ groupid: 1, groupdesc: `Group ${formid}`, subfields }];
  return { formid, title: 'Answer', open: openForms([{ formid, groups }], formKindOf(formid)) };
};

/**
 * Holds just the parts of a case that the foot needs here, hence the cast to `Case` below.
 */
const caseWith = (forms: ReturnType<typeof formOf>[]) => ({
  kind: { exit: 'SUBMIT CLAIM' },
  facts: { stored: { requestid: 'C1', isenhancedorresubmitted: 'N' }, forms: {} },
  forms,
  // All other saved forms are read-only here.
  mayFill: ({ formid }: { formid: number }) => formid !== 100008,
  claim: { problems: [], setProblems: jest.fn() },
  request: () => ({ person: {}, rows: nothing.rows, admission: { admissiontype: '' } }),
  saveForms: jest.fn().mockResolvedValue(undefined),
  unsent: new Map([['changes', 'a quantity']]),
});

afterEach(() => jest.restoreAllMocks());

test('a claim waits for the forms that can be filled here, and is sent after they are saved', async () => {
  jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  const send = jest.spyOn(riru, 'submitClaim').mockResolvedValue({ message: 'success' });
  const answer = formOf(100023);
  const at = caseWith([formOf(100008), answer]);
  show(<AnswerFoot at={at as unknown as Case} />);
  const submit = () => act(async () => fireEvent.press(screen.getByText('SUBMIT CLAIM')));
  await submit();
  // Form 100008 lacks its answer too, but `mayFill` refuses it, so one problem is listed instead
  // of two.
  expect(at.claim.setProblems).toHaveBeenLastCalledWith([
    { text: 'Group 100023: Please fill required information', step: 'form Answer' },
  ]);
  expect(at.saveForms).not.toHaveBeenCalled();

  answer.open.change(filling({ form: 0, group: 0, fieldid: 1 }, { value: 'Attached' }));
  // Fails once; the press after that gets the resolved value set in `caseWith`.
  at.saveForms.mockRejectedValueOnce(CallFailure.offline());
  await submit();
  expect(send).not.toHaveBeenCalled();
  // The entry survives the failed save, because the clearing comes after both awaited calls.
  expect(at.unsent.size).toBe(1);
  await submit();
  await waitFor(() => expect(screen.getByText(/has been submitted successfully/)).toBeTruthy());
  expect(at.claim.setProblems).toHaveBeenLastCalledWith([]);
  expect(send).toHaveBeenCalledTimes(1);
  // What was sent waits no more.
  expect(at.unsent.size).toBe(0);
});
