import dayjs from 'dayjs';

import { api } from '@/app/api';
import { DataModule, type WaterPhotoRecord, withTimeout } from '@/app/host';
import { runDetached } from '@/app/navigation';
import { uploadImage } from '@/app/request';
import { currentUserId } from '@/app/storage';

/** A photo that the phone could not store has no `imageId`. */
export type WaterPhoto = Omit<WaterPhotoRecord, 'imageId'> & { imageId?: string };

/** Converts a photo's time from Unix seconds to the format that the platform expects. */
export const formatPhotoTime = (seconds: string | number) =>
  dayjs.unix(Number.parseInt(String(seconds), 10)).format('YYYY-MM-DD HH:mm:ss');

const isOwn = ({ userId }: WaterPhoto) => userId === currentUserId();

/**
 * Returns the user's watermark photos that are stored on the phone. Photos of other users wait until those users log
 * in.
 */
export async function loadStoredPhotos() {
  const json = await new Promise<string>((resolve, reject) =>
    Promise.resolve(DataModule.getAllWater(resolve)).catch(reject),
  );
  return ((JSON.parse(json) as WaterPhotoRecord[] | null) ?? []).filter(isOwn);
}

/**
 * Path on the phone → id of the uploaded file. If the platform refuses the photo's record, only the record is sent
 * again.
 */
const files = new Map<string, string>();

async function fileOf({ filePath }: WaterPhoto) {
  const known = files.get(filePath);
  if (known) return known;
  const file = await uploadImage('upload?dirName=waterImages', filePath);
  if (!file.success) return;
  files.set(filePath, file.data.localId);
  return file.data.localId;
}

async function send(photo: WaterPhoto) {
  if (!isOwn(photo)) return;
  const pictureId = await fileOf(photo);
  // Another user may have logged in during the upload.
  if (!pictureId || !isOwn(photo)) return;
  const { lat, lng, time, address, carNum } = photo;
  const fields = { lat, lgt: lng, pictureId, uploadTime: formatPhotoTime(time), address, carNo: carNum };
  const picture = await api.supply.addDriverPictureInfo(fields);
  if (!picture.success) return;
  // The photo is safe on the platform, even if the phone fails to remove it from its list.
  const sent = JSON.stringify([{ ...photo, status: 'success' }]);
  await DataModule.uploadWaterSuccess(sent).catch(() => {});
  return pictureId;
}

/**
 * Limits parallel uploads of photos, because on a poor network many uploads at once would all take too long. Use the
 * returned function for each upload: `await untilNext(sendPhoto(photo))` waits until the next upload may start.
 */
export function createUploadQueue() {
  const underWay = new Set<Promise<unknown>>();
  return async function untilNext(sending: Promise<unknown>) {
    const ended = sending.finally(() => underWay.delete(ended));
    underWay.add(ended);
    // If this upload hangs, the next one starts after 15 seconds.
    await withTimeout(15_000, () => ended).catch(() => {});
    // Never run more than two uploads at once.
    if (underWay.size > 1) await Promise.race(underWay);
  };
}

/** Uploads that are in progress or have succeeded, by path. */
const sendings = new Map<string, Promise<string | undefined>>();

/**
 * Sends a photo to the platform, and then removes it from the phone. Resolves with the file id, or with undefined if
 * the photo could not be sent. Several calls for the same photo share one upload.
 */
export function sendPhoto(photo: WaterPhoto): Promise<string | undefined> {
  const { filePath } = photo;
  const present = sendings.get(filePath);
  // The upload in progress may have lost its connection, and the phone may be online again by now. So if that upload
  // fails, try once more.
  if (present) return present.then((fileId) => fileId ?? sendPhoto(photo));
  // The upload continues even if the user leaves the page.
  const sending = runDetached(() => send(photo))
    .catch(() => undefined)
    .then((fileId) => {
      if (!fileId) sendings.delete(filePath);
      return fileId;
    });
  sendings.set(filePath, sending);
  return sending;
}
