/*
 * Presses the eye twice and compares keyboard type and hiding together, so that showing and hiding
 * again are both covered.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { show } from '../../../test/show';
import { PasswordField } from './PasswordField';

test('the keyboard does not learn a password that is shown', () => {
  show(<PasswordField setText={jest.fn()} text="Welcome.1" title="Password" />);
  // Looks the field up anew at each call, because its props change with each press.
  const manner = () => {
    const { keyboardType, secureTextEntry } = screen.getByLabelText('Password').props;
    return [keyboardType, secureTextEntry];
  };
  expect(manner()).toEqual([undefined, true]);
  fireEvent.press(screen.getByRole('button'));
  expect(manner()).toEqual(['visible-password', false]);
  fireEvent.press(screen.getByRole('button'));
  // If the keyboard type stayed "visible-password", the phone would still show the password.
  expect(manner()).toEqual([undefined, true]);
});
