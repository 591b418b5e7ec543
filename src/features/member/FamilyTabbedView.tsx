/*
 * Shows a family as a row of tiles between two arrows. The parent keeps the picked index and the
 * list: a press on a tile or an arrow goes through `pick` to the parent's setters, while a tick
 * goes through `tick`, which either tells why the card is refused or hands back a changed copy of
 * the list. The tab in `action` decides, through the rules in `memberStrip`, whether there are
 * checkboxes and which status a tile shows. The strip's own state is the width it has measured,
 * from which the width of the tiles follows.
 */
import { type ReactElement, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CenteredRow } from '@/components/CenteredRow';
import { CustomCheckBox } from '@/components/fields/CheckBoxComponent';
import { Toggle } from '@/components/fields/Toggle';
import { Icon } from '@/components/Icon';
import { PageDots } from '@/components/PageDots';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { capitalizeString, emptyOrNullCheck } from '@/settings/helpers';
import type { BenMemberRecord } from '@/settings/records';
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
import type { Tab } from './actionTabs';
import { MemberBadge } from './MemberBadge';
import { isDelivered, selectionFor, statusIn, tickRefusal, withTick } from './memberStrip';

/**
 * The width of one arrow. The style and the first guess of the room for the tiles both use it, so
 * they change together.
 */
const ARROW = 28;
/** The smallest width of a tile at the usual text size. */
const TILE = 128;

interface Props {
  tabList: readonly BenMemberRecord[];
  /** -1 while no member is picked. */
  currentTabIndex: number;
  /**
   * Called before `setCurrentTabIndex` for the same press. A parent may pass either, both or none
   * of the two.
   */
  setCurrentTab?: ((member: BenMemberRecord) => void) | undefined;
  setCurrentTabIndex?: ((index: number) => void) | undefined;
  /** The tab that shows this strip. In "Download Card" and "Card Delivery" the person ticks cards. */
  action?: Tab | undefined;
  /** Gets all members after each tick. The tick is shown only when they come back as `tabList`. */
  setBenCardDownloadList?: ((members: BenMemberRecord[]) => void) | undefined;
  enableScroll?: boolean | undefined;
  /**
   * Reaches the tiles as their `disabled`. The arrows are disabled by their position in the list
   * instead.
   */
  disableUserInteraction?: boolean | undefined;
}

/** The members of a family side by side, to pick one and, in the tabs for cards, to tick some. */
export function FamilyTabbedView({
  tabList,
  currentTabIndex,
  setCurrentTab,
  setCurrentTabIndex,
  action,
  setBenCardDownloadList,
  enableScroll = false,
  disableUserInteraction = false,
}: Props): ReactElement {
  const strings = useStrings();
  // Undefined outside the two tabs for cards. The checkboxes, the free corner in the tiles and the
  // note below them all depend on it.
  const selection = selectionFor(action);
  const { width, fontScale } = useWindowDimensions();
  // A first guess for the first drawing, for instance 360 - 2 * 28 = 304. `onLayout` then replaces
  // it with the measured width, also after the screen is turned.
  const [room, setRoom] = useState(width - 2 * ARROW);
  // How many whole tiles fit. With a room of 304 it is 304 / 128 = 2.4, so 2 tiles of 152 each;
  // with text at 1.5 times the size a tile needs 192, so 1 tile of 304. At least 1 is kept,
  // because the room is divided by this number below.
  const shown = Math.max(1, Math.floor(room / (TILE * fontScale)));
  // An index outside the list finds no member and changes nothing, so the parent is never given an
  // index without a member.
  const pick = (index: number): void => {
    const member = tabList[index];
    if (member) {
      setCurrentTab?.(member);
      setCurrentTabIndex?.(index);
    }
  };
  const tick = (member: BenMemberRecord, index: number): void => {
    // The rules are asked before the list is touched. They refuse a card whose number contains an
    // underscore, and a member without a photo. A card that is ticked already goes through the
    // same check when its tick is taken back.
    const refusal = selection && tickRefusal(selection, member);
    if (refusal) {
      void showAlert(' ', refusal);
    } else {
      // `withTick` copies the list and the one member, so `tabList` itself stays as it was. The
      // checkbox changes once the parent passes the new list down.
      setBenCardDownloadList?.(withTick(tabList, index));
    }
  };
  // While no member is picked the index is -1: the left arrow looks at -2 and is disabled, and the
  // right arrow looks at 0 and picks the first member. In a list of 3, the right arrow is disabled
  // at index 2.
  return (
    <View style={styles.strip}>
      <View style={styles.row}>
        <Arrow
          disabled={!tabList[currentTabIndex - 1]}
          icon="chevron-left"
          label={strings.previousMember}
          onPress={() => pick(currentTabIndex - 1)}
        />
        <View
          onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
          style={styles.members}
        >
          <CenteredRow current={currentTabIndex} enableScroll={enableScroll} isWhole>
            {tabList.map((member, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: some members have no id, and a tile holds nothing of its own
              <View key={index} style={[styles.place, { width: room / shown }]}>
                <Tile
                  action={action}
                  current={index === currentTabIndex}
                  disabled={disableUserInteraction}
                  isTicked={selection !== undefined}
                  member={member}
                  onPress={() => pick(index)}
                />
                {selection && !isDelivered(action, member) && (
                  <Toggle
                    checked={Boolean(member.isChecked)}
                    label={capitalizeString(member.name) || 'NA'}
                    onPress={() => tick(member, index)}
                    role="checkbox"
                    style={styles.tick}
                  >
                    <CustomCheckBox isChecked={Boolean(member.isChecked)} />
                  </Toggle>
                )}
              </View>
            ))}
          </CenteredRow>
        </View>
        <Arrow
          disabled={!tabList[currentTabIndex + 1]}
          icon="chevron-right"
          label={strings.nextMember}
          onPress={() => pick(currentTabIndex + 1)}
        />
      </View>
      {selection && (
        <View style={styles.note}>
          <Icon color={themeColors.color2} name="info" size={iconSize.small} />
          <AppText kind="small" style={styles.words} tone="quiet">
            Note: Please select the card to {selection.purpose}.
          </AppText>
        </View>
      )}
      <PageDots count={tabList.length} current={currentTabIndex} />
    </View>
  );
}

