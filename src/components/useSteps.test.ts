/*
 * Runs the hook in a test renderer, changes its list by rendering again and its shown step inside
 * `act`, then reads `result.current` anew. Each test is one sequence, so an expectation depends on
 * the moves before it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useSteps } from './useSteps';

const steps = (...keys: string[]) => keys.map((key) => ({ key, title: key }));

test('the shown step stays when others are added or removed; without it, the one before it shows', () => {
  const { result, rerender } = renderHook(useSteps, { initialProps: steps() });
  expect(result.current.current).toBeUndefined();
  rerender(steps('log', 'plan', 'team'));
  act(() => result.current.open('plan'));
  rerender(steps('history', 'log', 'plan', 'files', 'team'));
  expect(result.current).toMatchObject({ current: { key: 'plan' }, place: 2, covered: ['log'] });
  act(() => result.current.open('files'));
  act(() => result.current.open('plan'));
  expect(result.current.covered).toEqual(['log', 'plan', 'files']);
  // Of the steps that stood before plan, history and log remain, and log was the nearer one.
  rerender(steps('history', 'log', 'team'));
  expect(result.current.current?.key).toBe('log');
  rerender(steps('team'));
  expect(result.current.current?.key).toBe('team');
  act(() => result.current.open('log'));
  expect(result.current.place).toBe(0);
});

test('a jump marks the step that it leaves, and stops at the first step that is not complete', () => {
  const closed = new Set<string>();
  const { result } = renderHook(() =>
    useSteps(
      steps('address', 'plan', 'attendant', 'consent', 'end'),
      {},
      (key) => !closed.has(key),
    ),
  );
  const go = (key: string) => {
    act(() => result.current.open(key));
    return result.current.current?.key;
  };
  expect([go('end'), result.current.covered]).toEqual(['end', ['address']]);
  closed.add('plan').add('consent');
  // Going back from end to attendant checks nothing. Going forward again checks from the start of
  // the form, so plan shows although it lies before attendant.
  expect([go('attendant'), go('end')]).toEqual(['attendant', 'plan']);
  expect([go('consent'), go('address')]).toEqual(['plan', 'address']);
  // A refusal also changes the shown step, so this call needs `act`.
  act(() => expect(result.current.mayEnd()).toBe(false));
  expect(result.current.current?.key).toBe('plan');
  closed.clear();
  expect(result.current.mayEnd()).toBe(true);
});
