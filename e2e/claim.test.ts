/*
 * Takes one case from the list of claims to be raised through its steps to the preview and the
 * submission. Quantities go to the server, which returns a total, and that total becomes the
 * proposed amount and its upper limit. The preview checks the input and saves the forms, and the
 * submission sends the claim itself. The tests cover the plain course, a failure at each of these
 * calls, and a server that lacks the investigations or the tax rate.
 */
import { expect, type Page, test } from '@playwright/test';
import { attach, fill, openCard, openCase, pick, toStep } from './cases';
import {
  answerNext,
  button,
  dismiss,
  open,
  press,
  requestsTo,
  signInAs,
  skip,
  skipTo,
} from './steps';

const investigations = '/payer/hbp/investigations';
const claim = '/provider/provider/claim/info';
const gst = '/payer/hbp/gstdetails';
const amount = '/provider/provider/V2/calculateclaimamount';
const forms = '/provider/provider/V2/ui/dynamicform/save';
const submit = '/provider/provider/claim/submit';

const name = 'Yashoda Barge';
/**
 * One treatment as the server lists it in a calculation. It is used in prepared answers, and its
 * approved quantity of 3 is the most a clerk may request.
 */
const dengue = { packagecode: 'GM004A', approvedquantity: '3', quantity: '3' };
/**
 * Just the start of the label is compared, so text after it does not matter.
 */
const claimed = (page: Page) => page.getByRole('textbox', { name: /^Amount claimed by hospital/ });

/**
 * Leaves the new entry without its document. The preview refuses such an entry until a file is
 * attached.
 */
async function addInvestigation(page: Page, title: string): Promise<void> {
  await press(page, '+ ADD POST OPERATIVE INVESTIGATION');
  await pick(page, { 'Post Operative Investigation': title });
  await press(page, 'ADD');
}

test('a hospital adds documents to its claim, lowers the amount and sends it', {
  tag: '@otherwise',
}, async ({ page }) => {
  await signInAs(page, 'asha');
  await open(page, 'RaiseClaims');
  await openCase(page, name);

  await toStep(page, 'Support Documents');
  await fill(page, { 'Hospital bill number': 'B-2041' });
  await toStep(page, 'Post Operative Investigation');
  await addInvestigation(page, 'X-ray after the operation');
  // The second attempt with the same investigation has to be refused, so the claim holds it once.
  await addInvestigation(page, 'X-ray after the operation');
  await dismiss(page, 'Selected Post Operative Investigation is already added.', 'Ok');
  await toStep(page, 'Erupi Initiation Form');
  await page.getByRole('textbox', { name: 'Quantity' }).fill('1');

  await toStep(page, 'Amount and Incentive Details');
  // This is the total for the full quantity of 3. With 2 it falls to ₹1,58,363.10, which is
  // ₹2,425.50 less.
  await skipTo(page, page.getByText('₹1,60,788.60'));
  await press(page, 'PREVIEW & CLAIM');
  await expect(page.getByText('1 Post Operative Investigation: Please fill')).toBeVisible();
  await toStep(page, 'Post Operative Investigation', 'PREVIOUS');
  await attach(page, button(page, 'Attachmnet Upload File'));

  await toStep(page, 'Amount and Incentive Details');
  const quantity = page.getByRole('textbox', { name: 'Requested Quantity:' });
  // The divs around the treatment contain the same text and box, so several match. The last in
  // document order is the innermost.
  const request = page.locator('div').filter({ hasText: 'GM004A' }).filter({ has: quantity });
  const days = request.last().getByRole('textbox');
  // 4 is above the approved 3, so a message shows and the box is set back to 3.
  await days.fill('4');
  await expect(page.getByText("Quantity shouldn't exceed 3")).toBeVisible();
  await expect(days).toHaveValue('3');
  await days.fill('2');
  // The old total no longer fits the quantity, so the preview is blocked until the server has
  // calculated again.
  await expect(button(page, 'PREVIEW & CLAIM')).toBeDisabled();
  await skipTo(page, page.getByText('₹1,58,363.10'));
  await expect(claimed(page)).toHaveValue('158363.1');
  // One paisa above the total of 158363.10 is already too much.
  await claimed(page).fill('158363.11');
  await expect(page.getByText('The amount cannot exceed Claim Amount')).toBeVisible();
  // The comma is in the wrong place, so this is not read as a number. `1,50,000.5` below is
  // grouped in the Indian way and goes out as 150000.5.
  await claimed(page).fill('12,50');
  await press(page, 'PREVIEW & CLAIM');
  // If only the amount is wrong, the page moves up to its box.
  await expect(page.getByText('There are following Error(s):')).toBeHidden();
  await expect(claimed(page)).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('Please enter a valid value.')).toBeInViewport({ ratio: 1 });
  await claimed(page).fill('1,50,000.5');

  // The clerk leaves the case and comes back. Everything is still there, and goes out as a whole.
  await press(page, button(page, 'Back'));
  // Opening the card again brings up the question about the unsent changes, and Go on restores
  // them.
  await openCard(page, name);
  await dismiss(page, 'Your last changes in this case are still here', 'Go on');
  await toStep(page, 'Amount and Incentive Details');
  await skipTo(page, page.getByText('₹1,58,363.10'));
  // The clerk's own amount must survive the new calculation and not be replaced by the proposed
  // total.
  await expect(claimed(page)).toHaveValue('1,50,000.5');

  await press(page, 'PREVIEW & CLAIM');
  await expect(page.getByText('₹1,50,000.50')).toBeVisible();
  await expect(page.getByText('5. X-ray after the operation')).toBeVisible();
  await press(page, 'SUBMIT CLAIM');
  await press(page, 'OKAY');

  const [saved] = await requestsTo(page, forms);
  // The form with the bill number is saved by a request of its own, apart from the claim.
  expect(saved?.body).toMatchObject({ statusid: 19, forms: [{ formid: 100022, update: 'Y' }] });
  const [sent] = await requestsTo(page, submit);
  // The amount is sent without commas, and the quantity is the 1 typed into the form earlier.
  // Other entries in the list are allowed.
  expect(sent?.body).toMatchObject({
    erupi: expect.arrayContaining([
      expect.objectContaining({ investigationcode: 'IMG02' }),
      expect.objectContaining({ investigationcode: 'LAB04', quantity: '1' }),
    ]),
    amount: { claimedamount: '150000.5' },
    hospBillNumber: 'B-2041',
  });
  await open(page, 'RaiseClaims');
  // The list has to be loaded before the case is counted, since an empty page would also hold
  // none.
  await skipTo(page, page.getByRole('button', { name: /^Details, / }).first());
  await expect(button(page, `Details, ${name}`)).toHaveCount(0);
});

