/*
 * Takes a person without an account through the sign-up, replaces a forgotten password, and
 * changes the password of a signed-in user. The codes and the link that the server sends are
 * fetched with codeFor, by their purpose. The helpers type and pickPhoto end by letting the app
 * settle, so the next step meets a form that has reacted. After identify, the form waits for the
 * Aadhaar code, which the caller has to type. The password tests go on until the new password is
 * accepted, and the forgotten one is also tried in a login.
 */
import { readFileSync } from 'node:fs';
import { expect, type Page, test } from '@playwright/test';
import { captcha, choose, logIn, verify } from './login';
import {
  answerNext,
  codeFor,
  dismiss,
  holdNext,
  open,
  press,
  remember,
  requestsTo,
  settle,
  signInAs,
  skipTo,
} from './steps';

const drux = '/drux/drux';
const offline = 'Sorry, It seems your device not connected to internet';
const silence = 'Server is not responding, please try after some time';

async function type(page: Page, field: string, text: string): Promise<void> {
  // The label must match exactly, because New Password is also part of Retype New Password, and
  // Name is part of User Name.
  await page.getByLabel(field, { exact: true }).fill(text);
  await settle(page);
}

/** Types a wrong code, and then the right one, which must still be accepted. */
async function typeCodes(page: Page, purpose: string, button: string): Promise<void> {
  const right = await codeFor(page, purpose);
  // The wrong code must differ from the right one whatever that is: if the right one is 000000,
  // 000001 is typed, and otherwise 000000. No button follows, as the complete code is checked by
  // itself.
  await type(page, 'Enter OTP', right === '000000' ? '000001' : '000000');
  await dismiss(page, 'The OTP is wrong', button);
  await type(page, 'Enter OTP', right);
}

async function typePassword(page: Page, password: string): Promise<void> {
  await type(page, 'New Password', password);
  await type(page, 'Retype New Password', password);
}

async function pickPhoto(page: Page, mimeType: string): Promise<void> {
  // The wait has to exist before the tap, since the event can fire while the tap is still under
  // way.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Add photo' }).tap();
  const buffer = readFileSync('sandbox/photos/meena.png');
  // The bytes are the same PNG each time and only the declared type changes, so a test can choose
  // between refusal and acceptance without a second picture.
  await (await chooser).setFiles({ name: 'savita', mimeType, buffer });
  await settle(page);
}

/** Enters the Aadhaar number of Savita, who has no account yet, and consents to her e-KYC. */
async function identify(page: Page): Promise<void> {
  await type(page, 'Aadhar Number', '133333333331');
  await press(page, 'VALIDATE Aadhar Number');
  await page.getByRole('button', { name: /^E-KYC Mode/ }).tap();
  await press(page, 'Aadhar OTP');
  // Consent comes first: the button opens only once the box is ticked.
  await expect(page.getByRole('button', { name: 'ALLOW' })).toBeDisabled();
  await press(page, page.getByRole('checkbox'));
  await press(page, 'ALLOW');
}

