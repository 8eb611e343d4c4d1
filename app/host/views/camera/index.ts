// Keep all cameras in one chunk. Otherwise, the code that they share would be part of the initial bundle.
export { CertiCameraView } from './CertiCameraView';
export { QRCodeScan } from './QRCodeScan';
export { readQrCode } from './readQrCode';
export { RecordVideoView } from './RecordVideoView';
export { WatermarkCameraView } from './WatermarkCameraView';
