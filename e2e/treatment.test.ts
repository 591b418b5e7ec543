/*
 * Covers the work on an approved case during treatment: lowering a voucher's quantity, coding what
 * the patient received, and recovering when something fails to load. Each test opens the case with
 * `treat` and walks forward with `goTo`. Failures are planted by replacing one answer, and the
 * test then looks at both the screen and the bodies that the sandbox received.
 */
import { expect, type Page, test } from '@playwright/test';
import { listCases } from './cases';
import {
  answerNext,
  button,
  dismiss,
  press,
  pressTwice,
  requestsTo,
  signInAs,
  skipTo,
} from './steps';

const update = '/provider/payer/erupi/updateDetails';
const save = '/provider/drg/api/saveDrgTransactionDtls';

/** Opens an approved case from the hospital's worklist. */
async function treat(
  page: Page,
  patient: string,
  first?: Parameters<typeof answerNext>[1],
): Promise<void> {
  // `first` replaces the answer to a call that opening the case makes. It is set as late as
  // possible, just before the case is opened, so that the sign-in and the worklist can't use it
  // up.
  await signInAs(page, 'asha');
  await listCases(page, 'Preauthorization Approved');
  const details = button(page, `Details, ${patient}`);
  // The button to open the case may be folded away behind Details. This check doesn't wait, so the
  // list must already be there, and without a Details button the tap is left out.
  if (await details.isVisible()) {
    await details.tap();
  }
  if (first) {
    await answerNext(page, first);
  }
  await press(page, button(page, `Open, ${patient}`));
  await skipTo(page, page.getByText('Activity Log'));
}

async function goTo(page: Page, step: string): Promise<void> {
  // Presses nothing if the step already shows. It only goes forward, so a test must visit the
  // steps in their order.
  while (!(await page.getByText(step, { exact: true }).isVisible())) {
    await press(page, button(page, 'NEXT').last());
  }
}

test('a clerk lowers the quantity of a voucher, but not below the quantity that was used', async ({
  page,
}) => {
  await treat(page, 'Lahu Sawant');
  await goTo(page, 'Erupi Initiation Form');
  const quantity = page.getByLabel('Quantity').first();
  const stored = page.getByText('Updated Quantity: ').first();
  // The quantities of all updates so far, oldest first. `Object` turns a missing body into an
  // empty object, which gives undefined instead of an error.
  const sent = async () =>
    (await requestsTo(page, update)).map(({ body }) => Object(body).quantity);

  await quantity.fill('4');
  await expect(stored).toHaveText('Updated Quantity: 4');
  await expect.poll(sent).toEqual(['4']);
  await answerNext(page, { path: update, status: 500 });
  await quantity.fill('5');
  await dismiss(page, 'Server is not responding', 'Ok');
  // The failed 5 must not stay: the stored quantity and the box both go back to 4, the last
  // quantity that the server accepted.
  await expect(stored).toHaveText('Updated Quantity: 4');
  await expect(quantity).toHaveValue('4');

  await quantity.fill('1');
  // `pressTwice` leaves the focus in the box, as a press on a phone does.
  await pressTwice(page, button(page, 'Back'));
  await dismiss(page, 'Value should be equal or greater than 2', 'Ok');
  await expect(quantity).toHaveValue('2');
  // The 5 is listed because the server received it, although it answered with an error. The 1 is
  // not, because the app raised it to 2 before sending. Two presses on Back still made only one
  // update.
  await expect.poll(sent).toEqual(['4', '5', '2']);
});

test('a clerk codes what a patient received, and can save it when all four lists have an entry', async ({
  page,
}) => {
  await treat(page, 'Lahu Sawant');
  await goTo(page, 'DRG Forms');
  const add = async (kind: string, name: string, term: string, typed: Record<string, string>) => {
    await press(page, button(page, `+ ADD ${kind} DETAILS`));
    await page.getByLabel(name).fill(term);
    await press(page, 'Search');
    await button(page, /^Select /)
      .first()
      .tap();
    await press(page, button(page, term).last());
    // Every kind has a unit price, so it is added here. The labels must match in full, since one
    // label can be part of another.
    for (const [label, text] of Object.entries({ ...typed, 'Unit Price': '10' })) {
      await page.getByLabel(label, { exact: true }).fill(text);
    }
    await press(page, 'ADD');
  };
  await add('DIAGNOSTICS', 'Diagnostic Name', 'Complete blood count', { 'Count of Test': '1' });
  await add('DRUGS', 'Drug Name', 'Paracetamol', { Quantity: '6' });
  await add('IMPLANTS', 'Implant Name', 'Bone cement', { specification: 'Fast', Quantity: '1' });
  // Three of the four lists have an entry by now, which is not enough to save.
  await expect(button(page, 'SAVE')).toBeDisabled();
  await add('CONSUMABLE', 'Consumable Name', 'Infusion set', { 'Qunatity Per Unit': '2' });

  await answerNext(page, { path: save, status: 500 });
  await press(page, 'SAVE');
  await dismiss(page, 'Server is not responding', 'Ok');
  await press(page, 'SAVE');
  await expect(button(page, 'SAVE')).toBeDisabled();
  // The first request is the one that failed, so skip it and check the second. The ids follow the
  // order in which the entries were added, 1 to 4.
  const [, last] = await requestsTo(page, save);
  expect(last?.body).toMatchObject([
    { id: 1, typecode: 'DIAG', testcount: '1', quantity: null },
    { id: 2, typecode: 'DRG', quantity: '6', formulation: '' },
    { id: 3, typecode: 'IMPL', specifications: 'Fast' },
    { id: 4, typecode: 'CONS', quantperunit: '2' },
  ]);

  await goTo(page, 'Amount and Incentive Details');
  await press(page, 'INITIATE ENHANCEMENT');
  await expect(page.getByText('Enhancement').filter({ visible: true })).toBeVisible();
});

test('if the hospital’s profile did not load, the step for the codes can load it again', async ({
  page,
}) => {
  await treat(page, 'Lahu Sawant', { path: '/payer/hbp/hospital/profile/details', status: 500 });
  await dismiss(page, 'Server is not responding', 'Ok');
  await goTo(page, 'DRG Forms');
  await press(page, 'Try again');
  await expect(button(page, '+ ADD DRUGS DETAILS')).toBeVisible();
});

test('a request that did not load can be loaded again', async ({ page }) => {
  // The call itself succeeds here, but its body is empty. The app must treat that as not loaded
  // and offer to try again.
  await treat(page, 'Lahu Sawant', { path: '/provider/provider/preauth/info', body: {} });
  await press(page, 'Try again');
  await goTo(page, 'Treatment Plan');
  await expect(page.getByText('Total knee replacement')).toBeVisible();
});
