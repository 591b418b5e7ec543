/*
 * Fills in the grievance form by hand or from a card, and compares what reaches the server with
 * what was entered. `start` opens the form directly, while `openAbove` puts it on top of a
 * dashboard that is already there. In the tests, “Submit” works only after a preview, and a later
 * change asks for a new preview. Answers that fail are arranged with `answerNext` ahead of the
 * step that will meet them. The last test carries a half-filled form across the end of a session
 * and a new login.
 */
import { expect, type Page, test } from '@playwright/test';
import { logIn } from './login';
import { recording } from './samples';
import { answerNext, dismiss, open, press, requestsTo, settle, signInAs, skipTo } from './steps';

/** How a person files a grievance and gets its number. */

const register = '/zelvo/zelvo/RegisterGrievanceV2';
const noAnswer = 'Server is not responding, please try after some time';
const revoz = { labelId: 1, labelUId: 100_001, labelCd: 'REVOZ', labelValue: 'REVOZ' };
/** A member with a card, as the app knows them. The form then asks for the number of a card. */
const holder = { cardStatus: 'A', aadharStatus: 'V', aadharId: 'x' };
const description = 'The hospital asked for money before it admitted my mother';

/**
 * The title becomes part of a regular expression, so callers must escape marks such as the “?”
 * after “Hysterectomy”. The anchor at the start keeps “District” apart from “Entity District”.
 * Hidden fields are left out, as another screen may lie beneath the form.
 */
const field = (page: Page, title: string) =>
  page.getByRole('button', { name: new RegExp(`^${title}, `) }).filter({ visible: true });

/** Chooses an entry from a list. If a form has several fields with this title, the last one is used. */
async function choose(page: Page, title: string, name: string): Promise<void> {
  // A list may depend on an earlier choice, so its field can still be disabled for a moment.
  await expect(field(page, title).last()).toBeEnabled();
  await field(page, title).last().tap();
  await press(page, page.getByRole('dialog').getByRole('button', { name, exact: true }));
}

/**
 * Without `exact`, “Name” could also match a longer label such as “Entity Name”.
 */
const write = (page: Page, title: string, text: string): Promise<void> =>
  page.getByLabel(title, { exact: true }).fill(text);

/**
 * An empty `Beninfo` gives somebody without a card, and `holder` gives a member who has one.
 */
async function start(page: Page, Beninfo: object): Promise<void> {
  await signInAs(page, '9000000001');
  await open(page, 'RegisterGrievance', {
    selectedMasterScheme: revoz,
    selectedScheme: 'REVOZ-G',
    Beninfo,
  });
  await skipTo(page, field(page, 'State').first());
}

/** Opens the form above the dashboard, so that there is a screen to go back to. */
async function openAbove(page: Page, Beninfo: object): Promise<void> {
  // The dashboard has to be there before the address changes, or there would be nothing beneath
  // the form.
  await skipTo(page, page.getByRole('button', { name: 'Search', exact: true }));
  // An address holds only text, so the objects travel as JSON.
  const address = new URLSearchParams({
    route: 'RegisterGrievance',
    selectedMasterScheme: JSON.stringify(revoz),
    selectedScheme: 'REVOZ-G',
    Beninfo: JSON.stringify(Beninfo),
  });
  // A new hash doesn't reload the page, so the dashboard stays alive under the form. The address
  // is handed over as an argument because this function runs in the browser and can't see the
  // variables of the test.
  await page.evaluate((hash) => {
    location.hash = hash;
  }, address.toString());
  await skipTo(page, field(page, 'State').first());
}

async function fillByHand(page: Page): Promise<void> {
  await choose(page, 'State', 'Maharashtra');
  await choose(page, 'District', 'Satara');
  await write(page, 'Name', 'Savita Jadhav');
  await choose(page, 'Year of Birth', '2001');
  await choose(page, 'Gender', 'Female');
  await write(page, 'Pincode', '415001');
  await write(page, 'Address', 'House 12, Gangapuri');
  await write(page, 'Contact Number', '9822014821');
}

