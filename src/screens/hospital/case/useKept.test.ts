/*
 * Mounts the hook several times on one shared map, so a value that outlives an unmount can only
 * have come from the map, not from React's state.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type Kept, useKept } from './useKept';

test('a sheet that opens again shows what was typed, and is blank once that was added', () => {
  const kept: Kept = new Map();
  const open = () => renderHook(() => useKept(kept, 'diagnosis', { text: '', isSecondary: false }));
  const first = open();
  act(() => first.result.current[1]({ text: 'kne' }));
  act(() => first.result.current[1]({ isSecondary: true }));
  first.unmount();
  const second = open();
  expect(second.result.current[0]).toEqual({ text: 'kne', isSecondary: true });
  // No render comes between this change and the unmount.
  act(() => {
    second.result.current[1]({ text: '', isSecondary: false });
    second.unmount();
  });
  expect(open().result.current[0]).toEqual({ text: '', isSecondary: false });
});
