import type { Page } from '@playwright/test';
import { attach, upload } from './cases';
import { proveByCodes, takePhoto } from './exchange';
import { choose } from './search';
import { button, open, press, signInAs, skipTo } from './steps';

/** Steps of the enrolment of a new family, from its scheme to its members. */

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

export async function begin(page: Page, scheme: string): Promise<void> {
  await signInAs(page, 'meena');
  await open(page, 'Home');
  await skipTo(page, button(page, 'State/UT, Maharashtra'));
  await choose(page, { Scheme: scheme });
  await press(page, 'Proceed');
}

export async function fillEligibility(
  page: Page,
  name: string,
  gender: string,
  year: string,
): Promise<void> {
  await field(page, 'Primary Member Name').fill(name);
  await choose(page, { Gender: gender, 'Year of Birth': year });
  await field(page, 'Father Name').fill('Ganpat');
  await field(page, 'ID Number').fill('T-7');
  await attach(page, upload(page, 'Upload Copy of ID'));
}

export async function copyCaptcha(page: Page): Promise<void> {
  const text = await page.getByText(/^[A-Z\d]{6}$/).textContent();
  await field(page, 'Captcha').fill(text ?? '');
}

/** Passes the check of the first form, and opens the second one, which starts with the address. */
export async function pass(page: Page, name: string): Promise<void> {
  await fillEligibility(page, name, 'Female', '1975');
  await copyCaptcha(page);
  await press(page, 'Submit');
  await press(page, page.getByRole('dialog').getByRole('button', { name: 'Proceed' }));
}

export async function giveAddress(
  page: Page,
  places: Record<string, string> = { 'Sub-District': 'Koregaon', Village: 'Pimpode' },
): Promise<void> {
  await choose(page, { District: 'Satara', 'Location Type': 'Rural' });
  await field(page, 'Pincode').first().fill('415525');
  await choose(page, places);
}

/** Does the e-KYC of the head of the family, after which the form asks for the members. */
export async function proveHead(page: Page): Promise<void> {
  await press(page, page.getByRole('radio', { name: 'Aadhaar OTP' }));
  await field(page, 'Aadhaar Number').fill('100220000744');
  await proveByCodes(page);
  await takePhoto(page);
}

/** Fills in the card of the primary member. The “Verify” button still has to be pressed after that. */
export async function fillPrimary(page: Page, name: string): Promise<void> {
  await choose(page, { 'Relation with Primary Member': 'SELF' });
  await field(page, 'Name').fill(name);
  await choose(page, { Gender: 'Female' });
  await button(page, 'Date of Birth, ').tap();
  await page.getByLabel('Date', { exact: true }).last().fill('1975-02-12');
  await press(page, 'OK');
  await choose(page, { 'Select Family ID Type:': 'Ration Card' });
  await field(page, 'Enter ID number').fill('R-12');
  await field(page, 'Pincode').last().fill('415525');
  await attach(page, upload(page, 'Attachments'));
  await field(page, 'Enter Aadhar').fill('100220000744');
}
