/*
 * Runs `useDemographicMatch` against a fake server, first as a bare hook and then through the two
 * form components, and checks the request builders in `rules` separately. `useDescribed` holds the
 * details that the hook works on, and `open` fills in Sita's before a test goes on. The server
 * confirms a match by default, so a test that needs another outcome sets its answer before it
 * calls `verify`.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { type ReactElement, useState } from 'react';
import { Alert } from 'react-native';
import { fakeServer } from '../../../test/server';
import { Ground, settled, show } from '../../../test/show';
import { PersonFields } from './PersonFields';
import { PersonNumber } from './PersonNumber';
import {
  type Match,
  newFamilyHead,
  newFamilyOtherMember,
  nobody,
  seniorOtherMember,
  type TypedPerson,
} from './rules';
import { type MatchOptions, useDemographicMatch } from './useDemographicMatch';

const matching = '/omed/poiu/2.5';
/**
 * Asked first for a senior's family. A YES ends the check before the details are compared.
 */
const reuse = '/check/aadhaar/mob';
/**
 * Months count from 0, so 2 is March and the request carries 1950-03-05.
 */
const sita: TypedPerson = {
  name: 'Sita Patil',
  gender: 'F',
  birth: new Date(1950, 2, 5),
  aadhaar: '122222222221',
};

let server: ReturnType<typeof fakeServer>;
let alert: jest.SpyInstance;
beforeEach(() => {
  server = fakeServer();
  server.answer(matching, { body: { status: 'true', txn: 't-1', code: 'c-1' } });
  // Presses the first button of an alert at once, so that whatever hangs on that button goes on
  // without a person. An alert without buttons is only recorded.
  alert = jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, [button] = []) => {
    button?.onPress?.();
  });
});
// The next test then spies anew, so `lastCall` can't be an alert from an earlier test.
afterEach(() => jest.restoreAllMocks());

/**
 * Plays the owner of the details: the hook gets both the value and its setter, and the options can
 * override either.
 */
const useDescribed = (options: Partial<MatchOptions> = {}) => {
  const [described, setDescribed] = useState(nobody);
  return useDemographicMatch({ described, setDescribed, ...options });
};

function open(options?: Partial<MatchOptions>) {
  const { result } = renderHook(() => useDescribed(options), { wrapper: Ground });
  // Reads `result.current` at each call, because a function taken from an earlier render could
  // still work with older details.
  const verify = async () => {
    act(() => result.current.verify());
    await settled();
  };
  act(() => result.current.change(sita));
  return { result, verify };
}

const proof = { txn: 't-1', code: 'c-1' };

// Each row tells whether the match survives, then lists the changes made in turn. Another hour of
// the same day and outer spaces do no harm. A match even returns once the name is changed to Gita
// and back to Sita.
test.each<[isKept: boolean, ...changes: Partial<TypedPerson>[]]>([
  [false, { name: 'Gita Patil' }],
  [false, { gender: 'O' }],
  [false, { birth: new Date(1951, 2, 5) }],
  [false, { birth: undefined }],
  [false, { aadhaar: '133333333331' }],
  [true, { name: sita.name, birth: new Date(1950, 2, 5, 14) }],
  [true, { name: ' Sita Patil ' }],
  [true, { name: 'Gita Patil' }, { name: 'Sita Patil' }],
])('whether a match still counts is %j after the changes %j %j', async (isKept, ...changes) => {
  const { result, verify } = open();
  // The space at the end must be gone both from the request and from the match.
  act(() => result.current.change({ name: 'Sita Patil ' }));
  await verify();
  // If nothing was sent, parsing the empty text throws and the test fails here.
  expect(JSON.parse(server.sent[0]?.body ?? '')).toMatchObject({
    aadhaar: sita.aadhaar,
    dob: '1950-03-05',
    gender: 'F',
    name: 'Sita Patil',
    appName: 'KWYX',
  });
  await waitFor(() => expect(result.current.match).toEqual({ ...sita, ...proof }));
  for (const change of changes) {
    // Each change has its own `act`, so the hook renders with Gita before Sita is put back.
    act(() => result.current.change(change));
  }
  expect(result.current.match).toEqual(isKept ? { ...sita, ...proof } : undefined);
});

test('an answer that comes after a change does not count', async () => {
  // Becomes the function that releases the server's answer, so the test decides when it arrives.
  let answer = (): void => undefined;
  server.answer(matching, async () => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return { body: { status: 'true', txn: 't-1', code: 'c-1' } };
  });
  const { result } = open();
  act(() => result.current.verify());
  // The request has to be on its way before the name changes. Otherwise the change would not fall
  // between question and answer.
  await waitFor(() => expect(server.sent).toHaveLength(1));
  act(() => result.current.change({ name: 'Gita' }));
  answer();
  await settled();
  expect(result.current.match).toBeUndefined();
});

