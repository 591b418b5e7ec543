import { CameraView } from 'expo-camera';
import { type ReactElement, useRef } from 'react';
import { StyleSheet } from 'react-native';

interface Props {
  onRead: (code: string) => void;
  /** Called if the camera can't be started. The view stays empty then. */
  onFail: () => void;
}

/**
 * Shows what the back camera sees, and reports the first QR code in it. It reports only one, because the camera reads
 * the code again in every picture.
 */
export function CodeScanner({ onRead, onFail }: Props): ReactElement {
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
      onMountError={onFail}
      style={StyleSheet.absoluteFill}
    />
  );
}
