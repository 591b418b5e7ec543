/*
 * Lists problems in a red box and turns those with a known step into links. Complaint remembers
 * each `problems` array by identity, so a new check needs a new array. The same array must be
 * passed while nothing has changed: one built during each render would move the page each time.
 */
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, radius, space, themeColors, touch } from '@/settings/theme';
import { AppText } from './AppText';
import { Icon } from './Icon';
import { Complaint } from './NextStep';
import { useStepLinks } from './stepLinks';

export interface Problem {
  text: string;
  /** The key of the step on which the problem can be solved. */
  step?: string;
}

/**
 * Says why the button below it can't go on yet, and links to the steps where this can be solved. The page scrolls to
 * each new list.
 */
export function ProblemList({ problems }: { problems: readonly Problem[] }): ReactElement | null {
  const linkTo = useStepLinks();
  // An empty list leaves no box and no gap behind.
  return problems.length === 0 ? null : (
    <Complaint about={problems}>
      <View accessibilityLiveRegion="polite" style={styles.box}>
        <AppText tone="error">There are following Error(s):</AppText>
        {problems.map(({ text, step }, place) => {
          // The number also keeps the keys apart when two problems have the same text, as in "1
          // Missing" and "2 Missing".
          const line = `${place + 1} ${text}`;
          // A problem without a step, or with one that gives no link, stays plain text.
          const link = step === undefined ? undefined : linkTo(step);
          return link ? (
            <Pressable
              accessibilityRole="button"
              key={line}
              onPress={link.open}
              style={({ pressed }) => [styles.link, pressed && styles.pressed]}
            >
              <AppText tone="error">{line}</AppText>
              <View style={styles.step}>
                <AppText kind="label" strong style={styles.title} tone="accent">
                  {link.title}
                </AppText>
                <Icon color={themeColors.color2} name="chevron-right" size={20} />
              </View>
            </Pressable>
          ) : (
            <AppText key={line} tone="error">
              {line}
            </AppText>
          );
        })}
      </View>
    </Complaint>
  );
}

const styles = StyleSheet.create({
  box: {
    backgroundColor: colors.errorGround,
    borderRadius: radius.card,
    gap: space.small,
    padding: space.medium,
  },
  link: { justifyContent: 'center', minHeight: touch },
  pressed: { opacity: 0.6 },
  step: { alignItems: 'center', flexDirection: 'row' },
  title: { flexShrink: 1 },
});
