export { watchOfflinePhotos } from './offlinePhotos';
export { startPush } from './push';
export { watchReturns } from './returns';
export { withPushy } from './withPushy';
