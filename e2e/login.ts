/*
 * Fills in the two stages of the login form and presses their buttons. A full login verifies the
 * ID, chooses the password and then reads a captcha again, because the second stage has its own.
 */
import type { Locator, Page } from '@playwright/test';
import { codeFor, press } from './steps';

/** Steps of the login form, which several tests share. */

export const captcha = (page: Page): Locator => page.getByLabel('Enter the text above').last();
/**
 * Only the start of the name is fixed, because the chosen way to sign in follows it.
 */
export const mode = (page: Page): Locator => page.getByRole('button', { name: /^Auth Mode/ });

export async function readCaptcha(page: Page): Promise<void> {
  await captcha(page).fill(await codeFor(page, 'captcha'));
}

export async function verify(page: Page, id: string): Promise<void> {
  // Ignoring case lets one pattern find both “Mobile number” for a beneficiary and “Registered
  // Mobile Number/User ID” for an operator.
  await page.getByLabel(/Mobile Number/i).fill(id);
  await readCaptcha(page);
  await press(page, 'Verify');
}

export async function choose(page: Page, name: string): Promise<void> {
  await mode(page).tap();
  await press(page, name);
}

export async function logIn(page: Page, id: string, password = 'Welcome.1'): Promise<void> {
  await verify(page, id);
  await choose(page, 'Password');
  await page.getByLabel('Password', { exact: true }).fill(password);
  await readCaptcha(page);
  await press(page, 'LOGIN');
}
