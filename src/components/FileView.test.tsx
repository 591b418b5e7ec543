/*
 * Checks which page `FileView` picks for a file, what it passes on, and what it shows once that
 * page reports a failure.
 */
import { act, screen } from '@testing-library/react-native';
import { show } from '../../test/show';
import { FileView, type ShownFile } from './FileView';

const file = (type: string): ShownFile => ({ fileUri: `data:${type};base64,AAAA` });

// The flags decide, not the MIME type: even `text/csv` goes to `PdfPages` when no flag is set.
// With both flags set, the clip wins and only then is `clipType` passed.
test.each<[string, ShownFile, string, string | undefined]>([
  ['no flags: a PDF', file('text/csv'), 'PdfPages', undefined],
  ['a picture', { ...file('image/png'), isImage: true }, 'MediaFile', undefined],
  [
    'a clip, though marked as a picture too',
    { ...file('video/mp4'), isImage: true, isAudioVideo: true, fileType: 'video/mp4' },
    'MediaFile',
    'video/mp4',
  ],
])('%s', (_, params, page, clipType) => {
  const { UNSAFE_getByType } = show(<FileView {...params} />);
  const { props } = UNSAFE_getByType(page as never);
  expect(props).toMatchObject({ address: params.fileUri });
  expect(props.clipType).toBe(clipType);
});

test('an unreadable file says so', async () => {
  const { UNSAFE_getByType } = show(<FileView {...file('application/pdf')} />);
  // Plays the page's part by calling its `tell`, which replaces the page with the alert.
  await act(() => UNSAFE_getByType('PdfPages' as never).props.tell('unreadable'));
  screen.getByText(/^This file cannot be shown/);
});
