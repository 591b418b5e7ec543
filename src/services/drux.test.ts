/*
 * Checks which answers of the account server count as success, which become a refusal in the
 * server's words, and which are called unreadable. A fake server gives each body, and the calls
 * run through the real client.
 */
import { fakeServer } from '../../test/server';
import { drux, type NewProfile } from './drux';

const page = '<!DOCTYPE html><title>Log in to this network</title>';
const unreadable = "The server's answer could not be read, please try after some time";
const isMade = 'made';

// For a call that changes something, a string with any non-word character is a reason, so
// `success` passes and a sentence does not.
test.each<[string, unknown, string]>([
  ['a record', { message: 'User created' }, isMade],
  ['a word', 'success', isMade],
  ['nothing', '', isMade],
  ['null', 'null', isMade],
  ['an empty list', [], isMade],
  ['a sentence', 'This name is reserved', 'This name is reserved'],
  ['a plain no', 'false', unreadable],
  ['a page of some gateway', page, unreadable],
])('if a new account is answered with %s (%j), the result is: %s', async (_, body, outcome) => {
  fakeServer().answer('/profile/create', { body });
  // Both outcomes become a string, so one expectation serves success and failure.
  const call = drux.profileCreate({} as NewProfile).then(
    () => isMade,
    (failure: Error) => failure.message,
  );
  expect(await call).toBe(outcome);
});

test('the person reads why a number was refused, but never the source of a web page', async () => {
  const server = fakeServer();
  server.answer('/aadhaarCheck', { body: 'This number has an account' });
  const ask = () => drux.aadhaarCheck({ aadharnumber: '133333333331' });
  // Here a sentence is the result itself and is not thrown.
  expect(await ask()).toBe('This number has an account');
  server.answer('/aadhaarCheck', { body: page });
  await expect(ask()).rejects.toThrow(unreadable);
});
