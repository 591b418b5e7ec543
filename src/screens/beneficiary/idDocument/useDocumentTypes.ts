import { skipToken, useQuery } from '@tanstack/react-query';
import { lastingList, listOf, type ServerList } from '@/components/fields/serverList';
import { type DocumentsRequest, kwyx } from '@/services/kwyx';
import type { DocumentType } from '@/services/replies/enrolmentReplies';

/** The types of document that can prove a person's identity. Each state decides on them for each of its schemes. */
export const useDocumentTypes = (request: DocumentsRequest | undefined): ServerList<DocumentType> =>
  listOf(
    useQuery({
      ...lastingList,
      queryKey: ['documents', request],
      queryFn: request ? () => kwyx.getDocumentsByStateCode(request) : skipToken,
      meta: { overlay: false },
    }),
  );
