/*
 * Shows one member of a family with the services open to them. The member comes from the route and
 * decides both the tiles and whether a balance is shown. A press on a tile is looked up by name in
 * the actions from useMemberServices, and the balance uses the same action as the wallet tile. The
 * cover is asked for only for a verified holder, and its record may also supply the photo.
 */
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { Icon } from '@/components/Icon';
import { TextLink } from '@/components/TextLink';
import { useMemberCover } from '@/features/patient/memberRecord';
import { PatientCard } from '@/features/patient/PatientCard';
import { useStrings } from '@/Store/useStrings';
import { ServiceTiles } from '@/screens/services/ServiceTiles';
import { calculate_age_from_year } from '@/settings/dates';
import { parseStrintToINR, recordOf } from '@/settings/helpers';
import { isVerifiedHolder } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';
import { colors, space, themeColors, touch } from '@/settings/theme';
import { tilesFor } from './tiles';
import { useMemberServices } from './useMemberServices';

/** The services for a member of a beneficiary's family: cover and health, hospitals nearby, grievances. */
export function OtherServices({ navigation, route }: ScreenProps<'OtherServices'>): ReactElement {
  const { bottom } = useSafeAreaInsets();
  const { Beninfo: member } = route.params;
  // The actions are keyed by tile name, and the type demands one for each, so a tile added without
  // an action fails to compile.
  const services = useMemberServices(member);
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <HeaderBarSmall navigation={navigation} title={useStrings().moreServices} />
      <ServiceTiles onPress={({ name }) => services[name]()} tiles={tilesFor(member)}>
        <Member member={member} onWallet={services['Wallet Details']} />
      </ServiceTiles>
    </View>
  );
}

interface Props {
  member: BenMemberRecord;
  /**
   * Used only for a verified holder, because nobody else gets the balance that calls it.
   */
  onWallet: () => void;
}

function Member({ member, onWallet }: Props): ReactElement {
  const isHolder = isVerifiedHolder(member);
  // React needs the hook to be called on each render, so the condition is in its argument. Without
  // a verified holder it gets undefined in place of a member.
  const cover = useMemberCover(isHolder ? member : undefined);
  const age = calculate_age_from_year(member.dob);
  // An age of 'NA' becomes '-', giving '- Yrs | Female | Self'. An absent gender or relation is
  // dropped later together with its separator, while the age part is never empty.
  const about = [`${age === 'NA' ? '-' : age} Yrs`, member.gender, member.relation];
  // The picture in the cover record comes first. The member's own photo stands in while that
  // record is absent or has no picture.
  return (
    <PatientCard
      about={about.filter(Boolean).join(' | ')}
      details={[]}
      isAlwaysOpen
      name={member.name}
      photo={recordOf(cover.record?.image).attachmentcontent ?? member.photo}
    >
      {isHolder && <Balance {...cover} onPress={onWallet} />}
    </PatientCard>
  );
}

/** What is left of the member's cover. A press opens the details. */
function Balance({
  wallet,
  isWaiting,
  retry,
  onPress,
}: ReturnType<typeof useMemberCover> & { onPress: () => void }): ReactElement {
  const strings = useStrings();
  // A `retry` means that there is no balance to show, so this comes before the waiting state. The
  // row then offers another attempt in place of the way to the details.
  if (retry) {
    return (
      <View style={styles.balance}>
        <AppText kind="small" tone="quiet">
          {strings.walletBal}
        </AppText>
        <TextLink onPress={retry} title={strings.tryAgain} />
      </View>
    );
  }
  // The row can be pressed while the balance is still loading, since the details page does not
  // depend on the amount shown here.
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.balance}>
      <View>
        <AppText kind="small" tone="quiet">
          {strings.walletBal}
        </AppText>
        <AppText strong tone="accent">
          {isWaiting ? strings.loading : parseStrintToINR(wallet?.balanceAmount)}
        </AppText>
      </View>
      <Icon color={themeColors.color2} name="chevron-right" />
    </Pressable>
  );
}

/**
 * Both forms of the balance share one style, so the row keeps its minimum height for touch when a
 * retry replaces the amount.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  balance: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: space.small,
    minHeight: touch,
  },
});
