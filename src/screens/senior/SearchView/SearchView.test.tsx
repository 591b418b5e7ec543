/*
 * Drives the search screen through its fields and buttons, with a fake server behind it and the
 * real store, and checks what each search sends and when a person can be enrolled as new. Answers
 * to a search are encrypted before they are served, and sent searches are decrypted before they
 * are compared. The last tests set `refreshYexaSearch` in the store, which makes the screen offer
 * to repeat the search.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { actions, defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { kwyxEncrypt } from '@/services/ciphers';
import { noAnswerMessage } from '@/services/failures';
import { constants } from '@/settings/constants';
import { fakeServer } from '../../../../test/server';
import { settled, show } from '../../../../test/show';
import { SearchView } from './SearchView';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The screen is rendered directly and not as a route of a navigator, so it is simply taken to be
  // focused throughout.
  useIsFocused: () => true,
}));

const [first, second] = ['162470288706', '163470292406'];
const noRecords = 'No Record(s) found.';
const searches = '/nameSearch/yexa/v2';
const navigate = jest.fn();

let server: ReturnType<typeof fakeServer>;
beforeEach(async () => {
  navigate.mockReset();
  // Presses the first button of a dialog at once, so that no test waits for one. A dialog without
  // buttons falls back to the empty list, and nothing is pressed.
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, [button] = []) => {
    button?.onPress?.();
  });
  server = fakeServer();
  server.answer('/generateCaptcha', { body: { captcha: 'picture', transactionid: 'c-1' } });
  // Maharashtra, with the code 27, is the only state that can be chosen. This is why a family with
  // the `stateCd` 99 can't narrow a search.
  server.answer('/activeStates/details/mob', { body: { StateList: { Maharashtra: 27 } } });
  store.dispatch(saveTogether({ ...defaults, validateResponse: { transactionid: 'login-1' } }));
  const props = { navigation: { navigate } } as unknown as Parameters<typeof SearchView>[0];
  show(<SearchView {...props} />);
  await settled();
});

/**
 * Takes the text as it stands, so that a case can also serve a plain sentence or JSON that was cut
 * off. `answer` is the short way for a body that is proper JSON.
 */
const seal = async (text: string) => ({
  body: await kwyxEncrypt.encrypt(constants.jumble2, text),
});
const answer = async (body: unknown) => server.answer(searches, await seal(JSON.stringify(body)));

const type = (field: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(field), text);

/** Searches for a person by their Aadhaar number. Without `number`, the one that the form already has is used. */
async function search(number?: string, button = 'Search') {
  if (number) {
    type('Aadhaar Number', number);
  }
  type('Enter the text above', 'ABC123');
  fireEvent.press(screen.getByRole('button', { name: button }));
  await settled();
}

/**
 * Requests to other paths, such as the one for the captcha, don't count as searches. `Promise.all`
 * keeps the searches in the order in which they were sent.
 */
const sent = () =>
  Promise.all(
    server.sent
      .filter(({ url }) => url.endsWith(searches))
      .map(async ({ body }) =>
        JSON.parse(await kwyxEncrypt.decrypt(constants.jumble2, body ?? '')),
      ),
  );

test('the family that was found narrows the next search for the same person, but not for another one', async () => {
  await answer([{ familyId: 'F1', stateCd: '27' }]);
  await search(first);
  await search();
  await search(second);
  // What is sent if no family narrows the search. The second search has the state and the family
  // of the first answer instead, because the number is still the same.
  const everywhere = { stateCd: '9', searchType: null, value: null, lgd: { block: 'T' } };
  expect(await sent()).toMatchObject([
    everywhere,
    { stateCd: '27', searchType: 'fid', value: 'F1', lgd: { block: '' } },
    everywhere,
  ]);
});

test('a family in a state that cannot be chosen does not narrow the next search', async () => {
  await answer([{ familyId: 'F1', stateCd: '99' }]);
  await search(first);
  await search();
  // `toMatchObject` also compares the lengths of arrays, so this proves that exactly two searches
  // were sent.
  expect(await sent()).toMatchObject([{ value: null }, { stateCd: '9', value: null }]);
});

const toEnrol = 'Click here for Enrollment of 70 years or more';

test('after an answer without families, the person who was searched for can be enrolled as new', async () => {
  await answer([]);
  await search(first);
  expect(screen.getByText(noRecords)).toBeTruthy();
  // This number is typed but never searched for. The enrolment must still get the first number,
  // because the answer without families was about that one.
  type('Aadhaar Number', second);
  fireEvent.press(screen.getByText(toEnrol));
  expect(navigate).toHaveBeenCalledWith('NewSenvoriaEnrollment', {
    aadhaar: first,
    selectedState: '00',
  });
});

