/*
 * Opens existing cases from a hospital's worklist, reads them step by step and sends follow-up
 * requests for refused or underpaid claims. A test filters the list by status, opens the first
 * case left and walks to its last step, where the form for the follow-up is. Broken answers are
 * arranged before the step that loads them, so that the alert and the retry can be checked.
 */
import { expect, type Page, test } from '@playwright/test';
import { answerNext, button, dismiss, open, press, requestsTo, signInAs, skipTo } from './steps';

const sent = '/provider/provider/claim/process_request';
const request = '/provider/provider/preauth/info';

const next = (page: Page) => page.getByText('NEXT', { exact: true });

async function openList(page: Page): Promise<void> {
  await signInAs(page, 'asha');
  await open(page, 'DashboardScreenPro');
  // The filter can be used once the list has loaded, which the first card shows.
  await skipTo(page, button(page, /^Details, /).first());
}

/** Opens the first case in the list that has this status. */
async function openCase(page: Page, status: RegExp): Promise<void> {
  await button(page, /^Patient Status, /).tap();
  await press(page, button(page, status).last());
  await press(page, button(page, /^Open, /).first());
}

/**
 * `isVisible` answers at once and does not wait. Without the wait before the loop, a case that is
 * still loading would look like its last step.
 */
async function toTheEnd(page: Page): Promise<void> {
  await skipTo(page, next(page));
  while (await next(page).isVisible()) {
    await press(page, next(page));
  }
}

async function explain(page: Page, reason: string, title: string): Promise<void> {
  await button(page, /^Select Reason/).tap();
  await press(page, reason);
  await page.getByLabel(title).fill('The bill was found');
}

test('a submitted request can be read step by step, even if its forms did not load', async ({
  page,
}) => {
  await openList(page);
  const forms = '/provider/provider/V3/ui/dynamicform/info';
  // Both the forms and the request itself are made to fail, so the page has to cope with either
  // one missing.
  await answerNext(page, { path: forms, status: 500, body: '', times: 2 });
  await answerNext(page, { path: request, status: 500, body: '' });
  await openCase(page, /^Preauthorization Pending/);
  await dismiss(page, 'Server is not responding', 'Ok');
  // Even with nothing loaded, the first step is open and BACK offers a way out.
  await expect(button(page, /^1. Registration/)).toHaveAttribute('aria-expanded', 'true');
  await expect(button(page, /^BACK$/)).toBeVisible();
  // An answer without content counts as a failure too, and Try again has to remain.
  await answerNext(page, { path: request, body: null });
  await press(page, 'Try again');
  await expect(button(page, /^BACK$/)).toBeVisible();
  await press(page, 'Try again');
  await press(page, next(page));
  await expect(page.getByText('Diagnosis Details')).toBeVisible();
  await expect(page.getByText('Care Team Details')).toBeVisible();
  await expect(page.getByText('Amount: ₹22,800.00')).toBeVisible();
  await press(page, next(page));
  // The request has loaded by now, as the diagnosis and the amount show. It is the forms that fail
  // here, and they have their own retry.
  await dismiss(page, 'Server is not responding', 'Ok');
  await press(page, 'Try again');
  await expect(page.getByText('Admission date')).toBeVisible();
  await press(page, next(page));
  await expect(page.getByText('₹22,800.00').first()).toBeVisible();
  await press(page, 'BACK');
  await expect(button(page, /^Patient Status, /)).toBeVisible();
});

test('a refused claim is sent for reprocessing, and leaves the list even if the answer is lost', async ({
  page,
}) => {
  await openList(page);
  // This answer arrives without an error status but is not the expected data, so the alert differs
  // from the one for a silent server.
  await answerNext(page, { path: '/provider/provider/claim/info', body: '<html></html>' });
  await openCase(page, /^Claim Rejected/);
  await dismiss(page, 'could not be read', 'Ok');
  await press(page, 'Try again');
  // The list of reasons is needed at the last step, so this is set before walking there.
  await answerNext(page, { path: '/payer/hbp/reasonslist', body: null });
  await toTheEnd(page);
  await press(page, 'Try again');
  await expect(button(page, 'INITIATE REPROCESS')).toBeDisabled();
  await expect(page.getByText('The discharge summary is of another patient')).toBeVisible();
  await explain(page, 'Refused by mistake', 'Reprocess Remarks');

  // The server handles the request, but the app gets no answer. The case must leave the list all
  // the same, or the clerk might send it twice.
  await page.route(`**${sent}`, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await press(page, 'INITIATE REPROCESS');
  await dismiss(page, 'Server is not responding', 'Ok');
  // A claim is read from another path, so nothing may have asked for the preauthorization.
  expect(await requestsTo(page, request)).toEqual([]);
  await press(page, button(page, 'Back'));
  await expect(button(page, 'Patient Status, Claim Rejected(0)')).toBeVisible();
  await expect(page.getByText('No Record(s) found')).toBeVisible();
});

test('a hospital that was paid too little can claim no more than the rest', async ({ page }) => {
  // On a small screen the message checked below is in view only if the page moves to it.
  await page.setViewportSize({ width: 360, height: 640 });
  await openList(page);
  await openCase(page, /^Payment Accomplished/);
  await toTheEnd(page);
  const amount = page.getByLabel('Erroneous Claim Amount:');
  // The box starts with the unpaid rest, which is also the upper limit. It is kept to compare with
  // the request later.
  const rest = await amount.inputValue();
  await amount.fill('9999999');
  await expect(page.getByText(`The amount cannot exceed ${rest} amount`)).toBeVisible();
  // The warning shows first, and within a second of the page's clock the box falls back to 0.
  // Sending that 0 is then refused.
  await page.clock.runFor(1000);
  await expect(amount).toHaveValue('0');
  await explain(page, 'Implant was not paid', 'Remarks');
  await press(page, 'RAISE ERRONEOUS CLAIM');
  await expect(page.getByText('should be greater than 0(Zero)')).toBeInViewport();
  await amount.fill(rest);
  await press(page, 'RAISE ERRONEOUS CLAIM');
  await expect(page.getByText('Erroneous Claim request has been submitted')).toBeVisible();
  // This local name hides the path of the same name for the rest of the test.
  const [request] = await requestsTo(page, sent);
  expect(request?.body).toMatchObject({ process: 'ERRONEOUS', erroneousclaimamount: rest });
  await press(page, 'OKAY');
  await expect(page.getByText(/^Case View/)).toHaveCount(0);
});
