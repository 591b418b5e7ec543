import type { Page } from '@playwright/test';
import { choose } from './search';
import { answerNext, button, codeFor, dismiss, press, settle, skipTo } from './steps';

/**
 * Steps of the Aadhaar authentication, which many screens have, and of the details that some of them ask for after it.
 */

export async function consent(page: Page): Promise<void> {
  await page.getByRole('dialog').getByRole('checkbox').tap();
  await press(page, 'ALLOW');
}

/** Chooses a way to prove an Aadhaar number, and consents to it. */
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

/** Proves the identity of a hospital's patient by a fingerprint and a copied text. No Aadhaar number is typed here. */
export async function proveByFinger(page: Page): Promise<void> {
  await press(page, page.getByRole('radio', { name: 'Finger Print' }));
  await consent(page);
  await skipTo(page, page.getByText('Captured Finger Print successfully'));
  await page.getByLabel('Captcha').fill(await codeFor(page, 'text to copy'));
}

export async function takePhoto(page: Page): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Capture Photo').tap();
  await (await chooser).setFiles('sandbox/photos/savita.png');
}

/**
 * Fills in the details that a request needs besides the e-KYC and the mobile number. Leave out the relation if the form
 * has asked for it before.
 */
export async function fillDetails(page: Page, relation?: string): Promise<void> {
  await takePhoto(page);
  if (relation) {
    await choose(page, { 'Relation with family head': relation });
  }
  await page.getByRole('textbox', { name: 'Pincode' }).fill('415525');
  await choose(page, { 'Rural or Urban': 'Rural', 'Sub-District': 'Koregaon', Village: 'Pimpode' });
}

/**
 * Sends a form without a connection, and then to a server that fails. Both times an alert must say so, and the form
 * must stay.
 */
export async function submitInVain(page: Page, path: string): Promise<void> {
  await page.context().setOffline(true);
  await press(page, 'Submit');
  await dismiss(page, 'Sorry, It seems your device not connected to internet');
  await page.context().setOffline(false);
  await answerNext(page, { path, status: 500, body: '' });
  await press(page, 'Submit');
  await dismiss(page, 'Server is not responding, please try after some time');
}
