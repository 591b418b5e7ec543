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

/** The dark ground at the top of a screen, below the phone's camera, with a street of people at its foot. */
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

/** Whose app this is, in one line on a dark ground. */
export const Brand = (): ReactElement => (
  <Marks height={28} name={constants.App_Name} style={styles.brand} />
);

interface Props {
  title?: string | undefined;
  /** Makes the title's whole row lead back. */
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

/** Lies under the title, so that a reader of the screen finds both: the title, and a button. */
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

/** Heads the screens that are left by going back. */
export const HeaderBarSmall = ({
  title = '',
  navigation,
}: {
  title?: string | undefined;
  navigation: { goBack: () => void };
}): ReactElement => <HeaderBand onBack={() => navigation.goBack()} title={title} />;

/** Heads the views that offer no way back. */
export const TopContainerWithTitle = ({ title = '' }: { title?: string }): ReactElement => (
  <HeaderBand title={title} />
);

/** The sign-up's banner: who speaks here, and nothing else. */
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
