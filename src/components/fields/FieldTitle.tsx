import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { space } from '@/settings/theme';

interface Props {
  title: string;
  mandatory?: boolean;
  /** Shown at the end of the line. */
  children?: ReactNode;
}

/** The title of a field, with a star if the field is required. */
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
