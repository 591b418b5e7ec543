import { Alert, AppState, type AppStateStatus } from 'react-native';
import { openDialog } from './dialog';

const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
const press = (place: number): void => alert.mock.calls.at(-1)?.[2]?.[place]?.onPress?.();
const shown = (): string[] => alert.mock.calls.map(([title]) => title);

test('dialogs open one after the other, and each gives its own answer', async () => {
  const first = openDialog('first', 'one', ['No', 'Yes']);
  const second = openDialog('second', 'two', ['Ok']);
  await Promise.resolve();
  expect(shown()).toEqual(['first']);
  press(1);
  expect(await first).toBe(1);
  await Promise.resolve();
  expect(shown()).toEqual(['first', 'second']);
  press(0);
  expect(await second).toBe(0);
});

test('a dialog that opened behind another app opens again when the person comes back', async () => {
  alert.mockClear();
  const remove = jest.fn();
  let change = (_: AppStateStatus): void => undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener as typeof change;
    return { remove };
  });
  const told = openDialog('failed', 'No', ['Dismiss']);
  await Promise.resolve();
  change('background');
  change('active');
  expect(shown()).toEqual(['failed', 'failed']);
  press(0);
  expect(await told).toBe(0);
  expect(remove).toHaveBeenCalled();
});

test('words that are all in the title are shown as the message, which Android never cuts off', async () => {
  const told = openDialog('Please switch the location on', '', ['Ok']);
  await Promise.resolve();
  expect(alert.mock.calls.at(-1)?.slice(0, 2)).toEqual(['', 'Please switch the location on']);
  press(0);
  await told;
});