test.describe('sign-up', () => {
  test.beforeEach(async ({ page }) => {
    await remember(page, {});
    await open(page, 'SignUpScreen');
    await skipTo(page, page.getByRole('heading', { name: 'SIGNUP' }));
  });

  test('a person signs up with an Aadhaar number and logs in with the new account', async ({
    page,
  }) => {
    // Only the last digit differs from the number that identify enters, so the form must check
    // more than the length.
    await type(page, 'Aadhar Number', '133333333332');
    await expect(page.getByText('Please Enter valid Aadhaar number')).toBeVisible();
    await type(page, 'Aadhar Number', '111111111115');
    await press(page, 'VALIDATE Aadhar Number');
    await dismiss(page, 'A user with this Aadhaar number exists already', 'Ok');
    // A number that has an account must not get as far as the e-KYC.
    await expect(page.getByRole('button', { name: /^E-KYC Mode/ })).toBeDisabled();
    await identify(page);
    await typeCodes(page, 'sign up: Aadhaar', 'Ok');

    await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Savita Jadhav');
    await type(page, 'Email', 'savita.j@example.org');
    await press(page, 'VERIFY Email');
    await type(page, 'Mobile No.', '9000000003');
    await press(page, 'VERIFY Mobile No.');
    await typeCodes(page, 'mobile number', 'Dismiss');

    await type(page, 'User Name', 'dr.bhaskar');
    await expect(page.getByText('Username already exists')).toBeVisible();
    await type(page, 'User Name', '');
    // This name is tapped and not typed. The recorded profile below shows that it became the
    // login.
    await press(page, 'savitajadhav1987');
    await typePassword(page, 'Sonya-123');
    await press(page, 'SUBMIT');
    await dismiss(page, 'Please open the link in the mail', 'Ok');
    // Opens the link from the mail outside the page, as a mail program would. Until then SUBMIT
    // stops at the dialog above.
    await page.request.get(await codeFor(page, 'confirm e-mail'));
    const refusal = { status: 400, body: { message: 'This name is reserved' } };
    // The server refuses the profile once. The second SUBMIT must work without filling in anything
    // again.
    await answerNext(page, { path: `${drux}/profile/create`, ...refusal });
    await press(page, 'SUBMIT');
    await dismiss(page, 'This name is reserved', 'Ok');
    await press(page, 'SUBMIT');
    await expect(page.getByText('Your profile has been created successfully.')).toBeVisible();
    const [profile] = await requestsTo(page, `${drux}/profile/create`);
    // The space after notavailable counts, because strings are compared in full. Fields that
    // aren't named here are ignored.
    expect(profile?.body).toMatchObject({ loginid: 'savitajadhav1987', mandal: 'notavailable ' });
    await press(page, 'OKAY');
    await expect(page.getByText('Current App Version')).toBeVisible();

    await page.goto('/?route=LoginView');
    await skipTo(page, captcha(page));
    await logIn(page, 'savitajadhav1987', 'Sonya-123');
    // The login itself works. She has no access yet, because an administrator has to give her a role.
    await dismiss(page, "Sorry, It seems you don't have access to this App", 'Ok');
  });

  test('a check counts only for the number, the photo or the name that was checked', async ({
    page,
  }) => {
    // A locator looks for its element anew at each use, so this one serves for the Aadhaar code
    // and later for the mobile code.
    const code = page.getByLabel('Enter OTP');
    await identify(page);
    // Clearing the form drops the check that has begun, so the number and the consent are needed
    // again.
    await press(page, 'CLEAR ALL');
    await expect(code).toBeHidden();
    await identify(page);
    await type(page, 'Enter OTP', await codeFor(page, 'sign up: Aadhaar'));

    await type(page, 'Mobile No.', '9000000004');
    await press(page, 'VERIFY Mobile No.');
    await expect(code).toBeVisible();
    // The code was sent to the number ending in 4. With another number in the field it must not be
    // accepted, so its field closes.
    await type(page, 'Mobile No.', '9000000003');
    await expect(code).toBeHidden();
    await press(page, 'VERIFY Mobile No.');
    await type(page, 'Enter OTP', await codeFor(page, 'mobile number'));

    const strangers = page.getByText('The new photo does not look like the Aadhaar photo');
    await pickPhoto(page, 'image/png');
    await dismiss(page, 'Sorry, unsupported file format.', 'Ok');
    // A score of 0.49 is too low and brings the warning, but the photo stays until it is removed.
    await answerNext(page, { path: `${drux}/photo/faceMatchingApi`, body: { match_score: 0.49 } });
    await pickPhoto(page, 'image/jpeg');
    await expect(strangers).toBeVisible();
    await press(page, 'Remove');
    await expect(strangers).toBeHidden();
    await answerNext(page, { path: `${drux}/photo/faceMatchingApi`, body: { match_score: '' } });
    await pickPhoto(page, 'image/jpeg');
    // The warning was hidden already, so this check means something only because pickPhoto has let
    // the app settle after the upload.
    await expect(strangers).toBeHidden();

    const path = `${drux}/profile/checkUserName`;
    await answerNext(page, { path, body: true });
    // Holds back the answer that calls the first name taken. The name is changed after the server
    // has answered but before the app hears of it, so the late answer speaks of savita.one while
    // the field says savita.two, and must be ignored.
    const { answered, letThrough } = await holdNext(page, path);
    await page.getByLabel('User Name').fill('savita.one');
    await answered();
    await page.getByLabel('User Name').fill('savita.two');
    letThrough();
    await settle(page);
    await expect(page.getByText('Username already exists')).toBeHidden();
  });
});

