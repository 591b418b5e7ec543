/*
 * Runs the enrolment hook through each kind of answer and checks the refresh flag, the
 * `onEnrolled` call and the refusal text. Each case submits once, closes the sheet if it opened,
 * then submits again offline to see that the old refusal goes away.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { CallFailure } from '@/services/failures';
import { Ground } from '../../../test/show';
import { type Outcome, useEnrolment } from './useEnrolment';

const answer = (outcome: Outcome, message: string | null) => async () => ({ outcome, message });
const failing = (error: Error) => () => Promise.reject(error);

test.each([
  ['that enrols', answer('success', 'Done'), { isRaised: true, isOver: true }],
  ['that waits for approval', answer('pending', 'Sent'), { isRaised: true, isOver: true }],
  [
    'that rejects',
    answer('failure', 'A name differs'),
    { refusal: 'A name differs', isRaised: true },
  ],
  [
    'that rejects without a reason',
    answer('failure', null),
    { refusal: /not accepted/, isRaised: true },
  ],
  [
    'that is an error',
    failing(new CallFailure('refused', 'Photo too dark')),
    { refusal: 'Photo too dark', isRaised: true },
  ],
  ['that was lost', failing(new CallFailure('unreachable', 'No answer')), { isRaised: true }],
  ['that cannot come, because the phone is offline', failing(CallFailure.offline()), {}],
])('an answer %s', async (_, send, { refusal, isRaised = false, isOver = false }: Expected) => {
  // Presses the first button of an alert at once, since nobody is there to do it.
  jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _text, [button] = []) => button?.onPress?.());
  // The cases share one store, so a flag raised by an earlier case would otherwise still be up.
  store.dispatch(saveTogether({ refreshSearch: false }));
  const onEnrolled = jest.fn();
  // The hook's `send` reads this variable at each call, so the second submit can fail without a
  // new render.
  let sending = send;
  const { result } = renderHook(
    () => useEnrolment({ send: () => sending(), onEnrolled, flag: 'refreshSearch' }),
    { wrapper: Ground },
  );
  await act(async () => result.current.submit(undefined));
  await waitFor(() => expect(store.getState().refreshSearch).toBe(isRaised));
  // Only a resolved `send` opens the sheet. The refusal is held back until it closes, so the same
  // text isn't shown twice.
  if (result.current.result.open) {
    expect(result.current.refusal).toBeUndefined();
    act(() => result.current.result.onClose());
  }
  expect(onEnrolled).toHaveBeenCalledTimes(isOver ? 1 : 0);
  // A case without a `refusal` must match `/^$/`, which means no text at all.
  await waitFor(() => expect(result.current.refusal ?? '').toMatch(refusal ?? /^$/));

  // The refusal of the last try must not be shown for the next one.
  sending = failing(CallFailure.offline());
  await act(async () => result.current.submit(undefined));
  await waitFor(() => expect(result.current.refusal).toBeUndefined());
});

interface Expected {
  refusal?: string | RegExp;
  isRaised?: boolean;
  isOver?: boolean;
}
