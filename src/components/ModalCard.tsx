import type { ReactElement, ReactNode } from 'react';
import { Modal, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { colors, radius, space } from '@/settings/theme';
import { AboveKeyboard } from './AboveKeyboard';
import { OnGround } from './AppText';

interface Props {
  onClose: () => void;
  /** The card has a button that closes it. A tap that hits no control then leaves the card open. */
  closesByButton?: boolean;
  children: ReactNode;
  style?: ViewStyle;
}

/**
 * A white card in the middle of the dimmed screen. The back key closes it. Without `closesByButton`, a tap that hits no
 * control closes it too.
 */
export function ModalCard({
  onClose,
  closesByButton = false,
  children,
  style,
}: Props): ReactElement {
  const { height } = useWindowDimensions();
  return (
    <Modal animationType="slide" onRequestClose={onClose} statusBarTranslucent transparent>
      <OnGround ground="light">
        <AboveKeyboard style={styles.fill}>
          <View
            onResponderRelease={onClose}
            // On Android, the content of a view that takes the touches can't scroll. So this view takes none if the
            // card has a button that closes it.
            onStartShouldSetResponder={() => !closesByButton}
            style={styles.backdrop}
            testID="backdrop"
          >
            <View style={[styles.card, { maxHeight: height * 0.7 }, style]}>{children}</View>
          </View>
        </AboveKeyboard>
      </OnGround>
    </Modal>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: {
    backgroundColor: colors.backdrop,
    flex: 1,
    justifyContent: 'center',
    padding: space.wide,
  },
  card: {
    backgroundColor: colors.surface,
    borderRadius: radius.card,
    flexShrink: 1,
    overflow: 'hidden',
  },
});