test('each failure on the way to a claim shows an alert, loses no input and can be tried again', async ({
  page,
}) => {
  await signInAs(page, 'asha');
  // All failures are set before the worklist opens, and each waits for the step that makes its
  // request. They come in two kinds: error statuses, and answers that succeed but hold nothing.
  for (const path of [investigations, gst]) {
    await answerNext(page, { path, status: 503 });
  }
  for (const path of [forms, submit]) {
    await answerNext(page, { path, status: 500 });
  }
  for (const path of [claim, amount]) {
    await answerNext(page, { path, body: {} });
  }
  await open(page, 'RaiseClaims');
  await skipTo(page, button(page, `Open, ${name}`));
  await press(page, `Open, ${name}`);
  await dismiss(page, 'Server is not responding', 'Ok');
  // An empty claim is told apart from a server error: the page says that there is no claim yet and
  // offers a retry.
  await expect(page.getByText('There is no claim for this case yet')).toBeVisible();
  await press(page, 'Try again');
  await toStep(page, 'Support Documents');
  await fill(page, { 'Hospital bill number': 'B-2041' });

  await toStep(page, 'Amount and Incentive Details');
  await expect(button(page, 'PREVIEW & CLAIM')).toBeDisabled();
  await expect(page.getByText('The GST rate could not be loaded.')).toBeVisible();
  await press(page, 'Try again');
  await skipTo(page, page.getByText('The amount could not be calculated.'));
  // This second answer names the treatment but no total, so the calculation succeeds without an
  // amount.
  await answerNext(page, { path: amount, body: { calculatedamount: [dengue] } });
  await press(page, 'Try again');
  await press(page, 'PREVIEW & CLAIM');
  await expect(page.getByText('1 Post Operative Investigation: Please fill')).toBeVisible();
  // The server's answer had no total, so the app proposes no amount and sets no limit for it.
  const noAmount = page.getByText(/^2 Amount claimed by hospital.*Please enter an amount/);
  await expect(noAmount).toBeVisible();
  // With no total there is no limit, so even this amount clears the message. Emptying the box
  // brings it back.
  await claimed(page).fill('9999999');
  await press(page, 'PREVIEW & CLAIM');
  await expect(noAmount).toBeHidden();
  await claimed(page).fill('');
  await press(page, 'PREVIEW & CLAIM');
  await expect(noAmount).toBeVisible();
  // A new quantity starts another calculation. No answer is prepared for it, so the usual total
  // for 2 comes back.
  await page.getByRole('textbox', { name: 'Requested Quantity:' }).fill('2');
  await skipTo(page, page.getByText('₹1,58,363.10'));

  await toStep(page, 'Post Operative Investigation', 'PREVIOUS');
  await expect(page.getByText('This list could not be loaded.')).toBeVisible();
  await press(page, 'Try again');
  await addInvestigation(page, 'Bone density scan');
  await attach(page, button(page, 'Attachmnet Upload File'));

  await toStep(page, 'Amount and Incentive Details');
  await press(page, 'PREVIEW & CLAIM');
  // The investigations, claim, tax rate and amount have had their failures, so this one is the
  // saving of the forms. The next alert comes from the submission.
  await dismiss(page, 'Server is not responding', 'Ok');
  await press(page, 'PREVIEW & CLAIM');
  await press(page, 'SUBMIT CLAIM');
  await dismiss(page, 'Server is not responding');
  await press(page, 'SUBMIT CLAIM');
  await expect(page.getByText('Claim request has been submitted successfully')).toBeVisible();
});

