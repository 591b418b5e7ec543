/*
 * Plays the hospital in the app, while `decide` gives the payer's decision between the stages.
 * Each stage depends on the one before: registration, request, query, approval, discharge, claim
 * and the query on the claim. After each decision the case is opened again from the dashboard, by
 * the patient's name and, for a query, by its status. What the hospital sent is checked in the
 * requests that the sandbox received, once after the first request and once at the end.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';
import dayjs from 'dayjs';
import {
  addDiagnosis,
  addTreatment,
  attach,
  attachAll,
  decide,
  fill,
  fillForms,
  openCase,
  openStatus,
  pick,
  toStep,
  upload,
} from './cases';
import { proveByFinger, takePhoto } from './exchange';
import { find } from './patients';
import { button, dismiss, open, press, requestsTo, signInAs, skipTo } from './steps';

/**
 * The whole case of one patient, from the registration to the answered query on the claim. The test uses only the
 * buttons that lead from screen to screen, as a person would.
 */

const amounts = 'Amount and Incentive Details';
const who = 'Ramesh Tukaram Jadhav';
/**
 * Finds the button by its exact text, whatever its role, whereas a plain string given to `press`
 * must name a button.
 */
const next = (page: Page) => press(page, page.getByText('NEXT', { exact: true }));

/** Taps the same place twice. The second tap hits what shows there by then. */
async function tapTwice(page: Page, target: Locator): Promise<void> {
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  // The middle of the box: with x 20 and width 100, the tap lands at 70.
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  // Neither tap waits for the other or for the app to settle, so the next step has to do the
  // waiting.
  await Promise.all([tap(), tap()]);
}

async function register(page: Page): Promise<void> {
  await press(page, 'REGISTER NEW PATIENT');
  // The button shows before it can be used, so wait for one that is enabled as well.
  await skipTo(page, button(page, 'SEARCH').and(page.locator(':enabled')));
  await press(page, 'SEARCH');
  await find(page, 'P27222221');
  await press(page, button(page, /^VERIFY, /));
  await proveByFinger(page);
  // The form follows only after the proof by finger has been accepted, so move the clock on until
  // its heading is there.
  await skipTo(page, page.getByRole('heading', { name: 'Register Patient' }));
  await press(page, page.getByRole('checkbox', { name: /same as card address/ }));
  await next(page);
  await next(page);
  await page.getByRole('radio', { name: 'Other' }).tap();
  await next(page);
  await page.getByRole('checkbox', { name: /^This mobile number is owned/ }).tap();
  await page.getByRole('checkbox', { name: /^I consent to share/ }).tap();
  await press(page, 'REGISTER');
  await press(page, 'OKAY');
}

async function request(page: Page): Promise<void> {
  await toStep(page, 'Diagnosis');
  // The app offers only the specialities that fit the diagnoses.
  await addDiagnosis(page, 'K80');
  // The second diagnosis is needed for the orthopaedic treatment below, which would otherwise not
  // be on offer.
  await addDiagnosis(page, 'osteo');
  await toStep(page, 'Treatment Plan');
  await addTreatment(page, {
    Speciality: 'General Surgery',
    Procedure: 'Gall bladder removal, laparoscopic',
    ICHI: 'Laparoscopic cholecystectomy',
  });
  await addTreatment(page, {
    Speciality: 'Orthopaedics',
    Procedure: 'Total knee replacement',
    Stratification: 'Left knee',
  });
  // The implant belongs to the knee replacement, which is removed again two steps later. The
  // implant must go with it, and the test checks this in the request that is sent.
  await toStep(page, 'Implant');
  await press(page, '+ ADD IMPLANTS');
  await pick(page, { Implant: 'Knee prosthesis, cemented' });
  await press(page, 'ADD');
  // The plan lies before the implants, so this one walk goes backwards.
  await toStep(page, 'Treatment Plan', 'PREVIOUS');
  // The number is the place of the treatment in the list, so this depends on the knee replacement
  // having been added second.
  await press(page, 'Remove 2. Orthopaedics');
  await toStep(page, 'Gall Bladder Checklist');
  await fill(page, {
    'Stones seen in the ultrasound': 'Yes',
    'Number of attacks in the last year': '2',
  });
  await toStep(page, 'Investigations');
  await attachAll(page);
  await fillForms(page);
  await toStep(page, amounts);
  await press(page, 'PREVIEW & VALIDATE');
  // Only the button that opens the preview differs between the first request and the answer to a
  // query, so `send` starts after it.
  await send(page);
}

