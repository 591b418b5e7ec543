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

/** What every sheet gets. A sheet is built anew each time it opens: only what `useKept` holds is still there. */
export interface SheetProps {
  at: Case;
  onClose: () => void;
}

interface Props {
  title: string;
  /**
   * Titles of the fields that are still empty, from top to bottom. The sheet names the first one, which may be out of
   * sight.
   */
  missing: readonly string[];
  /** Undefined until the sheet has all that it needs. If it returns false, the sheet stays open. */
  onAdd: (() => unknown) | undefined;
  onClose: () => void;
  /** Called before `onClose` when the clerk closes the sheet without adding anything. */
  onLeave?: (() => void) | undefined;
  children: ReactNode;
}

/** A sheet that adds one row to a list of the case. */
export function AddSheet({
  title,
  missing,
  onAdd,
  onClose,
  onLeave,
  children,
}: Props): ReactElement {
  const { nextField } = useStrings();
  // On a slow phone, a second press may come before the sheet has closed. It must not add the row twice.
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
