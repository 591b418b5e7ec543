import type { ReactElement } from 'react';
import { CodeEntry } from '@/components/fields/CodeEntry';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { FieldAction, VerifiedMark } from '@/components/fields/fieldActions';
import { RadioButton } from '@/components/fields/RadioButton';
import { mobileText } from '@/components/fields/typedText';
import { useStrings } from '@/Store/useStrings';
import type { MobileProof } from './useMobileProof';

/** Both read the same in every language. */
const answers = [
  { value: 'Yes', label: 'Yes' },
  { value: 'No', label: 'No' },
] as const;

interface Props {
  proof: MobileProof;
  /** Of the number, where it has to say whose it is. */
  title?: string | undefined;
}

/** Whether the person has a mobile number, the number, and the code that proves it. */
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

/** Once a code is sent, there is a way to another one below it. */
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
