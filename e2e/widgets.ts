import type { Page } from '@playwright/test';
import { skipTo } from './steps';

/** Opens the page of all widgets in a language, and skips the logos of the start. */
export const openWidgets = async (page: Page, language: string): Promise<void> => {
  await page.clock.install({ time: new Date('2026-03-10T10:00:00') });
  await page.goto('/?route=WidgetsScreen');
  await skipTo(page, page.getByRole('button', { name: language }));
  await page.getByRole('button', { name: language }).click();
};
