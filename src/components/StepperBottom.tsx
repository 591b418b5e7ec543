import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { constantStrings } from '@/settings/buttonLabels';
import { colors, space, themeColors, touch } from '@/settings/theme';
import { AppText } from './AppText';
import { Icon } from './Icon';

interface Props {
  /** Counted from 0. */
  currentTab: number;
  items: readonly unknown[];
  selectedTab: string;
  leftAction: () => void;
  rightAction: () => void;
}

/** The current step's name between the ways to its neighbours. */
export function StepperBottom({
  currentTab,
  items,
  selectedTab,
  leftAction,
  rightAction,
}: Props): ReactElement {
  return (
    <View style={styles.row}>
      {currentTab > 0 && <Way onPress={leftAction} side="left" />}
      <AppText accessibilityRole="header" align="center" strong style={styles.name} tone="accent">
        {selectedTab}
      </AppText>
      {currentTab < items.length - 1 && <Way onPress={rightAction} side="right" />}
    </View>
  );
}

const ways = {
  left: { icon: 'keyboard-double-arrow-left', name: constantStrings.prevoius },
  right: { icon: 'keyboard-double-arrow-right', name: constantStrings.next },
} as const;

/** Says where it leads while a finger is on it. */
function Way({ side, onPress }: { side: 'left' | 'right'; onPress: () => void }): ReactElement {
  const { icon, name } = ways[side];
  return (
    <Pressable
      accessibilityLabel={name}
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.way, styles[side]]}
    >
      {({ pressed }) => (
        <>
          <Icon color={themeColors.color2} name={icon} />
          {pressed && (
            <AppText kind="label" strong tone="accent">
              {name}
            </AppText>
          )}
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    backgroundColor: colors.surface,
    justifyContent: 'center',
    minHeight: touch,
    paddingHorizontal: touch,
  },
  name: { paddingVertical: space.small },
  // Lies over the name, which would jump aside at each press.
  way: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    bottom: 0,
    gap: space.hair,
    minWidth: touch,
    paddingHorizontal: space.medium,
    position: 'absolute',
    top: 0,
  },
  left: { flexDirection: 'row', left: 0 },
  right: { flexDirection: 'row-reverse', right: 0 },
});
