import type { ReactElement } from 'react';
import { PasswordField } from '@/screens/access/PasswordField';
import { errorsOf, type NewPassword } from './newPassword';

interface Props {
  entries: NewPassword;
  change: (part: NewPassword) => void;
  retypeTitle?: string;
  /** Shown while the second entry differs from the first. */
  mismatch?: string;
  autoFocus?: boolean;
}

export function NewPasswordFields({
  entries,
  change,
  retypeTitle = 'Retype New Password',
  mismatch = "Password doesn't match",
  autoFocus = false,
}: Props): ReactElement {
  const errors = errorsOf(entries, mismatch);
  return (
    <>
      <PasswordField
        autoFocus={autoFocus}
        error={errors.password}
        setText={(password) => change({ password })}
        text={entries.password ?? ''}
        title="New Password"
      />
      <PasswordField
        error={errors.retype}
        setText={(retype) => change({ retype })}
        text={entries.retype ?? ''}
        title={retypeTitle}
      />
    </>
  );
}
