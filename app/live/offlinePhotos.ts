import dayjs from 'dayjs';

import { api } from '@/app/api';
import { DataModule, handleNativeEventEmitter, type WaterPhotoRecord } from '@/app/host';
import { uploadImage } from '@/app/request';
import { AsyncStorage, cache } from '@/app/storage';

const keptPhotos = () =>
  new Promise<string>((resolve, reject) => Promise.resolve(DataModule.getAllWater(resolve)).catch(reject));

async function send({ filePath, lat, lng, time, address, carNum }: WaterPhotoRecord) {
  const file = await uploadImage('upload?dirName=waterImages', filePath);
  if (!file.success) return false;
  const picture = await api.supply.addDriverPictureInfo({
    lat,
    lgt: lng,
    pictureId: file.data.localId,
    uploadTime: dayjs.unix(Number(time)).format('YYYY-MM-DD HH:mm:ss'),
    address,
    carNo: carNum,
  });
  return picture.success;
}

async function sendAll() {
  // Photos belong to a driver, so they wait until one is logged in.
  if (!(await AsyncStorage.getItem(cache.TOKEN_ID))) return;
  const photos = JSON.parse(await keptPhotos()) as WaterPhotoRecord[];
  // One after the other: on a poor network many at once would all be too late. Each is crossed off at once, so that an
  // app which is closed meanwhile does not send it twice.
  for (const photo of photos) {
    const arrived = await send(photo).catch(() => false);
    if (arrived) await DataModule.uploadWaterSuccess(JSON.stringify([{ ...photo, status: 'success' }]));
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
