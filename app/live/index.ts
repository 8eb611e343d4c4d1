export { startOfflinePhotoUploads } from './offlinePhotos';
export { startPush } from './push';
export { reloadOnAppResume } from './appResume';
export { createUploadQueue, formatPhotoTime, loadStoredPhotos, sendPhoto, type WaterPhoto } from './photoSending';
export { withPushy } from './withPushy';
