/*
 * Restores a stored request as an enhancement does, then checks what is sent for its rows and
 * which of them still take a file. Both tests read the same restored rows, and `at` carries just
 * the kind and the stored request, hence the cast.
 */
import type { StoredRequest } from '@/services/replies/caseReplies';
import { nothing, recordsOf, reduce } from './edits';
import { enhancement } from './kinds/enhancement';
import { allowing } from './sections/lists';
import type { Case } from './useCase';

const file = { attachmentname: 'a.pdf', attachmentcontent: 'D1' };
/**
 * Investigation 5 has an attachment object, but its name is null, so it counts as having no file.
 */
const stored: StoredRequest = {
  requestid: 'PA1',
  diagnosis: [{ id: 1 }],
  treatments: [{ procedureid: 31, status: 'Approve' }],
  investigations: [
    { id: 4, attachments: file },
    { id: 5, attachments: { attachmentname: null } },
  ],
};
const { rows } = reduce(nothing, { type: 'restore', stored, isMarked: enhancement.approvedStays });
const at = { kind: enhancement, facts: { stored } } as unknown as Case;

test('approved rows are sent with a mark, except diagnoses', () => {
  expect(recordsOf(rows.treatments)).toEqual([
    { procedureid: 31, status: 'Approve', isDisabled: true },
  ]);
  expect(recordsOf(rows.diagnosis)).toEqual([{ id: 1 }]);
});

test('the file of an approved investigation can’t be changed, but a missing one can be added and replaced', () => {
  const [proven, unproven] = rows.investigations;
  const mayFile = allowing(at, 'investigations');
  expect(proven && mayFile('file', proven)).toBe(false);
  expect(unproven && mayFile('file', unproven)).toBe(true);
  // This row now holds a file as the proven one does, so the file in the row alone can't decide
  // the answer.
  const filed = unproven && { ...unproven, record: { ...unproven.record, attachments: file } };
  expect(filed && mayFile('file', filed)).toBe(true);
});
