import { reaction } from 'mobx';
import { AppState } from 'react-native';

import { config } from '@/app/config';
import { handleNativeEventEmitter } from '@/app/host';
import { runDetached } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { store } from '@/app/stores';

import { createUploadQueue, loadStoredPhotos, sendPhoto } from './photoSending';

async function sendAll() {
  // Photos belong to a driver, so they wait until a driver is logged in.
  if (!(await AsyncStorage.getItem(cache.TOKEN_ID))) return;
  const untilNext = createUploadQueue();
  const sendings: Promise<unknown>[] = [];
  for (const photo of await loadStoredPhotos()) {
    const sending = sendPhoto(photo);
    sendings.push(sending);
    await untilNext(sending);
  }
  // Wait for all photos. Otherwise, one that hangs would be sent again each time the network comes back.
  await Promise.all(sendings);
}

/**
 * Sends the watermark photos that are stored on the phone: when the network is back, when their user logs in, and when
 * the user returns to the app.
 */
export function watchOfflinePhotos() {
  let busy = false;
  let again = false;

  async function upload() {
    again = true;
    if (busy) return;
    busy = true;
    while (again) {
      again = false;
      // An error in one batch must not stop the next one.
      await sendAll().catch(() => {});
    }
    busy = false;
  }

  const network = handleNativeEventEmitter('APP_NET_CONNECT', upload);
  // Uploads can fail while the app is in the background. If the phone stays connected, no network event restarts them.
  const app = AppState.addEventListener('change', (state) => {
    if (state === 'active' && config.host) void upload();
  });
  const login = reaction(
    () => store.userStore.userBaseInfo.userId,
    // The home page may take so long to load that the user cancels the login. The uploads continue even then.
    (userId) => userId && config.host && void runDetached(upload),
  );
  return () => {
    network.remove();
    app.remove();
    login();
  };
}
