/*
 * Follows grievances through their life: looking one up by number, withdrawing it, and answering a
 * request for information. Before each test a user is signed in and the screen is opened, so a
 * test starts at an empty search. The tests replace single answers of the sandbox to make a call
 * fail, then repeat the same press to show that nothing typed was lost. Counts of received
 * requests prove how often the app really called.
 */
import { expect, type Page, test } from '@playwright/test';
import { attach } from './cases';
import { moveFingers } from './fingers';
import { answerNext, button, dismiss, open, press, requestsTo, signInAs } from './steps';

const status = '/zelvo/zelvo/grievanceStatusV2';
const withdraw = '/zelvo/zelvo/withdraw';
const provide = '/zelvo/zelvo/provideInfoV2';

const submitted = 'REVOZ051226/GRV0000001';
const asked = 'REVOZ051226/GRV0000005';
const longest = 'REVOZMH051226/GRV0000011';
const old = { withdrawn: '140322/000005', reopened: '140322/000009' };

const field = (page: Page) => page.getByRole('textbox', { name: 'Enter UGN ID' });
/**
 * The last dialog in the document is meant, because more than one can be open.
 */
const sheet = (page: Page) => page.getByRole('dialog').last();

async function search(page: Page, number: string): Promise<void> {
  await field(page).fill(number);
  await press(page, 'Search');
}

test.beforeEach(async ({ page }) => {
  await signInAs(page, 'meena');
  await open(page, 'FeedbackComponent');
});

test('the status of a grievance shows its files, its recording and its steps', async ({ page }) => {
  await search(page, submitted);
  await expect(page.getByText('Status : Submitted')).toBeVisible();
  await press(page, 'PDF');
  await expect(page.getByRole('img', { name: '1', exact: true })).toBeVisible();
  // More than one Back button can match while a file is open, and the last one belongs to the
  // viewer on top.
  await press(page, page.getByRole('button', { name: 'Back' }).last());

  await press(page, page.getByRole('button', { name: /bill\.png/ }));
  await expect(page.getByRole('img', { name: 'File', exact: true })).toBeVisible();
  await press(page, page.getByRole('button', { name: 'Back' }).last());
  // The grievance has only the path of this file. The file itself is on the server.
  await press(page, page.getByRole('button', { name: /\.(wav|mp3)/ }));
  await expect(page.locator('audio')).toBeVisible();
  await press(page, page.getByRole('button', { name: 'Back' }).last());

  await press(page, 'Workflow');
  await expect(page.getByText('Reopened')).toBeVisible();
});

test('a grievance is found by an old or a new number, also after a server has failed', async ({
  page,
}) => {
  // The number is only filled in, not searched for, because in lower case it leaves Search
  // disabled and `search` would wait for a button that can't be pressed.
  await field(page).fill(longest.toLowerCase());
  await expect(page.getByText('Please enter a valid UGN ID .')).toBeVisible();
  await expect(button(page, 'Search')).toBeDisabled();
  // This number has a valid form but no grievance, so it gets past the check of the field and
  // brings a different message.
  await search(page, 'REVOZ051226/GRV9999999');
  await expect(page.getByText('Enter correct Ugn Id')).toBeVisible();

  // Three kinds of failure: no answer at all, an error status, and a body that is HTML instead of
  // JSON. Each replacement is used up by one search, so it has to be set again in each round.
  for (const answer of [{ drop: true }, { status: 500 }, { body: '<html>Sign in</html>' }]) {
    await answerNext(page, { path: status, ...answer });
    await search(page, longest);
    await press(page, 'Dismiss');
    await expect(button(page, 'Withdraw')).toBeHidden();
  }
  // The field still holds the number from the last round. No replacement is left, so the same
  // press now succeeds.
  await press(page, 'Search');
  await expect(page.getByText('Status : Reopened')).toBeVisible();
  await expect(field(page)).not.toBeEditable();
  await expect(button(page, 'Withdraw')).toBeVisible();

  for (const [number, told] of [
    [old.withdrawn, 'Resolved'],
    [old.reopened, 'Reopened'],
  ] as const) {
    // Once a grievance is found, its number can't be edited any more, so each further search needs
    // a freshly opened screen.
    await open(page, 'FeedbackComponent');
    await search(page, number);
    await expect(page.getByText(`Status : ${told}`)).toBeVisible();
    await expect(button(page, 'Withdraw')).toBeHidden();
  }
});