// Each row has the reply, whether it refutes the details, and words from the alert. A missing
// status or a YES refutes them. A NO means that the number is used already, and "true" without
// `txn` and `code` is an unreadable reply, so neither of these refutes anything.
test.each([
  [{ status: 'false' }, true, undefined],
  [{}, true, undefined],
  [{ status: 'YES', txn: 't-1' }, true, undefined],
  [{ status: 'NO' }, false, 'already used'],
  [{ status: 'true' }, false, 'could not be read'],
])('only "true" is a match: %j', async (body, isRefuted, words) => {
  server.answer(matching, { body });
  const { result, verify } = open();
  await verify();
  await waitFor(() => expect(result.current.isRefuted).toBe(isRefuted));
  expect(result.current.match).toBeUndefined();
  // Without `words` both sides are undefined, so the line also checks that no alert text was
  // shown.
  expect(alert.mock.lastCall?.[1]).toEqual(words && expect.stringContaining(words));
});

test("a member of a senior's family is matched only if their number has no card yet", async () => {
  server.answer(reuse, { body: { status: 'YES' } });
  const { result, verify } = open({ ofSenior: true, remover: 'Reset' });
  await verify();
  expect(alert.mock.lastCall?.[1]).toMatch('already used');
  // Only the question about reuse was sent, so the details were never compared.
  expect(server.sent).toHaveLength(1);
  await waitFor(() => expect(result.current.problem).toMatch('“Reset” on their form'));
  expect(result.current.canVerify).toBe(false);
  // A reply without a status counts as no card, so the second attempt goes on to the comparison.
  server.answer(reuse, { body: {} });
  server.answer(matching, { body: { status: 'false' } });
  // Calls the function directly, as a button would be disabled while `canVerify` is false.
  await verify();
  expect(alert.mock.lastCall?.[1]).toBe('Entered demographic details not matched');
  // A refusal leaves the typed details as they were.
  expect(result.current).toMatchObject({ match: undefined, isRefuted: true, person: sita });
});

test('the servers are not asked about a number that is in the family already', async () => {
  const { verify } = open({ taken: [sita.aadhaar] });
  await verify();
  expect(alert.mock.lastCall?.[1]).toMatch('in this family already');
  expect(server.sent).toEqual([]);
});

function Form(): ReactElement {
  const demographics = useDescribed();
  return (
    <>
      <PersonFields demographics={demographics} />
      <PersonNumber demographics={demographics} />
    </>
  );
}

test('Verify is off until all details are filled in, and the next one is named', () => {
  show(<Form />);
  // Checks the button and the hint together, since each gap must both block the check and be
  // named.
  const isNext = (field: string): void => {
    expect(screen.getByRole('button', { name: 'Verify' })).toBeDisabled();
    expect(screen.getByText(`Next: ${field}`)).toBeVisible();
  };
  const press = (name: string): void => fireEvent.press(screen.getByRole('button', { name }));
  // The number comes first, because the hint is not shown without it.
  fireEvent.changeText(screen.getByLabelText('Aadhaar Number'), sita.aadhaar);
  isNext('Name');
  // A name with a forbidden character counts as missing, so the hint stays at the name.
  fireEvent.changeText(screen.getByLabelText('Member Name'), 'Ram & Sita');
  expect(screen.getByText('&, * and % characters are not allowed')).toBeVisible();
  isNext('Name');
  fireEvent.changeText(screen.getByLabelText('Member Name'), sita.name);
  isNext('Gender');
  // The first press opens the choices and the second one picks.
  press('Gender, Select');
  press('Female');
  isNext('Date of Birth');
  expect(screen.getByRole('button', { name: 'Date of Birth, DD/MM/YYYY' })).toBeVisible();
});

test('each request has field names of its own for a person', () => {
  const match: Match = { ...sita, txn: 't-1', code: 'c-1' };
  const wife = { relationname: 'WIFE', relationcode: 'REL02' };
  // This request takes the year as text and the relation by its name, and the number is the sealed
  // text passed in, not the digits.
  expect(seniorOtherMember(match, wife, 'sealed')).toMatchObject({
    yearOfBirth: '1950',
    dateOfBirth: '05-03-1950',
    relation: 'WIFE',
    aadharVault: 'sealed',
  });
  // Here the year is a number, the relation is given by its code, and the number goes in as typed.
  expect(newFamilyHead(match, wife, '415001')).toMatchObject({
    yearOfBirthHod: 1950,
    relationHod: 'REL02',
    aadharVaultHod: sita.aadhaar,
    pinCodeHod: '415001',
  });
  // The names are mixed here: the birth details end in `Hod`, as for the head, but the name, the
  // number and the transaction end in `Oth`.
  expect(newFamilyOtherMember(match, wife)).toMatchObject({
    nameOth: 'Sita Patil',
    yearOfBirthHod: 1950,
    dateOfBirthHod: '05-03-1950',
    aadharVaultOth: sita.aadhaar,
    demoAuthTxnOth: 't-1',
  });
});
