import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import images, { type ImageName } from '@/Assets/Images';
import { AppText, OnGround } from '@/components/AppText';
import { Button } from '@/components/Button';
import { openExternal } from '@/services/openExternal';
import { deployment } from '@/settings/deployment';
import { colors, radius, space, wordColor } from '@/settings/theme';
import { type CaptureKind, type CaptureStep, statusOf } from './rules';
import type { Capture } from './useRdCapture';

const pictures: Readonly<Record<CaptureKind, Readonly<Record<CaptureStep, ImageName>>>> = {
  fingerprint: {
    searching: 'finger_print_Default',
    capturing: 'finger_print_Processing',
    captured: 'finger_print_Success',
    failed: 'finger_print_Error',
  },
  iris: {
    searching: 'Irisscan_Default',
    capturing: 'Irisscan_Processing',
    captured: 'Irisscan_Success',
    failed: 'Irisscan_Error',
  },
  face: {
    searching: 'Facescan_default',
    capturing: 'Facescan_processing',
    captured: 'Facescan_sucess',
    failed: 'Facescan_error',
  },
};

/** Shows how far a biometric capture is, and nothing if there is no capture. */
export function CaptureStatus({ capture }: { capture: Capture | undefined }): ReactElement | null {
  if (!capture) {
    return null;
  }
  const { kind, label, step } = capture;
  const { text, color } = statusOf(step, label);
  return (
    <OnGround ground="light">
      <View style={styles.card}>
        <View style={styles.row}>
          <Image
            accessibilityElementsHidden
            importantForAccessibility="no"
            source={images[pictures[kind][step]]}
            style={styles.picture}
          />
          <AppText
            accessibilityLiveRegion="polite"
            color={wordColor(color)}
            strong
            style={styles.text}
          >
            {text}
          </AppText>
        </View>
        {kind === 'face' && step === 'failed' && (
          <Button
            icon="file-download"
            kind="plain"
            onPress={() => void openExternal(deployment.faceAppPage)}
            title="Click to Download FaceAuth RD Service App"
          />
        )}
      </View>
    </OnGround>
  );
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: colors.ground,
    borderRadius: radius.card,
    gap: space.small,
    padding: space.medium,
  },
  row: { alignItems: 'center', flexDirection: 'row', gap: space.large },
  picture: { height: 72, width: 72 },
  text: { flex: 1 },
});
