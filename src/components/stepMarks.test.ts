import { type StepMark, stepMarks } from './stepMarks';

const dots = { now: 'O', done: 'v', ahead: '.' };
const bars = { full: '==', half: '=-', empty: '--' };

/** "v==O=-." is a step left, the current one, and one ahead. */
const drawn = (marks: StepMark[]): string =>
  marks
    .map(({ dot, bar }, step) => dots[dot] + (step < marks.length - 1 ? bars[bar] : ''))
    .join('');

test.each([
  ['the first of three', 3, 0, [], 'O=-.--.'],
  ['one step on', 3, 1, [0], 'v==O=-.'],
  ['two on and one back', 4, 1, [0, 1, 2], 'v==O==v==.'],
  ['back from the last, which was left', 3, 1, [0, 1, 2], 'v==O==v'],
  ['arrived without leaving the step before', 3, 2, [], '.--.==O'],
  ['two steps', 2, 1, [0], 'v==O'],
  ['a single step', 1, 0, [], ''],
  ['no steps yet', 0, 0, [], ''],
])('%s', (_, totalTabs, currentTab, coverTabs, expected) => {
  expect(drawn(stepMarks({ totalTabs, currentTab, coverTabs }))).toBe(expected);
});

test('all covered: every step is ticked but the current one', () => {
  expect(drawn(stepMarks({ totalTabs: 4, currentTab: 2, isAllCovered: true }))).toBe('v==v==O==v');
});
