import { useQuery } from '@tanstack/react-query';
import { lastingList, listOf, type ServerList } from '@/components/fields/serverList';
import { kwyx } from '@/services/kwyx';
import type { Relation } from '@/services/replies/enrolmentReplies';

/** The relations that a person can have to the head of a family. The head is on the list too. */
export const useRelations = (): ServerList<Relation> =>
  listOf(
    useQuery({
      ...lastingList,
      queryKey: ['relations'],
      queryFn: () => kwyx.getRelationList(),
      meta: { overlay: false },
    }),
  );
