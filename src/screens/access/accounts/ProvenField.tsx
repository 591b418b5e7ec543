import type { ReactElement, ReactNode } from 'react';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { FieldAction, PendingMark, VerifiedMark } from '@/components/fields/fieldActions';
import type { Thing } from './things';

interface Props {
  thing: Thing;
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
export function ProvenField({ thing, onVerify, state, ...field }: Props): ReactElement {
  const isValid = thing.isValid(field.text);
  return (
    <CustomTextInputWithTitle
      {...thing.entry}
      {...field}
      AccessoryView={
        state ? (
          marks[state]
        ) : (
          <FieldAction
            disabled={!isValid}
            label={`${thing.verify} ${field.title}`}
            onPress={onVerify}
            title={thing.verify}
          />
        )
      }
      disableEditing={state !== undefined}
      generalError={field.text === '' || isValid ? '' : thing.errorMsg}
      hasAccessoryView
      mandatory
      showGeneralError
    />
  );
}
