/*
 * Follows a hospital's user from the search for a patient to the open registration. A card that is
 * pressed leads to a question, then to the server's rules, and then, if needed, to a sheet for
 * proving who the patient is. The tests break these requests one at a time and check that the user
 * can go on from where they were. They also compare a clerk, whom an objection stops, with a
 * superintendent, who can go on.
 */
import { expect, type Page, test } from '@playwright/test';
import { consent } from './exchange';
import { find, searchField, start } from './patients';

import {
  answerNext,
  button,
  codeFor,
  dismiss,
  open,
  press,
  requestsTo,
  settle,
  signInAs,
  skipTo,
} from './steps';

/** How a hospital finds a patient and opens their registration. */

const lookUp = '/provider/provider/V2/verify/beneficiary';
const rules = '/provider/provider/V2/checkRule';
const proof = '/kwyx/authService/v4/auth/aadhaar';
const noAnswer = 'Server is not responding, please try after some time';
/** The heading of the patient search. It is found only while the search is the screen in front. */
const title = (page: Page) =>
  page.getByRole('heading', { name: 'Search Beneficiary' }).filter({ visible: true });
const cards = (page: Page) => button(page, /^(VERIFY|REGISTER), /);

/** Checks that the registration has opened by itself, in front of the search. */
async function expectRegistration(page: Page): Promise<void> {
  // The heading counts only while it is visible, so none left means that another screen is in
  // front. The sheet must have closed as well.
  await expect(title(page)).toHaveCount(0);
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

test('patients are found by card, phone and health number, and a failure does not look like an empty result', async ({
  page,
  context,
}) => {
  await signInAs(page, 'asha');
  // The failure is set up before the screen opens, because the screen fetches its agencies
  // straight away. Until that succeeds there can be no search.
  await answerNext(page, { path: '/provider/provider/participant/fetch', status: 500, body: '' });
  await open(page, 'SearchPatient');
  await skipTo(page, page.getByRole('alertdialog'));
  await dismiss(page, noAnswer);
  await expect(button(page, 'SEARCH')).toBeDisabled();
  await press(page, 'Try again');
  await press(page, 'SEARCH');
  await expect(button(page, /^Implementing Agency, Maharashtra/)).toBeVisible();

  await find(page, 'P27222221');
  await expect(cards(page)).toHaveText(['VERIFY']);
  await searchField(page).fill('9000000300');
  // The line names the number that was searched for, not the one in the field. The field already
  // holds 9000000300 here, but the result still belongs to P27222221.
  await expect(page.getByText('results were found against')).toHaveText(/^1 .* P27222221$/);

  await context.setOffline(true);
  await press(page, 'SEARCH');
  await dismiss(page, 'Oops!, It seems your device not connected to internet');
  await context.setOffline(false);
  // Without a connection the earlier result stays on the screen.
  await expect(cards(page)).toHaveCount(1);
  await answerNext(page, { path: lookUp, status: 500, body: '' });
  await press(page, 'SEARCH');
  await dismiss(page, noAnswer);
  // After a failed request the old result is gone, but “No Record” must not appear either, since
  // nobody knows yet whether the patient exists.
  await expect(page.getByText(/results were found|No Record/)).toHaveCount(0);
  await press(page, 'SEARCH');
  await expect(page.getByText('16 results were found against 9000000300')).toBeVisible();
  // The 16 results fill one page of 10 and leave 6 for the second. With 20 rows per page they all
  // fit on one.
  await expect(cards(page)).toHaveCount(10);
  await press(page, 'Page 2');
  await expect(cards(page)).toHaveCount(6);
  await press(page, 'Rows per page 10');
  await press(page, '20');
  await expect(cards(page)).toHaveCount(16);

  await find(page, '91270044001101');
  await expect(page.getByText('RADHA KADAM')).toBeVisible();
  // A 404 is the server's way of saying that nobody was found, so unlike the 500 above it leads to
  // the empty result and not to an alert.
  await answerNext(page, { path: lookUp, status: 404, body: { error: { message: 'Nobody' } } });
  await find(page, '1');
  await expect(page.getByText('No Record(s) found')).toBeVisible();
});

test('a capture and the copied text open the registration, even after failures', async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await start(page, 'asha');
  await find(page, 'P27222221');
  // The rules come as a list, so an object can't be read even with status 200. The card must stay
  // usable for the next press.
  await answerNext(page, { path: rules, status: 200, body: {} });
  await press(page, button(page, /^VERIFY/));
  await dismiss(page, 'could not be read');
  await press(page, button(page, /^VERIFY/));

  await answerNext(page, { path: `${proof}/init`, status: 500, body: '' });
  await press(page, page.getByRole('radio', { name: 'IRIS Scan' }));
  await consent(page);
  await dismiss(page, noAnswer);
  await answerNext(page, { path: '/sandbox/capture', body: { status: 'FAILED', message: '' } });
  await press(page, page.getByRole('radio', { name: 'Finger Print' }));
  // The first authentication did not start, so the box for the consent is still ticked.
  await press(page, 'ALLOW');
  await skipTo(page, page.getByText('Caputure Failed'));
  await press(page, page.getByRole('radio', { name: 'Face Auth' }));
  // The authentication had started before the capture failed, so the consent has to be given
  // again.
  await consent(page);
  await skipTo(page, page.getByText('Captured Face Auth successfully'));

  const copy = page.getByLabel('Captcha');
  // The height of the sheet changes only now. The field must stay in view until the person scrolls.
  await page.setViewportSize({ width: 360, height: 600 });
  await settle(page);
  await expect(copy).toBeInViewport({ ratio: 1 });
  const name = page.getByRole('dialog').getByText('RAMESH TUKARAM JADHAV');
  // The wheel acts on whatever is under the mouse, so the mouse first has to be over the sheet.
  // Scrolling up then brings the name back into view.
  await copy.hover();
  await page.mouse.wheel(0, -500);
  await expect(name).toBeInViewport({ ratio: 1 });
  // Now that the person has scrolled, a new height must not pull the sheet back down to the field.
  await page.setViewportSize({ width: 360, height: 640 });
  await settle(page);
  await expect(name).toBeInViewport({ ratio: 1 });

  await answerNext(page, { path: `${proof}/validate`, status: 500, body: '' });
  // Filling in the full text sends the proof by itself, with no button to press. That request is
  // the one that fails here.
  await copy.fill(await codeFor(page, 'text to copy'));
  await dismiss(page, noAnswer);
  // The failed proof can't be sent a second time. The person verifies again, with a new consent, a
  // new capture and a new text to copy.
  await press(page, 'Verify');
  await consent(page);
  await skipTo(page, page.getByText('Captured Face Auth successfully'));
  const text = await codeFor(page, 'text to copy');
  const hint = page.getByText('Capital and small letters count');
  // The hint is for a text that differs only slightly. If the text were “aBcD”, then “BcD” would
  // get no hint, but “abcd” would, and so would “aBcD” with a space after it. None of them may
  // open the registration.
  await copy.fill(text.slice(1));
  await expect(hint).toBeHidden();
  await copy.fill(text.toLowerCase());
  await expect(hint).toBeInViewport({ ratio: 1 });
  await copy.fill(`${text} `);
  await expect(hint).toBeVisible();
  await expect(title(page)).toHaveCount(1);
  await copy.fill(text);
  await expectRegistration(page);
});

