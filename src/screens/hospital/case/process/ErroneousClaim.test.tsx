/*
 * Tests the form for an erroneous claim on fake time: which amount is sent, how one that is too
 * high is taken back, and what waits in the case until it is opened again. The setup leaves a form
 * that is ready to send, with a reason, remarks and the unpaid rest as its amount. The tests then
 * change only the amount or reopen the case.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as dialog from '@/platform/dialog';
import { caseGets } from '@/services/caseGets';
import { CallFailure } from '@/services/failures';
import { riru } from '@/services/riru';
import { show } from '../../../../../test/show';
import type { Case } from '../useCase';
import { ErroneousClaim } from './ErroneousClaim';
import { Reprocess } from './Reprocess';

/**
 * The unpaid rest is 199.9. Plain floating-point subtraction gives slightly less, so the tests
 * also prove that the rest is rounded.
 */
const amount = { claimedamount: '1200.10', claimamountapproved: '1000.20' };
/**
 * Returns a new case with its own `unsent` map, so input can't leak between tests. `person` and
 * `requestid` must be there, or `ProcessFoot` shows no form.
 */
const at = () => ({
  facts: {
    registrationid: '77',
    person: {},
    basis: { requestid: 'P1', amount },
  },
  unsent: new Map(),
});

const reasonslist = [{ reasoncode: 'E1', reasondesc: 'Less was paid' }];
let send: jest.SpyInstance;
beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(riru, 'reasonsListAPI').mockResolvedValue({ process: 'ERRONEOUS', reasonslist });
  send = jest.spyOn(riru, 'cancelPreauthAPI').mockResolvedValue({ message: 'success' });
  show(<ErroneousClaim at={at() as unknown as Case} />);
  // Lets the mocked reasons arrive and render before one is selected.
  await act(() => jest.advanceTimersByTimeAsync(0));
  fireEvent.press(screen.getByLabelText('Select Reason, Select'));
  fireEvent.press(screen.getByText('Less was paid'));
  // The button stays disabled without a reason and remarks. The spaces show later that remarks are
  // sent as typed, not trimmed.
  fireEvent.changeText(screen.getByLabelText('Remarks'), ' Implant ');
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const box = () => screen.getByLabelText('Erroneous Claim Amount:');
const type = (text: string) => fireEvent.changeText(box(), text);
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const press = async () => {
  fireEvent.press(screen.getByText('RAISE ERRONEOUS CLAIM'));
  await wait(0);
};

test('the unpaid rest is claimed to the paisa; after a refusal it can be sent again', async () => {
  const alert = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  send.mockRejectedValueOnce(new CallFailure('refused', 'Asked for already'));
  await press();
  await waitFor(() =>
    expect(alert).toHaveBeenCalledWith(expect.anything(), 'Asked for already', expect.anything()),
  );
  expect(screen.queryByText('OKAY')).toBeNull();
  await press();
  // The amount was never typed, so it goes out as the number 199.9; a typed one goes out as a
  // string, such as '19'. Both calls must be equal, as a refusal keeps the input.
  expect(send.mock.calls).toEqual(
    Array(2).fill([
      {
        ...{ casenumber: '77', remarks: ' Implant ', process: 'ERRONEOUS', reasoncodes: 'E1' },
        erroneousclaimamount: 199.9,
      },
    ]),
  );
  expect(screen.getByText('OKAY')).toBeTruthy();
});

test('an amount above the unpaid rest is replaced by "0" each time, and is never sent', async () => {
  // The second round types the same text again, which must start a new countdown although the text
  // is no different from before.
  for (const _ of [1, 2]) {
    type('200');
    expect(screen.getByText('The amount cannot exceed 199.9 amount')).toBeTruthy();
    await press();
    await wait(1000);
    expect(box().props.value).toBe('0');
  }
  // The box now holds '0', so this press brings up the other complaint instead of a request.
  await press();
  expect(screen.getByText(/greater than 0\(Zero\) and cannot exceed 199.9$/)).toBeTruthy();
  expect(send).not.toHaveBeenCalled();
  type('10');
  expect(screen.queryByText(/cannot exceed/)).toBeNull();
});

test('a valid amount stays, even if it was typed just after one that is too high', async () => {
  type('200');
  // Stops just short of the reset. Typing 19 must cancel the countdown, and the long wait
  // afterwards would reveal a timer that was left running.
  await wait(900);
  type('19');
  await wait(3000);
  expect(box().props.value).toBe('19');
  await press();
  expect(send).toHaveBeenCalledWith(expect.objectContaining({ erroneousclaimamount: '19' }));
});

test('a typed amount waits until the case is opened again, but one that was refused doesn’t', async () => {
  // The same object is used for each opening, because the typed amount waits in its `unsent` map.
  const one = at() as unknown as Case;
  const reopen = (): void => {
    screen.unmount();
    show(<ErroneousClaim at={one} />);
  };
  reopen();
  type('150');
  reopen();
  expect(box().props.value).toBe('150');
  type('200');
  await wait(1000);
  expect(box().props.value).toBe('0');
  // Closing the form drops the refused entry, so the box starts again with the full unpaid rest
  // instead of '0'.
  reopen();
  expect(box().props.value).toBe('199.9');
});

test('what was typed for a reprocess doesn’t show in an erroneous claim of the same case', async () => {
  jest.spyOn(caseGets, 'log').mockResolvedValue([]);
  // Both forms share this case's `unsent` map. The remarks stay apart because `ProcessFoot` stores
  // them under the name of the process.
  const one = { ...at(), kind: {} } as unknown as Case;
  screen.rerender(<Reprocess at={one} />);
  await wait(0);
  fireEvent.changeText(screen.getByLabelText('Reprocess Remarks'), 'Please look again');
  screen.rerender(<ErroneousClaim at={one} />);
  expect(screen.getByLabelText('Remarks').props.value).toBe('');
});
