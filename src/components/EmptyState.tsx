import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStrings } from '../Store/useStrings';
import { border, colors, iconSize, radius, space, themeColors } from '../settings/theme';
import { AppText } from './AppText';
import { Icon, type IconName } from './Icon';

interface Props {
  icon?: IconName;
  text?: string;
}

/** Stands in the place of a list without rows, or of whatever else there is not; on any ground. */
export function EmptyState({ icon = 'search-off', text }: Props): ReactElement {
  const { noRecordsFound } = useStrings();
  return (
    <View style={styles.card}>
      <Icon color={themeColors.color2} name={icon} size={iconSize.large} />
      <AppText align="center" color={themeColors.color2} strong>
        {text ?? noRecordsFound}
      </AppText>
    </View>
  );
}

export const EmptyRecords = (): ReactElement => <EmptyState />;

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderColor: colors.line,
    borderRadius: radius.card,
    borderWidth: border.hair,
    gap: space.small,
    justifyContent: 'center',
    minHeight: 100,
    padding: space.large,
  },
});
