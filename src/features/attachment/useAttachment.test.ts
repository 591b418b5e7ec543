import { act, renderHook, waitFor } from '@testing-library/react-native';
import * as dialog from '@/platform/dialog';
import { fakeServer } from '../../../test/server';
import { Ground } from '../../../test/show';
import { useAttachment } from './useAttachment';

test.each(['', 'null', {}, { attachmentcontent: 'JVBERi0' }])(
  'a file that comes as %j can’t be shown, and the person is told',
  async (body) => {
    const alert = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
    alert.mockClear();
    fakeServer().answer('/attachment/download', { body });
    const { result } = renderHook(() => useAttachment(), { wrapper: Ground });
    act(() => result.current({ attachmentname: 'a.pdf', attachmentcontent: 'files/a.pdf' }));
    await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
    expect(alert.mock.calls[0]?.[1]).toContain('corrupted or not supported');
  },
);
