/*
 * Browser tests of the enrolment of senior citizens who are on no list and whose family is entered
 * by hand. A search that finds nobody offers the enrolment. After the proof of identity the person
 * says which scheme they have, and then come their own details and the family members one by one.
 * fillPerson must be followed by describe or noMore, because the form can't be sent while the
 * family is still open. The relations list and the saving are made to fail in turn to see that the
 * input stays.
 */
import { expect, type Page, test } from '@playwright/test';
import { fillDetails, submitInVain } from './exchange';
import { choose, search } from './search';
import { field, find, openSearch, prove, typeCodes } from './seniors';
import { answerNext, button, dismiss, open, press, signInAs, skipTo } from './steps';

const save = '/enrolmentkwyx/kwyx/save/family/v3/enrolmentDetails';
const relations = '/configkwyx/kwyx/getRelations/mob';
const toEnrol = 'Click here for Enrollment of 70 years or more';
/**
 * The number of the person whom most tests enrol. One test also gives it to a family member, to
 * provoke the refusal of a number that is used twice.
 */
const ganpat = '100520001854';

const radio = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });

/** Fills in the form, except for the family members. */
async function fillPerson(page: Page): Promise<void> {
  // The details are filled in last, after the answer and the two pickers. The family members are
  // left to describe, so that a test can vary them.
  await press(page, radio(page, 'No'));
  await choose(page, { Category: 'General', District: 'Satara' });
  await fillDetails(page);
}

/**
 * Fills in one family member and presses Verify. It leaves out the relation on purpose: the first
 * test checks what happens without it, and the others choose it themselves.
 */
async function describe(
  page: Page,
  name: string,
  gender: string,
  born: string,
  aadhaar: string,
): Promise<void> {
  await field(page, 'Member Name').fill(name);
  await choose(page, { Gender: gender });
  await button(page, 'Date of Birth, ').tap();
  await page.getByLabel('Date', { exact: true }).last().fill(born);
  await press(page, 'OK');
  // The page can hold several fields with this label. The last one is taken as that of the member
  // being described.
  await field(page, 'Aadhaar Number').last().fill(aadhaar);
  await press(page, 'Verify');
}

const noMore = (page: Page) =>
  page.getByRole('checkbox', { name: 'I do not have any other family member.' });

test('a senior citizen on no list is enrolled with their family', { tag: '@otherwise' }, async ({
  page,
}) => {
  await openSearch(page);
  await field(page, 'Family ID').fill('270411887002');
  await choose(page, { 'State enrol in REVOZ': 'Maharashtra' });
  await find(page, ganpat);
  // The search was only for one family, and the person may belong to another one.
  await expect(page.getByText('search by the Aadhaar number alone')).toBeInViewport();
  await expect(button(page, toEnrol)).toBeHidden();
  // With the family number removed, the same search covers all families. Only then is the
  // enrolment offered.
  await field(page, 'Family ID').fill('');
  await search(page);
  await press(page, toEnrol);
  await prove(page);
  await press(page, radio(page, 'None of the above'));
  await press(page, 'Proceed');

  await fillPerson(page);
  // Submit stays away until it is settled whether there are more family members.
  await expect(button(page, 'Submit')).toBeHidden();
  await describe(page, 'Shantabai Bhosale', 'Female', '1950-03-05', '179470351601');
  // The relation is still missing, so the tick must be refused and the missing field named.
  // Otherwise a half-described member would be dropped silently.
  await press(page, noMore(page));
  await expect(page.getByText('not added yet: Relation with family head')).toBeInViewport();
  await expect(noMore(page)).not.toBeChecked();
  await choose(page, { 'Relation with family head': 'WIFE' });
  await press(page, noMore(page));
  await expect(page.getByText('1. Shantabai Bhosale')).toBeInViewport();
  await press(page, 'Submit');
  await expect(page.getByText('Please download the Miravel card')).toBeVisible();

  await press(page, 'Okay');
  await search(page, 'Proceed');
  await expect(button(page, /^Ganpat Bhosale.*Enrolled.*Approved/)).toBeVisible();
  // The member must be in the saved family too, with the relation that was chosen on the second
  // attempt.
  await expect(button(page, /^Shantabai Bhosale.*WIFE/)).toBeVisible();
});

