/*
 * Fills the place of missing content with a card that holds an icon and one centred sentence. The
 * caller can replace both; otherwise a search icon and the translated "no records" text are used.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { useStrings } from '@/Store/useStrings';
import { iconSize, space, themeColors } from '@/settings/theme';
import { AppText } from './AppText';
import { Card } from './Card';
import { Icon, type IconName } from './Icon';

interface Props {
  icon?: IconName;
  /**
   * Only a missing text falls back to the default; an empty string is shown as it is.
   */
  text?: string | undefined;
}

/** Says that there is nothing to show, for example because a list has no rows. */
export function EmptyState({ icon = 'search-off', text }: Props): ReactElement {
  const { noRecordsFound } = useStrings();
  return (
    <Card style={styles.card}>
      <Icon color={themeColors.color2} name={icon} size={iconSize.large} />
      <AppText align="center" strong tone="accent">
        {text ?? noRecordsFound}
      </AppText>
    </Card>
  );
}

/**
 * Takes no props, so it keeps both defaults; `Answer` shows it when a query has loaded an empty
 * list.
 */
export const EmptyRecords = (): ReactElement => <EmptyState />;

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: space.small,
    justifyContent: 'center',
    minHeight: 100,
    padding: space.large,
  },
});
