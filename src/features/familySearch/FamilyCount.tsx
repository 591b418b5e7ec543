/*
 * Draws the line between the search form and the family cards: the count on the left, one button
 * for all cards on the right. It holds no state, because the cards read the same `expansion`.
 */
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Icon } from '@/components/Icon';
import { useStrings } from '@/Store/useStrings';
import { colors, iconSize, space, touch } from '@/settings/theme';
import type { Expansion } from './useExpansion';

/** The number of families that were found, and the button that shows or hides the members of all families. */
export function FamilyCount({
  found,
  expansion,
}: {
  /**
   * Counts the families on all pages of the result, so it can be greater than the number of cards
   * in the list.
   */
  found: number;
  expansion: Expansion;
}): ReactElement {
  const strings = useStrings();
  // Only exactly 1 takes the singular words; 0 would take the plural ones.
  const words = found === 1 ? [strings.family, strings.found] : [strings.families, strings.founds];
  return (
    <View style={styles.count}>
      <AppText accessibilityLiveRegion="polite" strong style={styles.found}>
        {[found, ...words].join(' ')}
      </AppText>
      <Pressable accessibilityRole="button" onPress={expansion.toggleAll} style={styles.all}>
        <Icon
          color={colors.onDark}
          name={expansion.all ? 'unfold-less' : 'unfold-more'}
          size={iconSize.small}
        />
        <AppText kind="label" strong>
          {expansion.all ? strings.collapse : strings.expand}
        </AppText>
      </Pressable>
    </View>
  );
}

/**
 * The negative margin pulls the first card closer, against the gap that the list puts below its
 * header.
 */
const styles = StyleSheet.create({
  count: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: space.small,
    marginBottom: -space.small,
    paddingHorizontal: space.medium,
  },
  found: { flex: 1 },
  all: { alignItems: 'center', flexDirection: 'row', gap: space.hair, minHeight: touch },
});
