/*
 * Asks for the camera and passes the text of each barcode it reads to the caller, limited to the
 * kinds in `receiptBarcodes`.
 */
import { Camera, CameraView } from 'expo-camera';
import type { Permission } from '@/types/device';
import { receiptBarcodes } from './receiptBarcodes';
import type { BarcodeCameraProps } from './viewProps';

export const askCameraPermission = async (): Promise<Permission> =>
  `${(await Camera.requestCameraPermissionsAsync()).status}`;

export const BarcodeCamera = ({ onScanned, style }: BarcodeCameraProps) => (
  <CameraView barcodeScannerSettings={receiptBarcodes} onBarcodeScanned={({ data }) => onScanned(data)} style={style} />
);
