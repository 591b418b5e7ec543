/*
 * Bundles the taps and inputs of the senior search and its e-KYC. A test calls openSearch first,
 * which signs in and waits for the captcha, and then find, which fills in a number and searches.
 * For the e-KYC, prove begins it and leaves the codes to typeCodes.
 */
import type { Locator, Page } from '@playwright/test';
import { begin, typeCode } from './exchange';
import { captcha, search } from './search';
import { open, signInAs, skipTo } from './steps';

/** Steps of the search for senior citizens and of their e-KYC, which several tests share. */

export const field = (page: Page, name: string): Locator => page.getByRole('textbox', { name });

export async function find(page: Page, aadhaar: string): Promise<void> {
  await field(page, 'Aadhaar Number').fill(aadhaar);
  await search(page);
}

export async function openSearch(page: Page): Promise<void> {
  await signInAs(page, 'meena');
  await open(page, 'SearchView');
  await skipTo(page, captcha(page));
}

/**
 * Expects an e-KYC that has already begun, since it only enters the codes.
 */
export async function typeCodes(page: Page): Promise<void> {
  await typeCode(page, "Member's Aadhaar OTP", 'Aadhaar OTP');
  await typeCode(page, "User's Mobile OTP", 'mobile OTP');
}

export async function prove(page: Page): Promise<void> {
  await begin(page, 'Aadhaar OTP');
  await typeCodes(page);
}
