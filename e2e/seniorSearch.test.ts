/*
 * Walks an operator through the search for senior citizens: finding a family by Aadhaar number,
 * saving a card, and enrolling a person who is on no list. The tests share one number that leads
 * to a family, and the two paths at which they spoil an answer or count requests. A spoiled answer
 * is arranged before the tap that sends the request, and the tests then check what the operator
 * can still do.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from '@playwright/test';
import { PDFDocument } from 'pdf-lib';
import { captcha, search, start } from './search';
import { field, find, openSearch } from './seniors';
import { answerNext, button, dismiss, press, pressForTab, requestsTo, skipTo } from './steps';

const searchPath = '/sourcekwyxsearch/ben/source/nameSearch/yexa/v2';
const cardPath = '/downloadcard/v2/cards/download';
const shankar = '162470288706';
const toEnrol = 'Click here for Enrollment of 70 years or more';

test('an operator finds a senior citizen and saves their card', async ({ page }) => {
  await start(page, 'meena');
  await press(page, toEnrol);
  await skipTo(page, captcha(page));
  await find(page, shankar);
  await expect(page.getByText('1 Family found')).toBeInViewport();
  await expect(field(page, 'Family ID')).toHaveValue('270451887001');

  // The pattern needs both words in this order, so another state of the same member would not
  // match.
  await expect(button(page, /^Sumati .*Enrolled.*Pending/)).toBeDisabled();
  await press(page, button(page, /^Indu /));
  await dismiss(page, 'Your card is getting processed');
  await press(page, button(page, /^Madhu /));
  await skipTo(page, page.getByRole('heading', { name: 'MADHU DESHPANDE' }));
  await expect(button(page, 'DOWNLOAD')).toBeHidden();
  await press(page, 'Back');

  await press(page, button(page, /^Shankar .*Enrolled.*Approved/));
  // Without exact, the name would match as a substring, and an image named 10 would do as well.
  await skipTo(page, page.getByRole('img', { name: '1', exact: true }));
  // The wait starts before the tap and is awaited after it, so that a download that begins at once
  // is not missed.
  const download = page.waitForEvent('download');
  await press(page, 'DOWNLOAD');
  const pdf = await PDFDocument.load(readFileSync(await (await download).path()));
  expect(pdf.getTitle()).toBe('REVOZ card P27288706');
  await pressForTab(page, 'Okay');
});

test('a card that did not load can be loaded again', async ({ page }) => {
  await openSearch(page);
  await find(page, shankar);
  // Only one answer fails, so the tap on Try again below gets the ordinary one.
  await answerNext(page, { path: cardPath, status: 500 });
  await press(page, button(page, /^Shankar /));
  await dismiss(page, 'Server is not responding');
  await expect(page.getByText('The card download has failed.')).toBeVisible();
  await press(page, 'Try again');
  await skipTo(page, button(page, 'DOWNLOAD'));
});

test('a person on no list can be enrolled as new, but only after a server has answered', async ({
  page,
}) => {
  await openSearch(page);
  // This number differs only in its last digit from the one searched for below, so its length
  // can't be the reason for the refusal.
  await field(page, 'Aadhaar Number').fill('178470347903');
  await expect(page.getByText('Please enter a valid Aadhaar number.')).toBeVisible();
  await expect(button(page, 'Search')).toBeDisabled();

  await answerNext(page, { path: searchPath, drop: true });
  await find(page, '178470347902');
  await dismiss(page, 'Server is not responding');
  await expect(button(page, toEnrol)).toBeHidden();

  // A refusal may mean that nobody was found, or something else. The app can't tell, so it asks the operator.
  await captcha(page).fill('WRONG');
  await press(page, 'Search');
  await dismiss(page, 'The captcha is wrong');
  await expect(page.getByText('The captcha is wrong')).toBeInViewport();
  await expect(captcha(page)).toBeInViewport();
  await press(page, toEnrol);
  await dismiss(page, 'The captcha is wrong', 'Cancel');
  // Cancel must not count as consent: the same tap has to ask again, and the search only closes
  // after Proceed.
  await press(page, toEnrol);
  await dismiss(page, 'Enrol as new all the same?', 'Proceed');
  await expect(button(page, 'Search')).toBeHidden();
  await press(page, page.getByRole('button', { name: 'Back' }));

  await search(page);
  await expect(page.getByText('No Record(s) found.')).toBeInViewport();
  // The three are the dropped request, the one with the wrong captcha and the last search.
  expect(await requestsTo(page, searchPath)).toHaveLength(3);
  await press(page, toEnrol);
  await expect(button(page, 'Search')).toBeHidden();
});
