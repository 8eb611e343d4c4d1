import { handleNativeEventEmitter } from '@/app/host';
import { AsyncStorage, cache } from '@/app/storage';

import { keptPhotos, sendPhoto } from './photoSending';

async function sendAll() {
  // Photos belong to a driver, so they wait until one is logged in.
  if (!(await AsyncStorage.getItem(cache.TOKEN_ID))) return;
  // One after the other: on a poor network many at once would all be too late.
  for (const photo of await keptPhotos()) await sendPhoto(photo);
}

/** Sends the watermark photos that wait on the phone as soon as there is a network; what fails waits on. */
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

  const subscription = handleNativeEventEmitter('APP_NET_CONNECT', upload);
  return () => subscription.remove();
}
