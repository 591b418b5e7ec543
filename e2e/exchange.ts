import type { Page } from '@playwright/test';
import { button } from './search';
import { codeFor, press, settle } from './steps';

/** The Aadhaar authentication, on whatever screen it stands, and the photo that may follow. */

export async function consent(page: Page): Promise<void> {
  await page.getByRole('dialog').getByRole('checkbox').tap();
  await press(page, 'ALLOW');
}

/** Chooses how to prove a number, and agrees to it. */
export async function begin(page: Page, mode: string): Promise<void> {
  await press(page, page.getByRole('radio', { name: mode }));
  await press(page, 'Verify');
  await consent(page);
}

export async function typeCode(page: Page, label: string | RegExp, purpose: string): Promise<void> {
  await page.getByLabel(label).fill(await codeFor(page, purpose));
  await settle(page);
}

export async function typeCodes(page: Page): Promise<void> {
  await typeCode(page, "Beneficiary's Aadhaar OTP", 'Aadhaar OTP');
  await typeCode(page, /^(Operator|Beneficiary)'s Mobile OTP/, 'mobile OTP');
}

export async function proveByCodes(page: Page): Promise<void> {
  await begin(page, 'Aadhaar OTP');
  await typeCodes(page);
}

export async function takePhoto(page: Page): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Capture Photo').tap();
  await (await chooser).setFiles('sandbox/photos/savita.png');
}
