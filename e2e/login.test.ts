/*
 * Walks the login screen through a browser, from the first captcha to the dashboard or back to an
 * empty form. Before each test the login view is opened and waited for until its captcha field is
 * there. The sign-in then has two stages: the ID with a captcha is verified, and after that a way
 * to sign in is chosen and sent with a second captcha. Failures are set up with answerNext or by
 * going offline just before the press that meets them, and the tests then check which fields keep
 * their contents.
 */
import { expect, type Page, test } from '@playwright/test';
import { captcha, choose, logIn, mode, readCaptcha, verify } from './login';
import { answerNext, codeFor, dismiss, open, press, remember, requestsTo, skipTo } from './steps';

const auth = '/authService/kwyx/auth';
const offline = 'Sorry, It seems your device not connected to internet';
const dashboard = (page: Page) => page.getByRole('tab', { name: 'HOME' });
const title = (page: Page, name: string) => page.getByRole('heading', { name });

test.beforeEach(async ({ page }) => {
  await remember(page, {});
  await open(page, 'LoginView');
  await skipTo(page, captcha(page));
});

test('an operator signs in with a password, and a restart resumes the session', async ({
  page,
}) => {
  // The ID is typed with a space at its end, and the login must still succeed as user 4101.
  await logIn(page, 'meena ');
  await expect(dashboard(page)).toBeVisible();
  const [audit] = await requestsTo(page, `${auth}/audit/storeLoginLogoutDetails`);
  expect(audit?.body).toMatchObject({
    userrole: 'Operator-KWYX',
    userid: '4101',
    location: '17.8846, 74.0239',
    action: 'Login',
    applicationName: 'KWYX',
  });
  // Loading the page again drops what the app held in memory, so the dashboard can come back
  // without a login only from something that outlives the page.
  await page.goto('/');
  await skipTo(page, dashboard(page));
});

test('the whole line about the help videos opens them', async ({ page }) => {
  const line = page.getByRole('link', { name: 'For Miravel card creation videos' });
  // boundingBox gives null for a line that isn't visible. The height is then undefined, and the
  // check fails instead of passing by accident.
  expect((await line.boundingBox())?.height).toBeGreaterThanOrEqual(48);
  // The wait for the popup starts before the tap, because a window that opens sooner than the wait
  // would be missed.
  const [videos] = await Promise.all([page.waitForEvent('popup'), line.tap()]);
  await expect(videos).toHaveURL(/videos/);
});

test('on a small phone the ways to sign in come into sight', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await verify(page, 'meena');
  // This check doesn't scroll, so a ratio of 1 means that the whole button must already be on the
  // screen after “Verify”.
  await expect(mode(page)).toBeInViewport({ ratio: 1 });
});

test('a beneficiary signs in with the second code, and one press sends one login', async ({
  page,
}) => {
  await press(page, page.getByRole('radio', { name: 'Beneficiary' }));
  // Ten digits alone don't make a valid number, and the message has to come before anything is
  // pressed.
  await page.getByLabel('Mobile number').fill('6767676767');
  await expect(page.getByText('Please enter a valid Mobile Number')).toBeVisible();
  await verify(page, '9000000001');
  await expect(mode(page)).toHaveText(/Mobile_OTP/);
  // The text is matched in part, so any time from 02:50 to 02:59 passes and a slow start of the
  // test does no harm.
  await expect(page.getByText('Time Remaining: 02:5')).toBeVisible();

  const first = await codeFor(page, 'sign in');
  // This code is sure to be wrong: 000000 is sent unless that happens to be the real code, and
  // then 000001 is sent.
  await page.getByLabel('Enter Mobile OTP').fill(first === '000000' ? '000001' : '000000');
  await readCaptcha(page);
  await press(page, 'LOGIN');
  await dismiss(page, 'The OTP is wrong');
  await expect(captcha(page)).toHaveValue(/\w{6}/);
  // The right code now completes the form, but nothing is sent until LOGIN is pressed. The one
  // request counted below is the one with the wrong code.
  await page.getByLabel('Enter Mobile OTP').fill(first);
  expect(await requestsTo(page, `${auth}/V3/validate`)).toHaveLength(1);

  await expect(page.getByRole('button', { name: 'Resend OTP' })).toBeDisabled();
  // Three minutes are more than the time that was left on the countdown, so the button for a new
  // code comes to life.
  await page.clock.fastForward('03:00');
  await press(page, 'Resend OTP');
  await expect(page.getByLabel('Enter Mobile OTP')).toHaveValue('');
  const second = await codeFor(page, 'sign in');
  await page.getByLabel('Enter Mobile OTP').fill(second);
  await readCaptcha(page);
  await press(page, 'LOGIN');
  await expect(dashboard(page)).toBeVisible();
  // The first request carried the wrong code and is skipped. The second must carry the code that
  // was sent again, not the one before it.
  const [, sent] = await requestsTo(page, `${auth}/V3/validate`);
  expect(sent?.deciphered).toMatchObject({ token: second });
});

