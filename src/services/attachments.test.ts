/*
 * Covers both directions of an attachment: a picker's answer becomes a record or a refusal, and
 * stored content opens in the viewer or does not. The two builders make the answers that
 * `attachmentFromPick` tells apart by their keys, and the two rule sets override its defaults only
 * in part. Alerts and file reading are replaced before each test and restored after it, so a
 * refusal is seen only as a call of the `alert` spy.
 */
import * as files from '@/platform/files';
import * as alerts from './alerts';
import { attachmentFromPick, type FileAnswer, type FileRules, showAttachment } from './attachments';
import { navigation } from './navigation';

/**
 * A photo brings its own Base64, so its content never comes from the `read` mock.
 */
const photo = (type: string, fileSize: number): FileAnswer => ({
  assets: [{ uri: 'file:///p', type, fileName: 'x-ray', fileSize, base64: 'UEhPVE8=' }],
});
/**
 * A document has no Base64 of its own. Its content is therefore the mocked `UERG`.
 */
const document = (type: string, size: number): FileAnswer => ({
  uri: 'file:///d',
  name: 'letter',
  type,
  size,
});
const signUp: FileRules = { photos: ['image/jpeg'], largest: 5_242_880, sorry: 'Sorry, ' };
/**
 * The empty list switches the type check off for documents, while `photos` and `sorry` keep their
 * defaults.
 */
const clips: FileRules = { documents: [], largest: 3_750_000 };

let alert: jest.SpyInstance;
let read: jest.SpyInstance;
beforeEach(() => {
  alert = jest.spyOn(alerts, 'showAlert').mockResolvedValue(0);
  read = jest.spyOn(files, 'readBase64').mockResolvedValue('UERG');
});
afterEach(() => jest.restoreAllMocks());

// Sizes equal to the limit are taken, because only a larger one is refused. Without rules the
// limit is 625,000 bytes.
test.each<[string, FileAnswer, FileRules | undefined, string]>([
  [
    'a photo of the limit',
    photo('image/png', 625_000),
    undefined,
    'data:image/png;base64,UEhPVE8=',
  ],
  ['a PDF', document('application/pdf', 1), undefined, 'data:application/pdf;base64,UERG'],
  ['a larger photo', photo('image/jpeg', 5_242_880), signUp, 'data:image/jpeg;base64,UEhPVE8='],
  ['any clip', document('video/mp4', 3_750_000), clips, 'data:video/mp4;base64,UERG'],
])('%s is taken', async (_, answer, rules, attachmentcontent) => {
  expect(await attachmentFromPick(answer, rules)).toMatchObject({ attachmentcontent });
  expect(alert).not.toHaveBeenCalled();
});

// Photos and documents have separate lists: a PDF fails as a photo, and a PNG fails as a document.
test.each<[FileAnswer, FileRules | undefined, string]>([
  [photo('image/gif', 1), undefined, 'Oops!, unsupported file format.'],
  [photo('image/png', 1), signUp, 'Sorry, unsupported file format.'],
  [photo('application/pdf', 1), undefined, 'Oops!, unsupported file format.'],
  [document('image/png', 1), undefined, 'Oops!, unsupported file format.'],
  [photo('image/jpeg', 625_001), undefined, 'Oops!, the file size exceeds the allowed limit'],
  [document('audio/mpeg', 3_750_001), clips, 'Oops!, the file size exceeds the allowed limit'],
  [{ errorCode: 'permission' }, signUp, 'Sorry, permission'],
])('%j is refused at once, while an alert still says why', async (answer, rules, message) => {
  // This promise never settles, so the test would time out if the refusal waited for its alert to
  // be closed.
  alert.mockReturnValue(new Promise(() => undefined));
  expect(await attachmentFromPick(answer, rules)).toBeUndefined();
  expect(alert).toHaveBeenCalledWith('ERROR', message, ['Ok']);
});

test('a cancel changes nothing, a removal empties the record, and an unreadable file shows an alert', async () => {
  expect(await attachmentFromPick({ didCancel: true })).toBeUndefined();
  expect(await attachmentFromPick({ isDelete: true })).toEqual({
    attachmentname: null,
    attachmentcontent: null,
  });
  // Must stand before the failing read below, which does raise an alert.
  expect(alert).not.toHaveBeenCalled();
  read.mockRejectedValue(new Error('gone'));
  expect(await attachmentFromPick(document('application/pdf', 1))).toBeUndefined();
  expect(alert).toHaveBeenCalledWith('ERROR', 'Oops!, the file could not be read', ['Ok']);
});

test.each([
  ['data:application/pdf;base64,UERG', { isImage: false, isAudioVideo: false }],
  ['data:image/png;base64,UE5H', { isImage: true, isAudioVideo: false }],
  ['data:audio/mpeg;base64,TVAz', { isAudioVideo: true, fileType: 'audio/mpeg' }],
  ['data:text/csv;base64,Q1NW', undefined],
  ['/files/1000007701/letter.pdf', undefined],
  [null, undefined],
])('the file %s opens with the right kind of viewer, or does not open', (content, shown) => {
  const dispatch = jest.spyOn(navigation, 'dispatch').mockReturnValue();
  expect(showAttachment(content)).toBe(shown !== undefined);
  if (shown) {
    // Only the listed properties are compared, so a row may leave out `isImage` or `fileType`.
    expect(dispatch.mock.calls[0]?.[0]).toMatchObject({
      payload: { name: 'FileViewer', params: { fileUri: content, ...shown } },
    });
  }
});
