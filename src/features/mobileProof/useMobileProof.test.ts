/*
 * Drives the hook that proves a mobile number against a fake server, from the check of the family
 * limit through the sending of a code to the check of the typed code. Before each test a new
 * server gets good answers for the last two steps and the alert is replaced, so a test sets just
 * the answers that matter to it. The tests then compare the hook's state, the requests that
 * arrived and the text of the last alert.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import * as network from '@/platform/network';
import { aesUtil } from '@/services/ciphers';
import { queryClient } from '@/services/queries';
import { constants } from '@/settings/constants';
import { fakeServer } from '../../../test/server';
import { Ground } from '../../../test/show';
import { type MobileOptions, useMobileProof } from './useMobileProof';

const limit = '/checkMobileFamilies/mob';
const send = '/sendMobileOtp/1234567890';
const check = '/mobile/verify';
const [own, other] = ['9800098002', '9800098003'];

let server: ReturnType<typeof fakeServer>;
let alert: jest.SpyInstance;
beforeEach(() => {
  server = fakeServer();
  server.answer(send, { body: { transactionid: 'code-1', message: 'sent' } });
  server.answer(check, { body: { message: 'success' } });
  // Presses the first button at once, as if the person had closed the alert. The default covers an
  // alert without buttons.
  alert = jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, [button] = []) => {
    button?.onPress?.();
  });
});
afterEach(() => jest.restoreAllMocks());

const to = (end: string) => server.sent.filter(({ url }) => url.endsWith(end));
/** Waits for the alert with this text, and for what follows when the alert is closed. */
const told = async (text: string): Promise<void> => {
  await waitFor(() =>
    expect(alert).toHaveBeenLastCalledWith(
      expect.anything(),
      text,
      expect.anything(),
      expect.anything(),
    ),
  );
  // The alert can appear while the mutation is still running. Waiting for it to end, and then for
  // an empty `act`, lets the last state changes render before a test reads the hook.
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  await act(async () => undefined);
};

function open(options: MobileOptions = {}) {
  // `options` comes last, so a test can replace the default limit, while `needsLimit` or `first`
  // alone keeps it.
  const limited = { limit: { familyid: 'F1', statecd: '27', schemecd: 'REVOZ-G' }, ...options };
  const { result } = renderHook(() => useMobileProof(limited), { wrapper: Ground });
  // Needs two steps: the function that sends a code uses the number of its own render, so
  // `result.current` is read again after the new number has rendered.
  const verify = (number: string) => {
    act(() => result.current.setNumber(number));
    act(() => result.current.code.ask());
  };
  const isSent = () => waitFor(() => expect(result.current.code.sent).toBeDefined());
  return { result, verify, isSent };
}

test('a number is proven by the code that was sent there', async () => {
  const { result, verify, isSent } = open();
  verify(own);
  await isSent();
  // Compares the text of the body, so the order of the keys counts as well.
  expect(to(limit)[0]?.body).toBe(
    JSON.stringify({ familyid: 'F1', statecd: '27', mobileno: own, schemecd: 'REVOZ-G' }),
  );
  const { mobileNumber } = JSON.parse(to(send)[0]?.body ?? '');
  // The number travels encrypted, so it has to be decrypted before it can be compared.
  expect(await aesUtil.decrypt(constants.secretKey, mobileNumber)).toBe(own);
  expect(result.current).toMatchObject({
    code: { secondsLeft: 180 },
    mobile: { isProven: false },
  });

  server.answer(check, { body: { message: 'The OTP is wrong' } });
  act(() => result.current.code.type('111111'));
  await told('The OTP is wrong');
  server.answer(check, { body: { message: 'success' } });
  // Five digits are not sent for checking, which is why the list of checked codes below holds just
  // the two full ones.
  act(() => result.current.code.type('22222'));
  act(() => result.current.code.type('222222'));
  await told('Your Mobile number verified sucessfully');
  expect(result.current.mobile).toEqual({ has: 'Yes', number: own, isProven: true });
  expect(to(check).map(({ body }) => JSON.parse(body ?? '').mobileotp)).toEqual([
    '111111',
    '222222',
  ]);
});

test('a mistyped number can be changed, and its code proves nothing for the new one', async () => {
  const { result, verify, isSent } = open();
  verify(other);
  await isSent();
  // Later holds the function that releases the server's reply, so that the number can change while
  // the check is still under way.
  let answer = (): void => undefined;
  server.answer(check, async () => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return { body: { message: 'success' } };
  });
  act(() => result.current.code.type('111111'));
  // The check must have reached the server first, or `answer` would still be the empty function
  // and release nothing.
  await waitFor(() => expect(to(check)).toHaveLength(1));
  act(() => result.current.setNumber(own));
  expect(result.current).toMatchObject({ code: { text: '', sent: undefined } });
  answer();
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  // The late 'success' belongs to the former number: it neither marks the new one as proven nor
  // shows the alert.
  expect(alert).not.toHaveBeenCalled();
  expect(result.current.mobile).toEqual({ has: 'Yes', number: own, isProven: false });
});

test('a number that too many people use gets no code', async () => {
  server.answer(limit, { body: { status: 'false' } });
  const { verify } = open();
  verify(own);
  await told("One mobile number can't be used for more than 5 family members");
  expect(to(send)).toHaveLength(0);
});

test.each([
  [{ message: 'No more codes today' }, 'No more codes today'],
  [{ transactionid: null, message: 'No more codes today' }, 'No more codes today'],
  ['No more codes today', 'No more codes today'],
  [{}, "The server's answer could not be read, please try after some time"],
])(
  'an answer without a transaction (%j) means that no code was sent, and the person reads why',
  async (body, words) => {
    server.answer(send, { body });
    const { result, verify } = open();
    verify(own);
    await told(words);
    expect(result.current).toMatchObject({ code: { sent: undefined }, mobile: { number: own } });
  },
);

test('without a connection the person is told', async () => {
  jest.spyOn(network, 'isOnline').mockResolvedValue(false);
  open().verify(own);
  await told('Sorry, It seems your device not connected to internet');
});

test('a failed check of the number does not stop the code, but an expired session does', async () => {
  const { verify, isSent } = open();
  server.answer(limit, { status: 500, body: { error: { code: '500', message: 'Out of order' } } });
  verify(own);
  await isSent();
  expect(alert).not.toHaveBeenCalled();

  const later = open();
  server.answer(limit, { status: 401, body: { error: { code: '401', message: 'Expired' } } });
  later.verify(own);
  await told('Expired');
  // Both hooks share one server, so the single request is that of the first hook; the expired
  // session stopped the second before sending.
  expect(to(send)).toHaveLength(1);
});

test('if the check of the number is needed, no code is sent without it', async () => {
  server.answer(limit, { status: 500, body: { error: { code: '500', message: 'Out of order' } } });
  const { verify, isSent } = open({ needsLimit: true });
  verify(own);
  await told('Out of order');
  expect(to(send)).toHaveLength(0);
  // Only an answer that says no stops the code.
  server.answer(limit, { body: '' });
  verify(own);
  await isSent();
});

test.each([
  [own, own],
  [Number(own), own],
  ['98XXXXXX02', ''],
  [null, ''],
])('with %s on record the form begins with "%s"', (first, number) => {
  // The record's value is turned into text before it is matched, so a number works like a string,
  // while null and a masked number leave the field empty.
  expect(open({ first }).result.current.mobile).toEqual({ has: 'Yes', number, isProven: false });
});
