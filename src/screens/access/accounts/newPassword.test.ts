import {
  errorsOf,
  isGoodPassword,
  type NewPassword,
  passwordPolicy,
  passwordSteps,
} from './newPassword';
import { nextStep } from './steps';

test.each([
  ['Sonya.12', true],
  ['Aa1-Aa1_Aa1.Aa1@', true],
  ['Aa1-Aa1_Aa1.Aa1@x', false],
  ['Sonya12.', true],
  ['Sonya.1', false],
  ['Sonya!12', false],
  ['Sonya.1 2', false],
  ['Sónya.12', false],
  ['sonya.12', false],
  ['SONYA.12', false],
  ['Sonya.ab', false],
])('%s is accepted as a password: %s', (password, expected) => {
  expect(isGoodPassword(password)).toBe(expected);
});

const good = 'Sonya.12';

test.each<[string, NewPassword, string, string, number | undefined]>([
  ['nothing typed', {}, '', '', 0],
  ['emptied again', { password: '' }, passwordPolicy, '', 0],
  ['the same weak one twice', { password: 'sonya', retype: 'sonya' }, passwordPolicy, '', 0],
  ['not repeated yet', { password: good }, '', '', 1],
  ['other capitals', { password: good, retype: 'sonya.12' }, '', 'differs', 1],
  ['changed after it was repeated', { password: 'Sonya.13', retype: good }, '', 'differs', 1],
  ['repeated', { password: good, retype: good }, '', '', undefined],
])('a new password, %s', (_, entries, password, retype, next) => {
  expect(errorsOf(entries, 'differs')).toEqual({ password, retype });
  expect(nextStep({ form: entries, steps: passwordSteps })).toBe(passwordSteps[next ?? -1]);
});
