import { reaction } from 'mobx';
import { AppState } from 'react-native';

import { config } from '@/app/config';
import { handleNativeEventEmitter } from '@/app/host';
import { detached } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { store } from '@/app/stores';

import { keptPhotos, photoLine, sendPhoto } from './photoSending';

async function sendAll() {
  // Photos belong to a driver, so they wait until one is logged in.
  if (!(await AsyncStorage.getItem(cache.TOKEN_ID))) return;
  const untilNext = photoLine();
  const sendings: Promise<unknown>[] = [];
  for (const photo of await keptPhotos()) {
    const sending = sendPhoto(photo);
    sendings.push(sending);
    await untilNext(sending);
  }
  // Else each new network would have one that hangs sent once more.
  await Promise.all(sendings);
}

/**
 * Sends the watermark photos that wait on the phone as soon as there is a network, when their user logs in, and when he
 * comes back: a phone in the pocket breaks off what is being sent, and keeps its network meanwhile. What fails waits on.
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
      // Whatever goes wrong with one batch, the next one starts afresh.
      await sendAll().catch(() => {});
    }
    busy = false;
  }

  const network = handleNativeEventEmitter('APP_NET_CONNECT', upload);
  const app = AppState.addEventListener('change', (state) => {
    if (state === 'active' && config.host) void upload();
  });
  const login = reaction(
    () => store.userStore.userBaseInfo.userId,
    // They go on when he does not want to wait for his home any longer.
    (userId) => userId && config.host && void detached(upload),
  );
  return () => {
    network.remove();
    app.remove();
    login();
  };
}
