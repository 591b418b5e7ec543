import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { useCaptcha } from '@/features/familySearch/useCaptcha';
import { type Found, useGuardedSearch } from '@/features/familySearch/useGuardedSearch';
import { actions, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import {
  type Choices,
  type Criteria,
  captchaSubject,
  choose,
  codesOf,
  countFound,
  noCriteria,
} from '@/screens/beneficiary/search/criteria';
import { agencyIn } from '@/services/entities';
import { beside, queryClient } from '@/services/queries';
import { fetchCaptcha, findFamilies, type Wanted } from './calls';

/** One page of a search, with the families on it. */
export type Result = Found<Wanted>;

/** The search for families: its form, the page that was found, and the captcha that every search needs. */
export function useFamilySearch() {
  const captcha = useCaptcha(fetchCaptcha);
  const [criteria, setCriteria] = useState(noCriteria);
  const [size, setSize] = useState(3);
  const { result, asked, ask, search, isSearching, proceed, forget } = useGuardedSearch<Wanted>({
    captcha,
    find: findFamilies,
    onFound: (_, wanted) => setSize(wanted.size),
    flag: 'refreshSearch',
  });

  const { mutate: keepEntity } = useMutation({
    mutationFn: (state: string) => queryClient.query(agencyIn(state)),
    meta: beside,
  });

  const apply = (next: Criteria): void => {
    setCriteria(next);
    store.dispatch(saveTogether(codesOf(next)));
    // A choice above the type of search leads to other families. Those on the screen are removed, so that nobody takes
    // them for the result.
    if (!next.type) {
      forget();
    }
  };

  const pick = <Level extends keyof Choices>(level: Level, choice: Choices[Level]): void => {
    const next = choose(criteria, level, choice);
    apply(next);
    const subject = captchaSubject(next);
    if (subject && JSON.stringify(subject) !== JSON.stringify(captchaSubject(criteria))) {
      captcha.get(subject);
    }
    if (level === 'state' && next.state) {
      // The agency of the former state knows none of the families that are searched for now.
      store.dispatch(actions.saveParentEntityID([]));
      keepEntity(next.state.code, {
        onSuccess: (entity) => {
          // If a member was opened in the meantime, the session already has the agency of that member.
          if (entity && Array.isArray(store.getState().parentEntityIDs)) {
            store.dispatch(actions.saveParentEntityID(entity));
          }
        },
      });
    }
  };

  return {
    captcha,
    criteria,
    size,
    result,
    /** The number of families on all pages. */
    found: result ? countFound(result.criteria, result.families) : 0,
    asked,
    isSearching,
    pick,
    setValue: (value: string) => setCriteria({ ...criteria, value }),
    setGender: (gender: Criteria['gender']) => setCriteria({ ...criteria, gender }),
    reset: () => apply({ master: criteria.master, value: '' }),
    start: () => search({ criteria, page: 1, size }),
    ask,
    proceed,
  };
}

export type FamilySearch = ReturnType<typeof useFamilySearch>;
