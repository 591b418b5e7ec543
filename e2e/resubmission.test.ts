/*
 * A browser test that follows one case from its approved treatment to a resubmission with another
 * one. It opens the new screen on top of the case, changes the diagnosis, replaces the treatment,
 * fills in the checklist and the attachments, and then validates and submits. The order matters,
 * because the new treatment brings its own checklist to fill in. Two failed submissions and a way
 * back through the steps come before the successful one, whose body is compared at the end.
 */
import { expect, test } from '@playwright/test';
import { attach, attachAll, fill, openCase, pick, toStep, upload } from './cases';
import {
  answerNext,
  dismiss,
  holdNext,
  open,
  press,
  requestsTo,
  settle,
  signInAs,
  skipTo,
} from './steps';

/** How a hospital replaces an approved treatment that turned out to be the wrong one. */

const submit = '/provider/provider/V3/preauth/submit';
const amounts = 'Amount and Incentive Details';
const noAnswer = 'Server is not responding, please try after some time';

test('a clerk asks for another treatment than was approved, and loses nothing on the way', async ({
  page,
  context,
}) => {
  await signInAs(page, 'asha');
  await open(page, 'Discharge');
  await openCase(page, 'Namdev Phalke');
  await toStep(page, amounts);
  // The new screen loads the patient's history again. The steps of the screen below it depend on the same history.
  const { answered, letThrough } = await holdNext(page, '/provider/provider/V2/patienthistory');
  // The hold is set before this tap, because the tap sends the request. answered then waits until
  // the answer has arrived, and letThrough hands it to the page.
  await page.getByRole('button', { name: 'INITIATE RESUBMISSION' }).tap();
  await answered();
  letThrough();
  await settle(page);
  // Two screens lie on top of each other, and both can have a Back button. The last one belongs to
  // the upper screen.
  await press(page, page.getByRole('button', { name: 'Back' }).last());
  // The screen below must still show the same step, with its button.
  await press(page, 'INITIATE RESUBMISSION');

  const add = page.getByRole('button', { name: '+ ADD TREATMENT PLAN' });
  await skipTo(page, add);
  await toStep(page, 'Diagnosis', 'PREVIOUS');
  await press(page, '+ ADD DIAGNOSIS DETAILS');
  await page.getByRole('textbox', { name: 'Diagnosis', exact: true }).fill('K81');
  await press(page, 'Search');
  await pick(page, { 'Selected Diagnosis': 'Acute cholecystitis' });
  await press(page, 'ADD');
  await toStep(page, 'Treatment Plan');
  const ward = { Speciality: 'General Medicine', Procedure: 'Dengue fever' };
  await press(page, add);
  await pick(page, { ...ward, Stratification: 'Routine ward' });
  await expect(page.getByText('Next: Resubmission Reason')).toBeVisible();
  // ADD can be pressed although the reason is still open. The line “Next: Resubmission Reason”
  // tells what is missing.
  await expect(page.getByRole('button', { name: 'ADD', exact: true })).toBeEnabled();
  await pick(page, { 'Resubmission Reason': 'Diagnosis has changed' });
  await attach(page, upload(page, 'Attachmnet').last());
  await press(page, 'ADD');
  // This is the treatment that the case already has. The refusal must leave the dialog's reason
  // intact, which the later check of “Diagnosis has changed” relies on.
  await dismiss(page, 'Procedure & Stratification is already added.', 'Ok');
  await press(page, 'Remove 1. General Medicine');
  await press(page, add);
  await pick(page, {
    Speciality: 'General Surgery',
    Procedure: 'Gall bladder removal, laparoscopic',
    ICHI: 'Laparoscopic cholecystectomy',
  });
  // The reason was chosen before the refusal and isn't chosen again for the new treatment.
  await expect(page.getByRole('button', { name: /Diagnosis has changed$/ })).toBeVisible();
  await press(page, 'ADD');
  await expect(page.getByText('Reason: Diagnosis has changed')).toBeVisible();

  await toStep(page, 'Gall Bladder Checklist');
  await fill(page, {
    'Stones seen in the ultrasound': 'Yes',
    'Number of attacks in the last year': '2',
    'Last attack on': 20,
  });
  await press(page, 'SAVE');
  await dismiss(page, 'Gall Bladder Checklist saved successfully', 'Ok');
  await toStep(page, 'Investigations');
  await attachAll(page);
  await toStep(page, amounts);
  await press(page, 'PREVIEW & VALIDATE');
  await press(page, 'VALIDATE');
  await dismiss(page, 'Validated successfully', 'Ok');
  await answerNext(page, { path: submit, status: 500 });
  await press(page, 'SUBMIT RESUBMISSION');
  await dismiss(page, noAnswer);
  await context.setOffline(true);
  await press(page, 'SUBMIT RESUBMISSION');
  await dismiss(page, 'not connected to internet');
  await context.setOffline(false);
  await press(page, page.getByRole('button', { name: 'Back' }).last());
  await toStep(page, 'Treatment Plan', 'PREVIOUS');
  // After the server error and the lost connection, the new treatment must still be in the plan.
  await expect(page.getByText(/Gall bladder removal/).last()).toBeVisible();
  await toStep(page, amounts);
  // The screen was left through Back, so the preview and the validation are gone through again
  // before submitting.
  await press(page, 'PREVIEW & VALIDATE');
  await press(page, 'VALIDATE');
  await dismiss(page, 'Validated successfully', 'Ok');
  await press(page, 'SUBMIT RESUBMISSION');
  await press(page, 'OKAY');
  // The attempt that got the server error may be recorded too, so only the last request is
  // compared.
  const [sent] = (await requestsTo(page, submit)).slice(-1);
  // The array must match in length. A single entry shows that the removed ward treatment isn't
  // sent along.
  expect(sent?.body).toMatchObject({
    isenhancedorresubmitted: 'R',
    treatments: [{ procedurecode: 'GS031B', reasoncode: 'P1', status: null }],
  });

  // The payer has to decide again, so the case is in the list of pending requests.
  await press(page, 'Raise PreAuth');
  await press(page, page.getByRole('button', { name: /Preauthorization Pending$/ }));
  await openCase(page, 'Namdev Phalke');
  await toStep(page, 'Treatment Details');
  await expect(page.getByText(/Gall bladder removal/)).toBeVisible();
});
