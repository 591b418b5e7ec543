import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import type { NewFamilyEligibilityRecord } from '@/screens/beneficiary/newFamily';
import { kwyx } from '@/services/kwyx';
import { eligibilityRequest } from './rules';

/** Asks whether a family with this first member may be enrolled, and keeps what was said until it is read. */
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
