import type { ReactElement, ReactNode } from 'react';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { FieldAction, PendingMark, VerifiedMark } from '@/components/fields/fieldActions';
import type { ProvenKind } from './provenKinds';

interface Props {
  kind: ProvenKind;
  title: string;
  text: string;
  setText: (text: string) => void;
  onVerify: () => void;
  /** How far the proof has come. Once it has begun, the text can't be changed. */
  state?: 'pending' | 'verified' | undefined;
  /** Shown at the end of the title's line. */
  action?: ReactNode;
  hideCharCount?: boolean;
}

const marks = { pending: <PendingMark />, verified: <VerifiedMark /> } as const;

/**
 * A field for something that a person must prove to be their own. The button that starts the proof is inside the field.
 */
export function ProvenField({ kind, onVerify, state, ...field }: Props): ReactElement {
  const isValid = kind.isValid(field.text);
  return (
    <CustomTextInputWithTitle
      {...kind.entry}
      {...field}
      AccessoryView={
        state ? (
          marks[state]
        ) : (
          <FieldAction
            disabled={!isValid}
            label={`${kind.verify} ${field.title}`}
            onPress={onVerify}
            title={kind.verify}
          />
        )
      }
      disableEditing={state !== undefined}
      generalError={field.text === '' || isValid ? '' : kind.errorMsg}
      hasAccessoryView
      mandatory
      showGeneralError
    />
  );
}
