export { watchOfflinePhotos } from './offlinePhotos';
export { startPush } from './push';
export { watchReturns } from './returns';
export { keptPhotos, sendPhoto, timeOfPhoto } from './waterPhotos';
export { withPushy } from './withPushy';
