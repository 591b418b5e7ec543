import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { EmptyState } from '@/components/EmptyState';
import { useStrings } from '@/Store/useStrings';
import { DynamicForms } from '../../case/forms/DynamicForms';
import type { Consent } from './useConsent';

interface Props {
  consent: Consent;
  /**
   * A new object each time the clerk tries to go on without a saved consent. It scrolls the page to the button that
   * saves it.
   */
  complaint?: object | undefined;
}

export function ConsentForm({ consent, complaint }: Props): ReactElement | null {
  const { open, state, isSaved, load, validate, edit } = consent;
  const strings = useStrings();
  if (state === 'loading') {
    return null;
  }
  if (state === 'ready') {
    return (
      <DynamicForms
        complaint={complaint}
        isSaved={isSaved}
        onEdit={edit}
        onSave={validate}
        open={open}
      />
    );
  }
  return (
    <>
      <EmptyState
        icon="error-outline"
        text={state === 'failed' ? strings.formNotLoaded : strings.noRecordsFound}
      />
      <Button icon="refresh" onPress={load} title={strings.tryAgain} />
    </>
  );
}
