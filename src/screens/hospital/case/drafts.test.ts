import { CallFailure } from '@/services/failures';
import { riru } from '@/services/riru';
import { draftLater, dropDrafts, keepDrafts, sendDraft } from './drafts';
import { type Edits, nothing, reduce } from './edits';

const id = '1000';
const admission = { admissiondate: '', surgerydate: '', admissiontype: '' };
const withDiagnosis = (edits: Edits, display: string) =>
  reduce(edits, { type: 'add', list: 'diagnosis', record: { display } });

let edits: Edits;
let save: jest.SpyInstance;
const drafted = () =>
  save.mock.calls.map(([{ diagnosis }]) =>
    diagnosis.map(({ display }: { display: string }) => display),
  );

beforeEach(() => {
  jest.useFakeTimers();
  save = jest.spyOn(riru, 'preauthDraftSave').mockResolvedValue('saved');
  edits = nothing;
  keepDrafts(id, () => {
    const { rows, remarks } = edits;
    return { registrationid: id, person: {}, amount: undefined, admission, rows, remarks };
  });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('two quick changes are one draft, and nothing is sent of a case that nobody changed', async () => {
  await sendDraft(id);
  edits = withDiagnosis(edits, 'Dengue');
  draftLater(id);
  edits = withDiagnosis(edits, 'Fever');
  draftLater(id);
  await jest.advanceTimersByTimeAsync(4001);
  expect(drafted()).toEqual([['Dengue', 'Fever']]);
});

test('what failed is sent again when the person leaves; what a server refused is not', async () => {
  edits = withDiagnosis(edits, 'Dengue');
  draftLater(id);
  save.mockRejectedValueOnce(CallFailure.offline());
  await expect(sendDraft(id)).rejects.toThrow('internet');
  save.mockRejectedValueOnce(new CallFailure('refused', 'Out of memory', { status: 500 }));
  await expect(sendDraft(id)).rejects.toThrow('memory');
  await sendDraft(id);
  expect(drafted()).toHaveLength(3);
  edits = withDiagnosis(edits, 'Fever');
  draftLater(id);
  save.mockRejectedValueOnce(new CallFailure('refused', 'Submitted already'));
  await sendDraft(id);
  await sendDraft(id);
  expect(drafted()).toHaveLength(4);
});

test('nothing follows a submission', async () => {
  edits = withDiagnosis(edits, 'Dengue');
  draftLater(id);
  dropDrafts(id);
  await jest.advanceTimersByTimeAsync(5000);
  expect(save).not.toHaveBeenCalled();
});
