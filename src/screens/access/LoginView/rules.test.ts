/*
 * Checks the rules of the login form without a screen or a server: which step the user is told to
 * do next, how an unknown mode appears, and what a failed step resets. The tables start from a
 * form that is mostly filled in, and each row changes only what it is about.
 */
import { missingIn } from '@/components/fields/MissingInfo';
import type { Capture } from '@/features/capture/useRdCapture';
import { CallFailure } from '@/services/failures';
import { captureFor, consequenceOf, emptyForm, type Form, loginGaps, type Step } from './rules';

/**
 * Already past the check and with the second captcha typed, so a row lacks only what it names.
 * Rows about the check set `isVerified` back to false.
 */
const verified = { ...emptyForm('user'), isVerified: true, loginCaptchaText: 'ABCDEF' };
const capture = { kind: 'iris', label: 'Aadhaar_Iris', step: 'capturing' } as const;
/**
 * Has no `result`, so nothing could be sent. The row of the refused capture adds one with a
 * message, and then no gap is left.
 */
const failed = { ...capture, step: 'failed' } as const;

test.each<[string, Partial<Form>, Capture | undefined, string | undefined]>([
  ['an empty form', { isVerified: false }, undefined, 'typeCaptcha'],
  [
    'seven letters',
    { isVerified: false, captchaText: '1234567', id: 'x' },
    undefined,
    'typeCaptcha',
  ],
  ['no id', { isVerified: false, captchaText: '123456' }, undefined, 'typeLoginId'],
  [
    'an unknown id',
    { isVerified: false, captchaText: '123456', id: 'x' },
    undefined,
    'pressVerify',
  ],
  ['no mode', {}, undefined, 'chooseAuthMode'],
  ['no password', { mode: 'Password' }, undefined, 'typePassword'],
  ['five digits', { mode: 'Mobile_OTP', code: '12345' }, undefined, 'typeOTP'],
  ['a capture under way', { mode: 'Aadhaar_Iris' }, capture, 'waitForCapture'],
  ['a capture that brought nothing', { mode: 'Aadhaar_Iris' }, failed, 'chooseAuthModeAgain'],
  [
    'a refused capture, which the servers may judge',
    { mode: 'Aadhaar_Iris' },
    { ...failed, result: { status: 'FAILED', message: "errCode='730'" } },
    undefined,
  ],
  [
    'no second captcha',
    { mode: 'Password', password: 'x', loginCaptchaText: '' },
    undefined,
    'typeCaptcha',
  ],
  ['everything', { mode: 'Aadhaar_OTP', code: '123456' }, undefined, undefined],
])('what the user has to do next: %s', (_, form, taken, expected) => {
  // Only the first gap counts. The empty form lacks an id and a mode too, but `typeCaptcha` comes
  // earlier in `loginGaps`.
  expect(missingIn(loginGaps, { ...verified, ...form, capture: taken })[0]).toBe(expected);
});

test('a mode that the app does not know is shown as a failed capture', () => {
  expect(captureFor('Aadhaar_Voice', undefined)).toMatchObject({ step: 'failed' });
  // A known mode without a capture gives `undefined`, not a failure.
  expect(captureFor('Aadhaar_Iris', undefined)).toBeUndefined();
});

/**
 * `rejected` and `silent` differ in the servers' error message, which only the first one carries.
 */
const failures = {
  offline: CallFailure.offline(),
  refused: new CallFailure('refused', 'No', { status: 200 }),
  rejected: new CallFailure('refused', 'No', { status: 400, data: { error: { message: 'No' } } }),
  silent: new CallFailure('unreachable', 'No answer', { status: 0 }),
};

/**
 * Filled in so that a reset shows as a change. `loginPicture` is still empty, so its reset doesn't
 * appear in the lists of lost fields.
 */
const full: Form = {
  ...verified,
  captchaText: '123456',
  id: 'meena',
  modes: ['Password', 'Mobile_OTP'],
  init: { transactionid: 'login-1' },
  password: 'secret',
  code: '123456',
};

/**
 * The columns are the step, the kind of user, the mode, the failure, the fields that change, and
 * what has to be fetched next.
 */
type Row = [Step, Form['userType'], string, keyof typeof failures, string[], string];
// A silent failure counts as a rejection where the step has no entry of its own: a silent `check`
// loses `isVerified` and `modes` and takes a new captcha. A beneficiary's silent `login` has its
// own entry and keeps the form. A beneficiary's `repeat` follows the rules of `init`, so the modes
// are lost as well.
test.each<Row>([
  ['check', 'user', '', 'offline', ['isVerified', 'modes'], ''],
  ['check', 'user', '', 'refused', [], 'new captcha'],
  ['check', 'ben', '', 'silent', ['isVerified', 'modes'], 'new captcha'],
  ['init', 'user', 'Password', 'offline', ['init', 'mode'], ''],
  ['init', 'user', 'Password', 'refused', [], ''],
  ['init', 'user', 'Password', 'rejected', ['init', 'isVerified', 'mode', 'modes'], 'new captcha'],
  ['repeat', 'user', 'Password', 'rejected', ['init', 'isVerified', 'mode'], 'new captcha'],
  ['repeat', 'ben', 'Mobile_OTP', 'silent', ['init', 'isVerified', 'mode', 'modes'], 'new captcha'],
  ['login', 'user', 'Password', 'offline', [], ''],
  ['login', 'user', 'Password', 'refused', ['code', 'loginCaptchaText', 'mode', 'password'], ''],
  ['login', 'user', 'Password', 'silent', ['code', 'loginCaptchaText', 'mode', 'password'], ''],
  ['login', 'user', 'Mobile_OTP', 'refused', [], ''],
  ['login', 'user', 'Mobile_OTP', 'rejected', [], ''],
  ['login', 'ben', 'Password', 'silent', [], 'new init'],
])('a failed %s of a "%s" by "%s" (%s)', (step, userType, mode, failure, lost, next) => {
  const before = { ...full, userType, mode };
  const after = consequenceOf(step, before, failures[failure]);
  // Values are compared by identity, so a new empty list of modes counts as a change.
  const changed = Object.entries({ ...before, ...after.form }).filter(
    ([name, value]) => value !== before[name as keyof Form],
  );
  // The names are sorted here, so each row must list them in alphabetical order.
  expect(changed.map(([name]) => name).sort()).toEqual(lost);
  expect(after.next ?? '').toBe(next);
});
