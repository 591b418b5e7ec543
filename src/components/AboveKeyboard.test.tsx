/*
 * Checks that `AboveKeyboard` pads its lower edge by just the part of the window that the keyboard
 * covers. Keyboard events are emitted by hand and layouts are fired on the root view, since
 * nothing is measured in a test; `room` then reads the padding that results. The keyboard's state
 * outlives a render, so it is hidden again after each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet, Text } from 'react-native';
import { show } from '../../test/show';
import { AboveKeyboard } from './AboveKeyboard';

// A phone of 360 x 800 with three navigation buttons.
const HEIGHT = 800;
const BAR = 48;
const KEYBOARD = 300;

const say = (name: string, screenY: number, height: number): void =>
  act(() => {
    const endCoordinates = { screenX: 0, screenY, width: 360, height };
    // The component and React Native's own `Keyboard` both take their state from this event, so
    // `act` has to wrap it for the new padding to be drawn.
    DeviceEventEmitter.emit(name, { duration: 0, easing: 'keyboard', endCoordinates });
  });
// As on Android, the height of the keyboard leaves out the navigation bar below it, but its upper edge is the real one.
const keyboardShows = (height = KEYBOARD): void =>
  say('keyboardDidShow', HEIGHT - height, height - BAR);
const keyboardGoes = (): void => say('keyboardDidHide', HEIGHT, 0);

const open = (height = HEIGHT): void => {
  show(
    <AboveKeyboard style={{ flex: 1 }}>
      <Text>Page</Text>
    </AboveKeyboard>,
  );
  // Until a layout arrives, the component takes its lower edge to be 0 and would add no padding,
  // whatever the keyboard does.
  resize(height);
};
const resize = (height: number): void => {
  const layout = { x: 0, y: 0, width: 360, height };
  fireEvent(screen.root, 'layout', { nativeEvent: { layout } });
};
const room = (): unknown => StyleSheet.flatten(screen.root.props.style).paddingBottom ?? 0;

afterEach(keyboardGoes);

test('a page makes room for the keyboard and has its full height again afterwards', () => {
  open();
  expect(room()).toBe(0);
  for (const _ of ['the first time', 'again']) {
    keyboardShows();
    // The keyboard's top is at 800 - 300 = 500, so the padding is 800 - 500 = 300. The reported
    // height of 252 would be too little.
    expect(room()).toBe(KEYBOARD);
    keyboardGoes();
    expect(room()).toBe(0);
  }
});

test('a page follows a keyboard that grows and shrinks while it is open', () => {
  open();
  for (const height of [KEYBOARD, KEYBOARD + 60, KEYBOARD - 40]) {
    keyboardShows(height);
    expect(room()).toBe(height);
  }
});

test('a window that Android makes smaller by itself needs no more room', () => {
  open();
  keyboardShows();
  // The lower edge is now at 500, level with the keyboard's top, so 500 - 500 leaves no padding.
  resize(HEIGHT - KEYBOARD);
  expect(room()).toBe(0);
  resize(HEIGHT);
  expect(room()).toBe(KEYBOARD);
});

test('a sheet that opens while somebody types stands above the keyboard from the start', () => {
  // Nothing is mounted to hear this event, so the first render has to read the open keyboard from
  // `Keyboard` itself.
  keyboardShows();
  open();
  expect(room()).toBe(KEYBOARD);
});
