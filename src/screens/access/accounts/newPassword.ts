import type { Gap } from '@/components/fields/MissingInfo';

/** The password is typed twice, so that a typing error doesn't lock the user out. */
export interface NewPassword {
  /**
   * Undefined until something was typed. An entry that was emptied again is shown as wrong, an untouched one is not.
   */
  password?: string;
  retype?: string;
}

export const isGoodPassword = (text: string): boolean =>
  /^(?=.*\d)(?=.*[a-z])(?=.*[A-Z])(?=.*[-_.@])[-\w.@]{8,16}$/.test(text);

export const passwordPolicy = `Password must: 
1. Be atleast 8 characters long.
2. Have atleast 1 number(0-9)
3. Have atleast 1 upper case letter( A - Z ).
4. Have atleast 1 lower case letter( a- z ).
5. Have atleast 1 special character( - _ . @).`;

/** Both entries are checked each time, because a change of the first one makes the second one wrong. */
export const errorsOf = ({ password, retype }: NewPassword, mismatch: string) => ({
  password: password === undefined || isGoodPassword(password) ? '' : passwordPolicy,
  retype: retype === undefined || retype === password ? '' : mismatch,
});

export const passwordGaps: readonly Gap<NewPassword>[] = [
  ['typeNewPassword', ({ password = '' }) => !isGoodPassword(password)],
  ['retypeNewPassword', ({ password, retype }) => password !== retype],
];
