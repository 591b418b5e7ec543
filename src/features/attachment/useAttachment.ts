import { useMutation } from '@tanstack/react-query';
import { showAttachment } from '@/services/attachments';
import { Obstacle } from '@/services/failures';
import { staysOpen } from '@/services/queries';
import { riru } from '@/services/riru';
import type { FileAttachment, Maybe } from '@/settings/records';

/**
 * Opens a file that the app holds, or that a server keeps under what stands in the record. `byPath`: where the record
 * comes from another system, only the path in it means something to that server.
 */
export function useAttachment({ byPath = false } = {}): (record: Maybe<FileAttachment>) => void {
  const { mutate } = useMutation({
    mutationFn: async (record: FileAttachment) => {
      const stored = await riru.attachmentDownload(byPath ? record.attachmentcontent : record);
      if (!showAttachment(stored.attachmentcontent)) {
        throw new Obstacle('ERROR', 'Oops!, It seems the file is corrupted or not supported', {
          button: 'Ok',
        });
      }
    },
    meta: staysOpen,
  });
  return (record) => {
    if (record && !showAttachment(record.attachmentcontent)) {
      mutate(record);
    }
  };
}
