/*
 * Lays out one scrolling page under a small header, with the identity card above the profile
 * details. Both parts get the same member record, which comes with the navigation.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { ScrollPage } from '@/components/NextStep';
import { useStrings } from '@/Store/useStrings';
import { colors, space } from '@/settings/theme';
import { IdentityCard } from './IdentityCard';
import { ProfileDetails } from './ProfileDetails';

/** A member's card with its QR code, and the member's health profile. */
export function BeneficiaryProfile({
  navigation,
  route,
}: ScreenProps<'BeneficiaryProfile'>): ReactElement {
  // Added to the bottom padding, so that the end of the page can scroll clear of the system's bar.
  const { bottom } = useSafeAreaInsets();
  // The caller must pass the whole record as `Beninfo`, since this page does not load one itself.
  const { Beninfo: member } = route.params;
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title={useStrings().benProfile} />
      <ScrollPage contentContainerStyle={[styles.page, { paddingBottom: bottom + space.large }]}>
        <IdentityCard member={member} />
        <ProfileDetails member={member} />
      </ScrollPage>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.medium, padding: space.medium },
});
