import type { ReactElement } from 'react';
import { Image, type ImageRequireSource, StyleSheet, View, type ViewStyle } from 'react-native';
import images from '@/Assets/Images';
import { colors, space } from '@/settings/theme';
import { AppText } from './AppText';

/** The width of the agency's logo, divided by its height. */
const SHAPE = 3.1;

interface Props {
  height: number;
  wordMark?: ImageRequireSource;
  emblem?: ImageRequireSource;
  /** A name that is shown after the logos. */
  name?: string;
  style?: ViewStyle;
}

/** The logos of the agency and of the scheme in one line, for a dark ground. */
export const Marks = ({
  height,
  wordMark = images.newZandorLogo,
  emblem = images.logo_Revoz,
  name,
  style,
}: Props): ReactElement => (
  <View style={[styles.marks, style]}>
    <Image
      accessibilityLabel="Zandor"
      resizeMode="contain"
      source={wordMark}
      style={{ height, width: SHAPE * height }}
    />
    <View style={styles.divider} />
    <Image
      accessibilityLabel="Revoz"
      resizeMode="contain"
      source={emblem}
      style={{ height, width: height }}
    />
    {name && (
      <>
        <View style={styles.divider} />
        <AppText kind="small">{name}</AppText>
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  marks: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: space.medium,
    justifyContent: 'center',
  },
  divider: { backgroundColor: colors.quietOnDark, height: 20, opacity: 0.5, width: 1 },
});