interface TileProps {
  member: BenMemberRecord;
  action: Tab | undefined;
  /**
   * The picked member. Their tile gets a border in the colour of the status and a strong name, and
   * is announced as selected.
   */
  current: boolean;
  disabled: boolean;
  /** Leaves a corner of the tile free for a checkbox. */
  isTicked: boolean;
  onPress: () => void;
}

/**
 * Draws one member and keeps no state. That is why the strip can use the index as the key of a
 * tile.
 */
function Tile({ member, action, current, disabled, isTicked, onPress }: TileProps): ReactElement {
  const strings = useStrings();
  // In the tabs for cards this is 'Approved' for any member. A delivered card in the delivery tab
  // changes the word below to 'Delivered', but the colour stays.
  const { status, color } = statusIn(action, member);
  const known = (value: BenMemberRecord['age']) => emptyOrNullCheck(value, 'NA');
  // The border is there for all tiles, in the colour of the surface, and only its colour changes
  // for the picked one. So the content doesn't move when another member is picked.
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={current}
      disabled={disabled}
      onPress={onPress}
      style={[styles.tile, current && { borderColor: color }]}
    >
      <View style={isTicked && styles.besideTick}>
        <MemberBadge color={color} photo={member.photo} size={40} status={status} />
      </View>
      <AppText kind="small" strong={current} style={styles.name}>
        {capitalizeString(member.name) || 'NA'}
      </AppText>
      <View style={styles.facts}>
        <AppText kind="small" tone="quiet">
          {known(member.age)} Yr | {known(member.gender)} | {known(member.relation)}
        </AppText>
        <AppText kind="small" tone="quiet">
          {strings.cardStatus}:{' '}
          <AppText color={wordColor(color)} kind="small" strong>
            {isDelivered(action, member) ? 'Delivered' : status}
          </AppText>
        </AppText>
      </View>
    </Pressable>
  );
}

function Arrow({
  icon,
  label,
  disabled,
  onPress,
}: {
  icon: 'chevron-left' | 'chevron-right';
  label: string;
  /** There is no member on that side. */
  disabled: boolean;
  onPress: () => void;
}): ReactElement {
  // At an end of the list the arrow stays in its place, paler and without a reaction, so the tiles
  // keep their width.
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={styles.arrow}
    >
      <Icon color={disabled ? colors.line : colors.quietText} name={icon} />
    </Pressable>
  );
}

/**
 * The checkbox lies over the top left corner as a neighbour of the tile, not inside it, so a press
 * on it ticks the card without picking the member. `besideTick` moves the photo out of its way.
 */
const styles = StyleSheet.create({
  // The strip is as wide as the page, so that a small phone shows two members at once.
  strip: { gap: space.small, marginHorizontal: -space.medium },
  row: { flexDirection: 'row' },
  arrow: { alignItems: 'center', justifyContent: 'center', width: ARROW },
  members: { flex: 1 },
  place: { flex: 1, paddingHorizontal: 2 },
  // If the facts don't fit beside the photo, they move below it.
  tile: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderColor: colors.surface,
    borderRadius: radius.card,
    borderWidth: border.strong,
    columnGap: 10,
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: space.hair,
    paddingVertical: 6,
  },
  besideTick: { marginLeft: 34 },
  name: { flexBasis: 76, flexGrow: 1, flexShrink: 1 },
  facts: { flexBasis: 112, flexGrow: 1 },
  tick: {
    alignItems: 'center',
    height: touch,
    justifyContent: 'center',
    left: 0,
    position: 'absolute',
    top: 0,
    width: touch,
  },
  note: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: space.small,
    paddingHorizontal: space.medium,
  },
  words: { flexShrink: 1 },
});
