/*
 * Browser tests of the enrolment of senior citizens who are already on a list. The way is the same
 * in each: find the person, prove the identity, close the message about eligibility, fill in the
 * form and submit. The tests leave this way at different points, through missing data, failed
 * requests, a refusal by the server or an age that is too low. Several buttons are pressed twice
 * on purpose, because the second press could hit the screen that appears underneath.
 */
import { expect, type Page, test } from '@playwright/test';
import { fillDetails, typeCode } from './exchange';
import { captcha, choose, search, start } from './search';
import { field, find, openSearch, prove } from './seniors';
import { answerNext, button, dismiss, press, pressTwice, skipTo } from './steps';

/**
 * This is asked for once the identity is proved. The second test drops the answer right before
 * prove.
 */
const eligibility = '/enrolmentkwyx/kwyx/checkVsEligibility';
const save = '/enrolmentkwyx/kwyx/save/family/v3/enrolmentDetails';

const toSearch = 'Click here for Enrollment of 70 years or more';

/** Opens the search from the dashboard. If a second press closed the search too, the dashboard would show. */
async function openFromDashboard(page: Page): Promise<void> {
  await start(page, 'meena');
  await press(page, toSearch);
  await skipTo(page, captcha(page));
}

/** Closes the message that the person is eligible, and fills in the form until it can be sent. */
async function accept(page: Page): Promise<void> {
  await expect(page.getByText('You are eligible for REVOZ 70 years or more Scheme')).toBeVisible();
  await press(page, 'Okay');
  await choose(page, { Category: 'General' });
  await fillDetails(page);
}

test('a senior citizen is enrolled after the operator has added what the record lacks', async ({
  page,
}) => {
  await openFromDashboard(page);
  await find(page, '171470322008');
  await press(page, button(page, /^Vithal .*Not Enrolled/));
  await expect(page.getByText('- Please select Relation.')).toBeVisible();
  // The first name breaks the rule about special characters. The message must show as soon as the
  // text is in the field, without a press on any button.
  await field(page, 'Father/Guardian Name').fill('Govind & Kulkarni');
  await expect(page.getByText('&, * and % characters are not allowed')).toBeVisible();
  await field(page, 'Father/Guardian Name').fill('Govind Kulkarni');
  await choose(page, { 'Relation with family head': 'SELF' });
  await prove(page);
  await accept(page);
  await expect(page.getByText('e-KYC done by VITHAL KULKARNI')).toBeVisible();
  await expect(page.getByText('100.00 %')).toBeVisible();

  await press(page, 'Verify');
  await typeCode(page, 'Enter Mobile OTP', 'mobile number');
  await dismiss(page, 'Your Mobile number verified sucessfully', 'Ok');
  await press(page, 'Submit');
  await expect(page.getByText('Please download the Miravel card after sometime')).toBeVisible();
  // The first press closes the message and returns to the search. The second must not close the
  // search as well, since the next step needs its captcha.
  await pressTwice(page, button(page, 'Okay'));

  await search(page, 'Proceed');
  // Before the enrolment the same entry read “Not Enrolled”. The word Approved in the pattern
  // keeps that state from matching.
  await press(page, button(page, /^Vithal .*Enrolled.*Approved/));
  await skipTo(page, page.getByRole('heading', { name: 'VITHAL KULKARNI' }));
});

test('a list or an answer that did not load can be loaded again', async ({ page }) => {
  await openSearch(page);
  await find(page, '175470336806');
  // Set before the person is opened, because the form loads the list of relations when it appears.
  await answerNext(page, { path: '/configkwyx/kwyx/getRelations/mob', status: 500 });
  await press(page, button(page, /^Kashibai /));
  await dismiss(page, 'Server is not responding');
  // The name comes from the person's record, so it must show even while the list of relations is
  // missing.
  await expect(field(page, 'Member Name')).toHaveValue('KASHIBAI KULKARNI');
  await press(page, 'Try again');
  // Kashibai's record has a relation that is not in the list, so it has to be chosen.
  await choose(page, { 'Relation with family head': 'SISTER' });
  await answerNext(page, { path: eligibility, drop: true });
  await prove(page);
  await dismiss(page, 'Server is not responding');
  await press(page, 'Try again');
  await accept(page);
});

test('a rejected request stays, and can be corrected and sent again', async ({ page }) => {
  await openFromDashboard(page);
  await find(page, '174470333103');
  await press(page, button(page, /^Vaishali /));
  await prove(page);
  await accept(page);
  await press(page, page.getByRole('radio', { name: 'No' }));
  await answerNext(page, { path: save, status: 500 });
  await press(page, 'Submit');
  await dismiss(page, 'Server is not responding');
  // An answer that can be read but says nothing is a failure too. The form must open again
  // afterwards with its category kept.
  await answerNext(page, { path: save, body: {} });
  await press(page, 'Submit');
  await press(page, 'Okay');
  await expect(button(page, /^Category, General/)).toBeEnabled();
  // No answer is prepared this time, so the refusal is the server's own: the names don't agree.
  await press(page, 'Submit');
  const refusal = page.getByText('Yamuna Kulkarni is not VAISHALI MORE');
  await expect(refusal).toBeVisible();
  await press(page, 'Okay');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The reason must stay readable on the form after its dialog is closed, so that the operator can
  // correct the entry.
  await expect(refusal).toBeInViewport();
  await choose(page, { Category: 'Scheduled Caste' });
  await expect(button(page, 'Submit')).toBeEnabled();

  // Two presses on Cancel may bring up just the question whether to leave. The second must not
  // answer it.
  await pressTwice(page, button(page, 'Cancel'));
  await dismiss(page, 'The e-KYC and all that was filled in will be lost', 'Leave');
  await expect(page.getByText('Please enter Captcha')).toBeVisible();
});

test('a person who is too young gets back to the search, even by pressing twice', async ({
  page,
}) => {
  await start(page, 'meena');
  const way = button(page, toSearch);
  await expect(way).toBeInViewport({ ratio: 1 });
  // The picture of the button must open the search too, not only its text.
  await way.tap({ position: { x: 40, y: 40 } });
  await skipTo(page, captcha(page));
  await find(page, '176470340502');
  await press(page, button(page, /^Bhaskar /));
  await prove(page);
  await expect(page.getByText('You are not eligible for REVOZ')).toBeVisible();
  // One press returns to the list. The other must not go further back, so the entry, still not
  // enrolled, has to show.
  await pressTwice(page, button(page, 'Cancel'));
  await expect(button(page, /^Bhaskar .*Not Enrolled/)).toBeVisible();
});
