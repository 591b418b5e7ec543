import { useQuery } from '@tanstack/react-query';
import { lastingList, listOf, type ServerList } from '@/components/fields/serverList';
import type { Relation } from '@/services/enrolmentReplies';
import { kwyx } from '@/services/kwyx';

/** How somebody can belong to the head of a family, who is on the list too. */
export const useRelations = (): ServerList<Relation> =>
  listOf(
    useQuery({
      ...lastingList,
      queryKey: ['relations'],
      queryFn: () => kwyx.getRelationList(),
      meta: { overlay: false },
    }),
  );
