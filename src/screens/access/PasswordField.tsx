import { type ReactElement, useDeferredValue, useState } from 'react';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { PasswordEye } from '@/components/fields/fieldActions';

interface Props {
  title: string;
  text: string;
  setText: (text: string) => void;
  /** Shown below the field. */
  error?: string;
  autoFocus?: boolean;
}

/** A field that hides the password, unless the person wants to see it. */
export function PasswordField({ error, ...field }: Props): ReactElement {
  const [shown, setShown] = useState(false);
  // The keyboard type "visible-password" keeps the keyboard from learning a password that is shown. The type changes
  // after `secureTextEntry`: if both changed at once, the field could lose its keyboard.
  const isUncovered = useDeferredValue(shown) && shown;
  return (
    <CustomTextInputWithTitle
      {...field}
      AccessoryView={<PasswordEye setShown={setShown} shown={shown} />}
      autoCapitalize="none"
      generalError={error}
      hasAccessoryView
      keyBoardType={isUncovered ? 'visible-password' : undefined}
      mandatory
      secureTextEntry={!shown}
      showGeneralError
    />
  );
}
