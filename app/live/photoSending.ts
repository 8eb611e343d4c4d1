import dayjs from 'dayjs';

import { api } from '@/app/api';
import { DataModule, type WaterPhotoRecord, withTimeout } from '@/app/host';
import { detached } from '@/app/navigation';
import { uploadImage } from '@/app/request';
import { currentUserId } from '@/app/storage';

/** A photo that the phone could not keep has no id there. */
export type WaterPhoto = Omit<WaterPhotoRecord, 'imageId'> & { imageId?: string };

/** The time of a photo, which comes in seconds, as the platform writes it. */
export const timeOfPhoto = (seconds: string | number) =>
  dayjs.unix(Number.parseInt(String(seconds), 10)).format('YYYY-MM-DD HH:mm:ss');

const isOwn = ({ userId }: WaterPhoto) => userId === currentUserId();

/** The user's watermark photos that wait on the phone; those of others wait for their own users. */
export async function keptPhotos() {
  const json = await new Promise<string>((resolve, reject) =>
    Promise.resolve(DataModule.getAllWater(resolve)).catch(reject),
  );
  return ((JSON.parse(json) as WaterPhotoRecord[] | null) ?? []).filter(isOwn);
}

/** Files that the platform has, by where they lie on the phone: when it refuses the record, that alone is sent again. */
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
  // Somebody else may have logged in while the picture was on its way.
  if (!pictureId || !isOwn(photo)) return;
  const { lat, lng, time, address, carNum } = photo;
  const fields = { lat, lgt: lng, pictureId, uploadTime: timeOfPhoto(time), address, carNo: carNum };
  const picture = await api.supply.addDriverPictureInfo(fields);
  if (!picture.success) return;
  // What has arrived is safe, even if the phone cannot cross it off.
  const sent = JSON.stringify([{ ...photo, status: 'success' }]);
  await DataModule.uploadWaterSuccess(sent).catch(() => {});
  return pictureId;
}

/**
 * A line of photos, which go one after the other; after 15 seconds the next one goes beside one that hangs. Never more than
 * two: on a poor network many at once would all be too late. Whoever sends several gives each of them here, and waits.
 */
export function photoLine() {
  const underWay = new Set<Promise<unknown>>();
  return async function untilNext(sending: Promise<unknown>) {
    const ended = sending.finally(() => underWay.delete(ended));
    underWay.add(ended);
    await withTimeout(15_000, () => ended).catch(() => {});
    if (underWay.size > 1) await Promise.race(underWay);
  };
}

/** Those on their way, and those that have arrived. */
const sendings = new Map<string, Promise<string | undefined>>();

/**
 * Uploads a photo, records it and crosses it off on the phone; gives its file id, or nothing when any of it failed: then it
 * waits on the phone. It goes on, whatever page the user leaves meanwhile, and happens once, whoever else wants it sent.
 */
export function sendPhoto(photo: WaterPhoto): Promise<string | undefined> {
  const { filePath } = photo;
  const present = sendings.get(filePath);
  // What was under way may have lost its network since: whoever wants it sent knows of a new one.
  if (present) return present.then((fileId) => fileId ?? sendPhoto(photo));
  const sending = detached(() => send(photo))
    .catch(() => undefined)
    .then((fileId) => {
      if (!fileId) sendings.delete(filePath);
      return fileId;
    });
  sendings.set(filePath, sending);
  return sending;
}