test('a claim can be sent even if the server gives neither the investigations nor the tax rate', async ({
  page,
}) => {
  await signInAs(page, 'asha');
  const refusal = { error: { code: '7', message: 'No investigations found' } };
  await answerNext(page, { path: investigations, status: 503 });
  // The rate has to be missing still when the preview opens, so one failure is not enough. Later
  // attempts get through.
  await answerNext(page, { path: gst, status: 500, times: 2 });
  // The total of 9000 is the limit as well, so the clerk can claim exactly that.
  const untaxed = { calculatedamount: [dengue], totalamount: '9000', claimedamount: '9000' };
  await answerNext(page, { path: amount, body: untaxed });
  await open(page, 'RaiseClaims');
  await openCase(page, name);
  await toStep(page, 'Post Operative Investigation');
  // The server now refuses with a reason instead of failing. The claim must not be held up by a
  // list that cannot be had.
  await answerNext(page, { path: investigations, body: refusal, times: 3 });
  await press(page, 'Try again');
  await toStep(page, 'Amount and Incentive Details');
  const preview = button(page, 'PREVIEW & CLAIM');
  // The missing tax rate does not block the preview once an amount has come. It leads to an alert
  // instead.
  await skip(page, () => preview.isEnabled());
  // The button gets the focus back after the call, and the box of the amount must stay in view all the same.
  await claimed(page).fill('12,50');
  await press(page, preview);
  await expect(claimed(page)).toBeInViewport({ ratio: 1 });
  await claimed(page).fill('9000');
  await press(page, preview);
  await dismiss(page, 'The GST rate could not be loaded, so the amount holds no tax.', 'Ok');
  await expect(button(page, 'SUBMIT CLAIM')).toBeVisible();

  // Now the server gives the investigations and the tax rate, so the clerk has to see them before the claim goes out.
  await press(page, button(page, 'Back'));
  await press(page, preview);
  // The line in the list of errors is a button that leads to the step concerned.
  await press(page, button(page, '1 Post Operative Investigation: Please fill'));
  await addInvestigation(page, 'Bone density scan');
  await attach(page, button(page, 'Attachmnet Upload File'));
  await toStep(page, 'Amount and Incentive Details');
  await press(page, preview);
  // With the tax rate the total is no longer the one the clerk accepted. The preview stops once to
  // point this out, and opens at the next press after the calculation.
  await expect(page.getByText('Please check the new amount')).toBeVisible();
  await skip(page, () => preview.isEnabled());
  await press(page, preview);
  await expect(button(page, 'SUBMIT CLAIM')).toBeVisible();
});
