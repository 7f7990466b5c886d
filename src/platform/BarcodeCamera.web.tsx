import { Camera, CameraView } from 'expo-camera';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Permission } from '@/types/device';
import { onSimulatedEvent } from './page';
import { receiptBarcodes } from './receiptBarcodes';
import type { BarcodeCameraProps } from './viewProps';

/** Browsers without a barcode reader would load one from another server, so they get the placeholder. */
const canScan = async () => 'BarcodeDetector' in globalThis && (await CameraView.isAvailableAsync());

/** Without a scanner no permission is needed: tests can send codes to the page. */
export const askCameraPermission = async (): Promise<Permission> =>
  (await canScan()) ? `${(await Camera.requestCameraPermissionsAsync()).status}` : 'granted';

export const BarcodeCamera = ({ onScanned, style }: BarcodeCameraProps) => {
  const [isLive, setLive] = useState(false);

  useEffect(() => {
    void canScan().then(setLive);
  }, []);
  useEffect(() => onSimulatedEvent('qv:barcode', onScanned), [onScanned]);

  return (
    <View style={[styles.placeholder, style]}>
      {isLive && (
        <CameraView
          barcodeScannerSettings={receiptBarcodes}
          onBarcodeScanned={({ data }) => onScanned(data)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ placeholder: { backgroundColor: '#3A4450' } });
