import type { ReactElement } from 'react';
import { ImageBackground, type ImageBackgroundProps, StyleSheet } from 'react-native';
import { themeColors } from '@/settings/theme';
import { OnGround } from './AppText';

/** A dark picture behind a whole screen. */
export const PictureGround = ({ style, ...rest }: ImageBackgroundProps): ReactElement => (
  <OnGround ground="dark">
    {/* Without this size, a browser would show the picture as large as its file. */}
    <ImageBackground {...rest} imageStyle={styles.picture} style={[styles.ground, style]} />
  </OnGround>
);

const styles = StyleSheet.create({
  // This colour shows until the picture is loaded. Without it, each dark screen would begin with a white flash.
  ground: { backgroundColor: themeColors.color1, flex: 1 },
  picture: { height: '100%', width: '100%' },
});
