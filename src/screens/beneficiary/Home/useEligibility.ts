import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import type { NewFamilyEligibilityRecord } from '@/screens/beneficiary/newFamily';
import { kwyx } from '@/services/kwyx';
import { eligibilityRequest } from './rules';

/**
 * Asks the servers whether the family of this head may be enrolled. `isTold` is true while a sheet shows the answer.
 */
export function useEligibility() {
  const [isTold, setIsTold] = useState(false);
  const { data, mutate } = useMutation({
    mutationFn: async (record: NewFamilyEligibilityRecord) => {
      const { eligible } = await kwyx.saveEligibility(eligibilityRequest(record));
      return { record, isEligible: eligible === 'Y' };
    },
    meta: { rejected: { title: 'Error' } },
    onSuccess: () => setIsTold(true),
  });
  return { check: mutate, answer: data, isTold, close: () => setIsTold(false) };
}
