/*
 * Both tests enrol a family that the scheme does not have yet: they give a name, prove the
 * identity of the head, fill in the address and the primary details, and submit. The first goes
 * straight through and finds the family by a search afterwards. The second puts a failure at
 * nearly every stage and checks that the entries survive, down to equal request bodies.
 */
import { expect, test } from '@playwright/test';
import { submitInVain } from './exchange';
import { begin, field, fillPrimary, giveAddress, pass, proveHead } from './newFamilies';
import { choose, satara, search } from './search';
import { answerNext, button, dismiss, press, requestsTo } from './steps';

const save = '/enrolmentkwyx/kwyx/save/family/enrolmentDetails/mob';

test('a family that no list knows is enrolled, and the next search finds it', async ({ page }) => {
  // This `begin` comes from the helpers for new families and takes a scheme, unlike the one in
  // `exchange`, which takes a way to prove an identity.
  await begin(page, 'REVOZ Adivasi');
  await pass(page, 'Lata Kamble');
  await expect(page.getByText(/^LATA KAMBLE \| \d+YR \| FEMALE$/)).toBeVisible();
  await expect(button(page, /^State, Maharashtra/)).toBeDisabled();
  await press(page, 'ATTACHMENT(S): SAVITA.PNG');
  // Screens below the current one can keep their own “Back” button, so only the visible one is
  // taken.
  await press(page, page.getByRole('button', { name: 'Back' }).filter({ visible: true }));
  await giveAddress(page);
  await proveHead(page);
  await fillPrimary(page, 'Lata Kamble');
  await press(page, 'Verify');
  await press(page, 'Submit');
  await expect(page.getByText(/is sent for approval.*reference number \w+/s)).toBeVisible();
  expect(await requestsTo(page, save)).toMatchObject([
    { body: { schemeCode: 'PVTG', address: 'Pimpode,Koregaon,Satara,Maharashtra,415525' } },
  ]);

  await press(page, 'Okay');
  await choose(page, { ...satara, 'Sub-Scheme': 'REVOZ Adivasi', 'Search By': 'Rural' });
  await choose(page, { District: 'Satara', 'Sub-District': 'Koregaon', Village: 'Pimpode' });
  await search(page);
  await expect(page.getByText('Lata Kamble')).toBeVisible();
  // Both forms of the enrolment must be closed, and not lie below the dashboard.
  await expect(page.getByText('New Enrollment')).toHaveCount(0);
});

test('the person is told of each failure on the way to a new family, and every entry stays', async ({
  page,
}) => {
  await begin(page, 'REVOZ Adivasi');
  // This spelling differs by one letter from the name entered later as the primary detail, and the
  // final message has to mention both.
  await pass(page, 'Lata Kambale');
  await press(page, page.getByRole('radio', { name: 'Aadhaar OTP' }));
  await field(page, 'Aadhaar Number').fill('120470013006');
  await press(page, 'Verify');
  await expect(page.getByText('NAME : SHANKAR SHELAR')).toBeVisible();
  await press(page, 'OK');
  await answerNext(page, { path: '/configkwyx/kwyx/getRelations/mob', status: 500, body: '' });
  await proveHead(page);
  await dismiss(page, 'Server is not responding, please try after some time');
  await press(page, 'Try again');
  await fillPrimary(page, 'Lata Kamble');
  await press(page, 'Verify');

  // The servers list no villages for Mahabaleshwar, so the address is complete without one.
  await expect(button(page, 'Submit')).toBeDisabled();
  await expect(page.getByText('- Address Details: Please select district.')).toBeVisible();
  await giveAddress(page, { 'Sub-District': 'Mahabaleshwar' });
  await submitInVain(page, save);
  // The body says approved but carries only a message and no reference number. The page must show
  // the message and keep the form.
  await answerNext(page, { path: save, body: { autoApproved: 'Y', message: 'Not this time' } });
  await press(page, 'Submit');
  await expect(page.getByText('Not this time')).toBeVisible();
  await press(page, 'Okay');
  // The sheet has to be gone first, so that the next check finds the message on the page itself.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText('Not this time')).toBeInViewport({ ratio: 1 });
  await press(page, page.getByRole('button', { name: 'Back' }).filter({ visible: true }));
  await dismiss(page, 'The e-KYC and all that was filled in will be lost', 'Stay');
  await press(page, 'Submit');
  await expect(
    page.getByText(/^Lata Kamble and Lata Kambale .* reference number \w+/s),
  ).toBeVisible();
  const requests = await requestsTo(page, save);
  // The attempt without a connection leaves no record. What counts is the failed one, the one
  // answered with “Not this time” and the accepted one.
  expect(requests).toHaveLength(3);
  // Without a village the address starts at the sub-district and has no empty part in front: four
  // parts in place of five.
  expect(requests[0]?.body).toMatchObject({ address: 'Mahabaleshwar,Satara,Maharashtra,415525' });
  expect(requests[2]?.body).toEqual(requests[0]?.body);
  await press(page, 'Okay');
  await expect(page.getByRole('heading', { name: 'Search For Beneficiary' })).toBeVisible();
});