async function send(page: Page): Promise<void> {
  await press(page, 'VALIDATE');
  await dismiss(page, 'Validated successfully', 'Ok');
  await press(page, 'SUBMIT PRE-AUTHORIZATION');
  // OKAY leads away from the request. An impatient second tap lands on whatever has taken its
  // place, and the case must still go on from there.
  await tapTwice(page, button(page, 'OKAY'));
}

test('a patient is registered, operated on and claimed for, and each question of the payer is answered', {
  tag: '@otherwise',
}, async ({ page }) => {
  await signInAs(page, 'asha');
  await open(page, 'DashboardScreen');
  await press(page, 'Raise PreAuth');
  await register(page);

  await press(page, 'Raise PreAuth');
  await openCase(page, who);
  await request(page);
  // Takes only the latest request. If there is none, `asked` is undefined and the next check
  // fails.
  const [asked] = (await requestsTo(page, '/provider/provider/V3/preauth/submit')).slice(-1);
  // One treatment and no implants: the knee replacement and its prosthesis have both left the
  // request.
  expect(asked?.body).toMatchObject({ treatments: [{ procedurecode: 'GS031B' }], implants: [] });
  await decide(page, who, 'Query');

  await press(page, 'Raise PreAuth');
  await openStatus(page, 'Preauthorization Queried');
  await openCase(page, who);
  // This step and the opinion of the doctor come with the query, and both are filled in before the
  // request is sent again.
  await toStep(page, 'Query Response');
  await fill(page, { Answer: 'The notes are enclosed', 'With a further document': 'Yes' });
  await attach(page, upload(page, 'Document'));
  await toStep(page, 'Opinion of the Treating Doctor');
  await fill(page, { 'Treatment is': 'Urgent' });
  await toStep(page, amounts);
  await press(page, 'PREVIEW');
  await send(page);
  await decide(page, who, 'Approve');

  await press(page, 'Discharge');
  await openCase(page, who);
  await toStep(page, amounts);
  await press(page, page.getByRole('checkbox', { name: /^READY FOR DISCHARGE/ }));
  await pick(page, { 'Discharge Type': 'Normal Discharge' });
  await fill(page, { 'Last day of treatment': 0, 'Discharge date': 0, Condition: 'Recovered' });
  await fill(page, { 'Follow-up needed': 'No' });
  await attach(page, upload(page, 'Discharge summary'));
  await takePhoto(page);
  await press(page, 'SAVE');
  await dismiss(page, 'Discharge details saved successfully', 'Ok');
  await press(page, 'DISCHARGE');
  await proveByFinger(page);
  // The discharge ends only after the finger has been checked, so wait for its message before
  // pressing.
  await skipTo(page, button(page, 'OKAY'));
  await press(page, 'OKAY');

  await press(page, 'Raise Claim');
  await openCase(page, who);
  await toStep(page, 'Support Documents');
  await fill(page, { 'Hospital bill number': 'B-2041' });
  await attach(page, upload(page, 'Hospital bill'));
  await toStep(page, 'Post Operative Investigation');
  await press(page, '+ ADD POST OPERATIVE INVESTIGATION');
  await pick(page, { 'Post Operative Investigation': "Surgeon's notes of the operation" });
  await press(page, 'ADD');
  await attachAll(page);
  await toStep(page, amounts);
  await press(page, 'PREVIEW & CLAIM');
  await press(page, 'SUBMIT CLAIM');
  await press(page, 'OKAY');
  await decide(page, who, 'Query');

  await press(page, 'Raise PreAuth');
  await openStatus(page, 'Claim Queried');
  await openCase(page, who);
  await toStep(page, 'Query Response');
  await fill(page, { Answer: 'The bill was attached' });
  await toStep(page, 'Statement on the Bill');
  await fill(page, { 'Paid by the patient': 'Nothing' });
  await toStep(page, amounts);
  // The answer to a query on a claim goes out without a preview, unlike the first claim.
  await press(page, 'SUBMIT CLAIM');
  await expect(page.getByText('Claim request has been submitted successfully')).toBeVisible();
  const claims = await requestsTo(page, '/provider/provider/claim/submit');
  const admitted = { admissiondate: dayjs().format('DD/MM/YYYY'), admissiontype: 'P' };
  // The lists must have the same length, so exactly two claims were sent: the first one and the
  // one with the answer. Both must carry today as the day of admission, which shows that reopening
  // the case did not lose it.
  expect(claims.map(({ body }) => body)).toMatchObject([admitted, admitted]);
});
