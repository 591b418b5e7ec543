import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { space } from '@/settings/theme';

interface Props {
  title: string;
  mandatory?: boolean;
  /** Stands at the end of the line. */
  children?: ReactNode;
}

/** The name over a field, with the star of those that must be filled. */
export function FieldTitle({ title, mandatory = false, children }: Props): ReactElement {
  return (
    <View style={styles.line}>
      <AppText kind="label" strong style={styles.title}>
        {title}
        {mandatory && (
          <AppText kind="label" strong tone="star">
            {'\u00a0*'}
          </AppText>
        )}
      </AppText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', gap: space.small },
  title: { flex: 1 },
});
