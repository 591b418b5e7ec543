/*
 * The tests take treated patients from the discharge list to an accepted discharge, through the
 * form, its saving and a last confirmation. They differ in the login and in what happened before:
 * a clerk changes the type and the dates and proves the patient's identity, a superintendent meets
 * failing servers and only ticks a box, and one form was saved earlier. Each test ends by counting
 * or comparing the requests for saving and for the discharge, since the page alone would not show
 * a request that was sent twice.
 */
import { expect, type Page, test } from '@playwright/test';
import dayjs from 'dayjs';
import { attach, fill, openCase, pick, toStep } from './cases';
import { proveByFinger, takePhoto } from './exchange';

import {
  answerNext,
  button,
  dismiss,
  open,
  press,
  pressForTab,
  pressTwice,
  requestsTo,
  signInAs,
  skipTo,
} from './steps';

/** How a hospital discharges a treated patient. */

const saving = '/provider/provider/V2/ui/dynamicform/save';
const discharge = '/provider/provider/discharge';
const noAnswer = 'Server is not responding, please try after some time';
const done = 'Discharge request has been submitted successfully';
/**
 * Counts back from today: `day(0)` is today and `day(1)` yesterday, in the notation that the page
 * and the requests use.
 */
const day = (back: number) => dayjs().subtract(back, 'day').format('DD/MM/YYYY');
const ready = (page: Page) => page.getByRole('checkbox', { name: /^READY FOR DISCHARGE/ });
/**
 * The source of this image starts with `data:` once a photo was taken, which tells a taken photo
 * from an empty place.
 */
const photo = (page: Page) => page.getByRole('button', { name: 'Capture Photo' }).locator('img');

async function start(page: Page, login: string, name: string): Promise<void> {
  await signInAs(page, login);
  await open(page, 'Discharge');
  await openCase(page, name);
  await toStep(page, 'Amount and Incentive Details');
}

test('only the form for the chosen type of discharge is sent, with its latest values', {
  tag: '@otherwise',
}, async ({ page }) => {
  await start(page, 'asha', 'Lahu Sawant');
  await press(page, ready(page));
  await pick(page, { 'Discharge Type': 'Left Against Medical Advice' });
  await takePhoto(page);
  await expect(photo(page)).toHaveAttribute('src', /^data:/);
  await pick(page, { 'Discharge Type': 'Death' });
  await fill(page, { 'Date of death': 1 });
  await pick(page, { 'Discharge Type': 'Normal Discharge' });
  // The photo was taken for another type of discharge, so it must not turn up in this form.
  await expect(photo(page)).not.toHaveAttribute('src', /^data:/);

  // The wait has to start before the tap, or a quick download would be over before anyone listens.
  const download = page.waitForEvent('download');
  await press(page, button(page, 'DOWNLOAD KORRIMAT PATRA').first());
  expect((await download).suggestedFilename()).toBe('download.pdf');
  await (await pressForTab(page, 'Okay')).close();

  await fill(page, { 'Last day of treatment': 2, 'Discharge date': 1, Condition: 'Recovered' });
  await fill(page, { 'Follow-up needed': 'Yes', 'Follow-up after how many days': '7' });
  await attach(page, button(page, 'Discharge summary Upload File'));
  // Only the photo is lacking now, and that alone must keep the form from being saved.
  await expect(button(page, 'SAVE')).toBeDisabled();
  await takePhoto(page);
  await press(page, 'SAVE');
  await dismiss(page, 'Discharge details saved successfully', 'Ok');
  await expect(ready(page)).toHaveCount(0);

  // After saving, the two days can still be changed. The other fields are locked until “EDIT” is pressed.
  await fill(page, { 'Last day of treatment': 0 });
  // The numbers given for dates count days back. The discharge was set to 1, yesterday, and the
  // last day of treatment has just moved from 2 to 0, today. A discharge before the end of the
  // treatment is impossible, so the page empties it.
  const emptied = page.getByText(`“Discharge date” was emptied: it lay before ${day(0)}.`);
  await expect(emptied).toBeVisible();
  await press(page, 'DISCHARGE');
  await dismiss(page, 'Please select/add the mandatory details', 'Ok');
  await fill(page, { 'Discharge date': 0 });
  await expect(emptied).toHaveCount(0);
  await press(page, 'EDIT');
  await fill(page, { 'Follow-up after how many days': '' });
  await press(page, 'DISCHARGE');
  await dismiss(page, 'Please select/add the mandatory details', 'Ok');
  await fill(page, { 'Follow-up after how many days': '10' });
  await press(page, 'DISCHARGE');
  await expect(page.getByRole('dialog')).toContainText('Verify');
  // “SAVE” sent the first form and the accepted “DISCHARGE” the second, while the two refused
  // presses sent none. The body is searched as text, so the test does not depend on where a value
  // is nested.
  const saved = (await requestsTo(page, saving)).map(({ body }) => JSON.stringify(body));
  expect(saved).toHaveLength(2);
  expect(saved[1]).toContain(`"value":"${day(0)}"`);
  expect(saved[1]).toContain('"value":"10"');

  await proveByFinger(page);
  await skipTo(page, page.getByText(done));
  // The comparison is exact: one request, with an empty `deathdate` although a date of death was
  // entered while “Death” was chosen.
  expect((await requestsTo(page, discharge)).map(({ body }) => body)).toEqual([
    {
      registrationid: expect.any(String),
      status_description: 'Discharged',
      deathdate: '',
      dischargedate: day(0),
      dischargesubtype: 'N',
      stage: 'R',
      dischargetype: 'N',
      drugsandconsumables: [],
    },
  ]);
  await press(page, 'OKAY');
  await press(page, 'Raise Claim');
  await skipTo(page, button(page, 'Details, Lahu Sawant'));
});

