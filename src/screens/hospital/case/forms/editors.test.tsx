/*
 * Opens two forms on one shared day but draws only the second, to check that a date emptied in the
 * undrawn form is reported at the day that emptied it.
 */
import { act, screen } from '@testing-library/react-native';
import { show } from '../../../../../test/show';
import { DynamicForms } from './DynamicForms';
import { formKindOf } from './formKinds';
import { openForms, sharedDay } from './openForms';

test('a form whose new admission day empties the surgery date of another form says so', () => {
  const day = sharedDay('01/05/2024');
  const dated = (formid: number, fieldid: number, label: string) => {
    const subfields = [{ fieldid, label, type: 'date', value: '03/05/2024' }];
    return openForms([{ formid, groups: [{ groupid: 1, subfields }] }], formKindOf(formid), day);
  };
  dated(100020, 100074, 'Surgery date');
  const history = dated(100011, 100075, 'Admitted on');
  show(<DynamicForms isSaved={false} onEdit={jest.fn()} onSave={jest.fn()} open={history} />);
  const told = '“Surgery date” was emptied: it lay before 05/05/2024.';
  expect(screen.queryByText(told)).toBeNull();
  // The surgery date 03/05/2024 now lies before the shared day and is emptied. `act` lets the
  // drawn form update before the check.
  act(() => day.set('05/05/2024'));
  expect(screen.getByText(told)).toBeOnTheScreen();
});
