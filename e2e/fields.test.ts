/*
 * Works the fields of a widget page one at a time, by tap, by key and by typed text. Every test
 * opens the page anew, so none depends on what another has filled in. The checks look at the
 * edges: an entry that is wrong or incomplete, a value at a limit, and a list or calendar that is
 * left without a choice. In such cases a field either keeps what was typed, goes back to its last
 * good value or stays empty, and the tests pin down which.
 */
import { expect, test } from '@playwright/test';
import { openWidgets } from './widgets';

test('a wrong number stays in its field to be corrected, and a reset empties the field', async ({
  page,
}) => {
  await openWidgets(page, 'English');
  const number = page.getByLabel('Mobile Number').first();
  const refusal = page.getByText('Please enter a valid Mobile Number').first();
  await number.fill('9822014821');
  await expect(page.getByText('10/10')).toBeVisible();
  // Leaves nine of the ten digits. The field must keep them beside the refusal, so that the person
  // can go on typing.
  await number.press('Backspace');
  await expect(number).toHaveValue('982201482');
  await expect(refusal).toBeVisible();
  await page.getByRole('button', { name: 'Clear All' }).click();
  await expect(number).toHaveValue('');
  await expect(refusal).toBeHidden();
});

test('a number is checked when its field is left, also by a press on a button', async ({
  page,
}) => {
  await openWidgets(page, 'English');
  const days = page.getByLabel('Days');
  await days.fill('');
  // Typed key by key, so the field holds “1” for a moment, which is below the lower limit of 2. It
  // must not be refused before the field is left.
  await days.pressSequentially('12');
  await page.getByLabel('Quantity').tap();
  await expect(days).toHaveValue('12');
  await days.fill('');
  await expect(days).toHaveValue('');
  // The press takes the focus from the empty field and so sets off the check. An alert names the
  // range, and the last good value, 12, comes back.
  await page.getByRole('button', { name: 'Clear All' }).tap();
  await expect(page.getByRole('alertdialog')).toContainText('from 2 to 30');
  await expect(days).toHaveValue('12');
});

// Registers one test per language. Only the titles are translated: “Talodi (Khurd)” and “Female”
// are looked for in English in all three.
for (const [language, district, gender] of [
  ['English', 'District', 'Gender'],
  ['हिन्दी', 'जिला', 'लिंग'],
  ['मराठी', 'जिल्हा', 'लिंग'],
] as const) {
  test(`a list is searched and left by keyboard alone, in ${language}`, async ({ page }) => {
    await openWidgets(page, language);
    const picker = page.getByRole('button', { name: `${district}, ` }).first();
    await picker.press('Enter');
    // A sheet gets its role when it has slid in. Before that, it may still take the focus from the search field.
    await expect(page.getByRole('dialog')).toBeVisible();
    // A single “(” is not a valid regular expression, so the search has to take it as plain text.
    await page.getByLabel('Search here').fill('(');
    // Moves from the search field to the entry that was found, which Enter then chooses.
    await page.keyboard.press('Tab');
    await page.keyboard.press('Enter');
    await expect(picker).toHaveText(/Talodi \(Khurd\)/);
    const other = page.getByRole('button', { name: `${gender}, ` }).first();
    await other.press('Space');
    // Found by one of its entries, so that a district sheet still on the page isn't taken for this
    // one.
    const list = page.getByRole('dialog').filter({ hasText: 'Female' });
    await expect(list).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(list).toBeHidden();
  });
}

test('radio buttons, boxes and switches react to the space bar', async ({ page }) => {
  await openWidgets(page, 'English');
  for (const control of [
    page.getByRole('radio', { name: 'Yes' }),
    page.getByRole('checkbox', { name: 'Yes, I accept' }).first(),
  ]) {
    // `press` puts the focus on the control itself, so no tap helps the space bar here.
    await control.press('Space');
    await expect(control).toBeChecked();
  }
  const differences = page.getByRole('switch', { name: 'Difference' });
  await expect(differences).toBeChecked();
  await differences.press('Space');
  await expect(differences).not.toBeChecked();
});

test('a date is chosen in the calendar or in the phone’s dialog, but only within its limits', async ({
  page,
}) => {
  await openWidgets(page, 'English');
  const admitted = page.getByRole('button', { name: 'Admission Date, ' }).first();
  await admitted.tap();
  await expect(page.getByRole('button', { name: '11 March 2026' })).toBeDisabled();
  // The name of each day contains “March 2026” as well, as in “11 March 2026”, so only an exact
  // match finds the button that leads to the years.
  await page.getByRole('button', { name: 'March 2026', exact: true }).tap();
  await page.getByRole('button', { name: '2024' }).tap();
  await page.getByRole('button', { name: 'February 2024' }).tap();
  // This day exists only because 2024 is a leap year.
  await page.getByRole('button', { name: '29 February 2024' }).tap();
  await expect(admitted).toHaveText(/29\/02\/2024/);
  await page.getByRole('button', { name: 'Clear Admission Date' }).first().tap();
  await expect(admitted).toHaveText(/DD\/MM\/YYYY/);
  await admitted.tap();
  // A tap that hits neither a day nor a button closes the calendar.
  const monday = page.getByText('Mo', { exact: true });
  await monday.tap();
  await expect(monday).toHaveCount(0);
  await expect(admitted).toHaveText(/DD\/MM\/YYYY/);

  const born = page.getByRole('button', { name: 'Date of Birth, ' });
  await born.tap();
  // `exact` is needed because “Admission Date” and “Date of Birth” contain the word too.
  await page.getByLabel('Date', { exact: true }).last().fill('1951-04-30');
  await page.getByRole('button', { name: 'OK' }).tap();
  await born.tap();
  // Cancelling must keep the date that was set before, not empty the field.
  await page.getByRole('button', { name: 'CANCEL', exact: true }).tap();
  await expect(born).toHaveText(/30\/04\/1951/);
});

test('a filter refuses a range that ends before it begins', async ({ page }) => {
  await openWidgets(page, 'English');
  await page.getByRole('button', { name: 'Filter' }).tap();
  const from = page.getByRole('button', { name: 'From, ' });
  const pick = async (field: string, day: string): Promise<void> => {
    await page.getByRole('button', { name: `${field}, ` }).tap();
    // Without `exact`, “5 March 2026” would also match “15 March 2026” and “25 March 2026”.
    await page.getByRole('button', { name: `${day} March 2026`, exact: true }).tap();
  };
  await pick('To', '5');
  // One day after the end that is already chosen. The filter refuses it and leaves “From” empty.
  await pick('From', '6');
  await expect(page.getByRole('alertdialog')).toContainText('"From" date can not be greater');
  await page.getByRole('button', { name: 'Ok', exact: true }).tap();
  await expect(from).toHaveText(/DD\/MM\/YYYY/);
  // A range may begin and end on the same day.
  await pick('From', '5');
  await expect(from).toHaveText(/05\/03\/2026/);
});
