/*
 * Browser tests that take three patients from their card to a finished registration and then
 * compare the request body that was sent with what was filled in. Each test calls begin first,
 * because it starts the session and opens the card. Then it proves the identity or waits for the
 * registration to show, and walks through the steps up to declare and REGISTER. registered comes
 * last: it closes the confirmation, looks for the case in the worklist and hands back the body of
 * the last request. Failures and delays are set up before the action that sends the request
 * concerned.
 */
import { expect, type Page, test } from '@playwright/test';
import { proveByFinger } from './exchange';
import { find, start } from './patients';
import { choose } from './search';
import {
  answerNext,
  button,
  codeFor,
  dismiss,
  holdNext,
  press,
  pressTwice,
  requestsTo,
  settle,
  skipTo,
} from './steps';

/** How a hospital registers a patient whom it has found. */

const register = '/provider/provider/V2/register/beneficiary';
/**
 * Pressing VERIFY beside the mobile number calls this path. The third test makes it fail once,
 * before any code is asked for.
 */
const check = '/kwyx/drux/drux/mobile/checkvexo';
const noAnswer = 'Server is not responding, please try after some time';
/**
 * Playwright takes a plain string as a part of the name and ignores case. Long consent texts are
 * therefore matched by a regular expression for their beginning.
 */
const box = (page: Page, name: string | RegExp) => page.getByRole('checkbox', { name });
/**
 * The name must match in full. Without exact, Name would also find Full Name, and a locator that
 * matches two fields can't be filled.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const title = (page: Page) => page.getByRole('heading', { name: 'Register Patient' });
/**
 * Without exact, any longer text that contains the word in upper or lower case would match too.
 */
const next = (page: Page) => press(page, page.getByText('NEXT', { exact: true }));

/**
 * Finds a patient and presses the button on their card. It opens the sheet for the proof of identity, or the
 * registration if the patient has no Aadhaar number.
 */
async function begin(page: Page, card: string): Promise<void> {
  await start(page, 'asha');
  await find(page, card);
  // The comma in the pattern keeps out a button that is named just REGISTER, like the one that
  // sends the registration at the end.
  await press(page, button(page, /^(VERIFY|REGISTER), /));
}

/**
 * Proves the identity with a fingerprint and goes on until the registration shows. It suits only a
 * card for which begin has opened the sheet for the proof. The third test has no such sheet and
 * goes straight to the title.
 */
async function prove(page: Page): Promise<void> {
  await proveByFinger(page);
  await skipTo(page, title(page));
}

/**
 * Uploads the sample photo for the document with this name. The button's label tells the state:
 * “Birth Certificate Upload File” becomes “Birth Certificate savita.png”, and waiting for the new
 * label keeps the caller from going on too early.
 */
async function attach(page: Page, name: string): Promise<void> {
  await press(page, `${name} Upload File`);
  // The wait starts before the tap and isn't awaited yet. Awaited here, it would block the tap
  // that opens the chooser. Started after the tap, it could miss the event.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Attach Image').tap();
  await (await chooser).setFiles('sandbox/photos/savita.png');
  await expect(button(page, `${name} savita.png`)).toBeVisible();
}

/**
 * Verifies the mobile number that is already in the field, so the caller must fill it in first.
 * The code is fetched only after VERIFY was pressed.
 */
