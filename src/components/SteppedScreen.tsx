import { type ReactElement, type ReactNode, useRef, useState } from 'react';
import { Pressable, type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { constantStrings } from '@/settings/buttonLabels';
import { border, colors, radius, space, themeColors, touch } from '@/settings/theme';
import { AppText } from './AppText';
import { MayPress } from './Button';
import { settleBoxes } from './fields/openBoxes';
import { HeaderBarSmall } from './HeaderBand';
import { Icon, type IconName } from './Icon';
import { ScrollPage } from './NextStep';
import { StepperBottom } from './StepperBottom';
import { StepperNew } from './StepperNew';
import { StepLinksProvider } from './stepLinks';
import type { Steps } from './useSteps';

interface Props {
  title: string;
  navigation: { goBack: () => void };
  steps: Steps;
  /** Shown above the steps. It says which person the form is about. */
  head?: ReactNode;
  /** Shown at the end of the last step instead of NEXT. Its buttons do nothing while a box refuses what was typed. */
  last?: ReactNode;
  /** The content of the current step. */
  children: ReactNode;
}

/** A screen for a long form, which shows one step at a time. */
export function SteppedScreen({
  title,
  navigation,
  steps,
  head,
  last,
  children,
}: Props): ReactElement {
  const { all, current, place, covered, open } = steps;
  const { bottom } = useSafeAreaInsets();
  const page = useRef<ScrollView>(null);
  const key = current?.key;
  // A step may change its title and its content. The page then scrolls as it does for a new step.
  const shown = current && `${key} ${current.title}`;
  const [first, setFirst] = useState(shown);
  const [hasMoved, setMoved] = useState(false);
  if (first === undefined && shown !== undefined) {
    setFirst(shown);
  } else if (!hasMoved && shown !== undefined && shown !== first) {
    setMoved(true);
  }
  const [room, setRoom] = useState(0);
  const arrived = useRef(first);
  const go = (by: number) => (): void => open(all[place + by]?.key ?? '');
  const isLast = place >= all.length - 1;
  const linkTo = (to: string) => {
    const step = all.find((each) => each.key === to);
    return step && { title: step.title, open: () => open(to) };
  };
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title={title} />
      <ScrollPage onLayout={({ nativeEvent: { layout } }) => setRoom(layout.height)} ref={page}>
        {head && <View style={styles.head}>{head}</View>}
        {/* Marks where the steps begin. When another step has been drawn, the page scrolls to this place. */}
        {shown !== undefined && (
          <View
            key={shown}
            onLayout={({ nativeEvent: { layout } }) => {
              if (hasMoved && arrived.current !== shown) {
                page.current?.scrollTo({ y: layout.y, animated: false });
              }
              arrived.current = shown;
            }}
          />
        )}
        {/* The least height lets the page scroll to that place even if the step is short. */}
        <View style={[{ paddingBottom: bottom + space.large }, hasMoved && { minHeight: room }]}>
          <StepperNew
            coverTabs={covered.map((each) => all.findIndex((step) => step.key === each))}
            currentTab={place}
            totalTabs={all.length}
          />
          {current && (
            <StepperBottom
              currentTab={place}
              items={all}
              leftAction={go(-1)}
              onPick={open}
              rightAction={go(1)}
              selectedTab={current.title}
            />
          )}
          <View style={styles.body}>
            {children}
            {isLast && (
              <StepLinksProvider value={linkTo}>
                <MayPress value={settleBoxes}>{last}</MayPress>
              </StepLinksProvider>
            )}
            {all.length > 1 && (
              <View style={styles.ways}>
                {place > 0 && (
                  <Way icon="keyboard-double-arrow-left" onPress={go(-1)} side="left">
                    {constantStrings.prevoius}
                  </Way>
                )}
                {!isLast && (
                  <Way icon="keyboard-double-arrow-right" onPress={go(1)} side="right">
                    {constantStrings.next}
                  </Way>
                )}
              </View>
            )}
          </View>
        </View>
      </ScrollPage>
    </View>
  );
}

function Way({
  icon,
  side,
  onPress,
  children,
}: {
  icon: IconName;
  side: 'left' | 'right';
  onPress: () => void;
  children: string;
}): ReactElement {
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={[styles.way, styles[side]]}>
      <Icon color={themeColors.color2} name={icon} />
      <AppText strong tone="accent">
        {children}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  head: { gap: space.small, padding: space.medium },
  body: { gap: space.medium, padding: space.medium },
  ways: {
    backgroundColor: colors.surface,
    borderColor: colors.line,
    borderRadius: radius.card,
    borderWidth: border.hair,
    flexDirection: 'row',
  },
  way: {
    alignItems: 'center',
    flex: 1,
    gap: space.small,
    justifyContent: 'center',
    minHeight: touch,
  },
  left: { flexDirection: 'row' },
  right: { flexDirection: 'row-reverse' },
});
