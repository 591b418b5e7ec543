import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { radius, space, wordColor } from '@/settings/theme';

interface Props {
  status: string;
  color: string;
  kind?: 'label' | 'body';
}

/** The status of a member: a dot in the status's colour, and the word in a darker one, so that it can be read. */
export const StatusWord = ({ status, color, kind = 'label' }: Props): ReactElement => (
  <View style={styles.status}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <AppText color={wordColor(color)} kind={kind} strong style={styles.word}>
      {status}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  status: { alignItems: 'center', flexDirection: 'row', gap: space.hair },
  dot: { borderRadius: radius.round, height: 8, width: 8 },
  word: { flexShrink: 1 },
});
