/*
 * Draws the whole app with small mock screens that fail on demand, to check what the person sees
 * and can do when a screen breaks. The mock pages read `mockFails` at each drawing, so a test
 * switches it just before the step that should fail or recover.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, TextInput } from 'react-native';
import * as dialog from '@/platform/dialog';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { navigation } from '@/services/navigation';
import { fakeServer } from '../../test/server';
import { show } from '../../test/show';
import { App } from './App';

/**
 * Jest moves `jest.mock` above the imports, and its factory may use outer variables like this one
 * only if their names begin with "mock".
 */
let mockFails: boolean;
function mockPage(text: string) {
  return () => {
    if (mockFails) {
      throw new Error('a record without its list');
    }
    return <Text>{text}</Text>;
  };
}
function MockForm() {
  const [name, setName] = useState('');
  return <TextInput accessibilityLabel="Name" onChangeText={setName} value={name} />;
}
/**
 * The factory may run before this constant is set, so the list of screens calls it inside an arrow
 * function.
 */
const mockLoad = jest.fn();
jest.mock('./screens', () => ({
  screens: [
    ['SplashScreen', mockPage('the start')],
    ['LandingScreen', MockForm],
    ['AboutUs', mockPage('about us')],
    ['FAQs', jest.requireActual('@/components/loadWhenShown').loadWhenShown(() => mockLoad())],
  ],
}));

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const failed = 'This page could not be shown';

beforeEach(() => {
  fakeServer();
  mockFails = true;
  // React writes every error that a boundary catches to the console.
  jest.spyOn(console, 'error').mockReturnValue();
});
afterEach(() => jest.restoreAllMocks());

test('a screen that can’t be drawn can be tried again, and those below it stay as they were', async () => {
  mockFails = false;
  show(<App />);
  act(() => navigation.navigate('LandingScreen'));
  fireEvent.changeText(screen.getByLabelText('Name'), 'Savita');
  mockFails = true;
  act(() => navigation.navigate('AboutUs'));
  // The flag is still true, so this attempt fails as well and the message must stay.
  press('Try again');
  screen.getByText(failed);
  mockFails = false;
  press('Try again');
  screen.getByText('about us');

  mockFails = true;
  // A new copy of the page fails in place of the old one. The typed name is held only in the
  // form's own state, so it would be lost if the form were mounted again on the way back.
  act(() => navigation.dispatch(StackActions.replace('AboutUs')));
  press('Back');
  await waitFor(() => expect(screen.queryByText(failed)).toBeNull());
  expect(screen.getByLabelText('Name').props.value).toBe('Savita');
});

test('the code of a screen can be loaded again after a failure, and is loaded only once', async () => {
  const told = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  const error = new Error('Unexpected token (25:10)\n> 25 |');
  mockLoad.mockRejectedValueOnce(error).mockResolvedValue(mockPage('answers'));
  mockFails = false;
  show(<App />);
  mockFails = true;
  act(() => navigation.navigate('FAQs'));
  await screen.findByText(failed);
  // The dialog gets only the first line of the message, while the console gets the whole error.
  expect(told).toHaveBeenCalledWith('ERROR', 'Error: Unexpected token (25:10)', ['Dismiss']);
  expect(jest.spyOn(console, 'error')).toHaveBeenCalledWith(error);
  mockFails = false;
  press('Try again');
  screen.getByText('answers');
  act(() => navigation.goBack());
  act(() => navigation.navigate('FAQs'));
  screen.getByText('answers');
  // One load failed and one succeeded: opening the screen again after going back adds no third.
  expect(mockLoad).toHaveBeenCalledTimes(2);
});

test('if the first screen can’t be drawn, the person can log in again, in the same language', async () => {
  store.dispatch(
    saveTogether({ ...defaults, accessToken: 'a', isLogin: true, localLang: 'MARATHI' }),
  );
  show(<App />);
  // The first screen must be able to draw again before the press leads back to it.
  mockFails = false;
  press('पुन्हा लॉगिन करा');
  await screen.findByText('the start');
  expect(store.getState()).toMatchObject({ accessToken: '', isLogin: false, localLang: 'MARATHI' });
});
