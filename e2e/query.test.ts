/*
 * Two queried cases are answered here, one a new request and the other an enhancement. Both run
 * through the same steps: open the case from the list of queried ones, fill in the forms, preview,
 * validate and submit. The last submitted body then shows whether the app kept the kind of the
 * request, 'N' or 'E', and its treatments.
 */
import { expect, type Page, test } from '@playwright/test';
import { attach, fill, listCases, openCase, toStep, upload } from './cases';
import { answerNext, dismiss, press, requestsTo, signInAs, skipTo } from './steps';

/** How a hospital answers a payer's query about a request. */

const noAnswer = 'Server is not responding, please try after some time';
const forms = '/provider/provider/V2/ui/dynamicform/save';
const submit = '/provider/provider/V3/preauth/submit';

async function openQueried(page: Page, name: string): Promise<void> {
  await signInAs(page, 'asha');
  await listCases(page, 'Preauthorization Queried');
  await openCase(page, name);
}

/**
 * This only fills in the step and presses no button to save it. The forms are sent when “PREVIEW”
 * is pressed, so a test must go on to the last step.
 */
async function answer(page: Page): Promise<void> {
  await toStep(page, 'Query Response');
  await fill(page, { Answer: 'The notes are enclosed', 'With a further document': 'Yes' });
  await attach(page, upload(page, 'Document'));
}

test('a query on a new request is answered, and the request goes back as a new one', async ({
  page,
}) => {
  await openQueried(page, 'Hanmant Shirke');
  await toStep(page, 'Activity Log');
  await press(page, page.getByRole('button', { name: /^3. Preauthorisation/ }));
  const question = page.getByText(/Please attach the treating doctor/);
  await expect(question).toBeVisible();
  // Going to another step and back must leave the opened entry of the log open.
  await toStep(page, 'Diagnosis');
  await toStep(page, 'Activity Log', 'PREVIOUS');
  await expect(question).toBeVisible();
  await toStep(page, 'Amount and Incentive Details');
  await press(page, 'PREVIEW');
  // Without an answer “PREVIEW” must lead to this error and not to the preview.
  await expect(page.getByText(/^1 Answer to the payer: Please fill/)).toBeVisible();
  await toStep(page, 'Query Response', 'PREVIOUS');
  await expect(question).toBeVisible();
  const missing = page.getByText('- Answer', { exact: true });
  await expect(missing).toBeVisible();
  await answer(page);
  await expect(missing).toHaveCount(0);
  await toStep(page, 'Opinion of the Treating Doctor');
  await fill(page, { 'Treatment is': 'Urgent' });
  await toStep(page, 'Amount and Incentive Details');
  // The first save of the forms fails, and the second “PREVIEW” must send them again without new
  // input.
  await answerNext(page, { path: forms, status: 500, body: '' });
  await press(page, 'PREVIEW');
  await dismiss(page, noAnswer, 'Ok');
  await press(page, 'PREVIEW');
  await press(page, 'VALIDATE');
  await dismiss(page, 'Validated successfully', 'Ok');
  await press(page, 'SUBMIT PRE-AUTHORIZATION');
  await press(page, 'OKAY');

  const saved = (await requestsTo(page, forms)).map(({ body }) => body);
  // One of the saves must hold exactly one form, the one with the id 100023; other saves may
  // differ.
  expect(saved).toContainEqual(
    expect.objectContaining({
      statusid: 12,
      forms: [expect.objectContaining({ formid: 100023, update: 'Y' })],
    }),
  );
  const [sent] = (await requestsTo(page, submit)).slice(-1);
  // `toMatchObject` allows further properties but compares the length of an array, so exactly
  // these two treatments must be sent, in this order.
  expect(sent?.body).toMatchObject({
    isenhancedorresubmitted: 'N',
    treatments: [{ procedurecode: 'GS031B' }, { procedurecode: 'OR017C' }],
  });
  await listCases(page, 'Preauthorization Pending');
  await skipTo(page, page.getByRole('button', { name: 'Details, Hanmant Shirke' }));
});

test('a queried enhancement goes back as an enhancement, with the approved treatments', async ({
  page,
}) => {
  await openQueried(page, 'Gita Shirke');
  await answer(page);
  await toStep(page, 'Opinion of the Treating Doctor');
  await fill(page, { 'Treatment is': 'Urgent' });
  await toStep(page, 'Amount and Incentive Details');
  await press(page, 'PREVIEW');
  const validate = page.getByRole('button', { name: 'VALIDATE', exact: true });
  await skipTo(page, validate);
  await expect(validate).toBeInViewport({ ratio: 1 });
  // All forms of the query are saved now, but the clerk can still correct them.
  const back = page.getByRole('button', { name: 'Back' }).filter({ visible: true });
  // The first press leaves the preview and the second leaves the case. The locator is evaluated
  // anew for each press, so it finds the button of the screen that is visible then.
  await press(page, back);
  await press(page, back);
  await openCase(page, 'Gita Shirke');
  await toStep(page, 'Opinion of the Treating Doctor');
  // The form was saved by the preview, so it is locked until this press.
  await press(page, 'EDIT');
  await fill(page, { 'Treatment is': 'Planned' });
  await toStep(page, 'Amount and Incentive Details');
  await press(page, 'PREVIEW');
  await press(page, 'VALIDATE');
  await dismiss(page, 'Validated successfully', 'Ok');
  await press(page, 'SUBMIT ENHANCEMENT');
  await press(page, 'OKAY');
  const [sent] = (await requestsTo(page, submit)).slice(-1);
  // The treatment that was approved before must go along with GM004A, whose quantity is sent as
  // text.
  expect(sent?.body).toMatchObject({
    isenhancedorresubmitted: 'E',
    treatments: [{ status: 'Approve' }, { procedurecode: 'GM004A', quantity: '3' }],
  });
});
