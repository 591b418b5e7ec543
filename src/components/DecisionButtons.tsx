import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStrings } from '@/Store/useStrings';
import { space } from '@/settings/theme';
import { Button } from './Button';

interface Props {
  onCancel: () => void;
  onProceed: () => void;
  /** False while something is missing that the decision needs. */
  isReady?: boolean;
  /** The titles of the two buttons. Without them, they are "Cancel" and "Proceed". */
  titles?: readonly [cancel: string, proceed: string];
}

/** The two buttons at the foot of a sheet that asks for a decision. */
export function DecisionButtons({
  onCancel,
  onProceed,
  isReady = true,
  titles,
}: Props): ReactElement {
  const strings = useStrings();
  const [cancel, proceed] = titles ?? [strings.cancel, strings.proceed];
  return (
    <View style={styles.buttons}>
      <Button kind="outline" onPress={onCancel} style={styles.button} title={cancel} />
      <Button disabled={!isReady} onPress={onProceed} style={styles.button} title={proceed} />
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.medium },
  button: { flex: 1 },
});
