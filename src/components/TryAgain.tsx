/*
 * Puts an error text and a link on one line. The parent decides when it appears and what a press
 * does.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStrings } from '@/Store/useStrings';
import { space } from '@/settings/theme';
import { AppText } from './AppText';
import { TextLink } from './TextLink';

interface Props {
  reason: string;
  onPress: () => void;
}

/** Says inside a form what could not be loaded, with a link to try again. */
export const TryAgain = ({ reason, onPress }: Props): ReactElement => (
  <View accessibilityLiveRegion="polite" style={styles.line}>
    <AppText kind="small" style={styles.words} tone="error">
      {reason}
    </AppText>
    <TextLink onPress={onPress} title={useStrings().tryAgain} />
  </View>
);

/**
 * The words take the width that the link leaves, so a long reason wraps instead of pushing the
 * link away.
 */
const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', gap: space.small, paddingTop: space.hair },
  words: { flex: 1 },
});
