import type { ActivityLogEntry } from '@/settings/records';
import { lastRemarks } from './log';

const asked = { sno: 3, remarks: ' Which implant? ' };
const sent = { sno: 2, remarks: 'Sent' };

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
    'some were only raised',
    'Which implant?',
    [
      { ...asked, sno: 1, raiseddate: '02/02/2026 08:00:00', updateddate: 'NA' },
      { ...sent, raiseddate: '01/01/2026 08:00:00', updateddate: '01/02/2026 09:00:00' },
    ],
  ],
  ['there are no times', 'Which implant?', [asked, sent]],
  ['there are no numbers either', 'Sent', [{ remarks: 'Registered' }, { remarks: 'Sent' }]],
  // An older word would be taken for the question.
  ['the last one says nothing', '', [sent, { ...asked, remarks: null }]],
  ['nothing is written', '', []],
])('%s: "%s" was written last', (_, remarks, log) => {
  expect(lastRemarks(log)).toBe(remarks);
});
