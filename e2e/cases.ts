import { expect, type Locator, type Page } from '@playwright/test';
import dayjs from 'dayjs';
import { open, press, pressTwice, skipTo } from './steps';

/** Steps of a hospital's case, which several tests share. */

const shown = (page: Page, name: string): Locator =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });

/** Presses NEXT or PREVIOUS until a step shows. */
export async function toStep(page: Page, title: string, by: 'NEXT' | 'PREVIOUS' = 'NEXT') {
  while ((await shown(page, title).count()) === 0) {
    await press(page, page.getByText(by, { exact: true }).filter({ visible: true }));
  }
}

/** Opens a case from its card in a worklist. */
export async function openCard(page: Page, name: string): Promise<void> {
  const card = page.getByRole('button', { name: `Details, ${name}` });
  await skipTo(page, card);
  if ((await card.getAttribute('aria-expanded')) !== 'true') {
    await press(page, card);
  }
  await press(page, `Open, ${name}`);
}

/** Shows only the cases with one status in the open worklist. */
export async function openStatus(page: Page, status: string): Promise<void> {
  const field = page.getByRole('button', { name: /^Patient Status, / });
  await skipTo(page, field);
  await field.tap();
  await press(page, page.getByRole('button', { name: new RegExp(`^${status}\\(`) }));
}

/** Opens the worklist again, and shows only the cases with one status. */
export async function listCases(page: Page, status: string): Promise<void> {
  await open(page, 'DashboardScreenPro');
  await openStatus(page, status);
}

export async function openCase(page: Page, name: string): Promise<void> {
  await openCard(page, name);
  await skipTo(page, page.getByText('NEXT', { exact: true }).filter({ visible: true }));
}

export async function attach(page: Page, field: Locator, file = 'savita.png'): Promise<void> {
  await press(page, field);
  const chooser = page.waitForEvent('filechooser');
  const gallery = page.getByRole('button', { name: 'Attach Image' });
  await gallery.tap();
  await (await chooser).setFiles(`sandbox/photos/${file}`);
  await expect(gallery).toHaveCount(0);
}

export async function addDiagnosis(page: Page, text: string): Promise<void> {
  await press(page, '+ ADD DIAGNOSIS DETAILS');
  await page.getByRole('textbox', { name: 'Diagnosis', exact: true }).fill(text);
  await press(page, 'Search');
  await press(page, 'ADD');
}

/** Chooses an entry from each list. The lists may be on a sheet. */
export async function pick(page: Page, choices: Readonly<Record<string, string>>): Promise<void> {
  for (const [field, entry] of Object.entries(choices)) {
    await press(page, page.getByRole('button', { name: new RegExp(`^${field}, `) }));
    await press(page, entry);
    await expect(page.getByRole('button', { name: `${field}, ${entry}` })).toBeVisible();
  }
}

export async function addTreatment(page: Page, choices: Record<string, string>): Promise<void> {
  await press(page, '+ ADD TREATMENT PLAN');
  await pick(page, choices);
  await pressTwice(page, page.getByRole('button', { name: 'ADD', exact: true }));
}

/**
 * The values for a form, by the labels of its fields. A value is a text, an option, or a number of days before today.
 */
type Filling = Readonly<Record<string, string | number>>;

export async function fill(page: Page, fields: Filling): Promise<void> {
  for (const [label, value] of Object.entries(fields)) {
    const options = page.getByRole('radiogroup', { name: label });
    const picker = page.getByRole('button', { name: new RegExp(`^${label}, `) });
    if (typeof value === 'number') {
      await picker.tap();
      const day = dayjs().subtract(value, 'day').format('D MMMM YYYY');
      await press(page, page.getByRole('button', { name: day, exact: true }));
    } else if ((await options.count()) > 0) {
      await press(page, options.getByRole('radio', { name: value }));
    } else if ((await picker.count()) > 0) {
      await picker.tap();
      await press(page, page.getByRole('dialog').getByRole('button', { name: value, exact: true }));
    } else {
      await page.getByRole('textbox', { name: label, exact: true }).fill(value);
    }
  }
}

/** The values for all forms of a case, except for the consent, which needs a file. */
const filled: Readonly<Record<string, Filling>> = {
  'Admission Details': { 'Admission date': 0, 'Admission type': 'Planned' },
  'General Findings': {
    'Temperature (F)': '98',
    'Pulse rate (per minute)': '72',
    'Height (cm)': '140',
    'Weight (kg)': '32.5',
  },
  'Clinical Details': {
    'Chief complaint': 'Pain',
    'Since when': 1,
    Severity: 'Mild',
    'Indoor number (six digits)': '400217',
    'Known allergy': 'Yes',
    'Allergic to': 'Penicillin',
  },
  'Family History': { Diabetes: 'No', 'Heart disease': 'No' },
  'Personal History': { Diet: 'Mixed', Tobacco: 'No' },
};

export const upload = (page: Page, name: string): Locator =>
  page.getByRole('button', { name: `${name} Upload File` });

export async function fillForms(page: Page): Promise<void> {
  await toStep(page, 'Authentication Consent');
  await attach(page, upload(page, 'Signed consent form'));
  await fill(page, { 'Remarks on the identity': 'Ration card seen' });
  for (const [title, fields] of Object.entries(filled)) {
    await toStep(page, title);
    await fill(page, fields);
  }
  await toStep(page, 'Clinical Details', 'PREVIOUS');
  await attach(page, upload(page, 'Case paper'));
}

/** Attaches each document that the treatments ask for. */
export async function attachAll(page: Page): Promise<void> {
  const open = upload(page, 'Attachmnet');
  for (let left = await open.count(); left > 0; left -= 1) {
    await attach(page, open.first());
  }
}

/** Decides a request or a claim in the place of the payer, on the sandbox's own page. */
export async function decide(page: Page, name: string, decision: string): Promise<void> {
  const payer = await page.context().newPage();
  await payer.goto('/sandbox/');
  // The first section belongs to this test. The sections below it belong to others.
  const waiting = payer.locator('#live section').first().getByText(`of ${name} waits`);
  await waiting.getByRole('button', { name: decision, exact: true }).tap();
  await expect(waiting).toHaveCount(0);
  await payer.close();
}
