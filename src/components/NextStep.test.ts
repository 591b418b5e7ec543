/*
 * Checks how far wayTo moves a page, including the margin it keeps around a step.
 */
import { wayTo } from './NextStep';

test.each([
  ['in sight', 100, 200, 500, 0],
  ['below the edge', 450, 100, 500, 62],
  ['half above the upper edge', -20, 100, 500, -32],
  ['taller than the page, so its start shows', 450, 900, 500, 438],
])('%s', (_, start, height, room, way) => {
  expect(wayTo(start, height, room)).toBe(way);
});
