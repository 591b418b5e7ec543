/*
 * Drives the lists of cases in a browser as a clerk and as a payer: paging, filtering, opening,
 * cancelling and recovering from failed requests. Each test signs in, opens a screen by its route
 * and finds its way by labels and visible text, so a changed label breaks a test as much as
 * changed behaviour does. The steps inside a test build on each other: a status, page or
 * cancellation from an early step decides the counts expected later. Those counts and names belong
 * to the sandbox's data and must change along with it.
 */
import { expect, type Page, test } from '@playwright/test';
import dayjs from 'dayjs';
import {
  answerNext,
  button,
  dismiss,
  open,
  press,
  pressTwice,
  requestsTo,
  signInAs,
  skipTo,
} from './steps';

const counts = '/provider/provider/V2/beneficiary/count';
const list = '/provider/provider/V3/beneficiary/list';

/**
 * Cards are counted by their Details buttons, so this locator must not be narrowed to one match.
 */
const cards = (page: Page) => button(page, /^Details, /);
/**
 * The chosen status and its count follow the prefix in this button, so the pattern fixes only the
 * start of the name.
 */
const field = (page: Page) => button(page, /^Patient Status, /);

async function openList(page: Page, route: string, who = 'asha'): Promise<void> {
  await signInAs(page, who);
  await open(page, route);
}

async function choose(page: Page, status: string): Promise<void> {
  await field(page).tap();
  await press(page, status);
}

test('a clerk finds a case on the second page, opens one, and cancels another', async ({
  page,
  context,
}) => {
  await openList(page, 'DashboardScreenPro');
  await skipTo(page, button(page, '12 Preauthorization to be Submitted'));
  await skipTo(page, button(page, 'Open, Ashok Mohite'));
  await expect(page.getByText('₹45,000.00')).toBeVisible();
  // The button of the first case must be in view, on small phones too.
  await page.setViewportSize({ width: 360, height: 640 });
  await expect(button(page, 'Open, Ashok Mohite')).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 360, height: 800 });
  // A tap on a text of the card must also open and close the card.
  const { x = 0, y = 0 } = (await page.getByText('Program ID: ').first().boundingBox()) ?? {};
  // The first card starts open, so the first tap must close it and the second must open it again.
  // The 8 pixels move the tap from the corner of the text's box to its inside.
  for (const isOpen of ['false', 'true']) {
    await page.touchscreen.tap(x + 8, y + 8);
    await expect(cards(page).first()).toHaveAttribute('aria-expanded', isOpen);
  }

  // Twelve cases at ten per page leave two for page 2. At 30 per page all twelve fit on one page,
  // so the list must go back to page 1, whose button is then disabled.
  await press(page, 'Page 2');
  await expect(cards(page)).toHaveCount(2);
  await press(page, 'Family per page 10');
  await press(page, '30');
  await expect(button(page, 'Page 1')).toBeDisabled();
  await expect(button(page, 'Details, Ashok Mohite')).toBeVisible();

  await choose(page, 'Preauthorization Queried(3)');
  await press(page, button(page, 'Open, Onkar Mane'));
  await expect(page.getByText(/^Pre-Authorization Queried/)).toBeVisible();
  await press(page, button(page, 'Back'));
  // Coming back from a case must keep the chosen status.
  await expect(field(page)).toContainText('Preauthorization Queried(3)');

  await press(page, button(page, /^3 Preauthorization Pending/));
  const cancel = button(page, /^Cancel, /);
  // The name is read before the cancellation, because the card is gone afterwards. `getAttribute`
  // fails if several buttons match, so just one of the three pending cases may offer Cancel.
  const name = (await cancel.getAttribute('aria-label'))?.replace('Cancel, ', '') ?? '';
  await press(page, cancel);
  await page.getByRole('button', { name: /^Select Reason/ }).tap();
  const [reasons] = await requestsTo(page, '/payer/hbp/reasonslist');
  expect(reasons?.body).toMatchObject({ process: 'PREAUTH', action: 'Cancel', userrole: 'RUVER' });
  await press(page, 'Treatment no longer needed');
  await page.getByLabel('Remarks').fill('Went home');
  await pressTwice(page, button(page, 'CANCEL PRE-AUTH'));
  await skipTo(page, button(page, '2 Cases Submitted for Pre-Authorization'));
  // The field has left the pending status, so the two remaining cases must be chosen again below.
  // Its 12 is unchanged, because the cancelled case was one of the three pending ones.
  await expect(field(page)).toContainText('Preauthorization to be Submitted(12)');
  await press(page, button(page, '2 Cases Submitted for Pre-Authorization'));
  await expect(cards(page)).toHaveCount(2);
  await expect(button(page, `Details, ${name}`)).toHaveCount(0);

  // A browser loads the code of a screen when it is first opened. Without a connection, this fails.
  await context.setOffline(true);
  await press(page, 'REGISTER NEW PATIENT');
  // The connection returns before the message is dismissed, and the screen must then appear
  // without a second press.
  await context.setOffline(false);
  await dismiss(page, 'Oops!, It seems your device not connected to internet');
  await expect(button(page, 'REGISTER NEW PATIENT')).toHaveCount(0);
  await expect(page.getByRole('heading', { name: 'Search Beneficiary' })).toBeVisible();
});

test('a case without a wallet can be cancelled, but not opened', async ({ page }) => {
  await openList(page, 'Discharge');
  await skipTo(page, cards(page).first());
  await press(page, button(page, 'Details, Sahebrao Yadav'));
  await expect(page.getByText('Wallet Bal.: ₹ 0.00')).toBeVisible();
  // The pattern covers the whole page, so this also fails if another card can be opened.
  await expect(button(page, /^Open, /)).toHaveCount(0);
  await expect(button(page, 'Cancel, Sahebrao Yadav')).toBeVisible();
  await press(page, 'Page 2');
  await expect(cards(page)).not.toHaveCount(0);
});

