/*
 * Attaches files through the browser's file chooser and opens each one in the viewer. In the first
 * test the sheet stays open all the time, and `leave` removes each file before the next is
 * attached. The second test reloads the page in the middle of a choice, to see what the app tells
 * the person afterwards.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from '@playwright/test';
import { letter, recording } from './samples';
import { dismiss, skipTo } from './steps';
import { openWidgets } from './widgets';

test('a letter, a photo and a recording open above the sheet that holds them', async ({ page }) => {
  await openWidgets(page, 'English');
  await page.getByRole('button', { name: 'Files in a sheet' }).tap();
  const sheet = page.getByRole('dialog').filter({ hasText: 'Birth Certificate' });
  const attach = async (tapped: string, name: string, mimeType: string, buffer: Buffer) => {
    // The wait has to begin before the tap, or the event could pass unnoticed.
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: tapped }).last().tap();
    await (await chooser).setFiles({ name, mimeType, buffer });
    // Once a file is attached, its name ends the button's name, as in “Birth Certificate
    // letter.pdf”, and a tap opens it.
    await sheet.getByRole('button', { name: `Birth Certificate ${name}` }).tap();
  };
  const leave = async () => {
    await page.getByRole('button', { name: 'Back' }).last().tap();
    await sheet.getByRole('button', { name: 'Remove' }).first().tap();
  };
  const enlarge = async (name: string) => {
    const shown = page.getByRole('img', { name, exact: true });
    await expect(shown).toBeVisible();
    const narrow = await shown.boundingBox();
    await shown.tap();
    // A tap triples the width, for example from 300 to 900 pixels. It is polled because the image
    // may still be growing.
    await expect
      .poll(async () => (await shown.boundingBox())?.width)
      .toBe(3 * (narrow?.width ?? 0));
  };
  const certificate = sheet.getByRole('button', { name: 'Birth Certificate Upload File' });

  await certificate.tap();
  await attach('Attach PDF', 'letter.pdf', 'application/pdf', await letter());
  await enlarge('1');
  await leave();

  await certificate.tap();
  await attach('Attach Image', 'meena.png', 'image/png', readFileSync('sandbox/photos/meena.png'));
  await enlarge('File');
  await leave();

  await attach('Upload Audio/Video Upload File', 'voice.wav', 'audio/wav', recording());
  const player = page.locator('audio');
  // `evaluate` waits for the promise of `play()`, so the test fails here if the recording can't be
  // played.
  await player.evaluate((audio: HTMLAudioElement) => audio.play());
  await expect(player).toHaveJSProperty('duration', 1);
  await leave();

  await certificate.tap();
  // The first 200 bytes are not a whole PDF, so the viewer has to say that it can't show the file.
  await attach('Attach PDF', 'torn.pdf', 'application/pdf', (await letter()).subarray(0, 200));
  await expect(page.getByText('This file cannot be shown')).toBeVisible();
});

test('an app that had to restart while a file was picked says once that the form is lost', async ({
  page,
}) => {
  await openWidgets(page, 'English');
  const certificate = page.getByRole('button', { name: 'Birth Certificate Upload File' });
  await certificate.tap();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Attach PDF' }).tap();
  // The reload must not come before the app has really asked for a file.
  await chooser;
  await page.reload();
  await dismiss(page, 'What you had not yet saved or sent is lost', 'Okay');
  await page.reload();
  // Waits for the loaded page first. On an empty page the count of alerts would be 0 in any case.
  await skipTo(page, certificate);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});
