import { expect, type Page, test } from '@playwright/test';
import {
  addDiagnosis,
  addTreatment,
  attach,
  attachAll,
  fill,
  fillForms,
  openCard,
  openCase,
  pick,
  toStep,
  upload,
} from './cases';
import {
  answerNext,
  button,
  dismiss,
  holdNext,
  open,
  press,
  pressTwice,
  requestsTo,
  settle,
  signInAs,
  skipTo,
} from './steps';

/** How a hospital fills in the request for a registered patient and sends it to the payer. */

const noAnswer = 'Server is not responding, please try after some time';
const save = '/provider/provider/V2/ui/dynamicform/save';
const draft = '/provider/provider/preauth/draft';
const submit = '/provider/provider/V3/preauth/submit';
const amounts = 'Amount and Incentive Details';
const problem = (page: Page, place: number) =>
  page.getByRole('button', { name: new RegExp(`^${place} `) });
const back = (page: Page) => press(page, button(page, 'Back'));

async function start(page: Page): Promise<void> {
  // A request has many steps, so these tests need more time.
  await signInAs(page, 'asha');
  await open(page, 'DashboardScreenPro');
}

/** Goes to the last step and presses the button at its end. The app then shows what is missing, or the preview. */
async function exit(page: Page): Promise<void> {
  await toStep(page, amounts);
  await press(page, 'PREVIEW & VALIDATE');
}

test('a clerk requests two operations, corrects what the payer objects to, and sends the request', {
  tag: '@otherwise',
}, async ({ page }) => {
  await start(page);
  const keys = new Set<string>();
  page.on('request', (request) => {
    const { deviceuniqueid, apppackagename } = request.headers();
    for (const sealed of [deviceuniqueid, apppackagename]) {
      if (sealed) {
        // An enciphered text begins with the salt of its key. A cheap phone needs half a second to make a key, so all
        // texts must share one.
        keys.add(sealed.slice(0, 64));
      }
    }
  });
  await openCase(page, 'Ila Nikam');
  expect(keys.size).toBe(1);
  await exit(page);
  await expect(page.getByText('There are following Error(s):')).toBeInViewport({ ratio: 1 });
  await expect(problem(page, 2)).toHaveText(/Please select a Treatment Plan/);
  await expect(problem(page, 3)).toHaveText(
    /Consent of the patient: Please.*Authentication Consent/,
  );
  await press(page, problem(page, 1));
  // The page must have scrolled down to this heading, past the patient's card and the “Workflow” button.
  await expect(page.getByRole('heading', { name: 'Diagnosis' })).toBeInViewport({ ratio: 1 });
  await expect(button(page, 'Workflow')).not.toBeInViewport();
  for (const text of ['cataract', 'osteo', 'K80']) {
    await addDiagnosis(page, text);
  }
  await toStep(page, 'Referral Details');
  await page.getByRole('radio', { name: 'e-Referral' }).tap();
  const number = page.getByRole('textbox', { name: 'Referral Number' });
  await number.fill('WC260417');
  await press(page, 'Search');
  await expect(page.getByText('Ultrasound of the abdomen')).toBeVisible();
  // The details of a referral must not go out under another number.
  await number.fill('WC26041');
  await expect(page.getByText('Ultrasound of the abdomen')).toBeHidden();
  await number.fill('WC260417');
  await press(page, 'Search');
  await toStep(page, 'Treatment Plan');
  const cataract = 'Cataract surgery with a foldable lens';
  await addTreatment(page, { Speciality: 'Ophthalmology', Procedure: cataract });
  await expect(page.getByText('₹8,500.00')).toBeVisible();
  const knee = { Procedure: 'Total knee replacement', Speciality: 'Orthopaedics' };
  await addTreatment(page, { ...knee, Stratification: 'Left knee' });
  await toStep(page, 'Implant');
  await press(page, '+ ADD IMPLANTS');
  await pick(page, { Implant: 'Bone cement, 40 g' });
  await press(page, 'ADD');
  await toStep(page, 'Investigations');
  await attachAll(page);
  await toStep(page, 'Erupi Initiation Form');
  const quantity = page.getByRole('textbox', { name: 'Quantity' });
  await quantity.fill('7');
  // `pressTwice` leaves the focus in the box, as a press on a phone does.
  await pressTwice(page, page.getByText('NEXT', { exact: true }));
  await dismiss(page, "shouldn't exceed the maxmultiplier 5", 'Ok');
  await quantity.fill('3');
  await toStep(page, 'Care Team Details');
  await press(page, '+ ADD CARE TEAM DETAILS');
  await pick(page, { 'Select Doctor': 'Dr. Anagha Deshmukh' });
  await press(page, 'ADD');
  await fillForms(page);
  await press(page, 'SAVE');
  await dismiss(page, 'Clinical Details saved successfully', 'Ok');
  await exit(page);

  await press(page, 'VALIDATE');
  await dismiss(page, `${cataract} is not approved below the age of 18`);
  await back(page);
  await toStep(page, 'Treatment Plan', 'PREVIOUS');
  // The implant and the vouchers for the left knee must stay, because the right knee needs them too.
  await press(page, 'Remove 2. Orthopaedics');
  await addTreatment(page, { ...knee, Stratification: 'Right knee' });
  await press(page, 'Remove 1. Ophthalmology');
  await addTreatment(page, {
    Speciality: 'General Surgery',
    Procedure: 'Gall bladder removal, laparoscopic',
    ICHI: 'Laparoscopic cholecystectomy',
  });
  await exit(page);
  await expect(problem(page, 1)).toHaveText(/Please select an Investigation/);
  await expect(problem(page, 2)).toHaveText(
    /Before the operation: Please fill required information/,
  );
  await expect(problem(page, 3)).toHaveCount(0);
  await toStep(page, 'Investigations', 'PREVIOUS');
  await attachAll(page);
  await press(page, 'All steps');
  await press(page, 'Gall Bladder Checklist');
  await fill(page, {
    'Stones seen in the ultrasound': 'Yes',
    'Number of attacks in the last year': '2',
  });
  await exit(page);

  for (const answer of [{ status: 500, body: '' }, { drop: true }]) {
    await answerNext(page, { path: '/provider/provider/V2/checkRule', ...answer });
    await press(page, 'VALIDATE');
    await dismiss(page, noAnswer);
  }
  await press(page, 'VALIDATE');
  await dismiss(page, 'Validated successfully', 'Ok');
  for (const answer of [{ status: 500, body: '' }, { body: '<html></html>' }, { drop: true }]) {
    await answerNext(page, { path: submit, ...answer });
    await press(page, 'SUBMIT PRE-AUTHORIZATION');
    await press(page, 'Dismiss');
  }
  await press(page, 'SUBMIT PRE-AUTHORIZATION');
  await press(page, 'OKAY');
  const [sent] = (await requestsTo(page, submit)).slice(-1);
  expect(sent?.body).toMatchObject({
    treatments: [{ procedurestratname: 'Right knee' }, { ichicode: 'KCF.JK.AB' }],
    implants: [{ type: 'IMP02' }],
    erupi: [{ quantity: '3' }],
    referraldetails: { referralnumber: 'WC260417', hospitalname: 'Wellness Centre Wai' },
  });

  // The sent case must show all that was filled in, because the payer sees the same.
  await press(page, 'Raise PreAuth');
  await skipTo(page, button(page, 'Details, Ashok Mohite'));
  await expect(button(page, 'Details, Ila Nikam')).toHaveCount(0);
  await press(page, page.getByRole('button', { name: /Preauthorization Pending$/ }));
  await openCase(page, 'Ila Nikam');
  await toStep(page, 'Treatment Details');
  await expect(page.getByText('savita.png')).toHaveCount(4);
  await toStep(page, 'Additional Details');
  for (const text of ['Ration card seen', '32.5', '16.58', '400217', 'Penicillin', 'Mixed']) {
    await expect(page.getByText(text, { exact: true })).toBeVisible();
  }
});

