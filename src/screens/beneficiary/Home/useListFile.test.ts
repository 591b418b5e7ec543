/*
 * Runs a download twice for each kind of list, with the phone's file functions mocked. The first
 * run succeeds and shows how the name, content and type reach the saving and opening of the file.
 * The second cannot save and has to tell the user why.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { openFile } from '@/platform/documents';
import { saveFile } from '@/platform/files';
import { searchRequest } from '@/screens/beneficiary/search/criteria';
import { fakeServer } from '../../../../test/server';
import { Ground } from '../../../../test/show';
import { useListFile } from './useListFile';

jest.mock('@/platform/documents', () => ({ openFile: jest.fn() }));
jest.mock('@/platform/files', () => ({ saveFile: jest.fn() }));

const workbook = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';
const search = searchRequest({ value: '' }, 2, 5);

// The server's name is "../list", and its slash has to become a hyphen, so that the name cannot
// point to another folder.
test.each([
  ['ex', '..-list.csv', workbook],
  ['Pdf', '..-list.pdf', 'application/pdf'],
] as const)(
  'a list of the kind "%s" is saved as "%s" and opened with its own file type',
  async (kind, name, type) => {
    const server = fakeServer();
    server.answer('/excel/download/nameSearch/mob', {
      body: { attachmentname: '../list', attachmentcontent: 'QQ==' },
    });
    jest.mocked(saveFile).mockResolvedValueOnce('file:///list');
    const { result } = renderHook(useListFile, { wrapper: Ground });
    act(() => result.current({ search, kind }));
    await waitFor(() => expect(openFile).toHaveBeenLastCalledWith('file:///list', type));
    expect(saveFile).toHaveBeenLastCalledWith('KWYX', name, 'QQ==', type);
    // The request repeats the whole search and differs only in `block` and the added flag for the
    // kind.
    expect(JSON.parse(server.sent[0]?.body ?? '')).toEqual({
      ...search,
      lgd: { ...search.lgd, block: 'T' },
      excelPdfFlag: kind,
    });

    // The earlier mocked result held for one call only, so this one decides the second run in the
    // same hook.
    jest.mocked(saveFile).mockRejectedValueOnce(new Error('No space left'));
    // The mock presses the first button at once, as a user would who dismisses the message.
    // Otherwise code that waits for the press would not go on.
    const alert = jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, [button] = []) => {
      button?.onPress?.();
    });
    act(() => result.current({ search, kind }));
    await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
    expect(alert.mock.calls[0]?.[1]).toBe('Sorry, the list could not be saved: No space left');
    alert.mockRestore();
  },
);
