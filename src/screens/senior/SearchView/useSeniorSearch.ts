import { useState } from 'react';
import { useStates } from '@/features/area/useAreaLists';
import { useCaptcha } from '@/features/familySearch/useCaptcha';
import { useGuardedSearch } from '@/features/familySearch/useGuardedSearch';
import { kwyx } from '@/services/kwyx';
import { findSeniors } from './calls';
import { afterEnrolment, type Criteria, noCriteria, withFamily } from './criteria';

/** The search for senior citizens: its form, and the families that were found. */
export function useSeniorSearch() {
  const captcha = useCaptcha(kwyx.capturedCaptcha, {});
  const states = useStates();
  const [criteria, setCriteria] = useState(noCriteria);
  const [resets, countResets] = useState(0);
  const { search, forget, ...found } = useGuardedSearch<Criteria>({
    captcha,
    find: findSeniors,
    // A search that follows an enrolment is for the person who was enrolled. The form may already have the number of
    // another person, and must keep it then.
    onFound: ([family], { aadhaar, familyId, state, isFilledIn }) => {
      const found = withFamily({ aadhaar, familyId, state, isFilledIn }, family, states.items);
      setCriteria((now) => (now.aadhaar === aadhaar ? found : now));
    },
    flag: 'refreshYexaSearch',
    again: afterEnrolment,
  });
  return {
    ...found,
    captcha,
    states,
    criteria,
    setCriteria,
    resets,
    start: () => search(criteria),
    reset: () => {
      setCriteria(noCriteria);
      countResets(resets + 1);
      forget();
    },
  };
}

export type SeniorSearch = ReturnType<typeof useSeniorSearch>;
