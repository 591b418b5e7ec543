import { fireEvent, screen } from '@testing-library/react-native';
import { show } from '../../../test/show';
import { PasswordField } from './PasswordField';

test('a password that can be read is still none for the keyboard to learn', () => {
  show(<PasswordField setText={jest.fn()} text="Welcome.1" title="Password" />);
  const manner = () => {
    const { keyboardType, secureTextEntry } = screen.getByLabelText('Password').props;
    return [keyboardType, secureTextEntry];
  };
  expect(manner()).toEqual([undefined, true]);
  fireEvent.press(screen.getByRole('button'));
  expect(manner()).toEqual(['visible-password', false]);
  fireEvent.press(screen.getByRole('button'));
  // The phone would go on showing it.
  expect(manner()).toEqual([undefined, true]);
});
