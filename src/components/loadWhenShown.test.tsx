/*
 * Lets the first loading of a component's code fail, and checks that the person is told and the
 * code is asked for again.
 */
import { render, waitFor } from '@testing-library/react-native';
import * as dialog from '@/platform/dialog';
import { loadWhenShown } from './loadWhenShown';

declare const global: { __DEV__: boolean };

test('if code can’t be loaded, a released app says that there is no connection', async () => {
  jest.replaceProperty(global, '__DEV__', false);
  // Resolves at once, as if the person had closed the alert; the second loading waits for that.
  const told = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  const load = jest.fn().mockRejectedValueOnce(new Error('script error'));
  const Page = loadWhenShown(load.mockResolvedValue(() => null));
  render(<Page />);
  await waitFor(() => expect(load).toHaveBeenCalledTimes(2));
  const words = 'Oops!, It seems your device not connected to internet';
  expect(told).toHaveBeenCalledWith('ERROR', words, ['Dismiss']);
});
