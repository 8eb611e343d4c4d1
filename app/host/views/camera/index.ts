// One piece for all cameras: what they share would else come with the first load of the app.
export { CertiCameraView } from './CertiCameraView';
export { QRCodeScan } from './QRCodeScan';
export { readCode } from './readCode';
export { RecordVideoView } from './RecordVideoView';
export { WatermarkCameraView } from './WatermarkCameraView';
