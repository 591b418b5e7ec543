/*
 * Opens the health record of one member and reads a past case in it, once with the usual answer
 * and once with an answer that can't be read. `openCase` waits only for the heading of the case
 * and not for its contents, so it serves both tests.
 */
import { expect, type Page, test } from '@playwright/test';
import { answerNext, dismiss, open, press, requestsTo, settle, signInAs } from './steps';

const yashoda = { name: 'YASHODA BARGE', cardNo: 'P27000257', stateCode: '27' };
const claim = '/payer/payer/claim/view';

const heading = (page: Page, name: string) => page.getByRole('heading', { name });

async function openCase(page: Page): Promise<void> {
  await signInAs(page, '9000000001');
  await open(page, 'PersonalHealthRecord', { BeninfoItem: yashoda });
  await press(page, page.getByRole('button', { name: /^Open, 1/ }));
  await expect(heading(page, 'Treatment Details(')).toBeVisible();
}

test('a past case is read from the health record, with its files and amounts', async ({ page }) => {
  await openCase(page);
  await expect(page.getByText('₹45,000.75').last()).toBeVisible();
  // The case contains the first file itself, but only a path to the second one.
  for (const file of ['sticker.png', 'report.pdf']) {
    await press(page, page.getByRole('button', { name: file }).first());
    await expect(heading(page, 'File Viewer')).toBeVisible();
    // A picture is shown under the name “File”, and the first page of a PDF under “1”.
    await expect(page.getByRole('img', { name: /^(File|1)$/ })).toBeVisible();
    // The case beneath may have a “Back” of its own, and the last one belongs to the viewer.
    await press(page, page.getByRole('button', { name: 'Back' }).last());
  }
  await press(page, page.getByRole('button', { name: 'NEXT' }).last());
  await expect(page.getByRole('progressbar', { name: 'Steps' })).toHaveAttribute(
    'aria-valuetext',
    '2 / 2',
  );
  await expect(page.getByText('Total Amount to be Requested: ')).toBeVisible();
  await press(page, 'BACK');
  await expect(heading(page, 'Personal Health Record')).toBeVisible();

  const [asked] = await requestsTo(page, claim);
  expect(asked?.headers).toMatchObject({ pid: '5027', source: 'internal' });
});

test('a case that did not load can be loaded again', async ({ page }) => {
  // An answer with status 200 can still be useless. Only this one is replaced, so “Try again” gets
  // the real case.
  await answerNext(page, { path: claim, body: {} });
  await openCase(page);
  await dismiss(page, "The server's answer could not be read", 'Ok');
  await expect(page.getByText('Treatment Plan')).toBeHidden();
  await press(page, 'Try again');
  await settle(page);
  await expect(page.getByText('Treatment Plan')).toBeVisible();
});
