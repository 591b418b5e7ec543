import { useState } from 'react';
import type { BenFamilyRecord } from '@/settings/records';

/**
 * Which families show their members. One button opens or closes all families, and a press on a single family changes
 * only that one.
 */
export function useExpansion() {
  const [all, setAll] = useState(true);
  const [others, setOthers] = useState<readonly BenFamilyRecord[]>([]);
  return {
    all,
    isExpanded: (family: BenFamilyRecord) => all !== others.includes(family),
    toggle: (family: BenFamilyRecord) =>
      setOthers((now) =>
        now.includes(family) ? now.filter((each) => each !== family) : [...now, family],
      ),
    toggleAll: () => {
      setAll(!all);
      setOthers([]);
    },
  };
}

export type Expansion = ReturnType<typeof useExpansion>;
