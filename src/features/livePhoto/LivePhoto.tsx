import { useMutation } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { AppText } from '@/components/AppText';
import { Icon } from '@/components/Icon';
import { useStrings } from '@/Store/useStrings';
import { once } from '@/services/queries';
import { border, colors, iconSize, radius, space, themeColors } from '@/settings/theme';
import { takeLivePhoto } from './takeLivePhoto';

/** The greatest width and height, in pixels, that the servers accept for the photo of a face. */
const SIZE = 400;

const taking = ['live photo'];

interface Props {
  /** In Base64. It is empty while there is no photo. */
  photo: string;
  setPhoto: (photo: string) => void;
  /** Keeps the photo as large as the camera gives it. */
  isWhole?: boolean;
  /** Shows the photo smaller, so that another picture fits beside it. */
  isSmall?: boolean;
}

/** Takes a photo of the person in front of the phone, and shows it. */
export function LivePhoto({
  photo,
  setPhoto,
  isWhole = false,
  isSmall = false,
}: Props): ReactElement {
  const { capturePhoto } = useStrings();
  const { mutate, isPending } = useMutation({
    mutationKey: taking,
    mutationFn: () => takeLivePhoto(isWhole ? undefined : SIZE),
    meta: { overlay: false },
    onSuccess: (taken) => {
      if (taken) {
        setPhoto(taken);
      }
    },
  });
  return (
    <Pressable
      accessibilityLabel={capturePhoto}
      accessibilityRole="button"
      onPress={once(() => mutate(), taking)}
      style={styles.photo}
    >
      <View>
        <Image
          accessible={false}
          resizeMode="contain"
          source={photo ? { uri: `data:image/jpeg;base64,${photo}` } : images.avatar}
          style={[styles.picture, isSmall && styles.small]}
        />
        <View style={styles.badge}>
          {isPending ? (
            <ActivityIndicator color={colors.onDark} size="small" />
          ) : (
            <Icon color={colors.onDark} name="photo-camera" size={iconSize.small} />
          )}
        </View>
      </View>
      <AppText strong tone="accent">
        {capturePhoto}
        <AppText strong tone="star">
          {' *'}
        </AppText>
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  photo: { alignItems: 'center', alignSelf: 'center', gap: space.small },
  picture: {
    backgroundColor: colors.ground,
    borderColor: colors.line,
    borderRadius: radius.card,
    borderWidth: border.hair,
    height: 160,
    width: 160,
  },
  small: { height: 120, width: 120 },
  badge: {
    alignItems: 'center',
    backgroundColor: themeColors.color2,
    borderColor: colors.surface,
    borderRadius: radius.round,
    borderWidth: border.strong,
    bottom: -space.small,
    height: 40,
    justifyContent: 'center',
    position: 'absolute',
    right: -space.small,
    width: 40,
  },
});
