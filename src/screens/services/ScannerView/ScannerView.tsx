/*
 * Asks for the camera, then lets the person scan a code and shows how the pairing goes. The answer
 * to the question decides between the panel and an explanation. The panel owns one pairing for as
 * long as it is mounted: it hands over each code that is read, and the pairing calls back at its
 * steps, which closes the scanner and may change the status.
 */
import { useQuery } from '@tanstack/react-query';
import { type ReactElement, useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import images from '@/Assets/Images';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { EmptyState } from '@/components/EmptyState';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { StatusWord } from '@/features/member/StatusWord';
import { CodeScanner } from '@/platform/CodeScanner';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { askForCamera } from '@/services/camera';
import { border, colors, radius, space, themeColors } from '@/settings/theme';
import { openPairing } from './pairing';
import { notPaired } from './replies';

const reason =
  'Miravel App need Camera Permission to scan QRCode. To enable it please go to your device stting->Apps->Orvisto->Permissions->Camera and allow it.';

const notAllowed =
  'Miravel App need Camera Permission to Scan QR Code.To enable it please go to your device setting -> Apps -> Orvisto -> Permissions -> Camera and allow it.';

/** Pairs the phone with the web portal. The portal then uses the phone as its face camera. */
export function ScannerView({ navigation }: ScreenProps<'ScannerView'>): ReactElement {
  // `isAllowed` is undefined until the question is answered, and neither the panel nor the
  // explanation shows then. This is why the refusal is compared with `false` below.
  const { data: isAllowed } = useQuery({
    queryKey: ['camera for codes'],
    queryFn: () => askForCamera(reason, 'Please allow camera permission to the App'),
    meta: { overlay: false },
  });
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title="Connect to Web" />
      {isAllowed && <PairingPanel />}
      {isAllowed === false && (
        <View style={styles.panel}>
          <EmptyState icon="no-photography" text={notAllowed} />
        </View>
      )}
    </View>
  );
}

/**
 * Draws both the card and the scanner, so the status and the pairing survive the switch between
 * them.
 */
function PairingPanel(): ReactElement {
  const { bottom } = useSafeAreaInsets();
  const [status, setStatus] = useState(notPaired);
  const [isScanning, setScanning] = useState(false);
  const { cameraNotStarted, notPortalCode, okay } = useStrings();
  // The function given to `useState` runs for the first render only. A pairing opened directly in
  // the body would be a new one on each render and know nothing of the running session. After a
  // refused code, `told` is undefined: the scanner closes and the old status stays.
  const [pairing] = useState(() =>
    openPairing(
      (told) => {
        setScanning(false);
        if (told) {
          setStatus(told);
        }
      },
      () => void showAlert('ERROR', notPortalCode, [okay]),
    ),
  );
  // `end` itself is the cleanup, so it runs when the panel goes away and aborts the session that
  // is running then.
  useEffect(() => pairing.end, [pairing]);
  const openScanner = (): void => setScanning(true);
  const giveUp = (): void => {
    setScanning(false);
    void showAlert('ERROR', cameraNotStarted, [okay]);
  };
  if (isScanning) {
    // The scanner stays open until the pairing reports a step, so the same code may be read more
    // than once. `scan` drops a read if another one has replaced the session meanwhile.
    return (
      <View style={styles.camera}>
        <CodeScanner onFail={giveUp} onRead={(code) => void pairing.scan(code)} />
        <View style={styles.frame} />
      </View>
    );
  }
  // A status without `isPaired` offers the scan. That includes the one for reconnecting, so the
  // person can scan a new code while the relay can't be reached.
  return (
    <ScrollView contentContainerStyle={[styles.panel, { paddingBottom: bottom + space.large }]}>
      <Card style={styles.card}>
        <AppText accessibilityRole="header" align="center" kind="title" strong tone="accent">
          Pair Your Device
        </AppText>
        {/* Screen readers skip this picture, because the button below it does the same. */}
        <Pressable accessible={false} disabled={status.isPaired} onPress={openScanner}>
          <Image accessible={false} source={images.connectToWeb} style={styles.picture} />
        </Pressable>
        {!status.isPaired && (
          <Button
            icon="qr-code-scanner"
            onPress={openScanner}
            title="Click to scan QR code to connect to Web portal"
          />
        )}
        <View accessibilityLiveRegion="polite">
          <StatusWord color={status.color} kind="body" status={status.text} />
        </View>
      </Card>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  panel: { padding: space.medium },
  card: { alignItems: 'center', gap: space.medium, padding: space.large },
  picture: { height: 160, width: 288 },
  camera: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  frame: {
    aspectRatio: 1,
    borderColor: themeColors.color5,
    borderRadius: radius.card,
    borderWidth: border.focus,
    width: '70%',
  },
});