test('somebody without a card files a grievance against an office, and nothing typed is lost on the way', async ({
  page,
}) => {
  // Only the first request for the states fails, so “Try again” gets the real list.
  await answerNext(page, { path: '/drux/drux/fetch/statelist', status: 500, body: {} });
  await start(page, {});
  await dismiss(page, noAnswer);
  await press(page, page.getByRole('button', { name: 'Try again' }).first());
  await write(page, 'Name', 'Somebody else');
  await press(page, 'Reset');
  // The alert's button has the same name as the one on the form, so it is looked up inside the
  // alert.
  await press(page, page.getByRole('alertdialog').getByRole('button', { name: 'Reset' }));
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('');
  await fillByHand(page);

  await choose(page, 'Grievance Type', 'Card and enrolment');
  await choose(page, 'Grievance Sub Type', 'An earlier grievance is not answered');
  // The test never chooses this office. It follows from the sub type.
  await expect(field(page, 'Grievance Against')).toContainText('State Health Agency');
  await choose(page, 'Is this case related to Hysterectomy\\?', 'No');
  // The petitioner is still of the same type, so the type of the grievance must stay.
  await expect(field(page, 'Grievance Type')).toContainText('Card and enrolment');
  const words = page.getByLabel('Grievance/Application Description');
  await words.fill(`Help.${description}`);
  // “Help.” has five characters, so the cursor stands between it and the description.
  await words.evaluate((entry: HTMLTextAreaElement) => entry.setSelectionRange(5, 5));
  // Enter adds a new line at the cursor, and the next letter must come after it.
  await words.press('Enter');
  await words.press('-');
  await expect(words).toHaveValue(`Help.\n-${description}`);
  await choose(page, 'Entity State', 'Maharashtra');
  await choose(page, 'Entity District', 'Pune');
  // A grievance about an earlier one needs the number of that one, and the form lists it as a gap
  // until it is filled in.
  await expect(page.getByText('- Enter UGN')).toBeVisible();
  await write(page, 'Enter UGN', 'UGN1234567');

  await press(page, 'Reset');
  await dismiss(page, 'Empty the whole form?', 'Cancel');
  const submit = page.getByRole('button', { name: 'Submit', exact: true });
  await expect(submit).toBeDisabled();
  await press(page, 'Preview');
  await expect(page.getByText(description).first()).toBeVisible();
  await press(page, 'Okay');
  // The preview showed the other number, so it no longer covers what would be sent and “Submit” is
  // disabled again.
  await write(page, 'Enter UGN', 'UGN7654321');
  await expect(submit).toBeDisabled();
  await press(page, 'Preview');
  await press(page, 'Okay');

  // The first of three answers in a row without a number. The form has to survive this one and the
  // refusal after it, and can be sent again without another preview.
  await answerNext(page, { path: register, status: 500, body: {} });
  await press(page, submit);
  await press(page, 'Dismiss');
  // The server may refuse the grievance with a sentence in place of its number. The person can then send it again.
  await answerNext(page, { path: register, body: { responseMsg: 'You have 2 open grievances' } });
  await press(page, submit);
  await dismiss(page, 'You have 2 open grievances');
  await expect(page.getByText(/registered successfully/)).toBeHidden();
  // The grievance is registered even if the answer has no number.
  await answerNext(page, { path: register, body: {} });
  await press(page, submit);
  await expect(page.getByText(/The server sent no UGN number/)).toBeVisible();
  // The form went out three times, and the last request is the one that was registered.
  const sent = (await requestsTo(page, register)).at(-1)?.body;
  // The line break typed above arrives as a space: “Help.\n-” becomes “Help. -”. The number of the
  // earlier grievance is the one entered after the first preview.
  expect(sent).toMatchObject({
    grievanceFor: 'self',
    petitionerDetails: { name: 'Savita Jadhav', petitionerStateCd: 27 },
    grievanceAgainstDetails: {
      natureofGrievanceDetails: { grievanceDescription: `Help. -${description}` },
      grievanceSubTypeFieldDetails: { grievanceID: 'UGN7654321' },
    },
  });
});

