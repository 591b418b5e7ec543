import type { ReactElement } from 'react';
import { useStrings } from '@/Store/useStrings';
import { aadhaarConsent } from '@/settings/strings/consents/aadhaar';
import { AppText } from './AppText';
import { DecisionButtons } from './DecisionButtons';
import { CheckBoxComponent } from './fields/CheckBoxComponent';
import { PrimaryModal } from './PrimaryModal';

interface Props {
  open: boolean;
  isChecked: boolean;
  setChecked: (checked: boolean) => void;
  onAllow: () => void;
  onDeny: () => void;
  /** The text of the consent. Without it, the person consents to an Aadhaar authentication. */
  text?: string | undefined;
}

/** Asks the person for consent. The "Allow" button is off until the box is ticked. */
export function ConsentSheet({
  open,
  isChecked,
  setChecked,
  onAllow,
  onDeny,
  text = `${aadhaarConsent.ENG}\n\n${aadhaarConsent.HND}`,
}: Props): ReactElement {
  const strings = useStrings();
  return (
    <PrimaryModal
      childView={<AppText>{text}</AppText>}
      footer={
        <>
          <CheckBoxComponent isChecked={isChecked} setChecked={setChecked} />
          <DecisionButtons
            isReady={isChecked}
            onCancel={onDeny}
            onProceed={onAllow}
            titles={[strings.deny, strings.allow]}
          />
        </>
      }
      hideCloseButton
      open={open}
      title={strings.consent}
    />
  );
}
