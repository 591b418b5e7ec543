/*
 * Tests the code popup, the cancellation form and the sheet around such popups by pressing their
 * buttons against a fake server. Alerts never reach the platform: `openDialog` is replaced by a
 * promise that stays pending until the test calls `dismiss`, so a test can look at the state while
 * an alert is still open. An answer has to be given to the server before the press that asks for
 * it, and `sent` then shows what went out.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { PrimaryModal } from '@/components/PrimaryModal';
import * as dialog from '@/platform/dialog';
import { actions, defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { queryClient } from '@/services/queries';
import { fakeServer } from '../../../test/server';
import { show } from '../../../test/show';
import { CancelRegistration } from './CancelRegistration';
import { VerifyOTPPopup } from './VerifyOTPPopup';

const refusal = (message: string) => ({ body: { error: { code: '400', message } } });

/**
 * These three are set again before each test. `dismiss` has a value only once a dialog was opened.
 */
let server: ReturnType<typeof fakeServer>;
let dismiss: () => void;
let openDialog: jest.SpyInstance;
beforeEach(() => {
  server = fakeServer();
  // Each new dialog overwrites `dismiss`, so only the latest one can be closed. Closing it settles
  // the promise with 0.
  openDialog = jest.spyOn(dialog, 'openDialog').mockImplementation(
    () =>
      new Promise((resolve) => {
        dismiss = () => resolve(0);
      }),
  );
  // The store outlives a single test, so it goes back to its defaults here. The login gets a
  // transaction of its own, "login-1", so that a popup which sent this one in place of "first" or
  // "second" would fail the test.
  store.dispatch(saveTogether({ ...defaults, validateResponse: { transactionid: 'login-1' } }));
});
afterEach(() => jest.restoreAllMocks());

/**
 * Reads the latest request only, so call it before the next press sends another.
 */
const sent = () => JSON.parse(server.sent.at(-1)?.body ?? '');
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Waits for the alert with this message, closes it, and then waits until no mutation is running.
 * Without the last wait, the next press could come while the earlier request is still being
 * handled.
 */
const told = async (message: string): Promise<void> => {
  await waitFor(() =>
    expect(openDialog).toHaveBeenLastCalledWith(expect.anything(), message, expect.anything()),
  );
  dismiss();
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
};

describe('the proof of a mobile number', () => {
  const setIsMobileVerified = jest.fn();
  const setOpenMobileVerify = jest.fn();
  // The countdown starts at 0 so that a test can ask for a second code at once.
  const open = () =>
    show(
      <VerifyOTPPopup
        {...{ setIsMobileVerified, setOpenMobileVerify }}
        countDown={0}
        mobileNumber="9000000021"
        verifyOTPResponse={{ transactionid: 'first' }}
      />,
    );
  const verify = () => {
    fireEvent.changeText(screen.getByLabelText('Enter OTP'), '481');
    press('VERIFY OTP');
  };

  test('if a second code is refused, an alert says why, and the first one still counts', async () => {
    server.answer('/checkvexo', refusal('Too many passwords today'));
    open();
    press('RESEND OTP');
    await told('Too many passwords today');
    // The refused resend brought no new transaction, so the check that follows must still name
    // "first".
    server.answer('/verifyNewMobileNumbervexo', refusal('The OTP is wrong'));
    verify();
    await told('The OTP is wrong');
    expect(sent()).toEqual({ mobileotp: '481', transactionid: 'first' });
    expect(setOpenMobileVerify).not.toHaveBeenCalled();
  });

  test('a second code is checked under its own transaction; the proof counts once the alert is closed', async () => {
    server.answer('/checkvexo', { body: { transactionid: 'second' } });
    // The app needs this answer, but nothing in it.
    server.answer('/verifyNewMobileNumbervexo', { body: '' });
    open();
    press('RESEND OTP');
    // The new countdown of 90 seconds shows that the second code's answer has arrived. Verifying
    // before that could still send "first".
    await screen.findByText('Time Remaining: 01:30');
    verify();
    // Waits for the alert without closing it, because the next lines check that the proof isn't
    // reported yet. `told` would close it too early.
    await waitFor(() => expect(openDialog).toHaveBeenCalled());
    expect(sent()).toEqual({ mobileotp: '481', transactionid: 'second' });
    expect(setIsMobileVerified).not.toHaveBeenCalled();
    await told('Mobile Number sucessfully verified.');
    expect(setIsMobileVerified).toHaveBeenCalledWith(true);
    expect(setOpenMobileVerify).toHaveBeenCalledWith(false);
  });
});

// Each row holds the process in the store, the title of the button and the body that must go out.
// Without a process the cancellation is one of a pre-auth, with another address and a flat body.
// The remark is a single space and has to arrive untrimmed.
test.each([
  [
    'REGISTRATION',
    'CANCEL REGISTRATION',
    {
      cancelrequest: [
        { registrationids: '77', remarksandreasons: { remarks: ' ', reasoncodes: 'R1' } },
      ],
    },
  ],
  [
    undefined,
    'CANCEL PRE-AUTH',
    { casenumber: '77', remarks: ' ', process: 'PREAUTH', reasoncodes: 'R1' },
  ],
])(
  'a refused cancellation (%s) keeps the form and what was typed',
  async (process, title, body) => {
    const setOpen = jest.fn();
    const handleRefresh = jest.fn();
    const reasonslist = [{ reasoncode: 'R1', reasondesc: 'Registered twice' }];
    store.dispatch(actions.saveReasonResponse({ process, reasonslist }));
    store.dispatch(actions.saveSelectedWorklist({ registrationid: '77' }));
    const end = process ? '/V2/cancel/registration' : '/claim/process_request';
    server.answer(end, refusal('This case is being approved'));
    show(<CancelRegistration handleRefresh={handleRefresh} open setOpen={setOpen} />);
    fireEvent.press(screen.getByLabelText('Select Reason, Select'));
    fireEvent.press(screen.getByText('Registered twice'));
    fireEvent.changeText(screen.getByLabelText('Remarks'), ' ');
    press(title);
    await told('This case is being approved');
    expect(sent()).toEqual(body);
    expect(setOpen).not.toHaveBeenCalled();
    expect(screen.getByLabelText('Remarks').props.value).toBe(' ');

    // Nothing is typed or selected again, so this second press works only if the form kept its
    // content. `handleRefresh` is counted over both attempts: one call means that the refusal
    // caused none.
    server.answer(end, { body: { message: 'success' } });
    press(title);
    await waitFor(() => expect(setOpen).toHaveBeenCalledWith(false));
    expect(handleRefresh).toHaveBeenCalledTimes(1);
  },
);

test('only its handle closes a sheet, and `additionalCloseAction` runs before that', () => {
  const calls: string[] = [];
  // Both callbacks write to the same list, which makes their order visible. `setOpen` only
  // records, so `open` stays true and the sheet can be rendered again below.
  const sheet = {
    open: true,
    setOpen: (open: boolean) => calls.push(`open: ${open}`),
    additionalCloseAction: () => calls.push('clear'),
    childView: null,
  };
  const { rerender } = show(<PrimaryModal {...sheet} title="" />);
  expect(screen.queryByRole('header')).toBeNull();
  press('Close');
  expect(calls).toEqual(['clear', 'open: false']);
  rerender(<PrimaryModal {...sheet} hideCloseButton title="Consent" />);
  screen.getByRole('header', { name: 'Consent' });
  expect(screen.queryByRole('button')).toBeNull();
});
