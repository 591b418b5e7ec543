import { useMutation, useQuery } from '@tanstack/react-query';
import { useState, useSyncExternalStore } from 'react';
import { carePlanOf } from '@/features/patient/carePlanOf';
import { useAppState } from '@/Store/store';
import { showAlert } from '@/services/alerts';
import { Obstacle } from '@/services/failures';
import { once, staysOpen } from '@/services/queries';
import { riru } from '@/services/riru';
import { blankForms, listedForms } from '../../case/forms/designs';
import { registrationConsent } from '../../case/forms/formKinds';
import { type Forms, type OpenForms, openForms } from '../../case/forms/openForms';
import { drawnFields } from '../../case/forms/rules';
import { useChosenPatient } from '../../chosen';
import { objectionsIn } from '../../objections';
import { formsOnly } from '../../statuses';

const none = openForms([], registrationConsent);

export interface Consent {
  open: OpenForms;
  /** `none` means that the servers have no form that could be filled. */
  state: 'loading' | 'failed' | 'none' | 'ready';
  isSaved: boolean;
  load: () => void;
  validate: () => void;
  edit: () => void;
}

interface Subject {
  isNewBorn: boolean;
  /** True if the patient has proven who they are. No consent is needed then, and its form isn't loaded. */
  isVerified: boolean;
}

/** The consent of a patient who has not proven who they are. Without it, the patient can't be registered. */
export function useConsent({ isNewBorn, isVerified }: Subject): Consent {
  const patient = useChosenPatient();
  const { miravelid, bentype } = patient;
  const { entityId, entityName } = useAppState('currentUserRole');
  const careplanid = carePlanOf(patient)?.careplanid;
  const [open, setOpen] = useState(none);
  const [saved, setSaved] = useState<{ forms: Forms; isNewBorn: boolean }>();

  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: ['consentForms', careplanid],
    queryFn: async () => blankForms(await listedForms(careplanid, formsOnly.consent)),
    enabled: !isVerified,
    meta: { ...staysOpen, button: 'Ok' },
  });
  const hasForms = data !== undefined && drawnFields(registrationConsent, data).length > 0;
  if (hasForms && open === none) {
    setOpen(openForms(data, registrationConsent));
  }

  const { mutate } = useMutation({
    mutationFn: async () => {
      const results = await riru.checkRulev2({
        careplanid,
        bentype,
        benid: miravelid,
        providerid: entityId,
        procedureids: [],
        newbornflag: isNewBorn ? 'Y' : 'N',
        providerruleapplicable: 'Y',
        providername: entityName,
      });
      const objections = objectionsIn(results);
      if (objections !== '') {
        throw new Obstacle('Alert', objections);
      }
      const forms = open.forms();
      await riru.saveDynamicForms({
        registrationid: miravelid,
        process: 'FORM',
        statusid: formsOnly.consent,
        forms,
      });
      return { forms, isNewBorn };
    },
    meta: staysOpen,
    onSuccess: async (sent) => {
      await showAlert('Alert', registrationConsent.saved(sent.forms), ['Ok']);
      setSaved(sent);
    },
  });

  // The rules were asked either about the patient or about a new-born. If the clerk changes that, they have to be asked
  // again.
  const isSaved = useSyncExternalStore(
    open.subscribe,
    () => saved?.forms === open.forms() && saved.isNewBorn === isNewBorn,
  );
  return {
    open,
    state: stateOf({ hasForms, isError, isFetching }),
    isSaved,
    load: () => void refetch(),
    validate: once(() => mutate()),
    edit: () => setSaved(undefined),
  };
}

function stateOf(query: Record<'hasForms' | 'isError' | 'isFetching', boolean>): Consent['state'] {
  if (query.hasForms) {
    return 'ready';
  }
  if (query.isFetching) {
    return 'loading';
  }
  return query.isError ? 'failed' : 'none';
}
