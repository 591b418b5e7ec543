/*
 * Browser tests of the family search: by number, by name, by area and by a beneficiary for their
 * own family, plus the ways in which it can fail. A test starts on the search screen, fills in the
 * pickers and the captcha, and then works with the families that were found. Opening a member asks
 * for the flags first, so the tests count or hold back that request to see what two quick presses
 * do. The lists of sent requests show that a page was asked for just as often as intended.
 */
import { expect, type Page, test } from '@playwright/test';
import { begin, proveByCodes } from './exchange';
import { captcha, choose, findFamily, satara, search, start } from './search';
import {
  answerNext,
  button,
  codeFor,
  dismiss,
  holdNext,
  press,
  requestsTo,
  skipTo,
  tapPast,
} from './steps';

const searchPath = '/sourcekwyxsearch/ben/source/nameSearch/mob1';
/**
 * Pressing a member's button calls this path before the tab opens, which makes it the place to
 * delay an opening.
 */
const flagsPath = '/configkwyx/kwyx/v2/get/source/config/properties';
const captchaPath = '/sourcekwyxsearch/ben/source/generateCaptcha_mob';

/** The heading of the tab that opens with a member. */
const tab = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('an operator finds a family by its number, and two presses open a member only once', async ({
  page,
}) => {
  await start(page, 'meena');
  await findFamily(page, '270411883214');
  await expect(page.getByText('1 Family found')).toBeInViewport();
  await button(page, 'Download Card, Ramesh Tukaram Jadhav').dblclick();
  await skipTo(page, tab(page, 'Download Card'));
  await press(page, 'Back');
  await expect(page.getByText('1 Family found')).toBeVisible();
  await press(page, button(page, 'Download Card, Ramesh Tukaram Jadhav'));
  await expect(tab(page, 'Download Card')).toBeVisible();
  // One request in all, although the button was pressed three times and the tab was opened twice.
  expect(await requestsTo(page, flagsPath)).toHaveLength(1);
});

test('on a slow network, the member whose button was pressed last opens, and no other', async ({
  page,
}) => {
  await start(page, 'meena');
  await findFamily(page, '270411884560');
  // The first answer is held while a whole new search is made. When it arrives at last, Vithal is
  // no longer on the screen, and his tab must not open over the new result.
  const first = await holdNext(page, flagsPath);
  await button(page, 'Download Card, Vithal').tap();
  await first.answered();
  await page.getByRole('textbox', { name: 'Family ID' }).fill('270411883214');
  await captcha(page).fill(await codeFor(page, 'captcha'));
  await button(page, 'Search').last().tap();
  await expect(button(page, 'Link Aadhaar, Aarav')).toBeVisible();
  first.letThrough();

  const second = await holdNext(page, flagsPath);
  await button(page, 'Link Aadhaar, Aarav').tap();
  await second.answered();
  // Savita is pressed while Aarav's opening still waits. Only her tab may follow, and one Back
  // must lead straight to the result, with no second tab in between.
  await button(page, 'Do e-KYC, Savita').tap();
  second.letThrough();
  await skipTo(page, tab(page, 'e-KYC'));
  await press(page, 'Back');
  await expect(page.getByText('1 Family found')).toBeVisible();
});

test('a search by name finds several pages of families, and each page needs a new captcha', async ({
  page,
}) => {
  await start(page, 'meena');
  await choose(page, { ...satara, 'Search By': 'Name', District: 'Satara' });
  await page.getByRole('textbox', { name: 'Name' }).fill('patil');
  await choose(page, { Gender: 'Male' });
  await search(page);
  await expect(page.getByText('11 Families found')).toBeVisible();

  // These buttons must be wide, because a tap on the wrong page costs another captcha.
  for (const place of ['Previous page', 'Page 2', 'Page 4', 'Next page']) {
    // If the button has no box on the screen, the value is undefined and the check fails as well.
    expect((await button(page, place).boundingBox())?.width).toBeGreaterThanOrEqual(44);
  }
  await press(page, 'Page 2');
  // Giving up the captcha must leave the first page of families in place. It also sends no search,
  // as the list of requests below shows.
  await tapPast(page, 'Cancel');
  await expect(page.getByText('Suresh Patil')).toBeVisible();
  await press(page, 'Page 2');
  await search(page, 'Proceed');
  await expect(page.getByText('Chetan Patil')).toBeVisible();
  await press(page, 'Collapse All');
  await expect(page.getByText('Chetan Patil')).toBeHidden();

  await button(page, 'Family per page 3').tap();
  await press(page, '10');
  await search(page, 'Proceed');
  await expect(button(page, /^Family ID: /)).toHaveCount(10);
  const sent = await requestsTo(page, searchPath);
  // Pages count from zero, so Page 2 is sent as 1. Changing the size to 10 starts again at page 0.
  // Object() turns a missing body into an empty object, so that the comparison fails instead of
  // the access.
  expect(sent.map(({ body }) => [Object(body).pagenumber, Object(body).pagesize])).toEqual([
    [0, 3],
    [1, 3],
    [0, 10],
  ]);

  await choose(page, { 'Sub-Scheme': 'REVOZ Shahari' });
  // The old result doesn't fit the changed picker any more and has to go at once, before a new
  // search.
  await expect(page.getByText('11 Families found')).toBeHidden();
});