test('the number of a card fills in its holder and the last stay, and an unknown number changes nothing', {
  tag: '@otherwise',
}, async ({ page }) => {
  await start(page, holder);
  await choose(page, 'State', 'Maharashtra');
  await write(page, 'Name', 'Savita Jadhav');
  // Nobody has this ID. The state and the name typed before must stay as they are, and the ID
  // isn't listed as a gap.
  await write(page, 'Scheme ID', 'P27000000');
  await press(page, 'Retrieve');
  await expect(page.getByText(/^Nobody was found for this ID/)).toBeVisible();
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Savita Jadhav');
  await expect(page.getByText('- Scheme ID')).toBeHidden();

  await write(page, 'Scheme ID', 'P27000257');
  await press(page, 'Retrieve');
  // A known ID replaces the typed name and locks the field.
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('YASHODA BARGE');
  await expect(page.getByLabel('Name', { exact: true })).not.toBeEditable();
  await expect(field(page, 'District').first()).toContainText('Satara');
  // A scheme may have no special petitioner type for a hysterectomy. The form then uses the usual one.
  await answerNext(page, { path: '/zelvo/zelvo/getSchemeGrievByMpgIdV2', body: {} });
  await choose(page, 'Is this case related to Hysterectomy\\?', 'Yes');
  await press(page, page.getByRole('dialog').getByRole('button', { name: 'Okay' }));

  await choose(page, 'Grievance Type', 'Treatment in a hospital');
  await choose(page, 'Grievance Sub Type', 'Food and cleanliness');
  // The hospital comes from the last stay, and its field is locked as long as the details count as
  // correct.
  await expect(field(page, 'Entity Name')).toContainText('HOSP2761007');
  await expect(field(page, 'Entity Name')).toBeDisabled();
  await expect(page.getByLabel('RIRU Case Status')).not.toHaveValue('');
  const isCorrect = page.getByRole('radiogroup', { name: 'Is hospital details correct?' });
  // “No” empties what was copied from the stay, so that it can be entered by hand. “Yes” further
  // down brings the copied values back.
  await isCorrect.getByRole('radio', { name: 'No' }).tap();
  await expect(field(page, 'Entity State')).toContainText('Select');
  await expect(page.getByLabel('RIRU Case Status')).toHaveValue('');
  await isCorrect.getByRole('radio', { name: 'Yes' }).tap();
  await expect(field(page, 'Entity Name')).toContainText('HOSP2761007');

  await choose(page, 'Number of living children', 'More than two');
  // The limit itself is refused, so 14 is the highest number the message allows.
  await write(page, 'Enter number of living children', '15');
  await expect(page.getByText('Please enter value less than 15')).toBeVisible();
  await write(page, 'Enter number of living children', '4');
  await choose(page, 'Socio economic status', 'Below poverty line');
  await choose(page, 'Education', 'Primary school');
  await choose(page, 'Distance from hospital', '5 to 20 km');
  await write(page, 'Occupation', 'Farmer');
  await write(page, 'Grievance/Application Description', description);
  await press(page, 'Preview');
  await press(page, 'Okay');
  await press(page, 'Submit');
  await expect(page.getByText(/is your UGN number for future reference/)).toBeVisible();
  // The test never says whether the patient is still in hospital, so “No” has to come from the
  // stay. The number of children goes out as text.
  expect((await requestsTo(page, register)).at(-1)?.body).toMatchObject({
    schemeId: 'P27000257',
    petitionerDetails: { hysterectomyDetails: { numOfChildren: '4' } },
    grievanceAgainstDetails: {
      grievanceSubTypeFieldDetails: { patientStillInHospital: 'No', hospitalId: 'HOSP2761007' },
    },
  });
  await press(page, 'Okay');
  await expect(page.getByText('Raise Grievance')).toBeHidden();
});

