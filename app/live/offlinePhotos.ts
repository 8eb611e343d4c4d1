import { DataModule, handleNativeEventEmitter, within } from '@/app/host';
import { AsyncStorage, cache } from '@/app/storage';

import { keptPhotos, sendPhoto } from './photoSending';

const patience = 300_000;

async function sendAll() {
  // Photos belong to a driver, so they wait until one is logged in.
  if (!(await AsyncStorage.getItem(cache.TOKEN_ID))) return;
  // One after the other: on a poor network many at once would all be too late. Each is crossed off at once, so that an
  // app which is closed meanwhile does not send it twice.
  for (const photo of await keptPhotos()) {
    if (await within(patience, () => sendPhoto(photo)))
      await DataModule.uploadWaterSuccess(JSON.stringify([{ ...photo, status: 'success' }]));
  }
}

/** Sends the watermark photos that were taken without a network as soon as there is one; what fails waits on. */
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
