import { skipToken, useQuery } from '@tanstack/react-query';
import { lastingList, listOf, type ServerList } from '@/components/fields/serverList';
import { type DocumentsRequest, kwyx } from '@/services/kwyx';
import type { DocumentType } from '@/services/replies/enrolmentReplies';

/** By what papers one can show who one is, which a state decides for each of its schemes. */
export const useDocumentTypes = (request: DocumentsRequest | undefined): ServerList<DocumentType> =>
  listOf(
    useQuery({
      ...lastingList,
      queryKey: ['documents', request],
      queryFn: request ? () => kwyx.getDocumentsByStateCode(request) : skipToken,
      meta: { overlay: false },
    }),
  );