test('with an objection and no Aadhaar number, a clerk cannot register a patient', async ({
  page,
}) => {
  await start(page, 'asha');
  await find(page, '9000000001');
  await answerNext(page, { path: rules, status: 200, body: [{ message: 'Treated last week' }] });
  await press(page, 'REGISTER, AARAV RAMESH JADHAV');
  await press(page, 'Yes');
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByText('Treated last week')).toBeVisible();
  await expect(sheet.getByText('There is no Aadhaar number on record')).toBeVisible();
  await expect(sheet.getByText(/^A medical superintendent can go on/)).toBeVisible();
  // The button is missing altogether for a clerk, and is not just disabled.
  await expect(button(page, 'PROCEED')).toHaveCount(0);
  await press(page, 'CLOSE');
  // The objection was set up for one answer only. This time the rules raise none, so the
  // registration opens without the question or the sheet.
  await press(page, 'REGISTER, AARAV RAMESH JADHAV');
  await expectRegistration(page);
});

test('a superintendent can register a patient in spite of two objections', async ({ page }) => {
  // The superintendent has accepted the objections before the sheet opens. On a small phone, the sheet must show the
  // name of the patient and the ways to prove who they are.
  await page.setViewportSize({ width: 360, height: 640 });
  await start(page, 'dr.bhaskar');
  await find(page, '91270044001101');
  // The app knows no agency for this user, so the request has no field for it.
  expect((await requestsTo(page, lookUp)).at(-1)?.body).toEqual({ id: '91270044001101' });
  await press(page, button(page, /^VERIFY/));
  // “No” must lead nowhere: no sheet opens, and the card can be pressed again.
  await press(page, 'No');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(page, button(page, /^VERIFY/));
  await press(page, 'Yes');
  const sheet = page.getByRole('dialog');
  // Both objections must be shown, in this order and with nothing but white space between them.
  await expect(sheet).toContainText(
    /admitted to a hospital already\s*The family's cover is used up/,
  );
  await expect(sheet.getByText('RADHA KADAM')).toBeInViewport({ ratio: 1 });
  await expect(sheet.getByRole('radio', { name: 'Face Auth' })).toBeInViewport({ ratio: 1 });
  // The superintendent has to tick the box first. After that the registration opens without any
  // capture, though the ways to prove the patient's identity are on offer.
  await expect(button(page, 'PROCEED')).toBeDisabled();
  await press(page, sheet.getByRole('checkbox'));
  await press(page, 'PROCEED');
  await expectRegistration(page);
});
