import { create, type QRCode } from 'qrcode';
import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { HtmlView } from '@/platform/HtmlView';
import { radius, themeColors } from '@/settings/theme';

/** A page with the code alone, from edge to edge: the white around it is the card's. Nothing for a text too long for any. */
export function qrPage(text: string): string | undefined {
  let modules: QRCode['modules'];
  try {
    // A quarter of it may be covered.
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
  /** The width of the emblem over its middle. */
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
  // A page of its own would take the taps.
  code: { pointerEvents: 'none' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // The emblem is white.
  plate: { backgroundColor: themeColors.color1, borderRadius: radius.small },
  emblem: { height: '100%', width: '100%' },
});
