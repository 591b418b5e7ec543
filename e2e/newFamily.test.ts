/*
 * Checks the first form of a new family's enrolment, which decides whether a person is eligible.
 * One test passes the check, comes back from the address form and changes the scheme twice. The
 * other meets a wrong captcha, failed requests and a refusal, and expects the typed details to
 * stay.
 */
import { expect, test } from '@playwright/test';
import { begin, copyCaptcha, field, fillEligibility, pass } from './newFamilies';
import { choose } from './search';
import { answerNext, button, dismiss, press, requestsTo } from './steps';

const eligibility = '/enrolmentkwyx/kwyx/family/eligibility/mob';
const captchas = '/enrolmentkwyx/kwyx/family/getCaptcha/mob';

test('an eligible person goes on to the address of the new family, and can go back', async ({
  page,
}) => {
  await begin(page, 'REVOZ Adivasi');
  await expect(button(page, 'ID Type, Tribal Group Certificate')).toBeDisabled();
  await expect(button(page, 'Category, Tribal group')).toBeDisabled();
  await pass(page, 'Lata Kamble');
  await expect(field(page, 'Primary Member Name')).toBeHidden();
  // Matching against a list also fixes its length, so exactly one check may have been sent. The
  // category shown as “Tribal group” goes out as PVTG.
  expect(await requestsTo(page, eligibility)).toMatchObject([
    { body: { name: 'Lata Kamble', idType: 'Tribal Group Certificate', categroy: 'PVTG' } },
  ]);

  // Only a visible button will do, because a screen behind this one may have a “Back” button too.
  await press(page, page.getByRole('button', { name: 'Back' }).filter({ visible: true }));
  await expect(field(page, 'Primary Member Name')).toHaveValue('Lata Kamble');
  await expect(button(page, 'Upload Copy of ID savita.png')).toBeVisible();

  // The first scheme sets the ID type and the category itself. This scheme lets the person choose them.
  await choose(page, { Scheme: 'REVOZ Gramin' });
  // Coming back kept the form, but a change of scheme empties it, the father's name included.
  await expect(field(page, 'Father Name')).toHaveValue('');
  await choose(page, { 'ID Type': 'Birth Certificate', Category: 'Building worker' });
  // This scheme does not accept a birth certificate, so the ID type has to be chosen again.
  await choose(page, { Scheme: 'REVOZ Shahari' });
  await expect(button(page, 'ID Type, Select')).toBeVisible();
  await expect(page.getByText('- ID Type')).toBeVisible();
});

test('a person who is not eligible is told so, and no failure empties the form', async ({
  page,
}) => {
  await begin(page, 'REVOZ Gramin');
  await fillEligibility(page, 'Suresh Patil', 'Male', '1969');
  // The shared helper leaves these two out. They have to be chosen here because this scheme
  // doesn't set them.
  await choose(page, { 'ID Type': 'Voter ID Card', Category: 'Building worker' });
  await field(page, 'Captcha').fill('WRONG');
  await press(page, 'Submit');
  await dismiss(page, 'The captcha is wrong');

  await answerNext(page, { path: captchas, drop: true });
  await press(page, 'Captcha: Reset');
  await dismiss(page, 'Server is not responding', 'Ok');
  await press(page, 'Try again');
  // The text is copied only after the new picture has loaded, since the old text was already
  // turned down.
  await copyCaptcha(page);
  await answerNext(page, { path: eligibility, body: '<html>' });
  await press(page, 'Submit');
  await dismiss(page, "The server's answer could not be read");
  // Nothing is typed again before this press, so the unreadable answer must have left the captcha
  // as it was.
  await press(page, 'Submit');
  await expect(page.getByText('Suresh Patil is not eligible')).toBeVisible();
  await press(page, 'Okay');
  await expect(field(page, 'ID Number')).toHaveValue('T-7');
  await expect(button(page, 'Submit')).toBeEnabled();
});
