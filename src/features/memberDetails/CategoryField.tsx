/*
 * Lets a person pick one of the categories that the server lists. The parent keeps the choice,
 * while the list comes from a query, whose state `listOf` turns into props for the field.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { ListField } from '@/components/fields/ListField';
import { lastingList, listOf } from '@/components/fields/serverList';
import { useStrings } from '@/Store/useStrings';
import { kwyx } from '@/services/kwyx';
import type { Category } from '@/services/replies/enrolmentReplies';

interface Props {
  category: Category | undefined;
  setCategory: (category: Category) => void;
}

export function CategoryField({ category, setCategory }: Props): ReactElement {
  // The key has no parameters, so all places that show this field share one list in the cache.
  const categories = useQuery({
    ...lastingList,
    queryKey: ['categories'],
    queryFn: () => kwyx.getCategorys(),
    meta: { overlay: false },
  });
  return (
    <ListField
      {...listOf(categories)}
      labelKey="categoryname"
      mode={category}
      setMode={setCategory}
      title={useStrings().category}
    />
  );
}
