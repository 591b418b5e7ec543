import type { ReactElement } from 'react';
import { CodeEntry } from '@/components/fields/CodeEntry';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { FieldAction, VerifiedMark } from '@/components/fields/fieldActions';
import { RadioButton } from '@/components/fields/RadioButton';
import { mobileText } from '@/components/fields/typedText';
import { useStrings } from '@/Store/useStrings';
import type { MobileProof } from './useMobileProof';

/** Both labels are English in every language. */
const answers = [
  { value: 'Yes', label: 'Yes' },
  { value: 'No', label: 'No' },
] as const;

interface Props {
  proof: MobileProof;
  /** The title of the field for the number, if it has to say whose number it is. */
  title?: string | undefined;
}

/** Asks whether the person has a mobile number, for this number, and for the code that proves it. */
export function MobileFields({ proof, title }: Props): ReactElement {
  const strings = useStrings();
  const { mobile, code } = proof;
  return (
    <>
      <RadioButton
        comparisionKey="value"
        label={strings.haveMobile}
        mandatory
        optionList={answers}
        selectedItem={mobile.has}
        setSelectedItem={({ value }) => proof.setHas(value)}
      />
      {mobile.has === 'Yes' && (
        <>
          <CustomTextInputWithTitle
            {...mobileText}
            AccessoryView={<Accessory proof={proof} title={title} />}
            disableEditing={mobile.isProven}
            hasAccessoryView
            hideCharCount
            mandatory
            setText={proof.setNumber}
            text={mobile.number}
            title={title ?? strings.mobileNumber}
          />
          {!mobile.isProven && <CodeEntry code={code} title={strings.enterMobileOTP} />}
        </>
      )}
    </>
  );
}

/**
 * The button that asks for a code, or a mark if the number is proven. The button disappears when a code is sent,
 * because the next one is asked for below the field.
 */
function Accessory({ proof: { mobile, code }, title }: Props): ReactElement | null {
  const strings = useStrings();
  if (mobile.isProven) {
    return <VerifiedMark />;
  }
  return code.sent ? null : (
    <FieldAction
      disabled={mobile.number === ''}
      label={title && `${title}: ${strings.verify}`}
      onPress={code.ask}
      title={strings.verify}
    />
  );
}
