/*
 * Both tests drive a claim that the payer has queried through the steps of the case page. The
 * first changes a quantity, fills in what the page asks for, answers the query and submits, then
 * compares the recorded requests with what was typed. The second makes the claim and the forms
 * fail to load, and follows the submit button until both are there. Replaced answers are queued
 * before the tap that causes the request.
 */
import { expect, test } from '@playwright/test';
import { fill, listCases, openCase, toStep } from './cases';
import { answerNext, button, dismiss, press, requestsTo, signInAs, skipTo } from './steps';

const info = '/provider/provider/claim/info';
const designs = '/payer/form/ui/form/list/design/V2';
const save = '/provider/provider/V2/ui/dynamicform/save';
const submit = '/provider/provider/claim/submit';

const name = 'Tanaji Chavan';

test('a queried claim goes back to the payer with an answer and fewer vouchers', async ({
  page,
}) => {
  await signInAs(page, 'asha');
  await listCases(page, 'Claim Queried');
  await openCase(page, name);
  await toStep(page, 'Treatment Details');
  await page.getByRole('textbox', { name: 'Quantity' }).first().fill('2');
  await toStep(page, 'Amount and Incentive Details');
  await press(page, 'SUBMIT CLAIM');
  // This first press must be refused, because the statement on the bill is still empty.
  await expect(page.getByText(/^2 Bill: Please fill/)).toBeVisible();

  await toStep(page, 'Statement on the Bill', 'PREVIOUS');
  await fill(page, { 'Paid by the patient': 'Nothing' });
  await toStep(page, 'Query Response', 'PREVIOUS');
  await expect(page.getByText('Please attach the bill of the implants')).toBeVisible();
  await fill(page, { Answer: 'The bill was attached' });
  await press(page, 'SAVE');
  await dismiss(page, 'Query Response details saved successfully', 'Ok');
  await toStep(page, 'Amount and Incentive Details');
  await answerNext(page, { path: submit, status: 500 });
  await press(page, 'SUBMIT CLAIM');
  await dismiss(page, 'Server is not responding');
  await press(page, 'SUBMIT CLAIM');
  await expect(page.getByText('Claim request has been submitted successfully')).toBeVisible();
  await press(page, 'OKAY');
  await expect(page.getByRole('heading', { name: /^Claim Queried/ })).toHaveCount(0);

  const saved = await requestsTo(page, save);
  // The statement was filled in first but is saved second, without a press on “SAVE” of its own.
  // The arrays must be equally long, so submitting again after the failure may not save a form
  // twice.
  expect(saved.map(({ body }) => body)).toMatchObject([
    { statusid: 21, forms: [{ formid: 100023, update: 'Y' }] },
    { statusid: 21, forms: [{ formdesc: 'Statement on the Bill' }] },
  ]);
  // The failed attempt is recorded too, so the last request is the one to check.
  const sent = (await requestsTo(page, submit)).at(-1)?.body;
  expect(sent).toMatchObject({
    ...{ requestid: 'N', isenhancedorresubmitted: 'N' },
    erupi: [{ investigationcode: 'IMG02', quantity: '2' }],
  });
  await listCases(page, 'Claim Submitted');
  await skipTo(page, button(page, `Details, ${name}`));
});

test('a queried claim can only be sent after the claim and the forms of the query have loaded', async ({
  page,
}) => {
  await signInAs(page, 'asha');
  await answerNext(page, { path: info, body: {} });
  await answerNext(page, { path: designs, status: 500 });
  await listCases(page, 'Claim Queried');
  await press(page, `Open, ${name}`);
  await dismiss(page, 'Server is not responding', 'Ok');
  await toStep(page, 'Additional Details');
  await expect(page.getByText('There is no claim for this case yet')).toBeVisible();
  // Without a claim the button is missing. With a claim but no forms it is there, but disabled.
  await expect(button(page, 'SUBMIT CLAIM')).toHaveCount(0);
  await press(page, button(page, 'Try again').last());
  await toStep(page, 'Amount and Incentive Details');
  await expect(button(page, 'SUBMIT CLAIM')).toBeDisabled();
  await press(page, 'Try again');
  await expect(button(page, 'SUBMIT CLAIM')).toBeEnabled();
  await toStep(page, 'Query Response', 'PREVIOUS');
});
