export { watchOfflinePhotos } from './offlinePhotos';
export { startPush } from './push';
export { watchReturns } from './returns';
export { keptPhotos, photoLine, sendPhoto, timeOfPhoto, type WaterPhoto } from './photoSending';
export { withPushy } from './withPushy';
