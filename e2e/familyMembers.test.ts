import { expect, type Locator, type Page, test } from '@playwright/test';
import { begin, field, fillPrimary, pass, proveHead } from './newFamilies';
import { button, choose } from './search';
import { answerNext, dismiss, press, requestsTo } from './steps';

const match = '/userauth/auth/omed/poiu/2.5';
const save = '/enrolmentkwyx/kwyx/save/family/enrolmentDetails/mob';

/** What stands on the newest card. */
const last = (page: Page, name: string): Locator => field(page, name).last();

async function addMember(
  page: Page,
  name: string,
  gender: string,
  born: string,
  aadhaar: string,
): Promise<void> {
  await press(page, 'Add More +');
  await last(page, 'Family Member Name').fill(name);
  // That of the primary member is chosen already.
  await choose(page, { 'Gender, Select': gender });
  await button(page, 'Date of Birth, ').last().tap();
  await field(page, 'Date').fill(born);
  await press(page, 'OK');
  await last(page, 'Enter Aadhar').fill(aadhaar);
  await press(page, 'Verify');
}

test('a new family gets those members who are matched as they stand there at the end', async ({
  page,
}) => {
  await begin(page, 'REVOZ Adivasi');
  await pass(page, 'Lata Kamble');
  await proveHead(page);
  await fillPrimary(page, 'Lata Kambale');
  await press(page, 'Verify');
  await expect(page.getByText('Entered demographic details not matched')).toBeInViewport();
  await expect(button(page, 'Add More +')).toBeDisabled();
  await field(page, 'Name').fill('Lata Kamble');
  await answerNext(page, { path: match, status: 500, body: '' });
  await press(page, 'Verify');
  await dismiss(page, 'Server is not responding, please try after some time');
  await press(page, 'Verify');

  await addMember(page, 'Vilas Bhosale', '1976-12-13', '180470355301');
  await choose(page, { 'Relation with family head': 'BROTHER' });
  await addMember(page, 'Ganpat Bhosale', '1944-01-01', '100520001854');
  await addMember(page, 'Shantabai Bhosale', '1950-03-05', '179470351601');
  await press(page, 'Remove: Family Member 2');
  await expect(last(page, 'Family Member Name')).toHaveValue('Shantabai Bhosale');
  await expect(page.getByText('Family Member 2', { exact: true })).toBeVisible();
  await last(page, 'Family Member Name').fill('Shantabai');

  // Nobody has compared this number with the new name.
  await field(page, 'Name').fill('Lata');
  await expect(button(page, 'Submit')).toBeDisabled();
  await field(page, 'Name').fill('Lata Kamble');
  await press(page, button(page, 'Verify').first());
  await press(page, 'Submit');
  await expect(page.getByText('Request for new family enrollment is sent')).toBeVisible();
  const [request] = await requestsTo(page, save);
  expect(request?.body).toMatchObject({
    familyMemberDtls: {
      hodMemberDtls: { nameHod: 'Lata Kamble', dateOfBirthHod: '12-02-1975' },
      otherMemberDtls: [
        { nameOth: 'Vilas Bhosale', relationOth: 'REL08', aadharVaultOth: '180470355301' },
      ],
    },
  });
});
