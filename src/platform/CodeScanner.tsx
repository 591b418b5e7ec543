import { CameraView } from 'expo-camera';
import { type ReactElement, useRef } from 'react';
import { StyleSheet } from 'react-native';

/** What the back camera sees. Gives the first QR code in it, once: the camera reads it again with every picture. */
export function CodeScanner({ onRead }: { onRead: (code: string) => void }): ReactElement {
  const isRead = useRef(false);
  return (
    <CameraView
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      facing="back"
      flash="auto"
      onBarcodeScanned={({ data }) => {
        if (!isRead.current) {
          isRead.current = true;
          onRead(data);
        }
      }}
      style={StyleSheet.absoluteFill}
    />
  );
}
