/*
 * Checks when a saved form settles the discharge, and that choosing a type afterwards neither
 * changes that nor brings the saved values back.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Ground } from '../../../../../test/show';
import { useDischarge } from './useDischarge';

const formOf = (formid: number, value: string | null) => ({
  formid,
  groups: [{ subfields: [{ fieldid: 1, type: 'text', required: true, value }] }],
});

test.each<[string, number, boolean]>([
  ['decides how the patient leaves', 100136, true],
  ['is ignored if the app does not know its type', 100999, false],
])('a saved form %s', async (_, formid, isDecided) => {
  const saved = [formOf(formid, 'a')];
  const { result } = renderHook(() => useDischarge('1000', saved), { wrapper: Ground });
  expect(result.current.isDecided).toBe(isDecided);
  expect(result.current.onFile).toBe(isDecided ? saved[0] : undefined);
  // The chosen blank has the same id as the saved form, so a mix-up of the two would show up as
  // the value 'a'.
  await act(() => result.current.setType(formOf(formid, null)));
  expect(result.current.isDecided).toBe(isDecided);
  // The form of the chosen type starts blank, even if one was saved before.
  expect(result.current.form?.isSaved).toBe(false);
  expect(result.current.form?.open.forms()).toEqual([formOf(formid, null)]);
});
