import { missingIn } from '@/components/fields/MissingInfo';
import {
  errorsOf,
  isGoodPassword,
  type NewPassword,
  passwordGaps,
  passwordPolicy,
} from './newPassword';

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

test.each<[string, NewPassword, string, string, string | undefined]>([
  ['nothing typed', {}, '', '', 'typeNewPassword'],
  ['emptied again', { password: '' }, passwordPolicy, '', 'typeNewPassword'],
  [
    'the same weak one twice',
    { password: 'sonya', retype: 'sonya' },
    passwordPolicy,
    '',
    'typeNewPassword',
  ],
  ['not repeated yet', { password: good }, '', '', 'retypeNewPassword'],
  ['other capitals', { password: good, retype: 'sonya.12' }, '', 'differs', 'retypeNewPassword'],
  [
    'changed after it was repeated',
    { password: 'Sonya.13', retype: good },
    '',
    'differs',
    'retypeNewPassword',
  ],
  ['repeated', { password: good, retype: good }, '', '', undefined],
])('a new password, %s', (_, entries, password, retype, next) => {
  expect(errorsOf(entries, 'differs')).toEqual({ password, retype });
  expect(missingIn(passwordGaps, entries)[0]).toBe(next);
});
