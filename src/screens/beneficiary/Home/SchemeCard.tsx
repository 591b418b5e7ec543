import type { ReactElement } from 'react';
import { Card } from '@/components/Card';
import { ListField } from '@/components/fields/ListField';
import { SendButton } from '@/components/fields/MissingInfo';
import { useStrings } from '@/Store/useStrings';
import { fillText } from '@/settings/helpers';
import type { NewFamily } from './useNewFamily';

interface Props
  extends Pick<NewFamily, 'states' | 'state' | 'schemes' | 'scheme' | 'chooseScheme'> {
  /** The form below this card is open, so the button of this card is no longer the main one. */
  isOpen: boolean;
  onProceed: () => void;
}

/** The state and the scheme that a new family is enrolled in. */
export function SchemeCard({
  states,
  state,
  schemes,
  scheme,
  chooseScheme,
  isOpen,
  onProceed,
}: Props): ReactElement {
  const strings = useStrings();
  const isOutside = !(state || states.isLoading || states.retry);
  const gap = isOutside
    ? strings.stateNotServed
    : fillText(strings.nextField, { field: strings.scheme });
  return (
    <Card>
      <ListField
        {...states}
        disableEditing
        inRow
        labelKey="name"
        mode={state}
        setMode={() => undefined}
        title={strings.stateUT}
      />
      <ListField
        {...schemes}
        inRow
        labelKey="schemename"
        mode={scheme}
        setMode={chooseScheme}
        title={strings.scheme}
        withSearch
      />
      <SendButton
        kind={isOpen ? 'outline' : 'main'}
        missing={scheme?.schemename ? [] : [gap]}
        onPress={onProceed}
        title={strings.proceed}
      />
    </Card>
  );
}
