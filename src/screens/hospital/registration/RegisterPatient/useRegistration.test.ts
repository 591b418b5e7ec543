/*
 * Runs `useRegistration` without a screen against a fake server and checks how it deals with late,
 * failed and refused answers. To fix the order of events, a test keeps the `resolve` of a promise
 * and calls it when the answer should arrive. The length of `server.sent` then shows which
 * requests have gone out up to that point.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { fakeServer } from '../../../../../test/server';
import { Ground } from '../../../../../test/show';
import { useRegistration } from './useRegistration';

let server: ReturnType<typeof fakeServer>;
// A new server for each test lets the counts of `server.sent` start from zero.
beforeEach(() => {
  server = fakeServer();
});
// Without this, the calls recorded by the spy on `Alert.alert` would carry over into the next
// case.
afterEach(() => jest.restoreAllMocks());

/**
 * Returns `result`, not `result.current`: the hook's value is replaced at each render, so tests
 * have to read `current` anew.
 */
const open = () =>
  renderHook(() => useRegistration({ communicationcontact: null }, undefined), { wrapper: Ground })
    .result;

test('a late answer for an earlier pincode is ignored', async () => {
  let answerFirst = (): void => undefined;
  server.answer('/hbp/pincode', async ({ body }) => {
    const { pincode } = JSON.parse(body ?? '');
    // Only the answer for the first pincode hangs, until the test calls `answerFirst`.
    if (pincode === '415001') {
      await new Promise<void>((resolve) => {
        answerFirst = resolve;
      });
    }
    return { body: [{ pincode }] };
  });
  const registration = open();
  act(() => registration.current.change({ pincode: '415001' }));
  await waitFor(() => expect(server.sent).toHaveLength(1));
  act(() => registration.current.change({ pincode: '412206' }));
  await waitFor(() => expect(registration.current.places.items).toEqual([{ pincode: '412206' }]));
  // The places of 415001 arrive after those of 412206 and must not replace them.
  await act(async () => answerFirst());
  expect(registration.current.places.items).toEqual([{ pincode: '412206' }]);
  // This pincode isn't complete: the places of the former one are gone, and the server isn't asked.
  act(() => registration.current.change({ pincode: '41220' }));
  expect(registration.current.places.items).toEqual([]);
  expect(server.sent).toHaveLength(2);

  const alert = jest.spyOn(Alert, 'alert');
  server.answer('/hbp/pincode', { status: 404, body: { error: { message: 'No such pincode' } } });
  act(() => registration.current.change({ pincode: '999999' }));
  // A 404 means a pincode without places, not a failure, so the clerk gets no alert.
  await waitFor(() => expect(registration.current.places.isEmpty).toBe(true));
  expect(alert).not.toHaveBeenCalled();
});

test('a registration waits for the places of the pincode, and goes out without them if they fail', async () => {
  let fail = (): void => undefined;
  server.answer('/hbp/pincode', () => {
    return new Promise((resolve) => {
      fail = () => resolve({ status: 500, body: {} });
    });
  });
  server.answer('/register/beneficiary', { body: {} });
  const registration = open();
  act(() => registration.current.change({ pincode: '415001' }));
  await waitFor(() => expect(server.sent).toHaveLength(1));
  await act(async () => registration.current.register());
  // Still only the request for the places: `register` has been called, but the registration is
  // held back while that answer is open.
  expect(server.sent).toHaveLength(1);
  await act(async () => fail());
  await waitFor(() => expect(registration.current.isRegistered).toBe(true));
  expect(server.sent).toHaveLength(2);
  // The second request is the registration. With no places found, the state is empty and the
  // pincode is the typed one.
  expect(JSON.parse(server.sent[1]?.body ?? '').communicationaddress).toMatchObject({
    state: '',
    pincode: '415001',
  });
});

// A row gives the body of the answer, the words of the alert and, if it isn't 400, the status. An
// error without a message leads to the general text. The last row shows that a message in an
// answer with status 200 also counts as a refusal.
test.each([
  [{ error: { message: 'User is already existing.Please Login' } }, 'Please try with new number'],
  [
    { message: "Operator's mobile number can't be used while registering patient" },
    "Operator's mobile number can't be used while registering patient",
  ],
  [{ error: {} }, 'Server is not responding, please try after some time'],
  [{ message: 'Too many codes today' }, 'Too many codes today', 200],
])(
  'an alert tells of a refused number (%j), which stays in the field',
  async (body, words, status = 400) => {
    const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
    server.answer('/mobile/checkvexo', { status, body });
    const registration = open();
    act(() => registration.current.change({ mobile: '9800098002' }));
    act(() => registration.current.askCode());
    await waitFor(() => expect(alert).toHaveBeenCalled());
    expect(alert.mock.lastCall?.slice(0, 2)).toEqual(['ERROR', words]);
    // The mocked alert shows no buttons, so the test calls the handler of the first one itself
    // before it looks at the final state.
    act(() => alert.mock.lastCall?.[2]?.[0]?.onPress?.());
    expect(registration.current).toMatchObject({ code: undefined, form: { mobile: '9800098002' } });
  },
);
