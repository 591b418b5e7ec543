import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { ListField } from '@/components/fields/ListField';
import { lastingList, listOf } from '@/components/fields/serverList';
import { useStrings } from '@/Store/useStrings';
import type { Category } from '@/services/enrolmentReplies';
import { kwyx } from '@/services/kwyx';

interface Props {
  category: Category | undefined;
  setCategory: (category: Category) => void;
  isLocked: boolean;
}

export function CategoryField({ category, setCategory, isLocked }: Props): ReactElement {
  const categories = useQuery({
    ...lastingList,
    queryKey: ['categories'],
    queryFn: () => kwyx.getCategorys(),
    meta: { overlay: false },
  });
  return (
    <ListField
      {...listOf(categories)}
      disableEditing={isLocked}
      labelKey="categoryname"
      mode={category}
      setMode={setCategory}
      title={useStrings().category}
    />
  );
}
