export { watchOfflinePhotos } from './offlinePhotos';
export { startPush } from './push';
export { watchAppResume } from './appResume';
export { keptPhotos, photoLine, sendPhoto, timeOfPhoto, type WaterPhoto } from './photoSending';
export { withPushy } from './withPushy';
