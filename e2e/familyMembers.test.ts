/*
 * Takes one new family through the enrolment form, from the proof of its head to the request that
 * goes out at the end. The helpers work on the newest card, because the cards share their field
 * names and an unqualified lookup would find several. The test walks from one gap to the next: a
 * failed comparison, a number used twice, a missing relation, a name that isn't accepted. Each
 * step builds on the cards that the steps before it left behind, so the order matters.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';
import { begin, field, fillPrimary, giveAddress, pass, proveHead } from './newFamilies';

import { answerNext, button, dismiss, press, requestsTo } from './steps';

const match = '/userauth/auth/omed/poiu/2.5';
const save = '/enrolmentkwyx/kwyx/save/family/enrolmentDetails/mob';

/** The text field with this name on the newest card. */
const last = (page: Page, name: string): Locator => field(page, name).last();

/** Chooses an entry in the last picker with this name. */
async function pick(page: Page, name: string, entry: string): Promise<void> {
  await button(page, `${name}, `).last().tap();
  // Without `exact`, “Male” would also match “Female”, as Playwright compares names by substring
  // and ignores case.
  await press(page, page.getByRole('dialog').getByRole('button', { name: entry, exact: true }));
}

/** Adds a card for a member and fills it in, except for the relation. */
async function addMember(
  page: Page,
  [name, gender, born, aadhaar]: [string, string, string, string],
): Promise<void> {
  // The new card has to come first, since each lookup below goes to the last card on the page.
  await press(page, 'Add More +');
  await last(page, 'Family Member Name').fill(name);
  await pick(page, 'Gender', gender);
  await button(page, 'Date of Birth, ').last().tap();
  // `born` is written year first, as in 1976-12-13. The request at the end carries dates day
  // first, as in 12-02-1975.
  await field(page, 'Date').fill(born);
  await press(page, 'OK');
  await last(page, 'Enter Aadhar').fill(aadhaar);
}

test('a new family has a card for each member, and the form says what a card lacks', async ({
  page,
}) => {
  await begin(page, 'REVOZ Adivasi');
  await pass(page, 'Lata Kamble');
  await giveAddress(page);
  await proveHead(page);
  // One letter more than in “Lata Kamble” above, so that the first comparison of the details
  // fails.
  await fillPrimary(page, 'Lata Kambale');
  const son = '180470355301';
  await field(page, 'Enter Aadhar').fill(son);
  const notTheHead = page.getByText('This is not the Aadhaar number of the head');
  await expect(notTheHead.first()).toBeVisible();
  await expect(button(page, 'Verify')).toBeDisabled();
  await field(page, 'Enter Aadhar').fill('100220000744');
  // The message can stand in several places, hence `first()` above. A count of 0 proves that none
  // of them is left.
  await expect(notTheHead).toHaveCount(0);
  await press(page, 'Verify');
  await expect(page.getByText('Entered demographic details not matched')).toBeInViewport();
  await expect(page.getByText('- Correct the name, gender, date of birth')).toBeVisible();
  await expect(button(page, 'Add More +')).toBeDisabled();
  await field(page, 'Name').fill('Lata Kamble');
  // Has to be set before the press, because it replaces the next answer from this path. The press
  // after it gets the usual answer again.
  await answerNext(page, { path: match, status: 500, body: '' });
  await press(page, 'Verify');
  await dismiss(page, 'Server is not responding, please try after some time');
  await press(page, 'Verify');

  await addMember(page, ['Vilas Bhosale', 'Male', '1976-12-13', son]);
  await press(page, 'Verify');
  await pick(page, 'Relation with family head', 'BROTHER');
  await addMember(page, ['Ganpat Bhosale', 'Male', '1944-01-01', son]);
  await press(page, 'Verify');
  await dismiss(page, 'This Aadhaar number is in this family already');
  // The head isn't counted here: Vilas is member 1 and Ganpat is member 2.
  const next = (gap: string): Promise<void> =>
    expect(page.getByText(`- Family Member 2: ${gap}`)).toBeVisible();
  await last(page, 'Enter Aadhar').fill('122222222221');
  await press(page, 'Verify');
  await dismiss(page, 'Aadhaar is already used to generate card.');
  await expect(page.getByText('on their form takes them out').first()).toBeInViewport({ ratio: 1 });
  await next('This member has an insurance card already. “×” on their form takes them out.');
  await addMember(page, ['Shantabai Bhosale', 'Female', '1950-03-05', '179470351601']);
  // Shantabai moves up from member 3 to member 2, so `next` now speaks of her card.
  await press(page, 'Remove: Family Member 2');
  await expect(last(page, 'Family Member Name')).toHaveValue('Shantabai Bhosale');
  await next('Press “Verify”');
  await expect(button(page, 'Submit')).toBeDisabled();
  await press(page, 'Verify');
  await next('Relation with family head');
  await pick(page, 'Relation with family head', 'MOTHER');
  // The space at the end must not count as a change: the card needs no new “Verify”, and the
  // request carries the name without it.
  await last(page, 'Family Member Name').fill('Shantabai Bhosale ');
  await press(page, 'Add More +');
  await last(page, 'Family Member Name').fill('Ram & Sita');
  await expect(page.getByText('- Family Member 3: Name')).toBeVisible();
  await press(page, 'Remove: Family Member 3');

  // The Aadhaar number was compared with another name, so the form can't be sent with this one.
  await field(page, 'Name').fill('Lata');
  await expect(button(page, 'Submit')).toBeDisabled();
  // With the compared name back in place, “Submit” works without another “Verify”.
  await field(page, 'Name').fill('Lata Kamble');
  await press(page, 'Submit');
  await expect(page.getByText('Request for new family enrollment is sent')).toBeVisible();
  const [request] = await requestsTo(page, save);
  // `toMatchObject` ignores extra properties but not extra array entries, so this also proves that
  // neither Ganpat nor the third card was sent.
  expect(request?.body).toMatchObject({
    familyMemberDtls: {
      hodMemberDtls: { nameHod: 'Lata Kamble', dateOfBirthHod: '12-02-1975' },
      otherMemberDtls: [
        { nameOth: 'Vilas Bhosale', relationOth: 'REL08', aadharVaultOth: son },
        { nameOth: 'Shantabai Bhosale', relationOth: 'REL07' },
      ],
    },
  });
});
