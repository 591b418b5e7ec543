/*
 * Calls the pure functions behind the grievance screens with small tables of input and expected
 * output, without rendering a screen. The tables cover the number format, the check of a typed
 * reason, the mapping from a status to a step, and the timeline made from that step. The last case
 * builds the cards of an old grievance from a nearly empty record.
 */
import { AppString } from '@/settings/AppString';
import { oldGrievanceCards } from './OldFeedback';
import { isGrievanceNumber } from './queries';
import { reasonProblem } from './ReasonForm';
import { stageOfFound, workflowSteps } from './stages';

// KAR and CHANDIG are the shortest and the longest prefix allowed, 3 and 7 letters. The pattern is
// anchored at both ends, so a trailing blank fails and callers have to trim first.
test.each([
  ['KAR202203/GRV0000123', true],
  ['CHANDIG202203/GRV0000123', true],
  ['123456/654321', true],
  ['kar202203/GRV0000123', false],
  ['KA202203/GRV0000123', false],
  ['KAR202203/GRV0000123 ', false],
  ['123456/65432', false],
])('%s is the number of a grievance: %s', (number, isOne) => {
  expect(isGrievanceNumber(number)).toBe(isOne);
});

const signs = 'only .,_-/#() special charecters are allowed';
// 27 characters are too short and 32 are enough, but 40 blanks are not. A forbidden sign is
// reported before the length, as "100%" shows.
test.each([
  ['', ''],
  ['They gave me the money back, all', ''],
  ['They gave me the money back', 'too short'],
  [' '.repeat(40), 'too short'],
  ['100%', signs],
  ['They gave me 500 $ of the money back', signs],
])('"%s" as a reason: %s', (text, problem) => {
  expect(reasonProblem(text, 'too short')).toBe(problem);
});

const current = (statusGP: string) => ({ current: { grievProcessDetail: { statusGP } } });
// In the last row the words come from "Query", while the nested "Withdrawn" only moves the index
// from 1 to 2.
test.each([
  [current('Submitted'), 0, 'Submitted'],
  [current('Forwarded'), 1, 'In Process'],
  [current('Discarded'), 2, 'Resolved'],
  [current('Reopened'), 3, 'Reopened'],
  [current('Lost'), undefined, undefined],
  [{ old: { grvStatus: 'Submitted' } }, 1, 'Submitted'],
  [
    {
      old: {
        grvStatus: 'Query',
        jsonObjOss: { grievProcessDetail: { statusGP: 'Withdrawn' } },
      },
    },
    2,
    'In Process',
  ],
])('%j has reached step %s: %s', (found, index, words) => {
  const stage = stageOfFound(found);
  expect([stage?.index, stage?.words(AppString.ENG)]).toEqual([index, words]);
});

// At index 2 the last step is "open" and not "waiting", and it doesn't count as reached.
test.each([
  [0, 'done waiting waiting waiting', 1],
  [2, 'done done done open', 3],
  [3, 'done done done done', 4],
])('the steps of a grievance that has reached step %s', (index, progress, reached) => {
  const steps = workflowSteps(index);
  expect(steps.map((step) => step.progress).join(' ')).toBe(progress);
  expect(steps.filter(({ isReached }) => isReached)).toHaveLength(reached);
});

test('the cards of an old grievance show each value once, and only the parties that it names', () => {
  const cards = oldGrievanceCards(AppString.ENG, {
    userdetailsV1: { cscDetailsV1: {} },
  });
  const rows = cards.flatMap((card) => card.rows).filter((row) => typeof row === 'object');
  expect(rows.filter(({ label }) => label === 'CSC Name')).toHaveLength(1);
  expect(rows.filter(({ path }) => path === 'createdt').map(({ label }) => label)).toEqual([
    'Date of Registration',
  ]);
  expect(cards.map(({ title }) => title)).not.toContain('ISA Details');
});
