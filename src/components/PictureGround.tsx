import type { ReactElement } from 'react';
import { ImageBackground, type ImageBackgroundProps, StyleSheet } from 'react-native';
import { OnGround } from './AppText';

/** A dark picture behind a whole screen. */
export const PictureGround = ({ style, ...rest }: ImageBackgroundProps): ReactElement => (
  <OnGround ground="dark">
    {/* Without this size, a browser would show the picture as large as its file. */}
    <ImageBackground {...rest} imageStyle={styles.picture} style={[styles.ground, style]} />
  </OnGround>
);

const styles = StyleSheet.create({
  ground: { flex: 1 },
  picture: { height: '100%', width: '100%' },
});
