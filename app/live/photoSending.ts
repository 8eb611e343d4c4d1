import dayjs from 'dayjs';

import { api } from '@/app/api';
import { DataModule, type WaterPhotoRecord } from '@/app/host';
import { apart } from '@/app/navigation';
import { uploadImage } from '@/app/request';
import { currentUserId } from '@/app/storage';

type Photo = Omit<WaterPhotoRecord, 'imageId'>;

/** The time of a photo, which comes in seconds, as the platform writes it. */
export const timeOfPhoto = (seconds: string | number) =>
  dayjs.unix(Number.parseInt(String(seconds), 10)).format('YYYY-MM-DD HH:mm:ss');

const isOwn = ({ userId }: Photo) => userId === currentUserId();

/** The user's watermark photos that wait on the phone; those of others wait for their own users. */
export async function keptPhotos() {
  const json = await new Promise<string>((resolve, reject) =>
    Promise.resolve(DataModule.getAllWater(resolve)).catch(reject),
  );
  return ((JSON.parse(json) as WaterPhotoRecord[] | null) ?? []).filter(isOwn);
}

async function send(photo: Photo) {
  const { filePath, lat, lng, time, address, carNum } = photo;
  try {
    if (!isOwn(photo)) return;
    const file = await uploadImage('upload?dirName=waterImages', filePath);
    // Somebody else may have logged in while the picture was on its way.
    if (!file.success || !isOwn(photo)) return;
    const pictureId = file.data.localId;
    const fields = { lat, lgt: lng, pictureId, uploadTime: timeOfPhoto(time), address, carNo: carNum };
    const picture = await api.supply.addDriverPictureInfo(fields);
    return picture.success ? pictureId : undefined;
  } catch {
    // Without a reply the photo stays on the phone, as after a refusal.
  }
}

/**
 * Uploads a photo and records it; gives its file id, or nothing when any of it failed. It goes on, whatever page the user
 * leaves meanwhile.
 */
export const sendPhoto = (photo: Photo) => apart(() => send(photo));
