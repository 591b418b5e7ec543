/*
 * Draws one case of a worklist as a card: a head that is in view at all times, and a foot that is
 * added while the card is expanded. The card holds no state. Its parent says whether it is
 * expanded and which callbacks exist, and `look` says which texts and numbers the head has. The
 * exported component steadies the callbacks first and then hands everything to a memoised inner
 * one, so that a long list needn't draw each card again.
 */
import { memo, type ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { sameValues, useSteadyCallbacks } from '@/components/fields/steady';
import { Icon } from '@/components/Icon';
import { RoundButton } from '@/components/RoundButton';
import { WalletBar } from '@/features/patient/WalletBar';
import type { CaseRecord } from '@/services/replies/hospitalReplies';
import { capitalizeString } from '@/settings/helpers';
import {
  border,
  colors,
  iconSize,
  radius,
  space,
  themeColors,
  touch,
  wordColor,
} from '@/settings/theme';
import type { CardLook } from './kinds';

interface Props {
  one: CaseRecord;
  /**
   * Comes from the worklist's kind. It picks the fields of the case, so a new worklist needs
   * another look, not another card.
   */
  look: CardLook;
  /** The colour of the status that is listed. */
  color: string;
  isExpanded: boolean;
  onToggle: () => void;
  /** `onOpen` and `onCancel` are missing if the case can't be opened or cancelled. */
  onOpen?: (() => void) | undefined;
  onCancel?: (() => void) | undefined;
}

function DrawnCard({
  one,
  look,
  color,
  isExpanded,
  onToggle,
  onOpen,
  onCancel,
}: Props): ReactElement {
  // Also goes into the labels of the three buttons, so that a screen reader can tell the buttons
  // of one card from those of the next.
  const name = capitalizeString(one.name);
  // The order matters: the toggle comes before the head, so the head is drawn on top of it. The
  // head ignores touches, so a press on a name or a number still reaches the toggle. The foot
  // stands outside that inner view, so its buttons don't toggle the card.
  return (
    <Card>
      <View>
        <Pressable
          accessibilityLabel={`Details, ${name}`}
          accessibilityRole="button"
          aria-expanded={isExpanded}
          onPress={onToggle}
          style={({ pressed }) => [
            styles.toggle,
            pressed && { backgroundColor: themeColors.color3 },
          ]}
        >
          <Icon color={colors.text} name={isExpanded ? 'expand-less' : 'expand-more'} />
        </Pressable>
        <View style={styles.head}>
          <View style={styles.fill}>
            <AppText color={wordColor(color)} strong>
              {name}
            </AppText>
            <AppText kind="label" tone="quiet">
              {look.about(one)}
            </AppText>
            {look.numbers.map(([title, field]) => (
              <AppText kind="label" key={field}>
                {title}
                <AppText kind="label" strong>
                  {one[field]}
                </AppText>
              </AppText>
            ))}
            <View style={styles.time}>
              <Icon color={colors.quietText} name="schedule" size={iconSize.small} />
              <AppText kind="label" tone="quiet">
                {one.registrationdate}
              </AppText>
            </View>
          </View>
          {look.showsStatus && (
            <View style={styles.status}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <AppText color={wordColor(color)} kind="label" strong>
                {one.status}
              </AppText>
            </View>
          )}
        </View>
      </View>
      {isExpanded && (
        <View style={styles.foot}>
          <View style={styles.fill}>
            <WalletBar
              balance={one.currentwalletamount}
              total={one.totalwalletamount}
              unknown={look.noWallet}
            />
          </View>
          {onCancel && (
            <RoundButton icon="close" label={`Cancel, ${name}`} onPress={onCancel} quiet />
          )}
          {onOpen && <RoundButton icon="chevron-right" label={`Open, ${name}`} onPress={onOpen} />}
        </View>
      )}
    </Card>
  );
}

/**
 * The list makes new arrow functions for a card whenever it renders, and a plain `memo` would take
 * those for changed props. The callbacks therefore have to be steadied outside the memoised
 * component, in the wrapper below.
 */
const Drawn = memo(DrawnCard, sameValues);

/** One case of a worklist. The expanded card also has the wallet, and the buttons that open and cancel the case. */
export const CaseCard = (props: Props): ReactElement => <Drawn {...useSteadyCallbacks(props)} />;

/**
 * The toggle's negative margin stretches it by `space.medium` past its container on each side, and
 * the equal padding moves the arrow back in. The head's right padding is the arrow's width plus a
 * small gap, so that long names don't run under it.
 */
const styles = StyleSheet.create({
  // The button lies under the texts, not around them: a screen reader would read texts inside a button as one.
  toggle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'flex-end',
    borderRadius: radius.card,
    margin: -space.medium,
    padding: space.medium,
  },
  head: {
    flexDirection: 'row',
    gap: space.small,
    paddingRight: iconSize.normal + space.small,
    pointerEvents: 'none',
  },
  fill: { flex: 1 },
  time: { alignItems: 'center', flexDirection: 'row', gap: space.hair },
  status: { alignItems: 'center', flexDirection: 'row', gap: space.hair, height: touch / 2 },
  dot: { borderRadius: radius.round, height: 8, width: 8 },
  foot: {
    alignItems: 'center',
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    flexDirection: 'row',
    gap: space.large,
    paddingTop: space.medium,
  },
});
