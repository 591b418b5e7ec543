import { create, type QRCode } from 'qrcode';
import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { HtmlView } from '@/platform/HtmlView';
import { radius, themeColors } from '@/settings/theme';

/**
 * A page that shows only the QR code and no margin, because the card around it is white already. It is undefined if the
 * text is too long for a QR code.
 */
export function qrPage(text: string): string | undefined {
  let modules: QRCode['modules'];
  try {
    // At this level, a code can still be read if a quarter of it is covered. The emblem covers its middle.
    modules = create(text, { errorCorrectionLevel: 'Q' }).modules;
  } catch {
    return undefined;
  }
  const { data, size } = modules;
  const dark = Array.from(data, (isDark, at) =>
    isDark ? `M${at % size} ${Math.floor(at / size)}h1v1h-1z` : '',
  );
  return `<!doctype html>
<meta name="viewport" content="width=device-width">
<style>body { margin: 0; overflow: hidden } svg { display: block }</style>
<svg viewBox="0 0 ${size} ${size}" shape-rendering="crispEdges"><path d="${dark.join('')}"/></svg>`;
}

interface Props {
  page: string;
  size: number;
  /** The width of the emblem over the middle of the code. */
  emblem: number;
}

export function QrCode({ page, size, emblem }: Props): ReactElement {
  return (
    <View style={[styles.code, { height: size, width: size }]}>
      <HtmlView html={page} />
      <View style={styles.middle}>
        <View style={[styles.plate, { height: emblem, padding: emblem / 10, width: emblem }]}>
          <Image accessible={false} source={images.logo_Revoz} style={styles.emblem} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The code is a web page. It would take the taps that are meant for the button around it.
  code: { pointerEvents: 'none' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // The emblem is white, so it needs a dark background.
  plate: { backgroundColor: themeColors.color1, borderRadius: radius.small },
  emblem: { height: '100%', width: '100%' },
});
