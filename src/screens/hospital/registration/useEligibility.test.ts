/*
 * Runs the eligibility check against a fake server, one table row at a time, and answers the alert
 * by pressing a button. A row names the Aadhaar value, the server's answer, the button and the
 * step that should follow. From that step the test derives what it expects of the alert, the
 * selected beneficiary in the store, the candidate and the navigation.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { queryClient } from '@/services/queries';
import { fakeServer } from '../../../../test/server';
import { Ground } from '../../../../test/show';
import { useEligibility } from './useEligibility';

afterEach(() => jest.restoreAllMocks());

const objections = [{ message: 'Admitted already' }, { message: 'Cover used up' }];
const inOneError = { error: { message: 'Admitted already\nCover used up' } };
const expired = { error: { code: 'KWYXM00200', message: 'Log in, then please try again' } };
const busy = { error: { message: 'Busy, please try later' } };
/**
 * Indexes into the alert's buttons, which the hook orders as Yes, then No.
 */
const [yes, no] = [0, 1];

test.each<
  [
    what: string,
    aadhaar: string,
    answer: unknown,
    pressed: number,
    leadsTo: string,
    status?: number,
  ]
>([
  ['the rules object to nothing', 'sealed', [], yes, 'verification'],
  ['no objection, and no Aadhaar number', '', [], yes, 'registration'],
  ['the clerk goes on in spite of objections', 'sealed', objections, yes, 'verification'],
  ['the clerk goes on, without an Aadhaar number', '', objections, yes, 'verification'],
  ['the clerk stops because of objections', 'sealed', objections, no, 'nothing'],
  ['the clerk goes on in spite of an error', 'sealed', inOneError, yes, 'verification'],
  ['the clerk stops because of an error', '', inOneError, no, 'nothing'],
  ['the session has expired', 'sealed', expired, yes, 'failure'],
  ['the error has an error status', 'sealed', busy, yes, 'failure', 500],
  ['the answer is a record', 'sealed', {}, yes, 'failure'],
  ['an objection has no words', 'sealed', [{}], yes, 'failure'],
  ['the answer is null', '', null, yes, 'failure'],
  ['the answer is a page', '', '<html></html>', yes, 'failure'],
])('%s', async (_, aadhaar, answer, pressed, leadsTo, status = 200) => {
  const server = fakeServer();
  server.answer('/checkRule', { status, body: answer });
  const alert = jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, buttons = []) => {
    buttons[pressed]?.onPress?.();
  });
  // The rows share one store, so each row first selects a known record. A refused or failed check
  // must leave exactly this object selected.
  const before = { name: 'Somebody else' };
  store.dispatch(actions.saveSelectedBenData(before));
  const navigate = jest.fn();
  const patient = { aadhaar, miravelid: 'P1', communicationcontact: null };
  const { result } = renderHook(() => useEligibility({ navigate } as never), { wrapper: Ground });
  act(() => result.current.check(patient));

  // Compares by identity, so a row that expects the question has to use one of these two
  // constants, not a copy.
  const isAsked = answer === objections || answer === inOneError;
  const isTold = isAsked || leadsTo === 'failure';
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  expect(server.sent).toHaveLength(1);
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(isTold ? 1 : 0));
  // If no alert is expected, the wait above ends at once. These 50 ms give a surplus alert or a
  // late navigation time to show up.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));

  // With nothing to tell, `slice(1)` drops the single entry and leaves an empty list.
  expect(alert.mock.calls.map(([title, text]) => [title, text])).toEqual(
    isAsked
      ? [['Alert', 'Admitted already\nCover used up\n\nDo you want to go on?']]
      : [['ERROR', expect.stringContaining('please try')]].slice(isTold ? 0 : 1),
  );
  const goesOn = ['verification', 'registration'].includes(leadsTo);
  expect(store.getState().selectedBeneficiaryData).toBe(goesOn ? patient : before);
  // The objections end in a line break. The hook adds another before its question, hence the blank
  // line in the alert.
  expect(result.current.candidate).toEqual(
    leadsTo === 'verification'
      ? { patient, objections: isAsked ? 'Admitted already\nCover used up\n' : '' }
      : undefined,
  );
  expect(navigate.mock.calls).toEqual(
    leadsTo === 'registration' ? [['RegisterPatient', { proceedWithoutAuth: true }]] : [],
  );
});
