import { expect, type Locator, type Page } from '@playwright/test';
import type { Mode } from '../sandbox/people';
import { button, codeFor, open, press, signInAs, skipTo } from './steps';

/** Steps of the family search, which several tests share. */

export const satara = {
  Scheme: 'REVOZ',
  State: 'Maharashtra',
  'Sub-Scheme': 'REVOZ Gramin',
};

export const captcha = (page: Page): Locator => page.getByLabel('Enter the text above').last();

export async function start(page: Page, login: string, benAuthMode?: Mode): Promise<void> {
  await signInAs(page, login, benAuthMode && { benAuthMode });
  await open(page, 'DashboardScreen');
  await skipTo(page, page.getByRole('heading', { name: 'Search For Beneficiary' }));
}

/** Chooses an entry in each picker, in their order. */
export async function choose(page: Page, choices: Record<string, string>): Promise<void> {
  for (const [field, entry] of Object.entries(choices)) {
    // A sheet gives the focus back when it has slid away. The page then jumps, and an earlier tap would miss its
    // button.
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await button(page, new RegExp(`^${field}, `)).tap();
    await press(page, page.getByRole('dialog').getByRole('button', { name: entry, exact: true }));
    await expect(button(page, new RegExp(`^${field}, ${entry}`))).toBeVisible();
  }
}

export async function search(page: Page, pressed = 'Search'): Promise<void> {
  await captcha(page).fill(await codeFor(page, 'captcha'));
  await press(page, pressed);
}

export async function findFamily(page: Page, id: string): Promise<void> {
  await choose(page, { ...satara, 'Search By': 'Family ID', District: 'Satara' });
  await page.getByRole('textbox', { name: 'Family ID' }).fill(id);
  await search(page);
}
