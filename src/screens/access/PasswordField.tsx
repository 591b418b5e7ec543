import { type ReactElement, useState } from 'react';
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
  return (
    <CustomTextInputWithTitle
      {...field}
      AccessoryView={<PasswordEye setShown={setShown} shown={shown} />}
      autoCapitalize="none"
      generalError={error}
      hasAccessoryView
      mandatory
      secureTextEntry={!shown}
      showGeneralError
    />
  );
}
