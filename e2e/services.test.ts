/*
 * Checks the tiles of the dashboard and the services for a single member: the cover that is left,
 * the health record and the grievance. The tests for a member first find a family or a person of a
 * force, and then open the services of the one they pick. Failures are arranged before the tap
 * that meets them, and a dialog, the screen or the recorded request shows how the app took them.
 */
import { expect, test } from '@playwright/test';
import { choose, findFamily, search, start } from './search';
import { answerNext, dismiss, open, press, requestsTo, settle, signInAs, skipTo } from './steps';

/**
 * Maps each tile to the heading of its screen. A pattern allows either of two headings and is
 * anchored at both ends, so a longer heading doesn't pass. A plain string matches as a substring.
 */
const leadTo = {
  'Raise PreAuth': /^(Worklist|DashboardScreenPro)$/,
  'Doctor Search': 'Doctor Search',
  'Hospital Search': 'Hospital Search',
  Discharge: 'Discharge',
  'Raise Claim': /^(Raise Claim|RaiseClaims)$/,
  'Track Process Status': /^(Track Process Status|TrackClaim)$/,
};

for (const [who, names] of [
  ['asha', Object.keys(leadTo)],
  ['nilesh', ['Doctor Search', 'Hospital Search', 'Track Process Status']],
] as const) {
  test(`the tiles of ${who} lead to their screens and back`, async ({ page }) => {
    await signInAs(page, who);
    await open(page, 'DashboardScreen');
    await skipTo(page, page.getByRole('button', { name: 'SOS' }));
    // The one extra button is SOS, so the first user has 6 + 1 = 7 and the second 3 + 1 = 4. The
    // exact count also shows that no tile appears that the user should not have.
    await expect(page.getByRole('button')).toHaveCount(names.length + 1);
    for (const name of names) {
      await page.getByRole('button', { name }).tap();
      const title = page.getByRole('heading', { name: leadTo[name as keyof typeof leadTo] });
      await skipTo(page, title);
      await settle(page);
      await press(page, 'Back');
      await expect(page.getByRole('heading', { name: 'Services' })).toBeVisible();
    }
  });
}

test('a beneficiary sees what is left of a member’s cover, and begins a grievance for that member', async ({
  page,
}) => {
  await start(page, '9000000001');
  await findFamily(page, '270411884560');
  // Fails a single time, so that Try again can load the wallet.
  await answerNext(page, { path: '/payer/payer/get/beneficiary/walletdetails', status: 500 });
  await press(page, 'Services, Vithal Kadam');
  await dismiss(page, 'Server is not responding', 'Ok');
  await press(page, 'Try again');
  // This family has used up its cover. The app must show ₹0.00, and not treat 0 as a missing amount.
  const balance = page.getByRole('button', { name: 'Wallet Balance ₹0.00' });
  await skipTo(page, balance);
  await press(page, balance);
  await expect(page.getByText('Consumed Amount')).toBeVisible();
  // With ₹0.00 left, the whole cover is consumed, so the same sum stands there twice.
  await expect(page.getByText('₹5,00,000.00')).toHaveCount(2);
  await press(page, 'Back');
  await press(page, 'Raise Grievance');
  // The list of grievance types only loads if the form knows the scheme and the member.
  const type = page.getByRole('button', { name: /^Grievance Type, / });
  await skipTo(page, type);
  await expect(type).toBeEnabled();

  // The field refuses this number, so the form stays blank. But the person has typed something.
  await page.getByLabel('Contact Number').fill('98');
  await press(page, 'Back');
  await dismiss(page, 'All that was filled in will be lost', 'Stay');
  await press(page, 'Reset');
  // The form and the dialog both have a button named Reset, so the search is limited to the
  // dialog.
  await press(page, page.getByRole('alertdialog').getByRole('button', { name: 'Reset' }));
  // After the reset nothing is left to lose, so this time Back must leave without a question.
  await press(page, 'Back');
  await expect(type).toBeHidden();
});

test('a member of a force is found without a state, and the app shows what is left of the cover', async ({
  page,
}) => {
  await start(page, '9000000001');
  await choose(page, {
    Scheme: 'CAPF Forces',
    Force: 'Border Guard Force',
    'Search By': 'Family ID',
  });
  await page.getByRole('textbox', { name: 'Force ID' }).fill('BGF204417');
  await search(page);
  await press(page, 'Services, Mahesh Nalawade');
  await skipTo(page, page.getByRole('button', { name: 'Wallet Balance ₹5,00,000.00' }));
  await press(page, 'Access Personal Health Record');
  await expect(page.getByText('No Record(s) found')).toBeVisible();
  // The message that there are no records would look the same for a wrong member. Only the header
  // of the request shows whom the app asked about.
  const [asked] = await requestsTo(page, '/payer/payer/patientHistory');
  expect(asked?.headers).toMatchObject({ pid: '5027' });
});

test('a grievance can only be raised after the schemes have loaded, and for one of them', async ({
  page,
}) => {
  await signInAs(page, '9000000001');
  // The app asks for this list without tokens. So a refusal with 401 does not mean that the session has ended.
  const body = { error: { code: '401', message: 'Come back later' } };
  const path = '/zelvo/zelvo/getLookupValues';
  await answerNext(page, { path, status: 401, body, times: 2 });
  // The beneficiary has a name but no scheme. So the first tap shows the server's message, and the
  // second, once the list can load, still ends in a refusal.
  await open(page, 'OtherServices', { Beninfo: { name: 'SAVITA JADHAV' } });
  await press(page, 'Raise Grievance');
  await dismiss(page, 'Come back later');
  await press(page, 'Raise Grievance');
  await dismiss(page, 'Sorry, This feature is not applicable');
});
