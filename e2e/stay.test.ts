/*
 * Takes one approved case through two screens: a discharge after a death, then the claim for it.
 * The order matters, because the claim is raised on the case that the first half discharged. The
 * checks come at the end, on the request the sandbox received and on the list of cases still to be
 * claimed.
 */
import { expect, test } from '@playwright/test';
import { attach, fill, openCase, pick, toStep, upload } from './cases';

import { button, dismiss, open, press, requestsTo, signInAs, skipTo } from './steps';

const name = 'Lahu Sawant';

test('an approved patient is discharged, and then the hospital sends the claim', async ({
  page,
}) => {
  await signInAs(page, 'dr.bhaskar');
  await open(page, 'Discharge');
  await openCase(page, name);
  await toStep(page, 'Amount and Incentive Details');
  await press(page, page.getByRole('checkbox', { name: /^READY FOR DISCHARGE/ }));
  await pick(page, { 'Discharge Type': 'Death' });
  await fill(page, { 'Date of death': 0, When: 'Later', 'Cause of death': 'Dengue shock' });
  await attach(page, upload(page, 'Death summary'));
  await press(page, 'SAVE');
  await dismiss(page, 'Discharge details saved successfully', 'Ok');
  await press(page, 'DISCHARGE');
  await press(page, page.getByRole('dialog').getByRole('checkbox'));
  await press(page, 'PROCEED');
  await press(page, 'OKAY');

  await open(page, 'RaiseClaims');
  await openCase(page, name);
  await toStep(page, 'Support Documents');
  await fill(page, { 'Hospital bill number': 'B-77' });
  await toStep(page, 'Post Operative Investigation');
  await press(page, '+ ADD POST OPERATIVE INVESTIGATION');
  await pick(page, { 'Post Operative Investigation': 'X-ray after the operation' });
  await press(page, 'ADD');
  await attach(page, upload(page, 'Attachmnet'));
  await toStep(page, 'Amount and Incentive Details');
  await press(page, 'PREVIEW & CLAIM');
  await press(page, 'SUBMIT CLAIM');
  await press(page, 'OKAY');
  // The requests come oldest first, so this takes the first claim that the path received.
  const [sent] = await requestsTo(page, '/provider/provider/claim/submit');
  expect(sent?.body).toMatchObject({ hospBillNumber: 'B-77', treatments: [expect.anything()] });
  await open(page, 'RaiseClaims');
  // An empty list would pass the count of zero below before the cases have loaded, so wait until
  // at least one case is there.
  await skipTo(page, page.getByRole('button', { name: /^Details, / }).first());
  await expect(button(page, `Details, ${name}`)).toHaveCount(0);
});
