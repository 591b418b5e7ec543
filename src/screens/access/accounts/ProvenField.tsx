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
  /** How far the proof has come; what is being proven can't be changed any more. */
  state?: 'pending' | 'verified' | undefined;
  /** Stands at the end of the title's line. */
  action?: ReactNode;
  hideCharCount?: boolean;
}

const marks = { pending: <PendingMark />, verified: <VerifiedMark /> } as const;

/** Something that a person has to prove to be their own: typed, and verified from within the field. */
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
