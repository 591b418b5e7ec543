import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { emptyOrNullCheck } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { space } from '@/settings/theme';
import { AppText } from './AppText';

/** Two of them stand side by side, unless one is wide. */
export interface Detail {
  label: string;
  value: Maybe<Identifier>;
  wide?: boolean;
}

/** A person's details, to be read only. */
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
