import { CameraView } from 'expo-camera';
import { type ReactElement, useRef } from 'react';
import { StyleSheet } from 'react-native';

interface Props {
  onRead: (code: string) => void;
  /** Called where the camera can't be started. Nothing but an empty picture is to be seen then. */
  onFail: () => void;
}

/** What the back camera sees. Gives the first QR code in it, once: the camera reads it again with every picture. */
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
