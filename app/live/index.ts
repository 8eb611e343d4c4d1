export { startOfflinePhotoUploads } from './offlinePhotos';
export { startPush } from './push';
export { watchAppResume } from './appResume';
export { createUploadQueue, formatPhotoTime, loadStoredPhotos, sendPhoto, type WaterPhoto } from './photoSending';
export { withPushy } from './withPushy';
