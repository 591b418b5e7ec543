import type { ReactElement, ReactNode } from 'react';
import { Image, StyleSheet, useWindowDimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import images from '@/Assets/Images';
import { AppText } from '@/components/AppText';
import { PictureGround } from '@/components/PictureGround';
import { appVersion } from '@/platform/device';
import { space, themeColors } from '@/settings/theme';

/**
 * The first picture of the app. It has a file of its own, so that it shows while the rest of the app is still being
 * loaded.
 */
export function Logos({ children }: { children?: ReactNode }): ReactElement {
  const { width } = useWindowDimensions();
  const bottom = initialWindowMetrics?.insets.bottom || 5;
  return (
    <PictureGround source={images.backgoundImage2} style={styles.logos}>
      <Image
        accessibilityLabel="Zandor"
        resizeMode="contain"
        source={images.newZandorLogo}
        style={{ height: width * 0.2, width }}
      />
      <Image
        accessibilityLabel="Revoz"
        resizeMode="contain"
        source={images.logo_Revoz}
        style={{ height: width * 0.25, width: width * 0.25 }}
      />
      {children}
      <AppText align="center" kind="label" style={[styles.version, { paddingBottom: bottom }]}>
        Current App Version: {appVersion}
      </AppText>
    </PictureGround>
  );
}

const styles = StyleSheet.create({
  logos: { alignItems: 'center', flex: 1, gap: 20, justifyContent: 'center' },
  // On some phones, the version is in front of a yellow head in the picture. White words can't be read on yellow, so
  // the version has a dark ground of its own.
  version: {
    backgroundColor: themeColors.color2,
    bottom: 0,
    left: 0,
    paddingTop: space.small,
    position: 'absolute',
    right: 0,
  },
});
