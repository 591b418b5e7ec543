/*
 * The tests choose a scheme in the first step of a new enrolment and work with the list of
 * families that this loads. They turn pages, save the list as a file, give a member a card, and
 * recover from answers that fail or hold nothing. The choice of the scheme sends the search, so a
 * failing answer has to be queued before it.
 */
import { expect, type Page, test } from '@playwright/test';
import { fillDetails, proveByCodes } from './exchange';
import { choose } from './search';
import {
  answerNext,
  button,
  dismiss,
  open,
  press,
  pressForTab,
  requestsTo,
  signInAs,
  skipTo,
} from './steps';

const searchPath = '/sourcekwyxsearch/ben/source/nameSearch/mob';
const filePath = '/sourcekwyxsearch/excel/download/nameSearch/mob';

/** Opens the enrolment of a new family. Its first step searches for the families that the scheme already has. */
async function start(page: Page): Promise<void> {
  await signInAs(page, 'meena');
  await open(page, 'Home', { refreshSearch: true });
  await skipTo(page, button(page, /^Scheme, /));
}

test('the enrolment of a family lists the families that the scheme has, and can save the list', async ({
  page,
}) => {
  await start(page);
  await choose(page, { Scheme: 'REVOZ Gramin' });
  await skipTo(page, page.getByText(/^\d+ Families found$/));
  await expect(button(page, /^Family ID: /)).toHaveCount(3);
  await button(page, 'Family per page 3').tap();
  await press(page, '10');
  await press(page, 'Page 2');
  await expect(page.getByText('Eknath Patil')).toBeVisible();
  const sent = await requestsTo(page, searchPath);
  // Pages are counted from 0, so “Page 2” asks for number 1. Another page size starts again at
  // page 0. `Object` lets the fields be read from a body of unknown type, even from null.
  expect(sent.map(({ body }) => [Object(body).pagenumber, Object(body).pagesize])).toEqual([
    [0, 3],
    [0, 10],
    [1, 10],
  ]);

  const saved = page.waitForEvent('download');
  await press(page, 'Download as spreadsheet');
  expect((await saved).suggestedFilename()).toBe('families.csv');
  await (await pressForTab(page, 'Download as PDF')).close();

  await choose(page, { Scheme: 'REVOZ Shahari' });
  // Families of the former scheme must not remain under the new one.
  await expect(page.getByText(/Families found/)).toBeHidden();
  await expect(page.getByText('Eknath Patil')).toBeHidden();
});

test('a member who gets a card from the list has it when the list shows again', async ({
  page,
}) => {
  await start(page);
  await choose(page, { Scheme: 'REVOZ Gramin' });
  await press(page, button(page, 'Do e-KYC, Savita Ramesh Jadhav'));
  await proveByCodes(page);
  // Without `exact`, the name would match any option that contains “no”.
  await press(page, page.getByRole('radio', { name: 'No', exact: true }));
  await fillDetails(page, 'WIFE');
  await press(page, 'Submit');
  await press(page, 'Okay');
  // The test does not search again, so the list itself has to know about the new card.
  await expect(button(page, 'Download Card, Savita Ramesh Jadhav')).toBeVisible();
});

test('a list or a file that did not load can be loaded again', async ({ page }) => {
  await start(page);
  await answerNext(page, { path: searchPath, status: 500, body: '' });
  await choose(page, { Scheme: 'REVOZ Gramin' });
  await dismiss(page, 'Server is not responding, please try after some time');
  // A failed search must not be taken for a scheme without families.
  await expect(page.getByText('No Record(s) found')).toBeHidden();
  await press(page, 'Try again');
  await expect(page.getByText(/Families found/)).toBeVisible();
  // An answer of null, unlike a failure, counts as an empty page and raises no alert.
  await answerNext(page, { path: searchPath, body: null });
  await press(page, 'Page 2');
  await expect(page.getByText('No Record(s) found')).toBeVisible();
  await press(page, 'Previous page');
  await answerNext(page, { path: filePath, body: {} });
  await press(page, 'Download as PDF');
  await dismiss(page, "The server's answer could not be read");
  await expect(page.getByText(/Families found/)).toBeVisible();
});
