import { type ReactElement, type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { NextGap } from '@/components/fields/MissingInfo';
import { settleBoxes } from '@/components/fields/openBoxes';
import { PrimaryModal } from '@/components/PrimaryModal';
import { useStrings } from '@/Store/useStrings';
import { fillText } from '@/settings/helpers';
import { space } from '@/settings/theme';
import type { Case } from '../useCase';

/** Each sheet is built anew when it opens. */
export interface SheetProps {
  at: Case;
  onClose: () => void;
}

interface Props {
  title: string;
  /** Titles of the fields that are still to be filled, in their order: they may be out of sight. */
  missing: readonly string[];
  /** Missing as long as there is nothing whole to add. Where it answers false, the sheet stays. */
  onAdd: (() => unknown) | undefined;
  onClose: () => void;
  /** Called before `onClose` when the person closes the sheet without adding anything. */
  onLeave?: (() => void) | undefined;
  children: ReactNode;
}

/** Takes one more row for a list of the case. */
export function AddSheet({
  title,
  missing,
  onAdd,
  onClose,
  onLeave,
  children,
}: Props): ReactElement {
  const { nextField } = useStrings();
  // A slow phone hears a second press before the sheet is gone.
  const isAdded = useRef(false);
  const add = (): void => {
    if (!isAdded.current && settleBoxes() && onAdd?.() !== false) {
      isAdded.current = true;
      onClose();
    }
  };
  return (
    <PrimaryModal
      childView={<View style={styles.fields}>{children}</View>}
      footer={
        <>
          <NextGap missing={[...missing.map((field) => fillText(nextField, { field })), ' ']} />
          <Button disabled={!onAdd} onPress={add} title="ADD" />
        </>
      }
      {...(onLeave && { additionalCloseAction: onLeave })}
      open
      setOpen={onClose}
      title={title}
    />
  );
}

const styles = StyleSheet.create({ fields: { gap: space.large } });