test('a grievance goes out with its recording, even if “Submit” is pressed while the file is still read', async ({
  page,
}) => {
  await signInAs(page, '9000000001');
  await open(page, 'DashboardScreen');
  await openAbove(page, holder);
  await choose(page, 'State', 'Maharashtra');
  await write(page, 'Scheme ID', 'P27000257');
  await press(page, 'Retrieve');
  await choose(page, 'Is this case related to Hysterectomy\\?', 'No');
  await choose(page, 'Grievance Type', 'Treatment in a hospital');
  await choose(page, 'Grievance Sub Type', 'Food and cleanliness');
  await write(page, 'Grievance/Application Description', description);
  await press(page, 'Preview');
  await press(page, 'Okay');

  // The file is held back until the person has pressed “Submit”.
  await page.evaluate(() => {
    // The real method is kept, because the delayed call below still has to read the file with it.
    const { readAsDataURL } = FileReader.prototype;
    FileReader.prototype.readAsDataURL = function (file) {
      // The arrow function keeps the reader as `this`, so the event later starts the read on the
      // same reader that the form is waiting for.
      addEventListener('let-through', () => readAsDataURL.call(this, file), { once: true });
    };
  });
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Upload Audio/Video Upload File' }).tap();
  const file = { name: 'voice.wav', mimeType: 'audio/wav', buffer: recording() };
  await (await chooser).setFiles(file);
  // Moves the page's clock on by a second, so that timers due in that time run while the file is
  // still held back.
  await page.clock.runFor(1000);
  const submit = page.getByRole('button', { name: 'Submit', exact: true });
  // `force` skips Playwright's own checks. Without it, the tap would wait for a disabled button to
  // become enabled, which can't happen before the file is let through.
  await submit.tap({ force: true });
  await page.evaluate(() => dispatchEvent(new Event('let-through')));
  await settle(page);
  // The early press must not send the grievance without its recording, not even after the file has
  // been read. It takes a second press.
  expect(await requestsTo(page, register)).toEqual([]);
  await press(page, submit);
  await expect(page.getByText(/is your UGN number for future reference/)).toBeVisible();
  // Searches the whole request as text, so it doesn't matter where in the body the file stands.
  expect(JSON.stringify(await requestsTo(page, register))).toContain('voice.wav');
  // Nothing can be lost any more, so the form closes without a question.
  await press(page, 'Okay');
  await expect(page.getByText('Raise Grievance')).toBeHidden();
});

test('a form that the end of the session has closed is there again for the same member, and for nobody else', async ({
  page,
}) => {
  const savita = { name: 'SAVITA JADHAV', uId: 'S1' };
  const words = page.getByLabel('Grievance/Application Description');
  const error = { code: 401, message: 'Please login again' };
  await signInAs(page, 'meena');
  await open(page, 'DashboardScreen');
  await openAbove(page, savita);
  await choose(page, 'State', 'Maharashtra');
  await words.fill(description);
  // The field refuses this number, but it must not be lost either.
  await write(page, 'Contact Number', '98220');
  // Choosing a type asks for its sub types, and the 401 on that request ends the session in the
  // middle of the form.
  await answerNext(page, {
    path: '/zelvo/zelvo/getGrievanceSubTypes',
    status: 401,
    body: { error },
  });
  await choose(page, 'Grievance Type', 'Card and enrolment');
  await dismiss(page, error.message);
  const login = page.getByRole('button', { name: 'LOGIN', exact: true });
  await skipTo(page, login);
  await press(page, login);
  await logIn(page, 'meena');

  // The `uId` is the same and only the name differs, which is enough to keep the saved form from
  // appearing.
  await openAbove(page, { ...savita, name: 'SOMEBODY ELSE' });
  await expect(words).toHaveValue('');
  // Leaving this empty form must not discard what was kept for the first member.
  await press(page, 'Back');
  // The Aadhaar number is enciphered anew for each login.
  await openAbove(page, { ...savita, aadharId: 'new' });
  await expect(words).toHaveValue(description);
  // The type is restored too, although the request that its choice set off was refused.
  await expect(field(page, 'Grievance Type')).toContainText('Card and enrolment');
  await expect(page.getByLabel('Contact Number')).toHaveValue('98220');
  // The number returns together with its refusal, so the form doesn't treat it as valid.
  await expect(page.getByText('Please enter a valid Mobile Number')).toBeVisible();
  await press(page, 'Back');
  await dismiss(page, 'All that was filled in will be lost', 'Leave');
  // “Leave” gave up the entries for good, so the same member now gets an empty form.
  await openAbove(page, savita);
  await expect(words).toHaveValue('');
});
