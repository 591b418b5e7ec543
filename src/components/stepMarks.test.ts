/*
 * Draws the marks of a whole form as one short text, so that each case checks all dots and the
 * bars between them at once.
 */
import { type StepMark, stepMarks } from './stepMarks';

const dots = { now: 'O', done: 'v', ahead: '.' };
const bars = { full: '==', half: '=-', empty: '--' };

/** Draws the marks as text: "v==O=-." is a covered step, the current step and a step ahead. */
const drawn = (marks: StepMark[]): string =>
  marks
    .map(({ dot, bar }, step) => dots[dot] + (step < marks.length - 1 ? bars[bar] : ''))
    .join('');

// In the case opened at step 2 first, step 1 is not covered, yet its bar is full because it leads
// to the current step: '.--.==O'.
test.each([
  ['the first of three', 3, 0, [], 'O=-.--.'],
  ['the second of three', 3, 1, [0], 'v==O=-.'],
  ['back from the third step to the second', 4, 1, [0, 1, 2], 'v==O==v==.'],
  ['back from the last step', 3, 1, [0, 1, 2], 'v==O==v'],
  ['the last step, opened before the others', 3, 2, [], '.--.==O'],
  ['two steps', 2, 1, [0], 'v==O'],
  ['a single step', 1, 0, [], ''],
  ['no steps yet', 0, 0, [], ''],
])('%s', (_, totalTabs, currentTab, coverTabs, expected) => {
  expect(drawn(stepMarks({ totalTabs, currentTab, coverTabs }))).toBe(expected);
});

test('if all steps are covered, each has a tick but the current one', () => {
  expect(drawn(stepMarks({ totalTabs: 4, currentTab: 2, isAllCovered: true }))).toBe('v==v==O==v');
});
