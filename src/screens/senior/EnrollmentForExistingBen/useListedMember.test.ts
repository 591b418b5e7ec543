/*
 * Checks that a gender in the record wins over a chosen one and is locked, while an absent one
 * follows the latest choice.
 */
import { act, renderHook } from '@testing-library/react-native';
import { fakeServer } from '../../../../test/server';
import { allLoaded, Ground } from '../../../../test/show';
import { useListedMember } from './useListedMember';

test.each([
  ['Female', 'F', true],
  ['', 'M', false],
  [null, 'M', false],
])(
  'if the record has the gender %j, a choice of F and then M gives %s',
  async (gender, expected, isLocked) => {
    fakeServer();
    const { result } = renderHook(() => useListedMember({ gender }), { wrapper: Ground });
    await allLoaded();
    for (const chosen of ['F', 'M'] as const) {
      // The first choice must not lock the field. `locked` depends on the record alone, so M can
      // still replace F.
      act(() => result.current.fill({ gender: chosen }));
      expect(result.current.locked.gender).toBe(isLocked);
    }
    expect(result.current.filled.gender).toBe(expected);
  },
);
