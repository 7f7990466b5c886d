import { Camera, CameraView } from 'expo-camera';
import type { Permission } from '@/types/device';
import { receiptCodes } from './barcodeTypes';
import type { BarcodeCameraProps } from './viewProps';

export const askCameraPermission = async (): Promise<Permission> =>
  `${(await Camera.requestCameraPermissionsAsync()).status}`;

export const BarcodeCamera = ({ onScanned, style }: BarcodeCameraProps) => (
  <CameraView barcodeScannerSettings={receiptCodes} onBarcodeScanned={({ data }) => onScanned(data)} style={style} />
);
