import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { AppText } from '@/components/AppText';
import { LivePhoto } from '@/features/livePhoto/LivePhoto';
import { useStrings } from '@/Store/useStrings';
import type { Maybe } from '@/settings/records';
import { border, colors, radius, space } from '@/settings/theme';

interface Props {
  photo: string;
  setPhoto: (photo: string) => void;
  /**
   * The photo of the e-KYC, a PNG picture in Base64. Null if the e-KYC has none, and undefined if only the live photo
   * is shown.
   */
  ekycPhoto: Maybe<string>;
}

/**
 * The live photo and, beside it, the photo of the e-KYC, so that everybody can see whether both show the same person.
 */
export function Photos({ ekycPhoto, ...live }: Props): ReactElement {
  const strings = useStrings();
  if (ekycPhoto === undefined) {
    return <LivePhoto {...live} />;
  }
  return (
    <View style={styles.pair}>
      <View style={styles.ekyc}>
        <Image
          accessibilityLabel={strings.ekycPhoto}
          resizeMode="contain"
          source={ekycPhoto ? { uri: `data:image/png;base64,${ekycPhoto}` } : images.avatar}
          style={styles.picture}
        />
        <AppText aria-hidden strong>
          {strings.ekycPhoto}
        </AppText>
      </View>
      <LivePhoto {...live} isSmall />
    </View>
  );
}

const styles = StyleSheet.create({
  pair: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    rowGap: space.medium,
  },
  ekyc: { alignItems: 'center', gap: space.small },
  picture: {
    backgroundColor: colors.ground,
    borderColor: colors.line,
    borderRadius: radius.card,
    borderWidth: border.hair,
    height: 120,
    width: 120,
  },
});
