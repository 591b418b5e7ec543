/*
 * Checks `stagesOf` with sample logs, from a mere registration to a payment. The table test lays
 * its lists over `none` and compares labels, progress, the last stage's ring and the reached
 * flags; the second test compares the dates alone.
 */
import { stagesOf } from './stages';

const entry = (status: string, raiseddate: string, updateddate = '') => ({
  ...{ status, raiseddate, updateddate },
});
const registeredList = [entry('Registered', '24/03/2022 14:07:09')];
/**
 * The last entry counts, so Approved hides Asked, and its 'NA' makes the updated date count.
 */
const preAuthList = [
  entry('Asked', '25/03/2022 00:30:00'),
  entry('Approved', 'NA', '26/03/2022 12:00:00'),
];
const dischargeList = [entry('Discharged', '28/03/2022 10:00:00')];
const claimList = [entry('Paid', 'yesterday')];
const none = { registeredList, preAuthList: [], dischargeList: [], claimList: [] };

test.each([
  ['is registered', {}, ['Preauth Pending waiting', 'Claim Pending ahead', 'ahead'], '---'],
  ['is approved', { preAuthList }, ['Approved done', 'Claim Pending waiting', 'ahead'], '++-'],
  [
    'is discharged',
    { preAuthList, dischargeList },
    ['Approved done', 'Claim Pending waiting', 'waiting'],
    '+++',
  ],
  [
    'is paid',
    { preAuthList, dischargeList, claimList },
    ['Approved done', 'Claim Pending done', 'done'],
    '+++',
  ],
  [
    'is paid without a discharge',
    { preAuthList, claimList },
    ['Approved done', 'Claim Pending waiting', 'done'],
    '+++',
  ],
])('a patient who %s', (_, lists, [asked, discharged, ring], ways) => {
  const stages = stagesOf({ ...none, ...lists });
  expect(stages.slice(1, 3).map(({ label, progress }) => `${label} ${progress}`)).toEqual([
    asked,
    discharged,
  ]);
  // An unpaid last stage stays ahead even while its ring is waiting, so the two are compared
  // apart.
  expect(stages[3]).toMatchObject({
    ring,
    ...(ring === 'done'
      ? { label: 'Paid', progress: 'done' }
      : { label: 'Payment Received', progress: 'ahead' }),
  });
  const reached = stages.slice(1).map(({ isReached }) => (isReached ? '+' : '-'));
  expect(reached.join('')).toBe(ways);
});

// A text that can't be read as a date comes through unchanged, as 'yesterday' does. The third
// stage stays blank although the discharge has a date.
test('each stage has the date of its last entry in the log, even if that is no date', () => {
  const stages = stagesOf({ registeredList, preAuthList, dischargeList, claimList });
  expect(stages.map(({ date }) => date)).toEqual([
    '24-03-2022 02:07 PM',
    '26-03-2022 12:00 PM',
    '',
    'yesterday',
  ]);
});
