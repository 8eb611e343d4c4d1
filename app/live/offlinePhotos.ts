import { reaction } from 'mobx';
import { AppState } from 'react-native';

import { config } from '@/app/config';
import { handleNativeEventEmitter } from '@/app/host';
import { runDetached } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { store } from '@/app/stores';

import { createUploadLimiter, loadOwnStoredPhotos, sendPhoto } from './photoSending';

async function sendStoredPhotos() {
  // Photos belong to a driver, so they wait until a driver is logged in.
  if (!(await AsyncStorage.getItem(cache.TOKEN_ID))) return;
  const waitForNextSlot = createUploadLimiter();
  const uploads: Promise<unknown>[] = [];
  for (const photo of await loadOwnStoredPhotos()) {
    const upload = sendPhoto(photo);
    uploads.push(upload);
    await waitForNextSlot(upload);
  }
  // Wait for all photos. Otherwise, one that hangs would be sent again each time the network comes back.
  await Promise.all(uploads);
}

/**
 * Sends the watermark photos that are stored on the phone: when the network is back, when their user logs in, and when
 * the user returns to the app.
 */
export function startOfflinePhotoUploads() {
  let isSending = false;
  let needsSending = false;

  async function sendPhotos() {
    needsSending = true;
    if (isSending) return;
    isSending = true;
    while (needsSending) {
      needsSending = false;
      // An error in one batch must not stop the next one.
      await sendStoredPhotos().catch(() => {});
    }
    isSending = false;
  }

  const networkSubscription = handleNativeEventEmitter('APP_NET_CONNECT', sendPhotos);
  // Uploads can fail while the app is in the background. If the phone stays connected, no network event restarts them.
  const appStateSubscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && config.host) void sendPhotos();
  });
  const stopWatchingUser = reaction(
    () => store.userStore.userBaseInfo.userId,
    // The home page may take so long to load that the user cancels the login. The uploads continue even then.
    (userId) => userId && config.host && void runDetached(sendPhotos),
  );
  return () => {
    networkSubscription.remove();
    appStateSubscription.remove();
    stopWatchingUser();
  };
}