test('a failed discharge can be tried again, and a superintendent needs no proof of identity', async ({
  page,
}) => {
  await start(page, 'dr.bhaskar', 'Vaibhav Mohite');
  await answerNext(page, { path: '/payer/form/ui/form/list', status: 500, body: '' });
  await press(page, ready(page));
  await press(page, 'Try again');
  await pick(page, { 'Discharge Type': 'Death' });
  await fill(page, { 'Date of death': 0, When: 'Later', 'Cause of death': 'Dengue shock' });
  await attach(page, button(page, 'Death summary Upload File'));
  // A page of HTML in place of data counts as a failed save, so the form must stay and allow
  // another try.
  await answerNext(page, { path: saving, body: '<html>Busy</html>' });
  await press(page, 'SAVE');
  await press(page, 'Dismiss');
  await press(page, 'SAVE');
  await dismiss(page, 'Discharge details saved successfully', 'Ok');

  // Goes through the confirmation once. The box has to be ticked anew each time, and the double
  // press checks that an impatient user sends one request, not two.
  const pass = async (): Promise<void> => {
    await press(page, 'DISCHARGE');
    await expect(button(page, 'PROCEED')).toBeDisabled();
    await press(page, page.getByRole('dialog').getByRole('checkbox'));
    await pressTwice(page, button(page, 'PROCEED'));
  };
  await answerNext(page, { path: discharge, status: 500, body: '' });
  await pass();
  await dismiss(page, noAnswer);
  // This answer has no failing status. The page has to find the error in the body and show its
  // message.
  await answerNext(page, { path: discharge, body: { error: { message: 'The bed is taken' } } });
  await pass();
  await dismiss(page, 'The bed is taken');
  await expect(page.getByText(done)).toBeHidden();
  await pass();
  await skipTo(page, page.getByText(done));
  // Three passes make three requests: two that failed and one that was accepted. The two saves are
  // the unreadable one and its repetition, so no pass saved the unchanged form again.
  expect(await requestsTo(page, discharge)).toHaveLength(3);
  expect(await requestsTo(page, saving)).toHaveLength(2);
});

test('a discharge form that was saved before is not saved again', async ({ page }) => {
  await start(page, 'dr.bhaskar', 'Mira Sawant');
  await expect(ready(page)).toHaveCount(0);
  await press(page, 'DISCHARGE');
  await press(page, page.getByRole('dialog').getByRole('checkbox'));
  await press(page, 'PROCEED');
  await skipTo(page, page.getByText(done));
  // Nothing was edited, so the discharge must go out without any saving request.
  expect(await requestsTo(page, saving)).toEqual([]);
});
