import { fakeServer } from '../../test/server';
import { drux, type NewProfile } from './drux';

const page = '<!DOCTYPE html><title>Log in to this network</title>';
const unreadable = "The server's answer could not be read, please try after some time";

test.each<[string, unknown, boolean]>([
  ['a record', { message: 'User created' }, true],
  ['a word', 'success', true],
  ['a page of some gateway', page, false],
  ['nothing', '', false],
  ['null', 'null', false],
  ['an empty list', [], false],
  ['an empty record', {}, false],
])('of an account that was asked for, %s tells that it was made: %s', async (_, body, isMade) => {
  fakeServer().answer('/profile/create', { body });
  const call = drux.profileCreate({} as NewProfile);
  await (isMade ? expect(call).resolves.toEqual(body) : expect(call).rejects.toThrow(unreadable));
});

test('the words on a refused number are for the person, the source of a page is not', async () => {
  const server = fakeServer();
  server.answer('/aadhaarCheck', { body: 'This number has an account' });
  const ask = () => drux.aadhaarCheck({ aadharnumber: '133333333331' });
  expect(await ask()).toBe('This number has an account');
  server.answer('/aadhaarCheck', { body: page });
  await expect(ask()).rejects.toThrow(unreadable);
});