test('a payer filters the tracked cases by a text or by days, and cannot change them', async ({
  page,
}) => {
  await openList(page, 'TrackClaim', 'nilesh');
  // A locator is evaluated again at each use, so this one follows the text through all filters
  // below.
  const found = page.getByText(/results were found/);
  await skipTo(page, found);
  await expect(found).toHaveText('10 results were found');
  await expect(button(page, /^(Open|Cancel), /)).toHaveCount(0);

  const search = page.getByLabel('Search by Name, Registration ID, Program ID');
  await search.fill('salunkhe');
  await expect(found).toHaveText('4 results were found against salunkhe');
  await expect(cards(page)).toHaveCount(4);

  await press(page, 'Filter');
  await page.getByRole('button', { name: 'From, ' }).tap();
  // Without `exact`, the name would match as a part of others: "1 March 2026" is also in "11 March
  // 2026".
  await page.getByRole('button', { name: dayjs().format('D MMMM YYYY'), exact: true }).tap();
  await press(page, 'CLOSE');
  // The sandbox registers its first case three hours ago, and each further one seven hours earlier. These are the
  // places of the ten cases on this page, of which only today's are counted.
  const today = [0, 3, 4, 5, 6, 7, 8, 9, 10, 11].filter((place) =>
    dayjs()
      .subtract(place * 7 + 3, 'hour')
      .isSame(dayjs(), 'day'),
  );
  // Place 0 lies 3 hours back and place 3 already 24, so on a normal day the count is 1 from 03:00
  // on and 0 before. `toHaveText` compares the whole text, so this also proves that "against
  // salunkhe" is gone.
  await expect(found).toHaveText(`${today.length} results were found`);

  await search.fill('');
  await press(page, 'Page 2');
  // The number counts the cases of the shown page, not of the whole list: ten on page 1, two here.
  await expect(found).toHaveText('2 results were found');
  await search.fill('nobody');
  await expect(page.getByText('None of the cases on this page matches.')).toBeVisible();
  // A text that matches nothing must not lock the user in on page 2.
  await expect(button(page, /^Page 1$/)).toBeEnabled();
  await choose(page, 'Claims to be Submitted(12)');
  await expect(found).toHaveText('10 results were found');
  // The typed text stays in the field after a change of status, though the ten results show that
  // it is not applied to the new list.
  await expect(search).toHaveValue('nobody');
});

test('a list that did not load is not shown as an empty one, and can be loaded again', async ({
  page,
}) => {
  const again = button(page, 'Try again');
  const nothing = page.getByText('No Record(s) found');
  // Expects a failed load: first the message, then the notice in place of the list, and never the
  // text for an empty list.
  const lost = async (message: string): Promise<void> => {
    await dismiss(page, message, 'Ok');
    await expect(page.getByText('This list could not be loaded.')).toBeVisible();
    await expect(nothing).toHaveCount(0);
  };
  await signInAs(page, 'asha');
  // Both answers are prepared before the screen sends its requests. The first load ends at the
  // failed counts, so the unreadable list is met by the first retry, and the second retry
  // succeeds.
  await answerNext(page, { path: counts, status: 500, body: '' });
  await answerNext(page, { path: list, body: '<html></html>' });
  await open(page, 'DashboardScreenPro');
  await skipTo(page, page.getByRole('alertdialog'));
  await lost('Server is not responding');
  await press(page, again);
  await lost('could not be read');
  await press(page, again);
  await expect(cards(page).first()).toBeVisible();
  await expect(again).toHaveCount(0);

  await answerNext(page, { path: '/payer/hbp/reasonslist', drop: true });
  await press(page, button(page, 'Cancel, Ashok Mohite'));
  await dismiss(page, 'Server is not responding', 'Ok');
  // Without its reasons the dialog must not stay open. The next press starts again and gets them.
  await expect(page.getByText('Cancel Registration')).toHaveCount(0);
  await press(page, button(page, 'Cancel, Ashok Mohite'));
  await page.getByRole('button', { name: /^Select Reason/ }).tap();
  await press(page, 'Registered twice');
  await page.getByLabel('Remarks').fill('Twice');
  // Set just before the last press, so that it hits the loading of counts after the cancellation
  // and no earlier one.
  await answerNext(page, { path: counts, status: 500, body: '' });
  await press(page, 'CANCEL REGISTRATION');
  // The new counts did not load, but the case is cancelled all the same.
  await skipTo(page, page.getByRole('alertdialog'));
  await lost('Server is not responding');
  await expect(button(page, 'Details, Ashok Mohite')).toHaveCount(0);
  await press(page, again);
  // The retry brings the new count: 12 less the cancelled case.
  await expect(button(page, '11 Preauthorization to be Submitted')).toBeVisible();

  await answerNext(page, { path: list, status: 500, body: '' });
  await press(page, 'Page 2');
  await lost('Server is not responding');
  // The page buttons must still work when the page itself did not load.
  await press(page, 'Previous page');
  await expect(cards(page).first()).toBeVisible();

  const error = { code: 401, message: 'Your session is over' };
  // Unlike the 500 above, a 401 shows the message from its body and leads away from the list.
  await answerNext(page, { path: list, status: 401, body: { error } });
  await press(page, 'Page 2');
  await dismiss(page, 'Your session is over', 'Ok');
  await skipTo(page, button(page, 'Verify'));
});