test('a senior citizen names the scheme that they give up, or does the e-KYC again', async ({
  page,
}) => {
  await signInAs(page, 'meena');
  // The screen needs the Aadhaar number as a text. Without the quotes, it would get a number.
  await open(page, 'NewSenvoriaEnrollment', { selectedState: '00', aadhaar: `"${ganpat}"` });
  await skipTo(page, radio(page, 'Aadhaar OTP'));
  await prove(page);
  const tick = page.getByRole('dialog').getByRole('checkbox');
  await press(page, radio(page, /^Any/));
  // Choosing a scheme of one's own requires its name first. The tick that gives it up can't be set
  // while the name is empty.
  await expect(tick).toBeDisabled();
  await field(page, 'Scheme').fill('Jan Seva');
  await press(page, tick);
  // The tick is set by now, but an emptied name must block Proceed again.
  await field(page, 'Scheme').fill('');
  await expect(button(page, 'Proceed')).toBeDisabled();
  await field(page, 'Scheme').fill('Jan Seva');
  await press(page, 'Cancel');
  // Cancel has thrown the proof away, so consent and codes are needed once more before the form
  // opens.
  await press(page, 'Verify');
  await press(page, 'ALLOW');
  await typeCodes(page);
  await press(page, 'Proceed');
  await expect(page.getByText('e-KYC done by Ganpat Bhosale')).toBeVisible();
  // The name of this button says whose number it verifies, because the form has the same button for family members.
  await expect(button(page, "Beneficiary's Mobile Number: Verify")).toBeVisible();
});

test('the person is told of each refusal, and nothing that was typed is lost', async ({ page }) => {
  await openSearch(page);
  await find(page, ganpat);
  await press(page, toEnrol);
  await prove(page);
  await press(page, radio(page, 'None of the above'));
  // Proceed opens the form, which loads the relations, so the failure has to be set before it.
  await answerNext(page, { path: relations, status: 500, body: '' });
  await press(page, 'Proceed');
  await dismiss(page, 'Server is not responding');
  await press(page, 'Try again');
  await fillPerson(page);

  // Two things are wrong here: the number belongs to the applicant, and the gender is false. The
  // number is refused first. The gender comes to light only with a number that is otherwise
  // accepted.
  await describe(page, 'Shantabai Bhosale', 'Male', '1950-03-05', ganpat);
  await dismiss(page, 'This Aadhaar number is in this family already');
  await field(page, 'Aadhaar Number').last().fill('122222222221');
  await press(page, 'Verify');
  await dismiss(page, 'Aadhaar is already used to generate card.');
  // A member who was refused can't be passed over with this tick. The form says how to take them
  // out.
  await press(page, noMore(page));
  await expect(
    page.getByText('has an insurance card already. “Reset” on their form takes them out.'),
  ).toHaveCount(2);
  await field(page, 'Aadhaar Number').last().fill('179470351601');
  await press(page, 'Verify');
  await dismiss(page, 'Entered demographic details not matched');
  await choose(page, { Gender: 'Female', 'Relation with family head': 'WIFE' });
  await press(page, 'Verify');
  await press(page, 'Add Another Family Member');
  // The empty form for another member blocks Submit, until the tick below says that there is
  // nobody else.
  await expect(button(page, 'Submit')).toBeDisabled();
  await press(page, noMore(page));

  await submitInVain(page, save);
  await answerNext(page, { path: save, body: {} });
  await press(page, 'Submit');
  await press(page, 'Okay');
  const reason = 'The request is rejected: Shantabai Bhosale belongs to another family';
  // A refusal that names a family member. Removing that member is enough to send the request
  // again, without filling in the rest.
  await answerNext(page, { path: save, body: { message: reason } });
  await press(page, 'Submit');
  await press(page, 'Okay');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText(reason)).toBeInViewport();
  await press(page, 'Remove: Shantabai Bhosale');
  await press(page, 'Submit');
  await expect(page.getByText('Please download the Miravel card')).toBeVisible();
});

test('a person in a state without the scheme is told so', async ({ page }) => {
  await openSearch(page);
  await find(page, '178470347902');
  await press(page, toEnrol);
  await prove(page);
  // The state becomes known only through the proof of identity, so this message can't come
  // earlier.
  await expect(page.getByText('as your State Odisha does not presently')).toBeVisible();
  await press(page, 'Cancel');
  // Cancel leads back to the search that found nobody, not to the form.
  await expect(page.getByText('No Record(s) found.')).toBeVisible();
});