test('every failure shows an alert, and empties only the fields that it has to', async ({
  page,
  context,
}) => {
  const id = page.getByLabel('Registered Mobile Number/User ID');
  await id.fill('meena');
  await captcha(page).fill('WRONG1');
  await press(page, 'Verify');
  await dismiss(page, 'The captcha is wrong');
  await expect(id).toHaveValue('meena');
  await expect(captcha(page)).toHaveValue('');

  await readCaptcha(page);
  // The captcha read above has to survive the lost connection, because “Verify” is pressed again
  // afterwards with nothing typed anew.
  await context.setOffline(true);
  await press(page, 'Verify');
  await dismiss(page, offline);
  await context.setOffline(false);
  await press(page, 'Verify');

  await choose(page, 'Password');
  // After the ID is verified there are two captcha fields. The first belongs to the finished stage
  // and is locked, while the shared helper picks the last one.
  await expect(page.getByLabel('Enter the text above').first()).not.toBeEditable();
  await page.getByLabel('Password', { exact: true }).fill('Welcome.1');
  await readCaptcha(page);
  await context.setOffline(true);
  await press(page, 'LOGIN');
  await dismiss(page, offline);
  await context.setOffline(false);
  // The lost connection and the missing position both leave the password and the captcha in place,
  // so LOGIN is simply pressed again after each.
  await answerNext(page, { path: '/sandbox/position', status: 503, body: 'No satellites' });
  await press(page, 'LOGIN');
  await dismiss(page, 'Some error occured while getting location: Error: No satellites', 'OK');
  // A failure of the login request itself goes further back: the way to sign in has to be chosen
  // again, but the ID stays.
  await answerNext(page, { path: `${auth}/V3/validate`, status: 500, body: '' });
  await press(page, 'LOGIN');
  await dismiss(page, 'Server is not responding, please try after some time', 'Ok');
  await expect(mode(page)).toHaveText(/Select/);
  await expect(id).toHaveValue('meena');

  await choose(page, 'Password');
  await page.getByLabel('Password', { exact: true }).fill('Welcome.1');
  await readCaptcha(page);
  // A refused permission starts the whole form over, so here even the ID is gone.
  await answerNext(page, { path: '/sandbox/permission', body: false });
  await press(page, 'LOGIN');
  await dismiss(page, 'Please allow location permission to the App');
  await expect(id).toHaveValue('');
  await expect(page.getByText('Type the 6 letters of the picture')).toBeVisible();
});

test('a fingerprint counts only for the login that asked for it', async ({ page }) => {
  await press(page, page.getByRole('radio', { name: 'Beneficiary' }));
  await verify(page, '9000000002');
  const captured = page.getByText('Captured Aadhaar_Fingerprint successfully');
  await choose(page, 'Aadhaar_Fingerprint');
  await skipTo(page, captured);
  // A new captcha picture must not throw away the fingerprint that was captured before it.
  await press(page, page.getByRole('button', { name: 'Captcha: Reset' }).last());
  await expect(captured).toBeVisible();
  // Changing to another way to sign in and back does throw the fingerprint away. The captcha is
  // filled in below, yet the form still waits for a new capture.
  await choose(page, 'Mobile_OTP');
  await choose(page, 'Aadhaar_Fingerprint');
  await readCaptcha(page);
  await expect(page.getByText('Wait for the capture')).toBeVisible();
  await skipTo(page, captured);
  await answerNext(page, { path: `${auth}/V3/validate`, body: { error: { message: 'No match' } } });
  await readCaptcha(page);
  await press(page, 'LOGIN');
  await dismiss(page, 'No match');
  // A fingerprint that the server has turned down isn't used again. Choosing the same way once
  // more starts without a capture and waits for a fresh one.
  await choose(page, 'Aadhaar_Fingerprint');
  await expect(captured).toBeHidden();
  await skipTo(page, captured);
  await readCaptcha(page);
  await press(page, 'LOGIN');
  await expect(dashboard(page)).toBeVisible();
});

test('a new operator proves their own identity first', async ({ page }) => {
  await logIn(page, 'anil');
  await expect(title(page, 'Complete e-KYC')).toBeVisible();
  // The password has been accepted at this point, but no login may be recorded before the e-KYC is
  // done.
  expect(await requestsTo(page, `${auth}/audit/storeLoginLogoutDetails`)).toEqual([]);
  await press(page, 'Cancel');
  await expect(page.getByLabel('Registered Mobile Number/User ID')).toHaveValue('');
  // Going back to the form is not enough. The access token and the user's details must also be
  // gone from localStorage, which would outlive a restart.
  const stored = await page.evaluate(() => JSON.parse(localStorage.root ?? ''));
  expect([stored.accessToken, stored.decryptResponse]).toEqual(['', {}]);
});

test('a user without a role here is turned away', async ({ page }) => {
  await logIn(page, 'farhan');
  await dismiss(page, "Sorry, It seems you don't have access to this App", 'Ok');
  await expect(page.getByLabel('Registered Mobile Number/User ID')).toHaveValue('');
});