test('a grievance is withdrawn with a reason, which a failure does not lose', async ({ page }) => {
  await search(page, submitted);
  await press(page, 'Withdraw');
  const reason = page.getByRole('textbox', { name: 'Withdraw Remarks' });
  // The button that opened the sheet has the same name, so look only inside the sheet.
  const send = sheet(page).getByRole('button', { name: 'Withdraw' });
  // These are 10 characters, under the minimum of 30. The reason filled in below has 37 and
  // enables the button.
  await reason.fill('They paid.');
  await expect(page.getByText('Please enter minimum 30 characters')).toBeVisible();
  await expect(send).toBeDisabled();
  await reason.fill('The hospital has paid the money back.');
  await answerNext(page, { path: withdraw, status: 500 });
  await press(page, send);
  await press(page, 'Dismiss');
  // The reason is not typed again: this press works only if the sheet kept it after the failure.
  await press(page, send);
  await dismiss(page, 'Withdrawn Successfully', 'Okay');
  await expect(page.getByText('Status : Resolved')).toBeVisible();
  await expect(button(page, 'Withdraw')).toBeHidden();
  // One request failed and one succeeded. A third would mean that the app had sent the withdrawal
  // again by itself.
  expect(await requestsTo(page, withdraw)).toHaveLength(2);
});

test('an officer asks for a bill, and gets it', async ({ page }) => {
  // Only the next load gets this answer. The reason is repeated 30 times, so that it is far longer
  // than the screen, and the name of the document ends up below it.
  await answerNext(page, {
    path: status,
    body: {
      grievProcessDetail: { statusGP: 'Information Requested' },
      reason: 'The bill that you sent cannot be read. '.repeat(30),
      reqDocType: 'Bill of the hospital',
    },
  });
  await search(page, asked);
  // The whole button has to show, however long the reason is, or the user could not close the
  // pop-up.
  await expect(button(page, 'CANCEL')).toBeInViewport({ ratio: 1 });
  // The pop-up stays while a finger touches its words and scrolls them.
  await press(page, page.getByText('Please Upload the below required document.'));
  // The finger moves up from 500 to 100, which scrolls the long reason until the name of the
  // document is fully in view.
  await moveFingers(page, [
    [180, 500],
    [180, 100],
  ]);
  await expect(page.getByText('Bill of the hospital')).toBeInViewport({ ratio: 1 });
  await press(page, 'CANCEL');
  await press(page, 'UPLOAD INFORMATION');
  const remarks = page.getByRole('textbox', { name: 'Remarks' });
  await remarks.fill('This is the bill, with its stamp.');
  await attach(page, page.getByRole('button', { name: 'Upload Support Documents Upload File' }));

  // The app loads the grievance again when the file is closed. What was typed must stay.
  const before = (await requestsTo(page, status)).length;
  await press(page, page.getByRole('button', { name: /^Upload Support Documents / }));
  await press(page, page.getByRole('button', { name: 'Back' }).last());
  // The load may start a moment after the viewer has closed, so ask repeatedly until there is
  // exactly one more request than before.
  await expect.poll(async () => (await requestsTo(page, status)).length).toBe(before + 1);
  await expect(page.getByText('Please Upload the below required document.')).toBeHidden();
  await expect(remarks).toHaveValue('This is the bill, with its stamp.');

  // The first submission gets no answer. The second is pressed without filling in anything, so the
  // remarks and the file must have survived.
  await answerNext(page, { path: provide, drop: true });
  await press(page, 'Submit');
  await press(page, 'Dismiss');
  await press(page, 'Submit');
  await dismiss(page, 'Information submitted successfully', 'Okay');
  await press(page, 'BACK');
  await expect(button(page, 'UPLOAD INFORMATION')).toBeVisible();
});
