import { useMutation } from '@tanstack/react-query';
import { showAttachment } from '@/services/attachments';
import { Obstacle } from '@/services/failures';
import { staysOpen } from '@/services/queries';
import { riru } from '@/services/riru';
import type { FileAttachment, Maybe } from '@/settings/records';

/**
 * Opens an attached file. If the record doesn't hold the file itself, the file is downloaded from RIRU. `byPath` is for
 * records of other systems: RIRU doesn't know these records, so it gets only the path of the file.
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
