/*
 * The tests prove a person's identity with one-time codes or a fingerprint, fill in the remaining
 * details and check what is sent and shown. Most start from a family found by the search and open
 * one member, and the last one lets a new operator do the same for their own login. Between them
 * they cover the match score that decides on approval, failures at each stage, a small screen, and
 * the warning before entries are dropped. Failing answers are queued just before the step that
 * asks for them, because that step sends its requests at once.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';
import {
  begin,
  consent,
  fillDetails,
  proveByCodes,
  submitInVain,
  takePhoto,
  typeCode,
  typeCodes,
} from './exchange';
import { logIn } from './login';
import { choose, findFamily, search, start } from './search';
import { answerNext, button, dismiss, open, press, remember, requestsTo, skipTo } from './steps';

const save = '/enrolmentkwyx/kwyx/save/mob/enrolmentDetails';
const lost = 'The e-KYC and all that was filled in will be lost';
const relations = '/configkwyx/kwyx/getRelations/mob';
/**
 * Asks for the exact name, because Playwright otherwise accepts any heading that contains the
 * text.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Searches for a family and opens one of its members. */
async function serve(page: Page, family: string, member: string): Promise<void> {
  await start(page, 'meena');
  await findFamily(page, family);
  await press(page, button(page, member));
}

test('an e-KYC gives a member a card, and the next search shows it', { tag: '@otherwise' }, async ({
  page,
}) => {
  await serve(page, '270411883214', 'Do e-KYC, Savita');
  await proveByCodes(page);
  await expect(page.getByText('100.00 %')).toBeVisible();
  await expect(page.getByText('- Please verify your Mobile number.')).toBeVisible();
  // A full match is not enough: the mobile number has to be verified as well.
  await expect(button(page, 'Submit')).toBeDisabled();

  const mobile = page.getByRole('textbox', { name: 'Mobile Number' });
  await mobile.fill('9800098001');
  await press(page, 'Verify');
  await dismiss(page, "One mobile number can't be used for more than 5 family members");
  await mobile.fill('9800098002');
  await press(page, 'Verify');
  // The code on its way belongs to the number ending in 8002. Changing the number must hide the
  // field for the code, or that code could confirm a number it was never sent to.
  await mobile.fill('9800098003');
  await expect(page.getByLabel('Enter Mobile OTP')).toBeHidden();
  await press(page, 'Verify');
  await typeCode(page, 'Enter Mobile OTP', 'mobile number');
  await dismiss(page, 'Your Mobile number verified sucessfully', 'Ok');
  await fillDetails(page, 'WIFE');
  await expect(page.getByText('Please fill/added below mandatory information:')).toBeHidden();
  await press(page, 'Submit');
  await expect(page.getByText('The card can be downloaded now')).toBeVisible();
  const [sent] = await requestsTo(page, save);
  // The score shown as 100.00 % is sent as '1.00', and the request is marked for automatic
  // approval. The mobile number is the last one, which was verified. The photo must start with the
  // encoded image itself, without a `data:` prefix.
  expect(sent?.body).toMatchObject({
    benMobileNo: '9800098003',
    autoApprovalFlag: 'Y',
    matchScore: '1.00',
    villageId: expect.stringMatching(/^2703/),
    photo: expect.stringMatching(/^\/9j\//),
    requestType: 'N',
  });

  await press(page, 'Okay');
  // The list was loaded before the card existed, so only a new search can offer the download.
  await search(page, 'Proceed');
  await press(page, button(page, 'Download Card, Savita'));
  await expect(heading(page, 'Download Card')).toBeVisible();
});

test('on a small phone each next step is in sight', async ({ page }) => {
  // A ratio of 1 demands that the whole element is visible, not just an edge. Each check comes
  // before the tap on its target, since Playwright scrolls to an element before tapping it and
  // would hide the problem.
  const inSight = (target: Locator) => expect(target).toBeInViewport({ ratio: 1 });
  await serve(page, '270411883214', 'Do e-KYC, Savita');
  await inSight(button(page, /^Savita Ramesh Jadhav/));
  await inSight(button(page, /^Aarav Ramesh Jadhav/));

  await page.setViewportSize({ width: 360, height: 640 });
  await press(page, page.getByRole('radio', { name: 'Aadhaar OTP' }));
  await inSight(button(page, 'Verify'));
  await press(page, 'Verify');
  await consent(page);
  await inSight(page.getByLabel("Operator's Mobile OTP"));
  await typeCodes(page);
  await inSight(button(page, 'Capture Photo'));

  await choose(page, { 'Relation with family head': 'WIFE' });
  await button(page, 'Year of Birth, 1987').tap();
  // The list of years must open at the chosen year, not at its beginning.
  await inSight(page.getByRole('dialog').getByRole('button', { name: '1987' }));
});

test('a fingerprint that fails is taken again, and a name that fits badly waits for approval', async ({
  page,
}) => {
  await serve(page, '270411884102', 'Do e-KYC, Datta');
  // Consenting starts the capture, so the failure has to be queued before `begin`, which includes
  // the consent.
  await answerNext(page, { path: '/sandbox/capture', body: { status: 'FAILED', message: '' } });
  await begin(page, 'Finger Print');
  await skipTo(page, page.getByText('Caputure Failed'));
  // After a failed capture the consent is asked for again. With a fingerprint, only the operator's
  // code is still needed.
  await press(page, 'Verify');
  await consent(page);
  await skipTo(page, page.getByText('Captured Finger Print successfully'));
  await expect(page.getByLabel("Operator's Mobile OTP")).toBeInViewport({ ratio: 1 });
  await typeCode(page, "Operator's Mobile OTP", 'mobile OTP');
  await expect(page.getByText('75.00 %')).toBeVisible();
  // With this choice the form can be sent without a verified mobile number.
  await press(page, page.getByRole('radio', { name: 'No' }));
  await fillDetails(page, 'WIFE');
  // The servers list no villages for this sub-district, so the form must not ask for one.
  await choose(page, { 'Sub-District': 'Mahabaleshwar' });
  // `fillDetails` has just chosen a village in another sub-district, so this also checks that the
  // field goes away after a change.
  await expect(button(page, /^Village/)).toHaveCount(0);
  await press(page, 'Submit');
  await expect(page.getByText('sent for approval')).toBeVisible();
  await press(page, 'Okay');
  await search(page, 'Proceed');
  await expect(page.getByText('Pending').first()).toBeVisible();
});

test('the person is told of each failure, and nothing that was typed is lost', async ({ page }) => {
  await serve(page, '270411884102', 'Do e-KYC, Vaishali');
  await begin(page, 'Aadhaar OTP');
  // The code for the mobile number is typed where the Aadhaar code belongs. The page can report
  // this only after the second code, when both are sent.
  await typeCode(page, "Beneficiary's Aadhaar OTP", 'mobile OTP');
  await typeCode(page, "Operator's Mobile OTP", 'mobile OTP');
  await dismiss(page, 'Aadhaar authentication failed');
  await press(page, 'Verify');
  await consent(page);
  await typeCode(page, "Beneficiary's Aadhaar OTP", 'Aadhaar OTP');
  // The last code starts both requests. The failed score raises an alert, while the empty list of
  // relations only shows that there are no records.
  await answerNext(page, { path: '/enrolmentkwyx/kwyx/mob/fuzzy/match', status: 500, body: '' });
  await answerNext(page, { path: relations, body: [] });
  await typeCode(page, "Operator's Mobile OTP", 'mobile OTP');
  await dismiss(page, 'Server is not responding, please try after some time');

  await expect(page.getByText('The match score could not be had.')).toBeVisible();
  // A score that could not be loaded must not look like a score of zero.
  await expect(page.getByText('0 %')).toBeHidden();
  await expect(page.getByText('No Record(s) found')).toBeVisible();
  // This reloads the relations, which `fillDetails` needs. The score stays unknown on purpose, and
  // the check of the request below relies on that.
  await press(page, button(page, 'Try again').last());
  await press(page, page.getByRole('radio', { name: 'No' }));
  await fillDetails(page, 'WIFE');
  await submitInVain(page, save);
  // An answer without an error but also without a result must not pass for success.
  await answerNext(page, { path: save, body: {} });
  await press(page, 'Submit');
  await expect(page.getByText('The request was not accepted')).toBeVisible();
  await press(page, 'Okay');
  // A sheet gives the focus back when it has slid away. The page then jumps, and an earlier tap would miss its button.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(page, 'Submit');
  await expect(page.getByText('Pooja Waghmare is not VAISHALI MORE')).toBeVisible();
  await press(page, 'Okay');
  await expect(button(page, 'Submit')).toBeEnabled();
  const [sent] = await requestsTo(page, save);
  // The score was never loaded, so it is sent as '0.00' and the request is not marked for
  // automatic approval.
  expect(sent?.body).toMatchObject({ autoApprovalFlag: 'N', matchScore: '0.00' });

  // One of the requests without an answer may have made a card. So the search has to run again when the person leaves.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(page, 'Cancel');
  await dismiss(page, lost, 'Stay');
  await expect(button(page, 'Submit')).toBeEnabled();
  await press(page, page.getByRole('button', { name: 'Back' }).last());
  await dismiss(page, lost, 'Leave');
  await expect(page.getByText('Please enter Captcha')).toBeVisible();
});

test("nothing that was filled in for one member's e-KYC shows in that of the next member", async ({
  page,
}) => {
  await serve(page, '270411883377', 'Do e-KYC, Balu');
  await proveByCodes(page);
  await takePhoto(page);
  await choose(page, { 'Relation with family head': 'BROTHER' });
  // The photo and the relation are set for this member. The same hints must be back for the next
  // member, which proves that neither was carried over.
  await expect(page.getByText('- Please capture your photo')).toBeHidden();

  await press(page, button(page, /^Omkar Shelar/));
  await dismiss(page, lost, 'Stay');
  // Returning to the member whose e-KYC is open raises no warning, and the proven identity is
  // still there.
  await press(page, button(page, /^Balu Shelar/));
  await press(page, page.getByRole('tab', { name: 'e-KYC' }));
  await expect(page.getByText('100.00 %')).toBeVisible();
  await press(page, button(page, /^Omkar Shelar/));
  await dismiss(page, lost, 'Leave');
  await expect(heading(page, 'e-KYC - Omkar Shelar')).toBeVisible();
  await press(page, page.getByRole('radio', { name: 'Aadhaar OTP' }));
  const number = page.getByRole('textbox', { name: 'Aadhaar Number' });
  await number.fill('120470013006');
  await press(page, 'Verify');
  // A number that already has a card is refused before any consent is asked for. The page stays,
  // so another number can be typed.
  await dismiss(page, 'Aadhaar is already used to generate card.');
  await number.fill('130470016709');
  await press(page, 'Verify');
  await consent(page);
  await typeCode(page, "Beneficiary's Aadhaar OTP", 'Aadhaar OTP');
  await typeCode(page, "Operator's Mobile OTP", 'mobile OTP');
  await expect(page.getByText('- Please capture your photo')).toBeVisible();
  await expect(page.getByText('- Please select Relation.')).toBeVisible();

  await press(page, button(page, /^Kisan Shelar/));
  await dismiss(page, lost, 'Leave');
  await expect(page.getByText('Sorry, This feature is not applicable')).toBeVisible();
  // Nothing was filled in for the member before, so leaving needs no confirmation here.
  await press(page, button(page, /^Tara Shelar/));
  await expect(page.getByRole('tab', { name: 'Redo e-KYC', selected: true })).toBeVisible();
});

test('a new operator proves who they are, once, and can then log in', async ({ page }) => {
  await remember(page, {});
  await open(page, 'LoginView');
  await skipTo(page, page.getByLabel('Enter the text above').last());
  await logIn(page, 'anil');
  await expect(page.getByLabel('Aadhaar Number')).toHaveValue('XXXXXXXX5559');
  // After “Cancel”, the phone must not keep the tokens of the session.
  await press(page, 'Cancel');
  await expect(page.getByLabel('Aadhaar Number')).toBeHidden();
  expect(await page.evaluate(() => localStorage.root)).toContain('"accessToken":""');
  await logIn(page, 'anil');
  await press(page, page.getByRole('radio', { name: 'Aadhaar OTP' }));
  await consent(page);
  await typeCode(page, "Operator's Aadhaar OTP", 'Aadhaar OTP');
  // Both codes have been accepted when this request fails. “Try again” must finish the e-KYC
  // without asking for new codes.
  await answerNext(page, { path: '/drux/drux/update/ekycData', status: 500, body: '' });
  await typeCode(page, "Operator's Mobile OTP", 'mobile OTP');
  await dismiss(page, 'Server is not responding, please try after some time');
  await press(page, 'Try again');
  await expect(page.getByText('Your e-KYC is completed successfully')).toBeVisible();
  await press(page, 'Okay');
  // A further login must lead straight to the search, because the identity is proven once.
  await logIn(page, 'anil');
  await expect(page.getByRole('heading', { name: 'Search For Beneficiary' })).toBeVisible();
});
