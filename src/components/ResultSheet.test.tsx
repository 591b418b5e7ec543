/*
 * Plays a double tap on the sheet's button with fake timers. `Page` keeps the open state, so
 * closing and reopening run through the real sheet and the touch pause around it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import { show } from '../../test/show';
import { Button } from './Button';
import { ResultSheet } from './ResultSheet';
import { TouchPause } from './TouchPause';

const closed = jest.fn();
const reached = jest.fn();

function Page(): ReactElement {
  const [isOpen, setOpen] = useState(true);
  return (
    <View>
      <Button onPress={reached} title="Profile" />
      <Button onPress={() => setOpen(true)} title="Send" />
      <ResultSheet
        message="Sent"
        onClose={() => {
          closed();
          setOpen(false);
        }}
        open={isOpen}
      />
    </View>
  );
}

afterEach(() => jest.useRealTimers());

test('a second tap on the button is ignored, even if it lands on the page below', () => {
  jest.useFakeTimers();
  show(
    <TouchPause>
      <Page />
    </TouchPause>,
  );
  const tap = (name: string) => fireEvent.press(screen.getByText(name));
  const okay = screen.getByText('Okay');
  // One `act` holds both presses, so the sheet isn't drawn as closed between them and the second
  // press still reaches its button.
  act(() => {
    fireEvent.press(okay);
    fireEvent.press(okay);
  });
  expect(closed).toHaveBeenCalledTimes(1);
  tap('Profile');
  // The pause lasts 500 ms: a tap after 499 is still ignored, one after 500 counts.
  act(() => jest.advanceTimersByTime(499));
  tap('Profile');
  expect(reached).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1));
  tap('Profile');
  expect(reached).toHaveBeenCalledTimes(1);

  // Opening the sheet again makes its button work once more.
  tap('Send');
  tap('Okay');
  expect(closed).toHaveBeenCalledTimes(2);
});
