/*
 * Tests the boxes for a one-time password together with their countdown, on fake timers. `Code`
 * stands in for a screen: it keeps the typed text in state, so that what the entry passes on comes
 * back as its `text`. The last test runs `useCountdown` alone.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { type ReactElement, useState } from 'react';
import { TextInput } from 'react-native';
import { constants } from '@/settings/constants';
import { show } from '../../../test/show';
import { OtpEntry } from './OtpEntry';
import { useCountdown } from './useCountdown';

const setText = jest.fn();
const onResend = jest.fn();

function Code(): ReactElement {
  const [text, set] = useState('');
  const [secondsLeft] = useCountdown(2);
  return (
    <OtpEntry
      autoFocus
      onResend={onResend}
      secondsLeft={secondsLeft}
      setText={(typed) => {
        setText(typed);
        set(typed);
      }}
      text={text}
      title="Enter OTP"
    />
  );
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a code that is pasted with its message fills the boxes, and a seventh digit is ignored', () => {
  show(<Code />);
  const entry = screen.getByLabelText('Enter OTP');
  fireEvent.changeText(entry, 'OTP 481 920');
  // Cut to six digits, this is 481920 again, the text that the entry already has, so `setText`
  // isn't called a second time.
  fireEvent.changeText(entry, '4819207');
  expect(setText.mock.calls).toEqual([['481920']]);
  expect(entry.props.value).toBe('481920');
});

test('the keyboard opens after the overlay has gone, and a long press offers to paste', () => {
  show(<Code />);
  const { focus } = screen.UNSAFE_getByType(TextInput).instance;
  // With `autoFocus`, Android would open the keyboard for the window behind the overlay. With `caretHidden`, it would
  // not offer to paste.
  expect(screen.getByLabelText('Enter OTP').props).not.toMatchObject({ autoFocus: true });
  expect(screen.getByLabelText('Enter OTP').props).not.toMatchObject({ caretHidden: true });
  // The focus must not come within the loader's time, but within the second after it, and only
  // once.
  act(() => jest.advanceTimersByTime(constants.loaderTimeout));
  expect(focus).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1000));
  expect(focus).toHaveBeenCalledTimes(1);
});

test('a new code can be asked for once the wait is over', () => {
  show(<Code />);
  // Two seconds are left, so the button is disabled and the press does nothing.
  fireEvent.press(screen.getByRole('button'));
  expect(onResend).not.toHaveBeenCalled();
  screen.getByText('Time Remaining: 00:02');
  act(() => jest.advanceTimersByTime(1000));
  act(() => jest.advanceTimersByTime(1000));
  screen.getByText('Didn’t receive code?');
  fireEvent.press(screen.getByRole('button'));
  expect(onResend).toHaveBeenCalledTimes(1);
});

test('time in the background counts, though no timer runs there', () => {
  const { result } = renderHook(() => useCountdown(180));
  act(() => {
    // The clock jumps by 100 seconds without running a timer. Then one second passes with timers,
    // which leaves 180 - 100 - 1 = 79.
    jest.setSystemTime(Date.now() + 100_000);
    jest.advanceTimersByTime(1000);
  });
  expect(result.current[0]).toBe(79);
  // The second item of the result sets the countdown anew, here to 30.
  act(() => result.current[1](30));
  expect(result.current[0]).toBe(30);
});