test('nobody can go past the step for the implants before their list has come', async ({
  page,
}) => {
  await start(page);
  await openCase(page, 'Fakira Nikam');
  await toStep(page, 'Diagnosis');
  await addDiagnosis(page, 'osteo');
  await toStep(page, 'Treatment Plan');
  await press(page, '+ ADD TREATMENT PLAN');
  const knee = { Procedure: 'Total knee replacement', Speciality: 'Orthopaedics' };
  await pick(page, { ...knee, Stratification: 'Left knee' });
  const implants = await holdNext(page, '/payer/hbp/implants');
  await page.getByRole('button', { name: 'ADD', exact: true }).tap();
  await implants.answered();
  await page.clock.runFor(1000);
  // A person taps what they see, even if the overlay is above it.
  const next = page.getByText('NEXT', { exact: true }).filter({ visible: true });
  const { x = 0, y = 0, width = 0, height = 0 } = (await next.boundingBox()) ?? {};
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  implants.letThrough();
  await settle(page);
  await expect(page.getByRole('heading', { name: 'Treatment Plan' })).toBeVisible();
  await press(page, next);
  await expect(page.getByRole('heading', { name: 'Implant' })).toBeVisible();
});

test('a request that was left half-filled, without a connection, is complete when it is opened again', async ({
  page,
  context,
}) => {
  await start(page);
  await openCase(page, 'Fakira Nikam');
  await toStep(page, 'Diagnosis');
  await addDiagnosis(page, 'dengue');
  await toStep(page, 'Treatment Plan');
  const dengue = { Speciality: 'General Medicine', Procedure: 'Dengue fever' };
  await addTreatment(page, { ...dengue, Stratification: 'Routine ward' });
  await toStep(page, 'Personal History');
  await fill(page, { Diet: 'Mixed', Tobacco: 'No' });
  await press(page, 'SAVE');
  await dismiss(page, 'Personal History details saved successfully', 'Ok');
  await toStep(page, 'Clinical Details', 'PREVIOUS');
  await fill(page, { 'Chief complaint': 'Fever for five days' });
  await context.setOffline(true);
  await toStep(page, 'Investigations', 'PREVIOUS');
  await attach(page, upload(page, 'Attachmnet').first());
  await back(page);
  await context.setOffline(false);

  // A gateway may refuse the draft as too large. The case must then open with the draft that the phone has kept.
  await answerNext(page, { path: draft, status: 413, body: '' });
  await openCase(page, 'Fakira Nikam');
  await toStep(page, 'Diagnosis');
  await expect(page.getByText('1. Dengue fever')).toBeVisible();
  await toStep(page, 'Treatment Plan');
  await expect(page.getByText('Stratification: Routine ward')).toBeVisible();
  await toStep(page, 'Investigations');
  await expect(button(page, 'Attachmnet savita.png')).toHaveCount(1);
  await press(page, button(page, 'Attachmnet savita.png'));
  await expect(page.getByRole('heading', { name: 'File Viewer' })).toBeVisible();
  await back(page);
  await toStep(page, 'Clinical Details');
  await expect(page.getByRole('textbox', { name: 'Chief complaint' })).toHaveValue(/Fever for/);
  // This form was saved, so it is locked until “EDIT” is pressed.
  await toStep(page, 'Personal History', 'PREVIOUS');
  await expect(page.getByRole('radio', { name: 'No' })).toBeDisabled();
  await press(page, 'EDIT');
  await fill(page, { Tobacco: 'Yes' });
});

