/*
 * Lists the linear and two-dimensional codes that count as receipt barcodes.
 */
import type { BarcodeSettings } from 'expo-camera';

export const receiptBarcodes: BarcodeSettings = {
  barcodeTypes: ['code128', 'code39', 'itf14', 'ean13', 'ean8', 'upc_a', 'qr', 'pdf417', 'datamatrix', 'aztec'],
};
