/*
 * Shows the record of a grievance at once and loads its files separately, so a slow or failed load
 * affects only the two file rows. Those rows take their text from nameOf and their action from
 * openingOf, which both follow the state of the same query.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { RecordCards, type RecordRow } from '@/components/RecordCards';
import { useAttachment } from '@/features/attachment/useAttachment';
import { useStrings } from '@/Store/useStrings';
import type { GrievanceStatusRecord } from '@/services/replies/zelvoReplies';
import { entriesOf } from '@/settings/helpers';
import type { FileAttachment, Maybe } from '@/settings/records';
import { detailCards } from './detailCards';
import { filesOf } from './queries';

interface Props {
  number: string;
  record: GrievanceStatusRecord;
}

/** Everything that is known of a grievance, with the files that were sent with it. */
export function Details({ number, record }: Props): ReactElement {
  const strings = useStrings();
  const openFile = useAttachment({ byPath: true });
  const { data, isError, isFetching, refetch } = useQuery(filesOf(number, record));
  // Only the first entry of each list gets a row. An empty list gives undefined, which ends as
  // "NA" without a link.
  const [document] = entriesOf(data?.supportedDoc);
  const [recording] = entriesOf(data?.supAudioRVideo);
  // If the files can't be loaded, a link that tries again is shown in place of their names.
  const nameOf = (file: Maybe<FileAttachment>): Maybe<string> => {
    // Comes before the check for an error, so that the loading text replaces the link while a
    // failed load is tried again.
    if (isFetching) {
      return strings.loading;
    }
    return isError ? `${strings.listNotLoaded} ${strings.tryAgain}` : file?.attachmentname;
  };
  const openingOf = (file: Maybe<FileAttachment>): RecordRow['onPress'] => {
    if (isError) {
      return () => void refetch();
    }
    // A file that has a name but no content keeps its name and can't be pressed.
    return file?.attachmentcontent ? () => openFile(file) : undefined;
  };
  // Rows find their values by path, so the names are merged into the record under `files`, where
  // 'files.document' and 'files.recording' point.
  return (
    <RecordCards
      cards={detailCards(strings, record, [
        {
          label: strings.SupportingDocuments,
          path: 'files.document',
          onPress: openingOf(document),
        },
        {
          label: strings.SupportingAudioVideo,
          path: 'files.recording',
          onPress: openingOf(recording),
        },
      ])}
      nothing="NA"
      record={{ ...record, files: { document: nameOf(document), recording: nameOf(recording) } }}
    />
  );
}
