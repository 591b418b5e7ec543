import type { ReactElement } from 'react';
import { ImageBackground, type ImageBackgroundProps, StyleSheet } from 'react-native';
import { OnGround } from './AppText';

/** One of the dark pictures that lie behind a whole screen. */
export const PictureGround = ({ style, ...rest }: ImageBackgroundProps): ReactElement => (
  <OnGround ground="dark">
    {/* Without a size of its own a browser would show the picture as large as its file. */}
    <ImageBackground {...rest} imageStyle={styles.picture} style={[styles.ground, style]} />
  </OnGround>
);

const styles = StyleSheet.create({
  ground: { flex: 1 },
  picture: { height: '100%', width: '100%' },
});
