import { act, renderHook } from '@testing-library/react-native';
import { useSteps } from './useSteps';

const steps = (...keys: string[]) => keys.map((key) => ({ key, title: key }));

test('the shown step stays while others come and go, and gives way to the one before it', () => {
  const { result, rerender } = renderHook(useSteps, { initialProps: steps() });
  expect(result.current.current).toBeUndefined();
  rerender(steps('log', 'plan', 'team'));
  act(() => result.current.go(1));
  rerender(steps('history', 'log', 'plan', 'files', 'team'));
  expect(result.current).toMatchObject({ current: { key: 'plan' }, place: 2, covered: ['log'] });
  act(() => result.current.go(1));
  act(() => result.current.go(-1));
  expect(result.current.covered).toEqual(['log', 'plan', 'files']);
  rerender(steps('history', 'log', 'team'));
  expect(result.current.current?.key).toBe('log');
  rerender(steps('team'));
  expect(result.current.current?.key).toBe('team');
  act(() => result.current.go(1));
  expect(result.current.place).toBe(0);
});