test('a search by area finds the families of a village or of a ward', async ({ page }) => {
  await start(page, 'meena');
  await choose(page, { ...satara, 'Search By': 'Rural', District: 'Satara' });
  await choose(page, { 'Sub-District': 'Koregaon', Village: 'Pimpode' });
  await search(page);
  await expect(page.getByText('Savita Ramesh Jadhav')).toBeVisible();
  // The search by area starts over with the other sub-scheme, so the kind of search and the
  // district are chosen again before the town and the ward.
  await choose(page, { 'Sub-Scheme': 'REVOZ Shahari', 'Search By': 'Urban', District: 'Satara' });
  await choose(page, { 'City/Town': 'Satara City', Ward: 'Godoli' });
  await search(page);
  await expect(page.getByText('Yusuf Momin')).toBeVisible();
});

test('a beneficiary who has proved the identity of one member can act for the whole family', async ({
  page,
}) => {
  await start(page, '9000000001');
  await findFamily(page, '270411883214');
  await press(page, button(page, 'Link Aadhaar, Aarav'));
  await dismiss(page, 'For Unidentified users, you cannot authenticate via beneficiary login');
  await press(page, button(page, 'Do e-KYC, Savita'));
  // The failure is set before begin, which sends this request. The consent and the proof are then
  // done once more from the start.
  await answerNext(page, { path: '/authService/v2/auth/aadhaar/init', status: 500, body: '' });
  await begin(page, 'Aadhaar OTP');
  await dismiss(page, 'Server is not responding, please try after some time');
  // The person has to consent again here, because the first consent does not stay ticked.
  await proveByCodes(page);
  await skipTo(page, tab(page, 'e-KYC'));
  await press(page, 'Back');
  // Savita proved her identity, not Ramesh, yet his card opens without another proof.
  await press(page, button(page, 'Download Card, Ramesh'));
  await expect(tab(page, 'Download Card')).toBeVisible();
});

test('a failure shows an alert, and the search can be made again', async ({ page, context }) => {
  await start(page, 'meena');
  await findFamily(page, '270411883214');
  await captcha(page).pressSequentially('WRONG12');
  await expect(captcha(page)).toHaveValue('WRONG12');
  // After a wrong captcha the page fetches a new picture. This empty answer spoils that request,
  // so two alerts follow each other: one for the captcha and one for the picture.
  await answerNext(page, { path: captchaPath, body: {} });
  await press(page, 'Search');
  await dismiss(page, 'The captcha is wrong');
  await dismiss(page, "The server's answer could not be read");
  // A wrong captcha must not look like a search that found nobody.
  await expect(page.getByText('No Record(s) found')).toBeHidden();
  await captcha(page).fill('ABC123');
  // There is no picture to copy from, so even a filled field must not allow a search.
  await expect(button(page, 'Search').last()).toBeDisabled();
  await expect(page.getByText('Get a new picture')).toBeVisible();
  await press(page, 'Captcha: Reset');

  await captcha(page).fill(await codeFor(page, 'captcha'));
  await context.setOffline(true);
  await press(page, 'Search');
  await dismiss(page, 'Sorry, It seems your device not connected to internet');
  await context.setOffline(false);
  await answerNext(page, { path: searchPath, status: 500, body: '' });
  // The captcha isn't filled in again. The attempt without a connection must have left it in the
  // field.
  await press(page, 'Search');
  await dismiss(page, 'Server is not responding, please try after some time');
  await search(page);
  await expect(page.getByText('1 Family found')).toBeVisible();

  // Ends the session on the server without telling the page, which finds out with its next
  // request.
  await page.request.post('/sandbox/expire');
  await press(page, button(page, 'Do e-KYC, Savita'));
  await dismiss(page, 'Your session has expired');
  await skipTo(page, page.getByText('Current App Version'));
});
