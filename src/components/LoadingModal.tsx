/*
 * Covers the screen with a dimmed layer, a spinner and a short text while `show` is true, and
 * draws nothing otherwise. The caller alone ends it, by setting `show` to false.
 */
import type { ReactElement } from 'react';
import { ActivityIndicator, Modal, StyleSheet, View } from 'react-native';
import { useStrings } from '@/Store/useStrings';
import { colors, radius, space } from '@/settings/theme';
import { AppText } from './AppText';

/**
 * Android calls this for the back button. Doing nothing keeps the layer up until the call has
 * finished.
 */
const nothing = (): void => undefined;

/**
 * Stops every touch while a call runs. It is mounted only while it shows, so that it lies above sheets that are open.
 */
export function LoadingModal({ show = false }: { show?: boolean }): ReactElement | null {
  // The hook has to run before the early return, because React needs the same hooks in the same
  // order on every render.
  const strings = useStrings();
  if (!show) {
    return null;
  }
  return (
    <Modal onRequestClose={nothing} statusBarTranslucent transparent>
      <View style={styles.backdrop}>
        <View accessibilityLiveRegion="polite" accessibilityRole="progressbar" style={styles.card}>
          <ActivityIndicator color="#056C5F" size="large" />
          <AppText align="center" strong>
            {strings.processingYourRequest}
          </AppText>
        </View>
      </View>
    </Modal>
  );
}

/**
 * The backdrop has to fill the modal with `flex: 1`, both to dim the whole screen and to centre
 * the card.
 */
const styles = StyleSheet.create({
  backdrop: {
    alignItems: 'center',
    backgroundColor: colors.backdrop,
    flex: 1,
    justifyContent: 'center',
  },
  card: {
    backgroundColor: colors.surface,
    borderRadius: radius.card,
    gap: space.large,
    maxWidth: 300,
    padding: space.wide,
    width: 264,
  },
});
