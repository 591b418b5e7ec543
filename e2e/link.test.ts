import { expect, type Page, test } from '@playwright/test';
import { attach, completeDetails } from './enrolment';
import { authenticate, button, choose, dismiss, findFamily, start } from './families';
import { answerNext, press, requestsTo, skipTo } from './steps';

const jadhavs = '270411883214';
const kadams = '270411884560';
const savePath = '/enrolmentkwyx/kwyx/save/mob/enrolmentDetails';

const text = (page: Page, words: string) => page.getByText(words).filter({ visible: true });
const number = (page: Page) => page.getByRole('textbox', { name: 'Aadhaar Number' });

async function lastSaved(page: Page) {
  const [last] = (await requestsTo(page, savePath)).slice(-1);
  return Object(last?.body);
}

/** Reads the result away, and looks for the family on the one dashboard that there is then. */
async function findAgain(page: Page, family: string): Promise<void> {
  await press(page, 'Okay');
  await skipTo(page, page.getByRole('heading', { name: 'Search For Beneficiary' }));
  await expect(page.getByText('Search For Beneficiary')).toHaveCount(1);
  await findFamily(page, family);
}

test('a card gets the Aadhaar number that it lacks, whatever goes wrong on the way', async ({
  page,
  context,
}) => {
  await start(page, 'meena');
  await findFamily(page, jadhavs);
  await press(page, button(page, 'Link Aadhaar, Aarav'));
  await press(page, page.getByRole('radio', { name: 'Aadhaar OTP' }));
  await number(page).fill('122222222221');
  await press(page, 'Verify');
  await dismiss(page, 'Aadhaar is already used to generate card.');
  await number(page).fill('100120000370');
  await authenticate(page, '000000');
  await dismiss(page, 'The mobile OTP is wrong');
  await authenticate(page);
  await skipTo(page, text(page, 'for linking Aadhaar.'));

  await choose(page, { 'Relation with family head': 'SON' });
  await completeDetails(page);
  await context.setOffline(true);
  await press(page, 'Submit');
  await dismiss(page, 'Sorry, It seems your device not connected to internet');
  await context.setOffline(false);
  await answerNext(page, { path: savePath, status: 500, body: '' });
  await press(page, 'Submit');
  await dismiss(page, 'Server is not responding, please try after some time');
  await press(page, 'Submit');
  await skipTo(page, text(page, 'The card can be downloaded now'));
  expect(await lastSaved(page)).toMatchObject({ requestType: 'L', matchScore: '1.00' });

  await findAgain(page, jadhavs);
  await expect(button(page, 'Download Card, Aarav')).toBeVisible();
});

test('a beneficiary adds somebody to a family, who then waits for an approval', async ({
  page,
}) => {
  // Four times somebody proves who they are.
  test.slow();
  await start(page, '9000000001');
  await findFamily(page, kadams);
  await press(page, button(page, 'Download Card, Vithal'));
  await authenticate(page);
  await skipTo(page, page.getByRole('tab', { name: 'Add Family Member' }));
  await press(page, page.getByRole('tab', { name: 'Add Family Member' }));

  await press(page, 'Search');
  await answerNext(page, { path: '/doclist/documentsByStateCode_mob', status: 500, body: '' });
  await press(page, button(page, /^Radha/));
  await authenticate(page);
  await skipTo(page, text(page, 'for adding a new family member.'));
  await dismiss(page, 'Server is not responding, please try after some time');
  await press(page, 'Try again');
  await page.getByLabel('Member Name').fill('Sita Kulkarni');
  await press(page, button(page, /^Vithal/));
  await expect(page.getByLabel('Member Name')).toBeHidden();
  await authenticate(page);
  await skipTo(page, page.getByLabel('Member Name'));
  await expect(page.getByLabel('Member Name')).toHaveValue('Sita Kulkarni');
  await choose(page, { Gender: 'Female', 'Relation with family head': 'DAUGHTER' });
  await choose(page, { 'Year of Birth': '2015', 'Select ID Type': 'Birth Certificate' });
  await page.getByLabel('Enter ID number').fill('MH/2015/1108');
  await expect(text(page, 'Authentication of New Member')).toHaveCount(0);
  await press(page, button(page, /^Upload Support Documents/));
  await attach(page, () => button(page, 'Attach Image').tap());

  await press(page, page.getByRole('radio', { name: 'Aadhaar OTP' }));
  await number(page).fill('162470028551');
  await authenticate(page);
  await skipTo(page, text(page, 'Additional Information'));
  await completeDetails(page);
  await press(page, 'Submit');
  await skipTo(page, text(page, 'Gauri Jadhav is not Sita Kulkarni'));
  await press(page, 'Okay');
  await expect(button(page, 'Okay')).toBeHidden();
  await page.getByLabel('Member Name').fill('');
  await expect(text(page, '- Member Name')).toBeVisible();
  await expect(button(page, 'Submit')).toBeDisabled();
  // The score of the new name counts, also where nobody has waited for it.
  await page.getByLabel('Member Name').fill('Gauri Jadhav');
  await press(page, 'Submit');
  await skipTo(page, text(page, 'sent for approval'));
  expect(await lastSaved(page)).toMatchObject({ requestType: 'A', matchScore: '1.00' });

  await findAgain(page, kadams);
  await expect(button(page, 'Pending, Gauri Jadhav')).toBeVisible();
});
