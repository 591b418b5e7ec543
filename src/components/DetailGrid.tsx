import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { emptyOrNullCheck } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { space } from '@/settings/theme';
import { AppText } from './AppText';

/** One detail of a person. Two details share a line, unless one is `wide`. */
export interface Detail {
  label: string;
  value: Maybe<Identifier>;
  wide?: boolean;
}

/** Shows a person's details, which can only be read here. */
export const DetailGrid = ({ details }: { details: readonly Detail[] }): ReactElement => (
  <View style={styles.details}>
    {details.map(({ label, value, wide }) => (
      <View key={label} style={[styles.detail, wide && styles.wide]}>
        <AppText kind="small" tone="quiet">
          {label}
        </AppText>
        <AppText kind="label" strong>
          {emptyOrNullCheck(value, 'NA')}
        </AppText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  details: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.small },
  detail: { paddingRight: space.small, width: '50%' },
  wide: { width: '100%' },
});
