/*
 * Draws a question with two buttons and holds no state. The caller decides through `open` when the
 * question is shown, and each button only runs its callback. A press does not close the sheet
 * here, so both callbacks have to see to it that `open` becomes false.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { DecisionButtons } from '@/components/DecisionButtons';
import { PrimaryModal } from '@/components/PrimaryModal';
import { space } from '@/settings/theme';

interface Props {
  open: boolean;
  onCancel: () => void;
  onProceed: () => void;
}

/** Asks the user to confirm before the enrolment of a family begins. */
export function ConfirmSheet({ open, onCancel, onProceed }: Props): ReactElement {
  return (
    <PrimaryModal
      childView={
        <AppText align="center" kind="title" strong style={styles.question}>
          Are you sure to submit the request?
        </AppText>
      }
      footer={<DecisionButtons onCancel={onCancel} onProceed={onProceed} />}
      hideCloseButton
      open={open}
    />
  );
}

const styles = StyleSheet.create({
  question: { paddingVertical: space.medium },
});
