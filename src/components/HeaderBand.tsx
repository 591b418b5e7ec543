import { LinearGradient } from 'expo-linear-gradient';
import type { ReactElement, ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import images from '@/Assets/Images';
import { useStrings } from '@/Store/useStrings';
import { constants } from '@/settings/constants';
import { colors, space, themeColors, touch } from '@/settings/theme';
import { AppText, OnGround } from './AppText';
import { Icon } from './Icon';
import { Marks } from './Marks';

const STREET = 13;

/** The dark area at the top of a screen, with a picture of a street at its lower edge and room for the status bar. */
function Band({ children }: { children: ReactNode }): ReactElement {
  const { top } = useSafeAreaInsets();
  return (
    <OnGround ground="dark">
      <LinearGradient
        colors={[themeColors.color1, themeColors.color2]}
        end={{ x: 1, y: 1 }}
        start={{ x: 0, y: 0 }}
        style={{ paddingTop: top }}
      >
        <Image
          accessible={false}
          resizeMode="repeat"
          source={images.street}
          style={styles.street}
        />
        {children}
      </LinearGradient>
    </OnGround>
  );
}

/** The logos and the name of the app in one line, for a dark ground. */
export const Brand = (): ReactElement => (
  <Marks height={28} name={constants.App_Name} style={styles.brand} />
);

interface Props {
  title?: string | undefined;
  /** Turns the whole row of the title into a back button. */
  onBack?: (() => void) | undefined;
}

export function HeaderBand({ title, onBack }: Props): ReactElement {
  return (
    <Band>
      <Brand />
      <View style={[styles.row, onBack && styles.rowWithBack]}>
        {onBack && <BackRow onPress={onBack} />}
        <View style={styles.title}>
          <AppText accessibilityRole="header" align="center" kind="title" strong>
            {title}
          </AppText>
        </View>
      </View>
    </Band>
  );
}

/** This button lies behind the title and doesn't contain it, so that a screen reader finds a heading and a button. */
function BackRow({ onPress }: { onPress: () => void }): ReactElement {
  return (
    <Pressable
      accessibilityLabel={useStrings().back}
      accessibilityRole="button"
      onPress={onPress}
      style={styles.back}
    >
      <Icon color={colors.onDark} name="chevron-left" size={28} />
    </Pressable>
  );
}

/** The header of a screen with a back button. */
export const HeaderBarSmall = ({
  title = '',
  navigation,
}: {
  title?: string | undefined;
  navigation: { goBack: () => void };
}): ReactElement => <HeaderBand onBack={() => navigation.goBack()} title={title} />;

/** The header of a screen without a back button. */
export const TopContainerWithTitle = ({ title = '' }: { title?: string }): ReactElement => (
  <HeaderBand title={title} />
);

/** The header of the sign-up. It shows the logos, but no title. */
export const TopContainerNew = (): ReactElement => (
  <Band>
    <Marks height={54} style={styles.banner} wordMark={images.zandor_logo_english_2} />
  </Band>
);

const styles = StyleSheet.create({
  street: { bottom: 0, height: STREET, position: 'absolute', width: '100%' },
  brand: { minHeight: 42, paddingTop: 6 },
  row: {
    borderTopColor: 'rgba(255, 255, 255, 0.16)',
    borderTopWidth: 1,
    justifyContent: 'center',
    minHeight: 46,
    paddingBottom: STREET,
  },
  rowWithBack: { minHeight: 58 },
  back: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    paddingBottom: STREET,
    paddingLeft: 10,
  },
  title: { paddingHorizontal: touch, pointerEvents: 'none' },
  banner: { gap: space.large, paddingBottom: STREET + space.medium, paddingTop: space.wide },
});
