import { type ReactElement, useMemo, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import MediaFile from '@/dom/MediaFile';

import type { FileState } from '@/dom/page';
import { PdfPages } from '@/platform/PdfPages';
import { useStrings } from '@/Store/useStrings';
import { typeOf } from '@/services/attachments';
import { colors, iconSize, space, themeColors } from '@/settings/theme';
import { AppText } from './AppText';
import { Icon } from './Icon';

export interface ShownFile {
  /** The whole file as a data URI. */
  fileUri: string;
  isImage?: boolean;
  /** If this is set, `isImage` has no effect. */
  isAudioVideo?: boolean;
  /** The MIME type of a clip. */
  fileType?: string;
}

interface Props extends ShownFile {
  /** Shows only the first page of a PDF. */
  isPreview?: boolean;
}

const dom = { style: { flex: 1 } };

/** Shows a file that the app has already loaded: a picture, a clip or a PDF. */
export function FileView({
  fileUri,
  isImage = false,
  isAudioVideo = false,
  fileType = typeOf(fileUri),
  isPreview = false,
}: Props): ReactElement {
  const strings = useStrings();
  const [state, setState] = useState<FileState | 'waiting'>('waiting');
  // The page is memoized, because it gets the whole file again each time it is drawn.
  const page = useMemo(() => {
    const file = {
      address: fileUri,
      dom,
      tell: (told: FileState) => Promise.resolve(setState(told)),
    };
    return isAudioVideo || isImage ? (
      <MediaFile {...file} clipType={isAudioVideo ? fileType : undefined} />
    ) : (
      <PdfPages {...file} isPreview={isPreview} />
    );
  }, [fileUri, isImage, isAudioVideo, fileType, isPreview]);
  if (state === 'unreadable') {
    return (
      <View accessibilityRole="alert" style={styles.nothing}>
        <Icon color={themeColors.color2} name="broken-image" size={iconSize.large} />
        <AppText align="center">{strings.fileNotShown}</AppText>
      </View>
    );
  }
  return (
    <View style={styles.fill}>
      {page}
      {state === 'waiting' && (
        <ActivityIndicator color={themeColors.color2} size="large" style={styles.wait} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { backgroundColor: colors.ground, flex: 1 },
  wait: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  nothing: {
    alignItems: 'center',
    backgroundColor: colors.ground,
    flex: 1,
    gap: space.medium,
    justifyContent: 'center',
    padding: space.wide,
  },
});
