import { expect, type Page, test } from '@playwright/test';
import { fillDetails, proveByCodes } from './exchange';
import { choose } from './search';
import { answerNext, button, dismiss, open, press, requestsTo, signInAs, skipTo } from './steps';

const searchPath = '/sourcekwyxsearch/ben/source/nameSearch/mob';
const filePath = '/sourcekwyxsearch/excel/download/nameSearch/mob';

/** The first step of a new family's enrolment, which looks for the families that there are. */
async function start(page: Page): Promise<void> {
  await signInAs(page, 'meena');
  await open(page, 'Home', { refreshSearch: true });
  await skipTo(page, button(page, /^Scheme, /));
}

test('whoever enrols a family sees those of the scheme, and takes the list along', async ({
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
  expect(sent.map(({ body }) => [Object(body).pagenumber, Object(body).pagesize])).toEqual([
    [0, 3],
    [0, 10],
    [1, 10],
  ]);

  const saved = page.waitForEvent('download');
  await press(page, 'Download as spreadsheet');
  expect((await saved).suggestedFilename()).toBe('families.csv');
  const reader = page.waitForEvent('popup');
  await press(page, 'Download as PDF');
  await (await reader).close();

  await choose(page, { Scheme: 'REVOZ Shahari' });
  await expect(page.getByText(/Families found/)).toBeHidden();
  await expect(page.getByText('Eknath Patil')).toBeHidden();
});

test('a member who gets a card there has it when the list shows again', async ({ page }) => {
  await start(page);
  await choose(page, { Scheme: 'REVOZ Gramin' });
  await press(page, button(page, 'Do e-KYC, Savita Ramesh Jadhav'));
  await proveByCodes(page);
  await press(page, page.getByRole('radio', { name: 'No', exact: true }));
  await fillDetails(page, 'WIFE');
  await press(page, 'Submit');
  await press(page, 'Okay');
  await expect(button(page, 'Download Card, Savita Ramesh Jadhav')).toBeVisible();
});

test('a list or a file that does not come is told, and can be asked for again', async ({
  page,
}) => {
  await start(page);
  await answerNext(page, { path: searchPath, status: 500, body: '' });
  await choose(page, { Scheme: 'REVOZ Gramin' });
  await dismiss(page, 'Server is not responding, please try after some time');
  await expect(page.getByText('No Record(s) found')).toBeHidden();
  await press(page, 'Try again');
  await expect(page.getByText(/Families found/)).toBeVisible();
  await answerNext(page, { path: searchPath, body: null });
  await press(page, 'Page 2');
  await expect(page.getByText('No Record(s) found')).toBeVisible();
  await press(page, 'Previous page');
  await answerNext(page, { path: filePath, body: {} });
  await press(page, 'Download as PDF');
  await dismiss(page, "The server's answer could not be read");
  await expect(page.getByText(/Families found/)).toBeVisible();
});
