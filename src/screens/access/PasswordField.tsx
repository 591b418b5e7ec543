import { type ReactElement, useDeferredValue, useState } from 'react';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { PasswordEye } from '@/components/fields/fieldActions';

interface Props {
  title: string;
  text: string;
  setText: (text: string) => void;
  /** Said below the field. */
  error?: string;
  autoFocus?: boolean;
}

/** Hides what is typed, unless the person wants to see it. */
export function PasswordField({ error, ...field }: Props): ReactElement {
  const [shown, setShown] = useState(false);
  // Keyboards learn ordinary words, but no visible password. The phone is told one thing after the other: both at once,
  // in the wrong order, leave the field without a keyboard.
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
