/*
 * One test extends an approved preauthorization: it asks for more days of a present treatment,
 * adds another treatment, and validates and submits both. On the way it meets a treatment that is
 * no longer offered, a number of days out of range and a combination that is not allowed. The
 * request sent at the end shows that the refused attempts left nothing behind.
 */
import { expect, type Page, test } from '@playwright/test';
import { addTreatment, attachAll, listCases, openCase, pick, toStep } from './cases';
import { answerNext, dismiss, press, requestsTo, signInAs } from './steps';

/** How a hospital requests more treatment for a patient who is in hospital already. */

const submit = '/provider/provider/V3/preauth/submit';
const amounts = 'Amount and Incentive Details';

async function start(page: Page, patient: string): Promise<void> {
  await signInAs(page, 'asha');
  await listCases(page, 'Preauthorization Approved');
  await openCase(page, patient);
  await toStep(page, amounts);
  await press(page, 'INITIATE ENHANCEMENT');
}

test('a clerk asks for more days and for another treatment', async ({ page }) => {
  await start(page, 'Pandurang Phalke');
  const days = page.getByRole('textbox', { name: 'No. of Days/Units' });
  const plus = page.getByRole('button', { name: /^More days, Heart failure/ });
  // An empty list of procedures stands for a withdrawn treatment. It holds for one request, so the
  // next press on the same button opens the form.
  await answerNext(page, { path: '/payer/hbp/procedures/v2', body: [] });
  await press(page, plus);
  await dismiss(page, 'This treatment is not offered any more', 'Ok');

  await press(page, plus);
  await expect(page.getByRole('button', { name: 'Speciality, Cardiology' })).toBeInViewport();
  await expect(page.getByText('Next: Enhancement Reason')).toBeVisible();
  await expect(page.getByRole('button', { name: 'ADD', exact: true })).toBeDisabled();
  await pick(page, { 'Enhancement Reason': 'Longer stay is needed' });
  await days.fill('4');
  // 4 lies above the limit of 3, so “ADD” is refused, and 2 is accepted later.
  await expect(page.getByText('Please enter value from 1 to 3')).toBeVisible();
  await press(page, 'ADD');
  await dismiss(page, 'Please enter No. of Days/Units from 1 to 5', 'Ok');
  await days.fill('2');
  await press(page, 'ADD');
  await expect(page.getByText('Status: Added')).toBeVisible();
  // Days can be added to a treatment once per enhancement, so the button must be gone.
  await expect(plus).toHaveCount(0);

  const reason = { 'Enhancement Reason': 'Complication during treatment' };
  await addTreatment(page, {
    ...{ Speciality: 'Orthopaedics', Procedure: 'Total knee replacement' },
    ...{ Stratification: 'Right knee', ...reason },
  });
  await dismiss(page, 'Your are already selected Medical you cannot add Sergical', 'Ok');
  // No reason is passed this time. The one chosen for the refused treatment must still be set, and
  // the request below expects it for `GM004A`.
  await addTreatment(page, {
    ...{ Speciality: 'General Medicine', Procedure: 'Dengue fever' },
    ...{ Stratification: 'Routine ward' },
  });
  await toStep(page, 'Investigations');
  await attachAll(page);
  await toStep(page, amounts);
  await press(page, 'PREVIEW & VALIDATE');
  await press(page, 'VALIDATE');
  await dismiss(page, 'Validated successfully', 'Ok');
  await press(page, 'SUBMIT ENHANCEMENT');
  await press(page, 'OKAY');
  await press(page, 'Raise PreAuth');
  await press(page, page.getByRole('button', { name: /Preauthorization Pending$/ }));
  await expect(page.getByRole('button', { name: 'Details, Pandurang Phalke' })).toBeVisible();

  const [sent] = (await requestsTo(page, submit)).slice(-1);
  // The two entries with `isDisabled` come first, then the two additions. The extra days are an
  // entry of their own, so `CA021M` occurs twice. A fifth entry would fail the comparison.
  expect(sent?.body).toMatchObject({
    isenhancedorresubmitted: 'E',
    treatments: [
      { procedurecode: 'CA021M', isDisabled: true },
      { procedurecode: 'OR017C', isDisabled: true },
      { procedurecode: 'CA021M', quantity: '2', reasons: 'Longer stay is needed' },
      { procedurecode: 'GM004A', reasons: 'Complication during treatment' },
    ],
  });
});
