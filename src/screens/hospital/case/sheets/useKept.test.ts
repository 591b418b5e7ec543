import { act, renderHook } from '@testing-library/react-native';
import { type Kept, useKept } from './useKept';

const blank = { text: '', isSecondary: false };

test('a sheet that opens again shows what was typed, and is blank once that was added', () => {
  const kept: Kept = new Map();
  const open = () => renderHook(() => useKept(kept, blank));
  const first = open();
  act(() => first.result.current[1]({ text: 'kne' }));
  act(() => first.result.current[1]({ isSecondary: true }));
  first.unmount();
  const second = open();
  expect(second.result.current[0]).toEqual({ text: 'kne', isSecondary: true });
  act(() => {
    second.result.current[1](blank);
    second.unmount();
  });
  expect(open().result.current[0]).toEqual(blank);
});
