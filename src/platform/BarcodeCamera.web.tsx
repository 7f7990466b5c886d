import { Camera, CameraView } from 'expo-camera';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Permission } from '@/types/device';
import { receiptCodes } from './barcodeTypes';
import { onFed } from './page';
import type { BarcodeCameraProps } from './viewProps';

/** Browsers that read no codes themselves would fetch a reader from a foreign server: they get the placeholder. */
const canScan = async () => 'BarcodeDetector' in globalThis && (await CameraView.isAvailableAsync());

/** Without a scanner there is nothing to refuse: codes can still be sent to the page. */
export const askCameraPermission = async (): Promise<Permission> =>
  (await canScan()) ? `${(await Camera.requestCameraPermissionsAsync()).status}` : 'granted';

export const BarcodeCamera = ({ onScanned, style }: BarcodeCameraProps) => {
  const [isLive, setLive] = useState(false);

  useEffect(() => {
    void canScan().then(setLive);
  }, []);
  useEffect(() => onFed('qv:barcode', onScanned), [onScanned]);

  return (
    <View style={[styles.placeholder, style]}>
      {isLive && (
        <CameraView
          barcodeScannerSettings={receiptCodes}
          onBarcodeScanned={({ data }) => onScanned(data)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ placeholder: { backgroundColor: '#3A4450' } });
