/*
 * Gathers what the enrolment of a new family needs: the operator's state, the schemes of that
 * state, the documents and categories to choose from, the typed details and a captcha. Each step
 * feeds the next: the state code leads to the schemes, and the chosen scheme to its document types
 * and captcha. The state and scheme codes are also saved in the store. What the user typed is kept
 * apart from the presets, and the two are merged only in the returned `typed`.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { lastingList, listOf } from '@/components/fields/serverList';
import { useStates } from '@/features/area/useAreaLists';
import { actions } from '@/Store/state';
import { store, useAppState } from '@/Store/store';
import { useDocumentTypes } from '@/screens/beneficiary/idDocument/useDocumentTypes';
import { kwyx } from '@/services/kwyx';
import type { Scheme } from '@/services/replies/searchReplies';
import { nothingTyped, offered, presetsOf, type Typed } from './rules';
import { useCaptchaText } from './useCaptchaText';

/**
 * The scheme that a new family is enrolled in, and the typed details of its head. The state is that of the operator.
 */
export function useNewFamily() {
  const { stateCode } = useAppState('currentUserRole');
  const states = useStates();
  const state = states.items.find(({ code }) => code === String(stateCode));
  useEffect(() => {
    if (state) {
      store.dispatch(actions.saveSelectedBenStateCode(state.code));
    }
  }, [state]);
  // Without a state, `skipToken` keeps the query from running. The code is part of the key, so
  // each state has its own cached list.
  const schemes = useQuery({
    queryKey: ['schemes to enrol for', state?.code],
    queryFn: state ? () => kwyx.getEnrollScheme({ statecode: state.code }) : skipToken,
    meta: { overlay: false },
  });

  const [scheme, setScheme] = useState<Scheme>();
  const schemeCode = scheme?.schemecode;
  const documents = useDocumentTypes(
    schemeCode
      ? { state_code: stateCode, scheme_code: schemeCode, process: 'new enrolment' }
      : undefined,
  );
  const categories = listOf(
    useQuery({
      ...lastingList,
      queryKey: ['categories of new families'],
      queryFn: () => kwyx.getCategoryList(),
      meta: { overlay: false },
    }),
  );

  const [typed, setTyped] = useState(nothingTyped);
  const change = (part: Partial<Typed>): void => setTyped((now) => ({ ...now, ...part }));
  const presets = presetsOf(scheme, documents.items, categories.items);
  const captcha = useCaptchaText();
  const chooseScheme = (chosen: Scheme): void => {
    // Choosing the same scheme again must not clear fields or fetch another captcha.
    if (chosen === scheme) {
      return;
    }
    setScheme(chosen);
    // Only these two fields start afresh with a new scheme; the other typed details stay.
    change({ fatherName: '', gender: undefined });
    store.dispatch(actions.saveSelectedSchemeCode(chosen.schemecode ?? ''));
    if (chosen.schemecode) {
      captcha.get(chosen.schemecode);
    }
  };

  // In `typed`, the presets are spread last and so win over what the user typed.
  return {
    states,
    state,
    schemes: listOf(schemes),
    scheme,
    chooseScheme,
    documents,
    categories,
    typed: { ...typed, document: offered(typed.document, documents.items), ...presets },
    presets,
    change,
    captcha: { ...captcha, refresh: () => schemeCode && captcha.get(schemeCode) },
  };
}

export type NewFamily = ReturnType<typeof useNewFamily>;
