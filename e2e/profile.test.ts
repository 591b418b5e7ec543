/*
 * These tests drive the profile screen of a family member and the feedback form, and judge them by
 * what is shown and by the bodies that reach the server. The first test comes to the profile
 * through the family search, while `show` opens the screen directly with one of the two sample
 * people. A failure is prepared with `answerNext` before the step that sends the request, and it
 * is then dismissed and the step repeated. At the end `requestsTo` gives the requests to a path,
 * of which mostly the last one is compared.
 */
import { expect, type Page, test } from '@playwright/test';
import { findFamily, start } from './search';
import {
  answerNext,
  button,
  dismiss,
  open,
  press,
  requestsTo,
  settle,
  signInAs,
  skipTo,
} from './steps';

/** A member's identity card and health profile, and the feedback of a beneficiary on the scheme. */

const load = '/sourcekwyxsearch/beneficiaryData/mob';
const add = '/sourcekwyxsearch/addBeneficiary/mob';
const update = '/sourcekwyxsearch/update/mob';
const noAnswer = 'Server is not responding, please try after some time';
const unreadable = "The server's answer could not be read";

/**
 * This person has a stored profile with a weight of 64.5 and the blood group B+. An update sends
 * `uId` as `benId`, `familyId` as `family_id` and `memberId` as `member_id`, so a change here also
 * changes the expected body.
 */
const ramesh = {
  familyId: '270411883214',
  memberId: '27041188321401',
  uId: 'S27041188321401',
  name: 'RAMESH TUKARAM JADHAV',
  gender: 'M',
  dob: '1984',
  relation: 'Self',
  mobileNumber: '9000000001',
  addr1: 'House 4, Pimpode',
  addr2: 'Koregaon',
  stateCode: '27',
  sourceType: 'REVOZ',
  aadharId: 'sealed',
  aadharDispCode: '2221',
  aadharStatus: 'V',
  cardStatus: 'A',
  cardNo: 'P27222221',
};
/**
 * The spread must come first, or the values of `ramesh` would replace the ones below. What is not
 * overridden stays shared, such as the mobile number, with which `show` signs in. The server has
 * no profile for this person at first.
 */
const vithal = {
  ...ramesh,
  familyId: '270411884560',
  memberId: '27041188456001',
  uId: 'S27041188456001',
  name: 'VITHAL KADAM',
  cardNo: '27_0098',
};

/**
 * With `exact` the whole label must match, including its unit and its capitals.
 */
const field = (page: Page, title: string) => page.getByLabel(title, { exact: true });

/**
 * The screen loads the profile as it opens, so a test that wants this load to fail must call
 * `answerNext` before `show`.
 */
async function show(page: Page, Beninfo: object): Promise<void> {
  await signInAs(page, '9000000001');
  await open(page, 'BeneficiaryProfile', { Beninfo });
  await skipTo(page, button(page, 'Edit'));
  await settle(page);
}

test('a member shows the card with its code, and changes what is stored of their health', async ({
  page,
}) => {
  await start(page, '9000000001');
  await findFamily(page, ramesh.familyId);
  await press(page, 'Services, Ramesh Tukaram Jadhav');
  await press(page, 'Enhance Profile');
  await expect(page.getByText('ramesh.jadhav@example.in')).toBeVisible();
  await expect(page.getByText('XXXXXX0001', { exact: true })).toBeVisible();
  await press(page, 'QR code');
  await press(page, page.getByRole('dialog').getByRole('button', { name: 'Cancel' }));

  await press(page, 'Edit');
  // “Cancel” must throw the 72 away, so that the next “Edit” begins with the stored 64.5 again.
  await field(page, 'Weight(in kg)').fill('72');
  await press(page, 'Cancel');
  await press(page, 'Edit');
  await expect(field(page, 'Weight(in kg)')).toHaveValue('64.5');
  // A height that the form refuses must not be sent as an empty one, because that would delete the stored height.
  await field(page, 'Height(in cm)').fill('1680');
  // 1680 lies above the limit of 364, so the hint appears and “Update” is disabled. 169 lies
  // within 50 to 364 and opens the way again.
  await expect(page.getByText('Height(50-364)cm').first()).toBeVisible();
  await expect(button(page, 'Update')).toBeDisabled();
  await field(page, 'Height(in cm)').fill('169');
  await field(page, 'E-mail').fill('');

  // A dropped connection and an answer that is not the expected JSON must give different messages.
  // After either one the form must still hold the typed 169, so that the person can simply press
  // “Update” again.
  for (const [answer, message] of [
    [{ drop: true }, noAnswer],
    [{ body: 'Failed' }, unreadable],
  ] as const) {
    await answerNext(page, { path: update, ...answer });
    await press(page, 'Update');
    await page.getByRole('alertdialog').getByText(message).waitFor();
    await press(page, page.getByRole('alertdialog').getByRole('button'));
    await expect(field(page, 'Height(in cm)')).toHaveValue('169');
  }
  await press(page, 'Update');
  await press(page, 'Okay');
  await expect(page.getByText('169', { exact: true })).toBeVisible();
  // `toEqual` compares the whole body. The cleared e-mail goes out as an empty string, and the
  // untouched weight and blood group are sent along with their stored values.
  expect((await requestsTo(page, update)).at(-1)?.body).toEqual({
    benId: ramesh.uId,
    family_id: ramesh.familyId,
    member_id: ramesh.memberId,
    scheme_code: 'REVOZ-G',
    state_cd: '27',
    ben_email_id: '',
    weight: '64.5',
    height: '169',
    blood_group: 'B+',
    other_json_obj: '',
  });
});

