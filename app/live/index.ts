export { startOfflinePhotoUploads } from './offlinePhotos';
export { startPushAfterConsent } from './push';
export { reloadOnAppResume } from './appResume';
export {
  createUploadLimiter,
  formatPhotoTime,
  loadOwnStoredPhotos,
  sendPhoto,
  type WatermarkPhoto,
} from './photoSending';
export { withPushy } from './withPushy';
