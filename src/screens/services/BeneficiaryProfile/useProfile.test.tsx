/*
 * Runs useProfile against a fake server to pin down which answers mean that there is no profile,
 * which allow an empty start and which allow only a retry. Each case opens the hook through
 * openProfile, which waits for the first load to settle, and then drives it with the functions
 * that it returns. The state is read from `result.current` again after each step, because those
 * functions belong to one render.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import * as dialog from '@/platform/dialog';
import { fakeServer } from '../../../../test/server';
import { allLoaded, Ground } from '../../../../test/show';
import { useProfile } from './useProfile';

/**
 * A refusal in words. With status 200 or 400 it counts as no profile, but with 500 it leaves the
 * profile unknown.
 */
const no = { error: { code: '12', message: 'No data found' } };

/** Opens the profile of a member. `answer` is what the server says when it is asked for the stored one. */
async function openProfile(answer: Parameters<ReturnType<typeof fakeServer>['answer']>[1]) {
  // Dialogs are answered at once with 0, so an alert can't hold up a test.
  jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  const server = fakeServer();
  server.answer('/beneficiaryData/mob', answer);
  const { result } = renderHook(() => useProfile({ familyId: '2704', memberId: '270401' }), {
    wrapper: Ground,
  });
  // Exactly one of the two flags becomes true when loading ends: `isKnown` for a profile or null,
  // `isMissing` for an error without data.
  await waitFor(() => expect(result.current.isKnown || result.current.isMissing).toBe(true));
  return { server, result };
}

test.each([
  [{ body: '' }, 'Edit'],
  [{ body: 'null' }, 'Edit'],
  [{ body: {} }, 'Edit'],
  [{ body: no }, 'Edit'],
  [{ status: 400, body: no }, 'Edit'],
  [{ status: 404, body: '' }, 'Edit'],
  [{ body: 'Service is busy' }, 'Start with an empty profile'],
  [{ status: 400, body: '' }, 'Start with an empty profile'],
  [{ status: 500, body: '' }, 'Start with an empty profile'],
  [{ status: 500, body: no }, 'Start with an empty profile'],
])('after %j, a first profile can be added with the button “%s”', async (answer, button) => {
  const { server, result } = await openProfile(answer);
  const { isKnown, toggle, startEmpty } = result.current;
  expect([isKnown, startEmpty !== undefined]).toEqual([button === 'Edit', button !== 'Edit']);
  // Both ways set the changes to an empty object. Without that, `change` would ignore the height,
  // as it does while the profile is only read.
  act(startEmpty ?? toggle);
  act(() => result.current.change({ height: '171' }));
  server.answer('/addBeneficiary/mob', { body: 'Added' });
  act(() => result.current.save());
  await waitFor(() => expect(result.current.isSaved).toBe(true));
  // The server says the same once more, but the values that were just saved stay.
  act(() => result.current.finish());
  // `finish` has started another load. The check must come after it, or it would pass before the
  // new answer could replace the height.
  await allLoaded();
  expect(result.current.stored.height).toBe('171');
});

test.each(['no answer' as const, { status: 503, body: no }, { body: '<html>' }])(
  'after %j there may be a profile, so it can only be asked for again',
  async (answer) => {
    const { server, result } = await openProfile(answer);
    // `startEmpty` must be absent here, since a new profile could replace one that the server
    // failed to report.
    expect([result.current.isKnown, result.current.startEmpty]).toEqual([false, undefined]);
    server.answer('/beneficiaryData/mob', { body: { height: 168 } });
    act(() => result.current.retry());
    await waitFor(() => expect(result.current.stored.height).toBe('168'));
  },
);
