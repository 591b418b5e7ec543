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
  /** The whole file as a data address. */
  fileUri: string;
  isImage?: boolean;
  /** Counts before `isImage`. */
  isAudioVideo?: boolean;
  /** The MIME type of a clip. */
  fileType?: string;
}

interface Props extends ShownFile {
  /** Of a PDF the first page alone. */
  isPreview?: boolean;
}

const dom = { style: { flex: 1 } };

/** Fills its place with a file that the app holds: a picture, a clip, or else a PDF. */
export function FileView({
  fileUri,
  isImage = false,
  isAudioVideo = false,
  fileType = typeOf(fileUri),
  isPreview = false,
}: Props): ReactElement {
  const strings = useStrings();
  const [state, setState] = useState<FileState | 'waiting'>('waiting');
  // Each drawing of the page hands it the whole file anew.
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
