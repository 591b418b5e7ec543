/*
 * Checks the app's own building blocks on a page of widgets, once for each of three languages. The
 * loop makes the same three tests per language: the layout and the names of controls, ticking
 * cards by touch, and using sheets by keyboard. Buttons and tabs are found by the app's own texts
 * for that language, so the tests follow a changed translation.
 */
import { expect, test } from '@playwright/test';
import { AppString } from '@/settings/AppString';
import { openWidgets } from './widgets';

/** Lists the texts that stick out of a small screen, and the controls that have no name for a screen reader. */
const flaws = (): string[] => {
  // Characters for private use are how icon fonts draw their pictures, and a screen reader can't
  // read them. A button with nothing but such an icon therefore counts as nameless. The helpers
  // stand inside `flaws` because `evaluate` sends only this one function to the browser.
  const words = (text: string | null): string => (text ?? '').replace(/\p{Co}/gu, '').trim();
  // Goes up through the parents: a text in a row that scrolls sideways can be reached, so it is no
  // flaw.
  const slides = (element: Element | null): boolean =>
    element !== null &&
    (getComputedStyle(element).overflowX === 'auto' || slides(element.parentElement));
  const texts = [...document.querySelectorAll('[dir="auto"]')].filter((element) => {
    const { left, right } = element.getBoundingClientRect();
    // On a screen 360 wide, a text that ends at 372 is reported, and one that ends at 360 is not.
    return (left < 0 || right > innerWidth) && !slides(element);
  });
  const controls = document.querySelectorAll<HTMLInputElement>('input, textarea, [tabindex="0"]');
  // A control passes with an `aria-label`, with text of its own, or with a label element that
  // belongs to it.
  const nameless = [...controls].filter(
    (control) =>
      words(control.getAttribute('aria-label') ?? control.textContent) === '' &&
      !control.labels?.length,
  );
  return [
    ...texts.map((element) => `off the screen: ${element.textContent}`),
    ...nameless.map((element) => `no name: ${element.outerHTML}`),
  ];
};

for (const [code, language] of [
  ['ENG', 'English'],
  ['HND', 'हिन्दी'],
  ['MARATHI', 'मराठी'],
] as const) {
  const strings = AppString[code];

  test(`all texts fit a small phone, and all controls have names, in ${language}`, async ({
    page,
  }) => {
    await openWidgets(page, language);
    await expect(page.getByRole('button', { name: 'Ramesh Tukaram' })).toBeVisible();
    // Comparing with an empty list makes a failure print each flaw, not just their number.
    expect(await page.evaluate(flaws)).toEqual([]);
  });

  test(`cards are ticked by touch, in ${language}`, async ({ page }) => {
    await openWidgets(page, language);
    const tick = (name: string) => page.getByRole('checkbox', { name });
    const dismiss = () => page.getByRole('button', { name: 'Dismiss' }).tap();
    await expect(tick('Ramesh Tukaram')).toBeHidden();

    await page.getByRole('tab', { name: strings.downloadCard }).tap();
    await tick('Ramesh Tukaram').tap();
    await expect(tick('Ramesh Tukaram')).toBeChecked();
    await tick('Aarav').tap();
    await expect(page.getByRole('alertdialog')).toContainText('Photo is not available');
    await dismiss();
    await tick('Kusum').tap();
    await expect(page.getByRole('alertdialog')).toContainText('Your card is getting processed');
    await dismiss();
    // The cards without a photo or still in process were refused, so only the first tick counts.
    await expect(page.getByRole('checkbox', { name: 'Jadhav', checked: true })).toHaveCount(1);

    await page.getByRole('tab', { name: strings.cardDelivery }).tap();
    await expect(page.getByRole('button', { name: 'Savita Ramesh' })).toContainText('Delivered');
    await expect(tick('Savita Ramesh')).toBeHidden();
    // The card ticked on the other tab is still ticked here.
    await expect(tick('Ramesh Tukaram')).toBeChecked();
  });

  test(`pages and consents work by keyboard alone, in ${language}`, async ({ page }) => {
    await openWidgets(page, language);
    const size = page.getByRole('button', { name: strings.familyPerPage });
    // A sheet gets its role when it has slid in, so this finds no sheet that still moves.
    const sheet = page.getByRole('dialog');
    await size.press('Enter');
    await expect(sheet).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(sheet).toBeHidden();
    // Enter has opened the sheet before. Space must open it too, after Escape has closed it.
    await size.press('Space');
    await sheet.getByRole('button', { name: '20' }).press('Enter');
    await expect(size).toHaveText(/20/);

    await page.getByRole('button', { name: strings.consent }).press('Enter');
    const allow = page.getByRole('button', { name: strings.allow });
    // Consent can't be given before the box in the sheet is ticked.
    await expect(allow).toBeDisabled();
    await sheet.getByRole('checkbox').press('Space');
    await allow.press('Enter');
    await expect(allow).toBeHidden();
  });
}