test('a first profile is added only once the server has said that there is none', async ({
  page,
}) => {
  // This failure brings its own message, which must be shown in place of the general one about a
  // server that does not respond.
  const body = { error: { code: '12', message: 'The register is being copied' } };
  await answerNext(page, { path: load, status: 500, body });
  await show(page, vithal);
  await dismiss(page, 'The register is being copied');
  // After a failed load nobody knows yet whether a profile exists, so editing stays closed until
  // “Try again” has brought an answer.
  await expect(button(page, 'Edit')).toBeDisabled();
  await press(page, 'Try again');
  await expect(page.getByText(/could not be loaded/)).toBeHidden();
  await expect(button(page, 'QR code')).toBeHidden();

  await press(page, 'Edit');
  await field(page, 'Height(in cm)').fill('171');
  await press(page, page.getByRole('button', { name: /^Blood Group/ }));
  await press(page, 'AB-');
  await press(page, 'Update');
  await press(page, 'Okay');
  // The first save has created the profile, so a second one in the same visit must be an update.
  // One request to each path proves that the app noticed this without opening the screen again.
  await press(page, 'Edit');
  await field(page, 'Weight(in kg)').fill('70');
  await press(page, 'Update');
  await press(page, 'Okay');
  expect(await requestsTo(page, add)).toHaveLength(1);
  expect(await requestsTo(page, update)).toHaveLength(1);
});

test('a profile that is only found when the person saves keeps its other values', async ({
  page,
}) => {
  await answerNext(page, { path: load, status: 500 });
  await show(page, ramesh);
  await dismiss(page, noAnswer);
  // Here the person goes on without knowing what is stored, so the form starts empty although the
  // server has a profile.
  await press(page, 'Start with an empty profile');
  await field(page, 'Height(in cm)').fill('171');
  await press(page, 'Update');
  await dismiss(page, 'has a profile already');
  // The stored weight has now been filled in beside the typed height. The next “Update” must
  // therefore send 171 together with 64.5, not an empty weight.
  await expect(field(page, 'Weight(in kg)')).toHaveValue('64.5');
  await press(page, 'Update');
  await press(page, 'Okay');
  expect((await requestsTo(page, update)).at(-1)?.body).toMatchObject({
    height: '171',
    weight: '64.5',
  });
});

test('a beneficiary says how content they are, and why', async ({ page }) => {
  const path = '/zelvo/zelvo/saveUserFeedback';
  const remark = 'The hospital was clean and nobody asked us for money.';
  await signInAs(page, '9000000001');
  await open(page, 'FeedbackView');
  await skipTo(page, button(page, 'Submit'));
  await expect(button(page, 'Submit')).toBeDisabled();
  const why = field(page, 'Please tell us the reason for this rating');
  await why.fill(`${remark}\nReally!`);
  await expect(button(page, 'Submit')).toBeDisabled();
  await why.fill('अस्पताल साफ था और किसी ने हमसे पैसे नहीं मांगे।');
  await expect(page.getByText('Only English letters and digits')).toBeVisible();
  await why.fill(remark);
  await field(page, 'Contact Number').fill('9822014821');
  await page.getByRole('radio', { name: 'Amazing' }).tap();
  // After the failure nothing is typed again, so the second “Submit” also shows that the form has
  // kept its entries.
  await answerNext(page, { path, status: 500, body: {} });
  await press(page, 'Submit');
  await dismiss(page, noAnswer);
  await press(page, 'Submit');
  await expect(page.getByText('Thank you for your feedback')).toBeVisible();
  // The number is typed as text but must be sent as a JSON number; `toEqual` would refuse the
  // string '9822014821'.
  expect((await requestsTo(page, path)).at(-1)?.body).toEqual({
    contactNum: 9_822_014_821,
    userExperience: 'Amazing',
    userRemark: remark,
  });
  await press(page, 'Okay');
  await expect(why).toBeHidden();
});
