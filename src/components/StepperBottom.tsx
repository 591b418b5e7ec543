import { type ReactElement, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useStrings } from '@/Store/useStrings';
import { constantStrings } from '@/settings/buttonLabels';
import { colors, space, themeColors, touch } from '@/settings/theme';
import { AppText } from './AppText';
import { Choices } from './fields/Dropdown';
import { Icon } from './Icon';
import type { Step } from './useSteps';

interface Props {
  /** Counted from 0. */
  currentTab: number;
  items: readonly Step[];
  selectedTab: string;
  leftAction: () => void;
  rightAction: () => void;
  /** Gets the key of the step that was chosen from the list of all steps. */
  onPick: (key: string) => void;
}

/** Shows the name of the current step, with an arrow to each neighbouring step. A tap on the name lists all steps. */
export function StepperBottom({
  currentTab,
  items,
  selectedTab,
  leftAction,
  rightAction,
  onPick,
}: Props): ReactElement {
  const { allSteps } = useStrings();
  const [isOpen, setOpen] = useState(false);
  const hasOthers = items.length > 1;
  return (
    <View style={styles.row}>
      {/* The button lies behind the name and doesn't contain it, so that a screen reader finds a heading and a
          button. */}
      {hasOthers && (
        <Pressable
          accessibilityLabel={allSteps}
          accessibilityRole="button"
          aria-expanded={isOpen}
          onPress={() => setOpen(true)}
          style={({ pressed }) => [styles.all, pressed && styles.pressed]}
        />
      )}
      <View style={styles.name}>
        <AppText
          accessibilityRole="header"
          align="center"
          strong
          style={styles.title}
          tone="accent"
        >
          {selectedTab}
        </AppText>
        {hasOthers && <Icon color={themeColors.color2} name="expand-more" />}
      </View>
      {currentTab > 0 && <Way onPress={leftAction} side="left" />}
      {currentTab < items.length - 1 && <Way onPress={rightAction} side="right" />}
      {isOpen && (
        <Choices
          entries={items}
          labelKey="title"
          marked={selectedTab}
          onClose={() => setOpen(false)}
          onPick={({ key }) => onPick(key)}
        />
      )}
    </View>
  );
}

const ways = {
  left: { icon: 'keyboard-double-arrow-left', name: constantStrings.prevoius },
  right: { icon: 'keyboard-double-arrow-right', name: constantStrings.next },
} as const;

/** An arrow to the step before or after. Its word shows only while a finger is on it. */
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
  all: StyleSheet.absoluteFill,
  pressed: { backgroundColor: themeColors.color3 },
  name: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'center',
    paddingVertical: space.small,
    pointerEvents: 'none',
  },
  title: { flexShrink: 1 },
  // The arrow lies over the name. Otherwise its word would push the name aside at each press.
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
