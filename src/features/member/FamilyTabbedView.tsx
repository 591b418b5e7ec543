import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CenteredRow } from '@/components/CenteredRow';
import { CustomCheckBox } from '@/components/fields/CheckBoxComponent';
import { Toggle } from '@/components/fields/Toggle';
import { Icon } from '@/components/Icon';
import { PageDots } from '@/components/PageDots';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { capitalizeString, emptyOrNullCheck } from '@/settings/helpers';
import { inLanguage } from '@/settings/inLanguage';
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
import { MemberBadge } from './MemberBadge';
import { isDelivered, selectionFor, statusIn, tickRefusal, withTick } from './memberStrip';

interface Props {
  tabList: readonly BenMemberRecord[];
  /** -1 while nobody is picked. */
  currentTabIndex: number;
  setCurrentTab?: ((member: BenMemberRecord) => void) | undefined;
  setCurrentTabIndex?: ((index: number) => void) | undefined;
  /** The tab that shows the strip. In "Download Card" and "Card Delivery" cards are ticked. */
  action?: string | undefined;
  /** Gets all members after a tick, which shows once they come back as `tabList`. */
  setBenCardDownloadList?: ((members: BenMemberRecord[]) => void) | undefined;
  enableScroll?: boolean | undefined;
  disableUserInteraction?: boolean | undefined;
}

/** The members of a family side by side, to pick one and, where cards are handled, to tick some. */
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
  const language = useAppState('localLang');
  const selection = selectionFor(action);
  const pick = (index: number): void => {
    const member = tabList[index];
    if (member) {
      setCurrentTab?.(member);
      setCurrentTabIndex?.(index);
    }
  };
  const tick = (member: BenMemberRecord, index: number): void => {
    const refusal = selection && tickRefusal(selection, member);
    if (refusal) {
      void showAlert(' ', refusal);
    } else {
      setBenCardDownloadList?.(withTick(tabList, index));
    }
  };
  return (
    <View style={styles.strip}>
      <View style={styles.row}>
        <Arrow
          disabled={!tabList[currentTabIndex - 1]}
          icon="chevron-left"
          label={inLanguage(language, ['Previous member', 'पिछला सदस्य', 'मागील सदस्य'])}
          onPress={() => pick(currentTabIndex - 1)}
        />
        <View style={styles.members}>
          <CenteredRow current={currentTabIndex} enableScroll={enableScroll} style={styles.tiles}>
            {tabList.map((member, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: some members have no id, and a tile holds nothing of its own
              <View key={index} style={styles.place}>
                <Tile
                  action={action}
                  current={index === currentTabIndex}
                  disabled={disableUserInteraction}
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
          label={inLanguage(language, ['Next member', 'अगला सदस्य', 'पुढील सदस्य'])}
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
  action: string | undefined;
  current: boolean;
  disabled: boolean;
  onPress: () => void;
}

function Tile({ member, action, current, disabled, onPress }: TileProps): ReactElement {
  const strings = useStrings();
  const { status, color } = statusIn(action, member);
  const known = (value: BenMemberRecord['age']) => emptyOrNullCheck(value, 'NA');
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={current}
      disabled={disabled}
      onPress={onPress}
      style={[styles.tile, current && { borderColor: color }]}
    >
      <MemberBadge color={color} photo={member.photo} status={status} />
      <AppText align="center" kind="label" numberOfLines={1} strong={current}>
        {capitalizeString(member.name) || 'NA'}
      </AppText>
      <AppText align="center" kind="small" tone="quiet">
        {known(member.age)} Yr | {known(member.gender)} | {known(member.relation)}
      </AppText>
      <AppText align="center" kind="small" tone="quiet">
        {strings.cardStatus}:{' '}
        <AppText color={wordColor(color)} kind="small" strong>
          {isDelivered(action, member) ? 'Delivered' : status}
        </AppText>
      </AppText>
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
  /** Nobody is there. */
  disabled: boolean;
  onPress: () => void;
}): ReactElement {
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

const styles = StyleSheet.create({
  // From edge to edge of the page: a small phone shows no more than two members at once.
  strip: { gap: space.small, marginHorizontal: -space.medium },
  row: { flexDirection: 'row' },
  arrow: { alignItems: 'center', justifyContent: 'center', width: 32 },
  members: { flex: 1 },
  tiles: { gap: space.small },
  place: { flex: 1, width: 144 },
  tile: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderColor: colors.surface,
    borderRadius: radius.card,
    borderWidth: border.strong,
    flex: 1,
    gap: 2,
    paddingBottom: space.small,
    paddingHorizontal: space.hair,
    paddingTop: 10,
  },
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
