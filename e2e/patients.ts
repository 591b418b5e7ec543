/*
 * Signs a login in, opens the patient search and looks up texts; `find` works on the screen that
 * `start` leaves open.
 */
import type { Locator, Page } from '@playwright/test';

import { button, open, press, signInAs, skipTo } from './steps';

/** Steps of the hospital's search for patients, which several tests share. */

export const searchField = (page: Page): Locator =>
  page.getByRole('textbox', { name: 'Search Beneficiary' });

export async function start(page: Page, login: string): Promise<void> {
  await signInAs(page, login);
  await open(page, 'SearchPatient');
  await skipTo(page, button(page, 'SEARCH').and(page.locator(':enabled')));
  await press(page, 'SEARCH');
}

export async function find(page: Page, text: string): Promise<void> {
  // `fill` replaces the earlier text, so one test can search several times in a row.
  await searchField(page).fill(text);
  await press(page, 'SEARCH');
}
