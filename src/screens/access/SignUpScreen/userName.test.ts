/*
 * Checks which rule decides for a user name, when a name is complete, and which names are
 * suggested.
 */
import { isWholeName, userNameProblem, userNamesFor } from './userName';

const policy = 'Please create username as per username Policy.';

// 's' has no problem but is not whole, as one character is too few to ask DRUX about. '12345678'
// is long enough but has no letter, and 100 characters are the most allowed.
test.each([
  ['', 'Please enter Username', false],
  ['1', "Username shouldn't start with integers", false],
  ['@', "Username shouldn't start with special characters.", false],
  ['s', '', false],
  ['sa', policy, false],
  ['savita.-j', "Username shouldn't have consecutive special characters.", false],
  ['savitaja.', "Username shouldn't end with special characters.", false],
  ['savita.j', '', true],
  ['1savitaj', '', true],
  ['12345678', policy, false],
  ['s'.repeat(100), '', true],
  ['s'.repeat(101), policy, false],
])('user name "%s": "%s"', (name, problem, isWhole) => {
  expect(userNameProblem(name)).toBe(problem);
  expect(isWholeName(name)).toBe(isWhole);
});

test('user names are suggested from the name, the year of birth and the e-mail address', () => {
  const ekyc = { name: 'Test User', dateofbirth: '01-02-1990' };
  expect(userNamesFor(ekyc, '')).toEqual(['testuser', 'testuser1990']);
  expect(userNamesFor(ekyc, 'T.User@example.org').at(-1)).toBe('t.user');
  // The mailbox equals the person's own name here, and the duplicate is dropped.
  expect(userNamesFor(ekyc, 'testuser@example.org')).toHaveLength(2);
  // Without a name, date or address, all three candidates are empty and filtered out.
  expect(userNamesFor({ name: null }, '')).toEqual([]);
});