const words = 'No records found';
const refusal = (code: string) => ({ error: { code, message: words } });
const unreadable = "The server's answer could not be read, please try after some time";

// An empty `shown` means that neither a reason nor the button may appear. A refusal in words is
// shown even with the status 404 or 500. Without words, a 404 gives the general message, while a
// 502 offers nothing.
test.each<[string, Parameters<typeof server.answer>[1], shown: string]>([
  ['a refusal in words', { body: refusal('7') }, words],
  ['a refusal with an error status', { status: 404, body: refusal('7') }, words],
  ['a refusal from a server that failed', { status: 500, body: refusal('7') }, words],
  ['a sentence in place of the list', () => seal(words), words],
  ['a sentence in quotes', () => seal(JSON.stringify(words)), words],
  ['a record in place of the list', () => seal('{"status":"NONE"}'), unreadable],
  ['a list that cannot be read', () => seal('["F1"]'), ''],
  ['a list that was cut off', () => seal('[{"familyId":'), ''],
  ['an expired session', { body: refusal('KWYXM00200') }, ''],
  ['an error status without words', { status: 404, body: '' }, noAnswerMessage],
  ['an error of a gateway', { status: 502, body: '' }, ''],
  ['no answer', 'no answer', ''],
])(
  'after %s, the person can only be enrolled as new if the reason is shown, and the button asks first',
  async (_, said, shown) => {
    server.answer(searches, said);
    await search(first);
    // This text is kept for an empty list. Here the servers never said that the person has no
    // family.
    expect(screen.queryByText(noRecords)).toBeNull();
    // If no reason is expected, the words of the refusal are looked for instead. The expired
    // session carries them, and they must not reach the screen.
    expect(screen.queryAllByText(shown || words)).toHaveLength(shown ? 1 : 0);
    expect(screen.queryAllByText(toEnrol)).toHaveLength(shown ? 1 : 0);
    if (shown) {
      fireEvent.press(screen.getByText(toEnrol));
      await settled();
      const [title, message] = jest.mocked(Alert.alert).mock.lastCall ?? [];
      expect([title, message]).toEqual(['Enrol as new all the same?', shown]);
    }
    // Where the button exists, the mock has pressed the first button of the dialog by now. That
    // must be the one that doesn't enrol, so that a single press never leads on to the enrolment.
    expect(navigate).not.toHaveBeenCalled();
  },
);

test('a person who was enrolled as new is found again, although the typed family is not theirs', async () => {
  await answer([]);
  type('Family ID', 'F0');
  fireEvent.press(screen.getByRole('button', { name: 'State enrol in REVOZ, Select' }));
  fireEvent.press(screen.getByRole('button', { name: 'Maharashtra' }));
  await search(first);
  // Stands for an enrolment that was just made. The screen then asks for a captcha, and Proceed
  // repeats the search.
  act(() => void store.dispatch(actions.saveRefreshYexaSearch(true)));
  await settled();
  await answer([{ familyId: 'F1', stateCd: '27' }]);
  await search(undefined, 'Proceed');
  expect(screen.getByLabelText('Family ID').props.value).toBe('F1');
  await search(second);
  // The repeat leaves out F0, which was typed by the user and isn't the family of the new
  // enrolment. The last search is for another person, so F1, which the answer put into the form,
  // isn't sent either.
  expect(await sent()).toMatchObject([{ value: 'F0' }, { value: null }, { value: null }]);
});

test('the search is made again after each enrolment, even if the last repeat was cancelled or refused', async () => {
  const enrolled = () => {
    act(() => void store.dispatch(actions.saveRefreshYexaSearch(true)));
    return settled();
  };
  // There is no search to repeat yet, so the screen must not ask for a captcha.
  await enrolled();
  expect(screen.queryByText('Please enter Captcha')).toBeNull();
  await answer([{ familyId: 'F1', stateCd: '27' }]);
  await search(first);
  await enrolled();
  // Cancelling ends only this repeat. The next enrolment has to bring the question up again.
  fireEvent.press(screen.getByText('Cancel'));
  await enrolled();
  await answer({ error: { message: 'Wrong captcha' } });
  await search(undefined, 'Proceed');
  // A refused repeat must lower the flag as well. If it stayed true, setting it to true after the
  // next enrolment would change nothing in the store, and the screen would have nothing to react
  // to.
  expect(store.getState().refreshYexaSearch).toBe(false);
  await enrolled();
  expect(screen.getByText('Please enter Captcha')).toBeTruthy();
});
