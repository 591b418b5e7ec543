import { expect, type Page } from '@playwright/test';

/** The page of all widgets, with the clock past the logos. */
export const openWidgets = async (page: Page, language: string): Promise<void> => {
  await page.clock.install({ time: new Date('2026-03-10T10:00:00') });
  await page.goto('/?route=WidgetsScreen');
  await expect
    .poll(
      async () => {
        await page.clock.runFor(1000);
        return page.getByRole('button', { name: language }).isVisible();
      },
      // Eight browsers that start at once on a small machine take longer than one.
      { timeout: 20_000 },
    )
    .toBe(true);
  await page.getByRole('button', { name: language }).click();
};
