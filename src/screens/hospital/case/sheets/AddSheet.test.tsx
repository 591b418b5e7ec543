/*
 * Checks that a refused number holds back the first press on ADD but not the second.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { WholeNumberInput } from '@/components/fields/WholeNumberInput';
import { show } from '../../../../../test/show';
import { AddSheet } from './AddSheet';

test('ADD adds nothing at first if a box still shows a number that it has refused', async () => {
  const onAdd = jest.fn();
  const onRefused = jest.fn().mockResolvedValue(0);
  show(
    <AddSheet missing={[]} onAdd={onAdd} onClose={jest.fn()} title="Drugs">
      <WholeNumberInput most={9} onRefused={onRefused} setText={jest.fn()} text="5" title="Days" />
    </AddSheet>,
  );
  // 12 is above the limit of 9, so the box refuses it and the first press stops before `onAdd`.
  fireEvent.changeText(screen.getByLabelText('Days'), '12');
  // The async `act` also lets the promise from `onRefused` settle before the checks.
  await act(async () => fireEvent.press(screen.getByText('ADD')));
  expect(onRefused).toHaveBeenCalledWith('12');
  expect(onAdd).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('ADD'));
  expect(onAdd).toHaveBeenCalled();
});
