/*
 * Follows two ways of changing a family: a card gets the Aadhaar number it lacks, and a new member
 * is added. In both, codes prove who somebody is before the details can be filled in and sent.
 * Both requests go to the same path and differ in `requestType`, “L” for the first and “A” for the
 * second. Each test then searches for the family again, to see the result on the dashboard.
 */
import { expect, type Page, test } from '@playwright/test';
import { begin, fillDetails, proveByCodes, submitInVain, typeCode } from './exchange';
import { choose, findFamily, start } from './search';
import { answerNext, button, dismiss, press, requestsTo, skipTo } from './steps';

const jadhavs = '270411883214';
const kadams = '270411884560';
const save = '/enrolmentkwyx/kwyx/save/mob/enrolmentDetails';
const lost = 'The e-KYC and all that was filled in will be lost';

const number = (page: Page) => page.getByRole('textbox', { name: 'Aadhaar Number' });

async function lastSaved(page: Page): Promise<unknown> {
  // Gives undefined if nothing was sent, and the comparison in the test then fails on that.
  return (await requestsTo(page, save)).at(-1)?.body;
}

/** Closes the message with the result and searches for the family again. Only one dashboard may be open then. */
async function findAgain(page: Page, family: string): Promise<void> {
  await press(page, 'Okay');
  await skipTo(page, page.getByRole('heading', { name: 'Search For Beneficiary' }));
  await expect(page.getByText('Search For Beneficiary')).toHaveCount(1);
  await findFamily(page, family);
}

test('a card gets the Aadhaar number that it lacks, whatever goes wrong on the way', async ({
  page,
}) => {
  await start(page, 'meena');
  await findFamily(page, jadhavs);
  await press(page, button(page, 'Link Aadhaar, Aarav'));
  await press(page, page.getByRole('radio', { name: 'Aadhaar OTP' }));
  // This number is taken, so it is refused before any code is asked for. The next one goes into
  // the same field.
  await number(page).fill('122222222221');
  await press(page, 'Verify');
  await dismiss(page, 'Aadhaar is already used to generate card.');
  await number(page).fill('100120000370');
  await begin(page, 'Aadhaar OTP');
  await typeCode(page, "Beneficiary's Aadhaar OTP", 'Aadhaar OTP');
  // A wrong mobile code must not end the attempt: the right codes can still be given afterwards.
  await page.getByLabel("Operator's Mobile OTP").fill('000000');
  await dismiss(page, 'The mobile OTP is wrong');
  await proveByCodes(page);
  await expect(page.getByText('for linking Aadhaar.')).toBeVisible();

  await press(page, page.getByRole('radio', { name: 'No', exact: true }));
  await fillDetails(page, 'SON');
  // The first attempt fails. The entries have to stay, because the next press sends them without
  // filling anything in again.
  await submitInVain(page, save);
  await press(page, 'Submit');
  await expect(page.getByText('The card can be downloaded now')).toBeVisible();
  expect(await lastSaved(page)).toMatchObject({ requestType: 'L', matchScore: '1.00' });

  await findAgain(page, jadhavs);
  // The button for Aarav offered “Link Aadhaar” before, so the new name shows that the link was
  // stored.
  await expect(button(page, 'Download Card, Aarav')).toBeVisible();
});

test('a beneficiary adds somebody to a family, who then waits for an approval', async ({
  page,
}) => {
  await start(page, '9000000001');
  await findFamily(page, kadams);
  await press(page, button(page, 'Download Card, Vithal'));
  await proveByCodes(page);
  await skipTo(page, page.getByRole('tab', { name: 'Add Family Member' }));
  await press(page, page.getByRole('tab', { name: 'Add Family Member' }));

  await press(page, 'Search');
  // Set before Radha is chosen, because the list of documents is only missed once the codes have
  // been given.
  await answerNext(page, { path: '/doclist/documentsByStateCode_mob', status: 500, body: '' });
  await press(page, button(page, /^Radha/));
  await proveByCodes(page);
  await dismiss(page, 'Server is not responding, please try after some time');
  await press(page, 'Try again');
  const name = page.getByRole('textbox', { name: 'Member Name' });
  await name.fill('Sita Kulkarni');
  await press(page, page.getByRole('tab', { name: 'Download Card' }));
  await dismiss(page, lost, 'Stay');
  // This tab and this member are open already, so no alert may ask whether to leave them.
  await press(page, page.getByRole('tab', { name: 'Add Family Member' }));
  await press(page, button(page, /^Radha/));
  await expect(name).toBeVisible();
  await press(page, button(page, /^Vithal/));
  await dismiss(page, lost, 'Leave');
  await expect(name).toBeHidden();
  await proveByCodes(page);
  // The proof is gone after “Leave” and had to be given again, but the typed name is still there.
  await expect(name).toHaveValue('Sita Kulkarni');

  await choose(page, { Gender: 'Female', 'Relation with family head': 'DAUGHTER' });
  await choose(page, { 'Year of Birth': '2015', 'Select ID Type': 'Birth Certificate' });
  await page.getByRole('textbox', { name: 'Enter ID number' }).fill('MH/2015/1108');
  // The new member can be authenticated only after a supporting document has been attached.
  await expect(page.getByText('Authentication of New Member')).toBeHidden();
  await press(page, button(page, /^Upload Support Documents/));
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Attach Image').tap();
  await (await chooser).setFiles('sandbox/photos/anjali.png');

  await press(page, page.getByRole('radio', { name: 'Aadhaar OTP' }));
  // This number belongs to Gauri Jadhav, while the form still says Sita Kulkarni, so the request
  // is refused further down.
  await number(page).fill('162470028551');
  await proveByCodes(page);
  await press(page, page.getByRole('radio', { name: 'No', exact: true }));
  await fillDetails(page);
  await press(page, 'Submit');
  await expect(page.getByText('Gauri Jadhav is not Sita Kulkarni')).toBeVisible();
  await press(page, 'Okay');
  await expect(button(page, 'Okay')).toBeHidden();
  // An empty name counts as a gap again and disables “Submit”, although everything else is still
  // filled in.
  await name.fill('');
  await expect(page.getByText('- Member Name')).toBeVisible();
  await expect(button(page, 'Submit')).toBeDisabled();
  // “Submit” is pressed before the match score of the new name has loaded. The request must still contain that score.
  await name.fill('Gauri Jadhav');
  await press(page, 'Submit');
  await expect(page.getByText('sent for approval')).toBeVisible();
  // The score belongs to the corrected name. One left over from “Sita Kulkarni” would not be a
  // full match.
  expect(await lastSaved(page)).toMatchObject({ requestType: 'A', matchScore: '1.00' });

  await findAgain(page, kadams);
  // The new member is listed at once, but as pending, without a card to download.
  await expect(button(page, 'Pending, Gauri Jadhav')).toBeVisible();
});
