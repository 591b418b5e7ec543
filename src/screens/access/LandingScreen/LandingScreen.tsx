import { LinearGradient } from 'expo-linear-gradient';
import type { ReactElement } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import images from '@/Assets/Images';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Marks } from '@/components/Marks';
import { PictureGround } from '@/components/PictureGround';
import { actions } from '@/Store/state';
import { store, useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { InfoCarousel } from '@/screens/access/InfoCarousel';
import { LoginButton } from '@/screens/access/LoginButton';
import { PrivacyPolicyDocView } from '@/screens/access/PrivacyPolicyDocView';
import { colors, space, themeColors } from '@/settings/theme';
import { LanguageMenu } from './LanguageMenu';

/**
 * The picture behind the page is 720 by 1600. The heads of the people in it are at this share of its height, from the
 * top.
 */
const HEADS = 0.868;

/**
 * The height below the status bar that the page needs for its large logos. On a smaller screen, the end of the page
 * would be out of sight.
 */
const ROOMY = 765;

/**
 * How much of the screen's height the people in the picture take. If the picture is taller than the screen, its top and
 * its bottom are cut off.
 */
function usePeople(): number {
  const { height, width } = useWindowDimensions();
  const picture = Math.max(height, (width * 1600) / 720);
  return Math.max(0, (height + picture) / 2 - HEADS * picture);
}

/** The start screen while no user is signed in. The privacy policy comes first, once on each phone. */
export function LandingScreen({ navigation }: ScreenProps<'LandingScreen'>): ReactElement {
  return useAppState('privacyPolicyConsent') ? (
    <Landing onLogin={() => navigation.navigate('LoginView')} />
  ) : (
    <Consent />
  );
}

function Consent(): ReactElement {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.consent, { paddingTop: top }]}>
      <PrivacyPolicyDocView />
      <View style={[styles.accept, { paddingBottom: bottom + space.medium }]}>
        <Button
          onPress={() => store.dispatch(actions.savePrivacyPolicyAccepted(true))}
          title="ACCEPT"
        />
      </View>
    </View>
  );
}

function Landing({ onLogin }: { onLogin: () => void }): ReactElement {
  const strings = useStrings();
  const { top, bottom } = useSafeAreaInsets();
  const { height, fontScale } = useWindowDimensions();
  const isLow = (height - top) / fontScale < ROOMY;
  return (
    <PictureGround source={images.backgoundImage2}>
      <ScrollView contentContainerStyle={[styles.page, { paddingTop: top || 20 }]}>
        {isLow ? (
          <Marks height={54} />
        ) : (
          <View style={styles.logos}>
            <Image
              accessibilityLabel="Zandor"
              resizeMode="contain"
              source={images.newZandorLogo}
              style={styles.wordMark}
            />
            <Image accessibilityLabel="Revoz" source={images.logo_Revoz} style={styles.emblem} />
          </View>
        )}
        <View style={styles.flyer}>
          <AppText
            accessibilityRole="header"
            align="center"
            kind={isLow ? 'figure' : 'display'}
            strong
          >
            {strings.dashboardFlyerHeading}
          </AppText>
          <AppText align="center">{strings.dashboardFlyerSubHeading}</AppText>
        </View>
        <LinearGradient
          colors={[
            'rgba(255, 255, 255, 0)',
            colors.surface,
            colors.surface,
            'rgba(255, 255, 255, 0)',
          ]}
          end={{ x: 1, y: 0 }}
          locations={[0, 0.1, 0.9, 1]}
          start={{ x: 0, y: 0 }}
          style={styles.band}
        >
          <AppText align="center" color={themeColors.color1} kind="figure" strong>
            {strings.dashboardFlyerStr}
          </AppText>
        </LinearGradient>
        <InfoCarousel />
      </ScrollView>
      {/* These buttons are in sight even on the smallest phone, above the people in the picture. */}
      <View style={[styles.foot, { marginBottom: Math.max(bottom, usePeople()) }]}>
        <LanguageMenu />
        <LoginButton onPress={onLogin} />
      </View>
    </PictureGround>
  );
}

const styles = StyleSheet.create({
  consent: { backgroundColor: colors.surface, flex: 1 },
  accept: {
    borderTopColor: colors.line,
    borderTopWidth: 1,
    paddingHorizontal: space.medium,
    paddingTop: space.medium,
  },
  page: { flexGrow: 1, justifyContent: 'center' },
  logos: { alignItems: 'center', gap: space.hair },
  wordMark: { height: 84, width: 260 },
  emblem: { height: 81, width: 81 },
  flyer: { gap: space.small, padding: space.large },
  band: { justifyContent: 'center', minHeight: 52, paddingHorizontal: space.large },
  foot: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: space.medium,
    justifyContent: 'space-between',
    padding: space.large,
    zIndex: 1,
  },
});