async function proveMobile(page: Page): Promise<void> {
  await press(page, 'VERIFY');
  await page.getByLabel('Enter OTP').fill(await codeFor(page, "patient's mobile number"));
  await pressTwice(page, button(page, 'VERIFY OTP'));
  await dismiss(page, 'Mobile Number sucessfully verified.');
  // VERIFY OTP was pressed twice. A second answer must not leave another message on top of the
  // form.
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

async function declare(page: Page): Promise<void> {
  await box(page, /^This mobile number is owned/).tap();
  // One of the two consents is not enough. The check has to stand between the two taps, because
  // the second one completes the declaration.
  await expect(button(page, 'REGISTER')).toBeDisabled();
  await box(page, /^I consent to share/).tap();
}

/** Opens a step from the list of all steps. The page's clock isn't moved on, so that an answer can be held back. */
async function toStep(page: Page, name: string): Promise<void> {
  await button(page, 'All steps').tap();
  await page.getByRole('dialog').getByRole('button', { name }).tap();
  await expect(page.getByRole('heading', { name })).toBeVisible();
}

/** Checks that the new case is in the worklist, and returns the request that registered it. */
async function registered(page: Page, name: string): Promise<unknown> {
  await press(page, 'OKAY');
  // The search must be closed too, because it would offer the same patient again.
  await expect(page.getByText(/^(Register Patient|Search Beneficiary)$/)).toHaveCount(0);
  await press(page, 'Raise PreAuth');
  await expect(page.getByText(name)).toBeVisible();
  // Failed attempts can come before the successful one, as in the third test, so the last request
  // counts. If there was none, the result is undefined, and the caller's toMatchObject fails.
  return (await requestsTo(page, register)).at(-1)?.body;
}

test('a patient with a proven identity is registered with an attendant, and shows in the worklist', async ({
  page,
}) => {
  // On a screen this small, a field can lie outside the visible part. That gives the check of the
  // Pincode field below its meaning: the page itself must scroll to what is missing.
  await page.setViewportSize({ width: 360, height: 640 });
  await begin(page, 'P27222221');
  await prove(page);
  // Nothing has been typed yet, but the proof of identity alone is worth a question before
  // leaving.
  await press(page, button(page, 'Back'));
  await dismiss(page, 'The proof of identity and all that was filled in will be lost', 'Stay');
  await next(page);
  await dismiss(page, 'Please enter Pincode', 'Ok');
  await expect(field(page, 'Pincode')).toBeInViewport({ ratio: 1 });
  await field(page, 'Pincode').fill('412206');
  await settle(page);
  await expect(button(page, 'District, Pune')).toBeVisible();
  await field(page, 'Village/Town/City').fill('Nasrapur');
  await next(page);
  await expect(field(page, 'Care Plan')).toHaveValue('REVOZ Gramin Maharashtra');
  await next(page);

  await page.getByRole('radio', { name: 'Other' }).tap();
  await field(page, 'Full Name').fill('Sita Jadhav');
  await choose(page, { Relationship: 'Other' });
  await next(page);
  // Choosing Other as the relationship makes one more field mandatory. The refusal comes first,
  // then Aunt is filled in, and both values are expected in the request.
  await dismiss(page, 'Please enter other relation', 'Ok');
  await field(page, 'Other Relation').fill('Aunt');
  await field(page, 'Mobile Number').fill('9800098002');
  await next(page);
  await dismiss(page, 'Mobile number is not verified', 'Ok');
  await proveMobile(page);
  await next(page);
  await declare(page);
  await pressTwice(page, button(page, 'REGISTER'));
  await expect(page.getByText('Registration request has been submitted')).toBeVisible();
  // The button was pressed twice, yet a patient must not be registered twice.
  expect(await requestsTo(page, register)).toHaveLength(1);
  // toMatchObject ignores further properties, but an array must agree in length and order. So
  // pincode has to hold exactly two entries, both 412206.
  expect(await registered(page, 'Ramesh Tukaram Jadhav')).toMatchObject({
    authentication: { isauthenticated: 'Y', authenticationtype: 'AADHAAR_FINGERPRINT' },
    communicationaddress: { city: 'Nasrapur', pincode: ['412206', '412206'] },
    attendant: { name: 'Sita Jadhav', relation: 'other', otherrelation: 'Aunt' },
    newborn: 'N',
  });
});

test('a new-born is registered under the card of its mother, who lies on the ward', async ({
  page,
}) => {
  await begin(page, 'P27016334');
  await press(page, 'Yes');
  await prove(page);
  await press(page, 'Details');
  await box(page, 'New Born Baby').tap();
  // Closing the sheet without DONE must undo the tick, so the box is ticked a second time before
  // the details are filled in.
  await press(page, 'CLOSE');
  await expect(box(page, 'New Born Baby')).not.toBeChecked();
  await box(page, 'New Born Baby').tap();
  await button(page, /^Gender, /).tap();
  await press(page, 'FEMALE');
  await field(page, 'Name').fill('Asha');
  // Gender and name are given, but the certificate is still missing.
  await expect(button(page, 'DONE')).toBeDisabled();
  await attach(page, 'Birth Certificate');
  await press(page, 'DONE');
  await expect(box(page, 'New Born Baby')).toBeChecked();

  await box(page, /same as card address/).tap();
  // The pincode comes from the card's address here. The test doesn't type it.
  await expect(field(page, 'Pincode')).toHaveValue('412803');
  await next(page);
  await next(page);
  // “Other” without a name means that nobody stays with the patient.
  await page.getByRole('radio', { name: 'Other' }).tap();
  await next(page);
  await declare(page);
  await press(page, 'REGISTER');
  expect(await registered(page, 'Anjali Shelar')).toMatchObject({
    sameAsPermanentAddress: 'Y',
    newborn: 'Y',
    newborndetails: { name: 'Asha', gender: 'FEMALE' },
    newbornadditionaldocuments: { attachmentname: 'savita.png' },
  });
});

test('a patient without a proof of identity needs a saved consent, and no failure loses input', async ({
  page,
  context,
}) => {
  await begin(page, 'P27000370');
  await skipTo(page, title(page));
  // Nothing was typed yet, so nobody asks whether to leave.
  await press(page, button(page, 'Back'));
  await press(page, button(page, /^REGISTER, /));
  await skipTo(page, title(page));
  // Typing and clearing leaves the field as empty as before, but it counts as input, so Back has
  // to ask this time.
  await field(page, 'Pincode').fill('4');
  await field(page, 'Pincode').fill('');
  await press(page, button(page, 'Back'));
  await dismiss(page, 'All that was filled in will be lost', 'Stay');
  // The failure must be set before the pincode is complete, because filling in the six digits
  // starts the search for its places.
  await answerNext(page, { path: '/payer/hbp/pincode', status: 500, body: '' });
  await field(page, 'Pincode').fill('415525');
  await settle(page);
  await press(page, 'Try again');
  await expect(button(page, 'District, Satara')).toBeVisible();
  await next(page);
  await next(page);

  await field(page, 'Mobile Number').fill('9800098002');
  await answerNext(page, { path: check, status: 500, body: '' });
  await press(page, 'VERIFY');
  await dismiss(page, noAnswer, 'Ok');
  // The number isn't typed again. That the code can be asked for now shows that the failed check
  // left it in the field.
  await proveMobile(page);
  await next(page);

  await page.setViewportSize({ width: 360, height: 640 });
  await button(page, 'NEXT').first().tap();
  await dismiss(page, 'Please enter/upload mandatory information', 'Ok');
  await expect(button(page, 'VALIDATE')).toBeInViewport({ ratio: 1 });
  await page.getByLabel('Remarks on the identity').fill('No Aadhaar number');
  // Remarks alone don't suffice. The signed form has to be attached before the consent can be
  // validated.
  await expect(button(page, 'VALIDATE')).toBeDisabled();
  await attach(page, 'Signed consent form');
  await press(page, 'VALIDATE');
  await dismiss(page, 'Authentication Consent saved successfully', 'Ok');
  await next(page);
  await declare(page);

  await context.setOffline(true);
  await press(page, 'REGISTER');
  await dismiss(page, 'Oops!, It seems your device not connected to internet');
  await context.setOffline(false);
  // The server first answers with an error and then not at all. After either, the message is
  // dismissed, no success may show, and REGISTER must work again.
  for (const answer of [{ status: 500, body: '' }, { drop: true }]) {
    await answerNext(page, { path: register, ...answer });
    await press(page, 'REGISTER');
    await press(page, 'Dismiss');
    await expect(page.getByText('Registration request has been submitted')).toBeHidden();
  }
  // The pincode is corrected last, and its places come only after “REGISTER” was pressed.
  await toStep(page, 'Communication Address');
  // The hold must be in place before the pincode is filled in, or the answer could slip through
  // before REGISTER is pressed.
  const places = await holdNext(page, '/payer/hbp/pincode');
  await field(page, 'Pincode').fill('412206');
  await toStep(page, 'Declaration');
  await button(page, 'REGISTER').tap();
  await expect(page.getByText('Processing your request')).toBeVisible();
  places.letThrough();
  await settle(page);
  // In the first test, 412206 led to Pune, while the earlier 415525 led to Satara. Pune in first
  // place shows that the request waited for the held answer and wasn't built from the old
  // district.
  expect(await registered(page, 'Aarav Ramesh Jadhav')).toMatchObject({
    authentication: { isauthenticated: 'N' },
    communicationaddress: { district: ['Pune', 'Satara'], pincode: ['412206', '412206'] },
    attendant: { contact: { contactnumber: '9800098002' } },
  });
});