test('no failure loses input, and a request cannot be larger than the wallet', async ({ page }) => {
  const fail = async (path: string, times = 1): Promise<void> =>
    answerNext(page, { path, status: 500, body: '', times });
  await start(page);
  await fail('/provider/provider/V3/beneficiary/info');
  await fail('/provider/provider/preauth/info', 2);
  // Some servers answer this call with a failure if no form is saved yet. The case must open all the same.
  await fail('/provider/provider/V3/ui/dynamicform/info');
  await fail('/payer/form/ui/form/list');
  await fail('/payer/hbp/hospital/profile/details', 2);
  await openCard(page, 'Ashok Mohite');
  await dismiss(page, noAnswer, 'Ok');
  await press(page, 'Try again');
  await dismiss(page, noAnswer, 'Ok');
  await press(page, 'Start with empty lists');
  await toStep(page, amounts);
  await expect(button(page, 'PREVIEW & VALIDATE')).toBeDisabled();
  await press(page, 'Try again');
  await dismiss(page, noAnswer, 'Ok');
  await press(page, 'Try again');
  await expect(button(page, 'PREVIEW & VALIDATE')).toBeEnabled();

  await toStep(page, 'Diagnosis', 'PREVIOUS');
  await addDiagnosis(page, 'angina');
  await toStep(page, 'Treatment Plan');
  await fail('/payer/hbp/investigations');
  const stent = 'Coronary stent, one vessel';
  await addTreatment(page, { Speciality: 'Cardiology', Procedure: stent });
  await toStep(page, 'Investigations');
  await press(page, 'Try again');
  await attachAll(page);
  await fillForms(page);

  await fail(save);
  await exit(page);
  await dismiss(page, noAnswer, 'Ok');
  await answerNext(page, { path: save, body: { error: { code: 400, message: 'Not now' } } });
  await press(page, 'PREVIEW & VALIDATE');
  await dismiss(page, 'Not now', 'Ok');
  await toStep(page, 'Personal History', 'PREVIOUS');
  await fail('/provider/provider/V2/calculate/amount', 2);
  await exit(page);
  await dismiss(page, noAnswer, 'Ok');
  // An answer without an amount must be refused, because without it the app can't tell that the wallet has too little.
  await answerNext(page, {
    path: '/provider/provider/V2/calculate/amount',
    body: { status: 'FAILED', message: 'Not now' },
  });
  await press(page, 'PREVIEW & VALIDATE');
  await dismiss(page, 'could not be read', 'Ok');
  await press(page, 'PREVIEW & VALIDATE');
  await expect(
    page.getByText('The amount cannot exceed the wallet Balance 45000.75').last(),
  ).toBeVisible();
  await expect(button(page, 'VALIDATE')).toBeDisabled();
  const saved = (await requestsTo(page, save)).map(({ body }) => JSON.stringify(body));
  // The app has sent eight requests: two that failed, and one for each of the six forms.
  expect([saved.length, new Set(saved).size]).toEqual([8, 6]);
});
