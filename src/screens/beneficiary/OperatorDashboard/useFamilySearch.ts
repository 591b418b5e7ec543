import { useIsFocused } from '@react-navigation/native';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { useCaptcha } from '@/features/familySearch/useCaptcha';
import {
  type Choices,
  type Criteria,
  captchaSubject,
  choose,
  codesOf,
  countFound,
  noCriteria,
} from '@/screens/beneficiary/search/criteria';
import { actions, saveTogether } from '../../../Store/state';
import { store, useAppState } from '../../../Store/store';
import { fetchEntity } from '../../../services/entities';
import { CallFailure } from '../../../services/failures';
import type { BenFamilyRecord } from '../../../settings/records';
import { findFamilies, type Wanted } from './calls';

/** What a search has found, on this page and on all of them. */
export interface Result extends Wanted {
  families: readonly BenFamilyRecord[];
  found: number;
  /** False where the search failed, or has to be made again. */
  isAnswer: boolean;
}

const nothing = { families: [], found: 0, isAnswer: false };
const searching = ['family search'];

/** The search for families: its form, the page that was found, and the captcha that each further page needs. */
export function useFamilySearch() {
  const queryClient = useQueryClient();
  const captcha = useCaptcha();
  const [criteria, setCriteria] = useState(noCriteria);
  const [size, setSize] = useState(3);
  const [result, setResult] = useState<Result>();
  /** Waits until the captcha is typed that it needs. */
  const [asked, ask] = useState<Wanted>();

  const { mutate: keepEntity } = useMutation({
    mutationFn: fetchEntity,
    meta: { alert: false, expired: 'stay', overlay: false },
  });

  const apply = (next: Criteria): void => {
    setCriteria(next);
    store.dispatch(saveTogether(codesOf(next)));
    // A choice above the search type leads to other families: those on the screen must not be taken for them.
    if (!next.type) {
      setResult(undefined);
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
      keepEntity(next.state.code, {
        onSuccess: (entity) => entity && store.dispatch(actions.saveParentEntityID(entity)),
      });
    }
  };

  const { mutate } = useMutation({
    mutationKey: searching,
    mutationFn: (wanted: Wanted) =>
      findFamilies(wanted, captcha.typed, captcha.captcha).catch((error) => {
        if (error.kind !== 'offline') {
          setResult({ ...wanted, ...nothing });
        }
        throw error;
      }),
    onSuccess: (families, wanted) => {
      const found = countFound(wanted.criteria, families);
      setResult({ ...wanted, families, found, isAnswer: true });
      setSize(wanted.size);
      ask(undefined);
      captcha.replace();
    },
    onError: (error) => {
      ask(undefined);
      const isUsed = !(
        error instanceof CallFailure &&
        (error.kind === 'offline' || error.sessionExpired)
      );
      if (isUsed) {
        captcha.replace();
      }
    },
  });

  /** A second press while the first is on its way would spend the same captcha again. */
  const search = (wanted: Wanted): void => {
    if (queryClient.isMutating({ mutationKey: searching }) === 0) {
      mutate(wanted);
    }
  };

  // Whoever changes a member says so; of several dashboards on the stack the visible one follows.
  const isVisible = useIsFocused();
  const isStale = useAppState('refreshSearch') && isVisible;
  const refresh = useEffectEvent(() => {
    store.dispatch(actions.saveRefreshSearch(false));
    if (result) {
      setResult({ ...result, ...nothing });
      captcha.replace();
      ask(result);
    }
  });
  useEffect(() => {
    if (isStale) {
      refresh();
    }
  }, [isStale]);

  return {
    captcha,
    criteria,
    size,
    result,
    asked,
    pick,
    setValue: (value: string) => setCriteria({ ...criteria, value }),
    setGender: (gender: Criteria['gender']) => setCriteria({ ...criteria, gender }),
    reset: () => apply({ master: criteria.master, value: '' }),
    start: () => search({ criteria, page: 1, size }),
    ask,
    proceed: () => asked && search(asked),
  };
}

export type FamilySearch = ReturnType<typeof useFamilySearch>;
