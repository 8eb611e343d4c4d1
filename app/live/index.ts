export { startOfflinePhotoUploads } from './offlinePhotos';
export { startPushAfterConsent } from './push';
export { startDataReloads } from './appResume';
export {
  createUploadLimiter,
  formatPhotoTime,
  loadOwnStoredPhotos,
  sendPhoto,
  type WatermarkPhoto,
} from './photoSending';
export { withPushy } from './withPushy';
