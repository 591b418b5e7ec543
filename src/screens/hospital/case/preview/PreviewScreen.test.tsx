/*
 * Drives the preview page through its buttons, while spies stand in for the calls of `riru`, the
 * dialog and the navigation. The tests follow a request from check to submission, and look at what
 * an enhancement lists and when its check is held back.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ScreenProps } from '@/app/routes';
import * as dialog from '@/platform/dialog';
import { sample } from '@/screens/WidgetsScreen/sampleRequest';
import { CallFailure } from '@/services/failures';
import * as navigation from '@/services/navigation';
import { queryClient } from '@/services/queries';
import { riru } from '@/services/riru';
import { show } from '../../../../../test/show';
import { draftLater, leaveDraft } from '../drafts';
import { PreviewScreen } from './PreviewScreen';
import type { Preview } from './previewKinds';

/**
 * The given fields replace those of `sample` one by one at the top level, so a nested object such
 * as `previewDetails` must be passed whole.
 */
const open = (preview: Partial<Preview>) =>
  show(
    <PreviewScreen
      {...({ route: { params: { ...sample, ...preview } } } as ScreenProps<'PreviewScreen'>)}
    />,
  );
/**
 * Waits until the shared query client runs no mutation, so the next step of a test sees the
 * outcome of this press.
 */
const press = async (title: string) => {
  const button = await screen.findByText(title);
  await act(() => fireEvent.press(button));
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
};

test('a request is checked, then sent; each can be repeated after a failure, and no draft is sent later', async () => {
  const alert = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  const home = jest.spyOn(navigation, 'startAgainAt').mockReturnValue();
  const draft = jest.fn();
  const check = jest.spyOn(riru, 'checkRulev2').mockRejectedValueOnce(CallFailure.unreadable(''));
  const submit = jest.spyOn(riru, 'preauthSubmit').mockRejectedValueOnce(new Error('502'));
  // The queued replies are used up in order: the first check fails, the second objects twice, and
  // later ones object to nothing.
  check.mockResolvedValueOnce([{ message: 'A' }, { message: 'B' }]).mockResolvedValue([]);
  submit.mockResolvedValue({ requestid: '1' });
  const { registrationid } = sample.selectedBeneficiaryData;
  draftLater(registrationid, draft);

  open({ patientLiabilityFlag: 'Y' });
  await press('VALIDATE');
  await press('VALIDATE');
  expect(alert).toHaveBeenLastCalledWith('Alert', 'A\nB\n', ['Dismiss']);
  await press('VALIDATE');
  await press('SUBMIT PRE-AUTHORIZATION');
  expect(screen.queryByText('OKAY')).toBeNull();
  await press('SUBMIT PRE-AUTHORIZATION');
  await press('OKAY');
  expect(home).toHaveBeenCalledWith('DashboardScreen');
  // Three checks are a failure, an objection and a pass; two submissions are a failure and a
  // success.
  expect([check.mock.calls.length, submit.mock.calls.length]).toEqual([3, 2]);

  // The draft was registered before the request was sent. Leaving the case must not bring it back
  // after the submission.
  leaveDraft(registrationid);
  expect(draft).not.toHaveBeenCalled();
});

test('an enhancement lists old and new treatments apart, and is not checked if it costs more than the wallet has', async () => {
  const check = jest.spyOn(riru, 'checkRulev2');
  // The spy can still hold the calls of the test above, which would make the last expectation
  // fail.
  check.mockClear();
  const { previewDetails } = sample;
  const treatments = [
    { sno: 1, typedesc: 'Old', status: 'Approved', amount: '1', dummyamount: '900' },
    { sno: 2, typedesc: 'New', unitprice: '8500' },
  ];
  open({
    isenhancedorresubmitted: 'E',
    previewDetails: {
      ...previewDetails,
      preAuthPayload: { ...previewDetails.preAuthPayload, treatments },
    },
  });
  // The old treatment shows its `dummyamount` of 900, not its `amount` of 1. The new one has no
  // status, which puts it into the second list.
  const words = screen.getAllByText(/Treatment Plan$|^1. Old$|^2. New$|^₹900|^₹8,500|^Approved$/);
  expect(words.map(({ props }) => props.children)).toEqual([
    ...['Treatment Plan', '1. Old', '₹900.00', 'Approved'],
    ...['Enhanced Treatment Plan', '2. New', '₹8,500.00'],
  ]);
  await press('VALIDATE');
  expect(check).not.toHaveBeenCalled();
});
