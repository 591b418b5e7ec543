import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { PrimaryModal } from '@/components/PrimaryModal';
import { useStrings } from '@/Store/useStrings';
import { space } from '@/settings/theme';

interface Props {
  open: boolean;
  onCancel: () => void;
  onProceed: () => void;
}

/** Asks once more before a family's enrolment begins. */
export function ConfirmSheet({ open, onCancel, onProceed }: Props): ReactElement {
  const strings = useStrings();
  return (
    <PrimaryModal
      childView={
        <AppText align="center" kind="title" strong style={styles.question}>
          Are you sure to submit the request?
        </AppText>
      }
      footer={
        <View style={styles.buttons}>
          <Button kind="outline" onPress={onCancel} style={styles.button} title={strings.cancel} />
          <Button onPress={onProceed} style={styles.button} title={strings.proceed} />
        </View>
      }
      hideCloseButton
      open={open}
    />
  );
}

const styles = StyleSheet.create({
  question: { paddingVertical: space.medium },
  buttons: { flexDirection: 'row', gap: space.medium },
  button: { flex: 1 },
});
