/*
 * Checks that `lastRemarks` finds the newest entry by time, then by `sno`, and last by its place
 * in the list.
 */
import type { ActivityLogEntry } from '@/settings/records';
import { lastRemarks } from './log';

/**
 * The spaces around the text show that the remarks are trimmed.
 */
const asked = { sno: 3, remarks: ' Which implant? ' };
const sent = { sno: 2, remarks: 'Sent' };

// Compared as plain text, 31/01/2026 would come after 01/02/2026, so the first case needs the
// rewritten times. In the second, 'NA' is no time, so `raiseddate` counts instead and 02/02 beats
// 01/02 despite the lower `sno`.
test.each<[string, string, ActivityLogEntry[]]>([
  [
    'the newest comes first',
    'Which implant?',
    [
      { ...asked, updateddate: '01/02/2026 08:00:00' },
      { ...sent, updateddate: '31/01/2026 09:00:00' },
    ],
  ],
  [
    'some entries were never updated',
    'Which implant?',
    [
      { ...asked, sno: 1, raiseddate: '02/02/2026 08:00:00', updateddate: 'NA' },
      { ...sent, raiseddate: '01/01/2026 08:00:00', updateddate: '01/02/2026 09:00:00' },
    ],
  ],
  ['the entries have no times', 'Which implant?', [asked, sent]],
  ['no times and no numbers', 'Sent', [{ remarks: 'Registered' }, { remarks: 'Sent' }]],
  // Older remarks would be mistaken for the payer's question.
  ['the newest entry has no remarks', '', [sent, { ...asked, remarks: null }]],
  ['the log is empty', '', []],
])('%s: the last remarks are "%s"', (_, remarks, log) => {
  expect(lastRemarks(log)).toBe(remarks);
});