test('a forgotten password can be replaced with the help of the registered phone', async ({
  page,
  context,
}) => {
  await remember(page, {});
  await open(page, 'LoginView');
  await skipTo(page, captcha(page));
  await verify(page, 'meena');
  await choose(page, 'Password');
  // Changing only the hash doesn't load the page again, so what the app holds in memory from the
  // steps before is kept.
  await page.evaluate(() => {
    location.hash = 'route=ForgotPassword';
  });
  const number = page.getByRole('textbox', { name: 'Registered Mobile No' });
  await expect(page.getByRole('button', { name: 'RESET PASSWORD' })).toBeDisabled();

  await type(page, 'Registered Mobile No', '9000000012');
  await press(page, 'VERIFY Registered Mobile No');
  await dismiss(page, 'This is not the registered mobile number', 'Ok');
  // A refused number must stay open for correction. Once a number is accepted, further below, the
  // field is locked.
  await expect(number).toBeEditable();
  // A code may have been sent even if the server's message says something else, so the field for it must open.
  await answerNext(page, { path: `${drux}/mobile/check`, body: { message: 'Sent an hour ago' } });
  await press(page, 'VERIFY Registered Mobile No');
  await expect(page.getByText('Sent an hour ago')).toBeVisible();
  await expect(page.getByLabel('Enter OTP')).toBeVisible();
  await press(page, 'CLEAR ALL');
  await type(page, 'Registered Mobile No', '9000000011');
  // Without a connection the attempt ends in a dialog, and the same tap must work as soon as the
  // connection is back.
  await context.setOffline(true);
  await press(page, 'VERIFY Registered Mobile No');
  await dismiss(page, offline);
  await context.setOffline(false);
  await press(page, 'VERIFY Registered Mobile No');
  await expect(number).not.toBeEditable();
  await typeCodes(page, 'mobile number', 'Dismiss');

  await typePassword(page, 'Nava_pass1');
  // Only the first field changes after both have matched, so the form has to compare them again
  // even though the second one wasn't touched.
  await type(page, 'New Password', 'Nava_pass2');
  await expect(page.getByText("Password doesn't match")).toBeVisible();
  await expect(page.getByRole('button', { name: 'RESET PASSWORD' })).toBeDisabled();
  await type(page, 'Retype New Password', 'Nava_pass2');
  // The failure must not use up the verified phone: the next tap succeeds without a new code.
  await answerNext(page, { path: `${drux}/mobile/update/pwd`, status: 500, body: '' });
  await press(page, 'RESET PASSWORD');
  await dismiss(page, silence, 'Ok');
  await press(page, 'RESET PASSWORD');
  await expect(page.getByText('Your password has been updated successfully')).toBeVisible();
  await press(page, 'OKAY');

  await page.goto('/?route=LoginView');
  await skipTo(page, captcha(page));
  // Logging in with the second password proves that the server took the final value, and not the
  // one typed first.
  await logIn(page, 'meena', 'Nava_pass2');
  await expect(page.getByRole('tab', { name: 'HOME' })).toBeVisible();
});

test('a user who is signed in changes the password', async ({ page }) => {
  await signInAs(page, 'meena');
  await open(page, 'SideMenu', { showChangePassword: true });
  const change = page.getByRole('button', { name: 'CHANGE PASSWORD' });
  await skipTo(page, change);
  await type(page, 'New Password', 'Welcome.1');
  // Differs only in the case of the first letter, which must be enough to keep the button
  // disabled.
  await type(page, 'Re-type Password', 'welcome.1');
  await expect(change).toBeDisabled();
  await type(page, 'Re-type Password', 'Welcome.1');
  await press(page, change);
  // The form lets this password through, and the refusal comes only after the tap. The fields must
  // then take another one.
  await dismiss(page, 'The new password must be strong, and another one than before');
  await type(page, 'New Password', 'Nava_pass1');
  await type(page, 'Re-type Password', 'Nava_pass1');
  await press(page, change);
  await expect(page.getByText('Your password has been changed successfully')).toBeVisible();
  await press(page, 'OKAY');
  await expect(change).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Menu' })).toBeVisible();
});
