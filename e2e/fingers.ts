import type { Page } from '@playwright/test';

type Finger = readonly [x: number, y: number];

/** Puts fingers on the page, moves each of them step by step to its end, and lifts them. */
export async function moveFingers(
  page: Page,
  ...fingers: (readonly [from: Finger, to: Finger])[]
): Promise<void> {
  const phone = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share?: number) =>
    phone.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        share === undefined
          ? []
          : fingers.map(([from, to]) => ({
              x: from[0] + share * (to[0] - from[0]),
              y: from[1] + share * (to[1] - from[1]),
            })),
    });
  await touch('touchStart', 0);
  for (const share of [0.25, 0.5, 0.75, 1]) {
    await touch('touchMove', share);
  }
  await touch('touchEnd');
}
