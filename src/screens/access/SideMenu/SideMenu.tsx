/*
 * Shows the menu: the user's summary, a card of rows that depend on the kind of user, and the
 * change of password on top when asked for. The menu and the dashboard replace each other in the
 * stack, so both the header's arrow and the phone's back key go through `goBack`. The other pages
 * are put above the menu instead, and going back from them returns here.
 */
import { useFocusEffect } from '@react-navigation/native';
import { Fragment, type ReactElement, useCallback, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { HeaderBand } from '@/components/HeaderBand';
import type { IconName } from '@/components/Icon';
import { takeBackKey } from '@/platform/backKey';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { ChangePassword } from '@/screens/access/ChangePassword';
import { ProfilePhoto, UserSummary } from '@/screens/access/UserSummary';
import { useProfilePhoto } from '@/screens/access/useProfilePhoto';
import { constants } from '@/settings/constants';
import { border, colors, space } from '@/settings/theme';
import { MenuRow } from './MenuRow';
import { UserRoleDropdown } from './UserRoleDropdown';
import { useLogout } from './useLogout';

export function SideMenu({ navigation, route }: ScreenProps<'SideMenu'>): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  const { state } = useAppState('decryptResponse');
  const isBenUser = useAppState('isBenUser');
  const logOut = useLogout();
  // The route's parameter counts only when the menu is mounted. Afterwards this state alone
  // decides, so closing the change of password isn't undone by a parameter that is still set.
  const [showChangePassword, setShowChangePassword] = useState(
    route.params?.showChangePassword ?? false,
  );
  // Kept stable with `useCallback`, because the focus effect below would otherwise give up the
  // back key and take it again on each render.
  const goBack = useCallback(() => navigation.replace('DashboardScreen'), [navigation]);
  // The menu has replaced the dashboard. Without this, the phone's back key would close the app.
  useFocusEffect(useCallback(() => takeBackKey(goBack), [goBack]));
  // Makes a row that opens a page without parameters. The route's name is also the row's key, so a
  // page can be listed only once.
  const page = (
    icon: IconName,
    title: string,
    route: 'PrivacyPolicyView' | 'ScannerView' | 'AboutUs' | 'ContactUs' | 'FAQs',
  ): ReactElement => (
    <MenuRow icon={icon} key={route} onPress={() => navigation.navigate(route)} title={title} />
  );
  // Rows that don't apply are `false` and are filtered out before drawing, because the card reads
  // `row.key` and puts a line above each row but the first. A "ben" user gets 5 rows with 4 lines
  // between them, others 7 rows with 6 lines.
  const rows = [
    page('privacy-tip', strings.privacyPolicy, 'PrivacyPolicyView'),
    !isBenUser && <UserRoleDropdown key="role" />,
    !isBenUser && page('qr-code-scanner', strings.scanQRCode, 'ScannerView'),
    page('info', strings.aboutRevoz, 'AboutUs'),
    page('contacts', strings.contactUs, 'ContactUs'),
    page('contact-support', strings.FAQs, 'FAQs'),
    <MenuRow icon="logout" key="logout" onPress={logOut} title={strings.logout} />,
  ].filter((row) => row !== false);
  return (
    <View style={styles.page}>
      <HeaderBand onBack={goBack} title={strings.menu} />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + space.large }]}>
        <UserSummary detail={state} photo={<PhotoWithSecret />} />
        <Card style={styles.rows}>
          {rows.map((row, place) => (
            <Fragment key={row.key}>
              {place > 0 && <View style={styles.line} />}
              {row}
            </Fragment>
          ))}
        </Card>
      </ScrollView>
      {showChangePassword && <ChangePassword setShowChangePassword={setShowChangePassword} show />}
    </View>
  );
}

/**
 * The list appears with the 25th tap; after 24 there is still nothing to see.
 */
const TAPS = 25;

/** The profile photo. After enough taps on it, the app lists the addresses of its servers: help desks ask for them. */
function PhotoWithSecret(): ReactElement {
  // The taps are counted without a time limit and start at 0 again when the menu is mounted anew.
  // Until then, the list stays once it has appeared.
  const [taps, setTaps] = useState(0);
  const { appMode, ...settings } = constants;
  // The photo is kept out of the accessibility tree as a button and out of the keyboard's focus
  // order, since it offers no ordinary action. The text can be selected, so that the addresses can
  // be copied.
  return (
    <>
      <Pressable accessible={false} onPress={() => setTaps(taps + 1)} tabIndex={-1}>
        <ProfilePhoto photo={useProfilePhoto('menu')} />
      </Pressable>
      {taps >= TAPS && (
        <AppText kind="small" selectable tone="quiet">
          {`${appMode}: ${[
            settings.base_url,
            settings.base_url_Zelvo,
            settings.base_url_Drux,
            settings.base_url_pluq,
            settings.base_url_payer,
            settings.base_url_provider,
          ].join('\n')}`}
        </AppText>
      )}
    </>
  );
}

/**
 * The card's own gap and padding are set to 0 so that rows and lines reach its edges, and
 * `overflow` keeps a pressed row's colour within its outline.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground, flex: 1 },
  content: { gap: space.medium, padding: space.medium },
  rows: { gap: 0, overflow: 'hidden', padding: 0 },
  line: { backgroundColor: colors.line, height: border.hair, marginLeft: 60 },
});
