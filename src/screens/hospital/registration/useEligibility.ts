import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import type { ScreenProps } from '@/app/routes';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { isRefusal } from '@/services/failures';
import { once, staysOpen } from '@/services/queries';
import { riru } from '@/services/riru';
import { objectionsIn } from '../objections';
import { type Patient, ruleRequest, wayOn } from './patients';

/** A patient who has to prove who they are, and what the rules object to. */
export interface Candidate {
  patient: Patient;
  objections: string;
}

/**
 * The rules may also object with an error in an ordinary answer. Its message is then the objection. An answer with an
 * error status is no objection, because the server may not have asked the rules at all.
 */
const objectionOf = (error: unknown): { message: string }[] => {
  if (isRefusal(error) && !error.rejected) {
    return [{ message: error.message }];
  }
  throw error;
};

/** Asks the rules whether a patient can be registered, then opens the next step. */
export function useEligibility(navigation: ScreenProps<'SearchResult'>['navigation']) {
  const { goOn } = useStrings();
  const [candidate, setCandidate] = useState<Candidate>();
  const { mutate } = useMutation({
    mutationFn: async (patient: Patient) => {
      const request = ruleRequest(patient, store.getState().currentUserRole);
      return objectionsIn(await riru.checkRulev2(request).catch(objectionOf));
    },
    meta: staysOpen,
  });

  const follow = async (patient: Patient, objections: string): Promise<void> => {
    if (objections !== '') {
      const question = `${objections}\n${goOn}`;
      if ((await showAlert('Alert', question, ['Yes', 'No'])) !== 0) {
        return;
      }
    }
    store.dispatch(actions.saveSelectedBenData(patient));
    if (wayOn(patient, objections) === 'registration') {
      navigation.navigate('RegisterPatient', { proceedWithoutAuth: true });
    } else {
      setCandidate({ patient, objections });
    }
  };

  return {
    candidate,
    check: once((patient: Patient) =>
      mutate(patient, { onSuccess: (objections) => void follow(patient, objections) }),
    ),
    close: () => setCandidate(undefined),
  };
}
