import dayjs from 'dayjs';
import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { DataModule, type HostEvents, type WaterPhotoRecord } from '@/app/host';
import { uploadImage } from '@/app/request';

type Photo = HostEvents['TAKE_WATER_CAMERA'];
/** "kept" waits on the phone for a better network. */
export type Shot = { time: string; state: 'sending' | 'sent' | 'kept'; fileId?: string };

/** The time of a shot, which comes in seconds, as the platform writes it. */
export const timeOf = (seconds: string | number) =>
  dayjs.unix(Number.parseInt(String(seconds), 10)).format('YYYY-MM-DD HH:mm:ss');

/** Uploads a photo and records it; gives its file id, or nothing when any of it failed. */
async function send({ filePath, lat, lng, time, address }: Photo, carNo: string) {
  try {
    const file = await uploadImage('upload?dirName=waterImages', filePath);
    if (!file.success) return;
    const pictureId = file.data.localId;
    const fields = { lat, lgt: lng, pictureId, uploadTime: timeOf(time), address, carNo };
    const picture = await api.supply.addDriverPictureInfo(fields);
    return picture.success ? pictureId : undefined;
  } catch {
    // Without a reply the photo stays on the phone, as after a refusal.
  }
}

export const keptPhotos = () =>
  new Promise<WaterPhotoRecord[]>((resolve) => {
    void DataModule.getAllWater((json) => resolve((JSON.parse(json) as WaterPhotoRecord[] | null) ?? []));
  });

/** The photos of one visit to the camera on their way to the platform, one after the other; none is lost. */
export function useShots() {
  const [shots, setShots] = useState<Shot[]>([]);
  const line = useRef<Promise<unknown>>(Promise.resolve());
  const put = (shot: Shot) => setShots((all) => [...all.filter(({ time }) => time !== shot.time), shot]);

  function take(photo: Photo, carNo: string) {
    const { time } = photo;
    put({ time, state: 'sending' });
    line.current = line.current.then(async () => {
      const fileId = await send(photo, carNo);
      const json = JSON.stringify(photo);
      await (fileId ? DataModule.uploadWaterSuccess(json) : DataModule.saveWaterInfo(json));
      put(fileId ? { time, state: 'sent', fileId } : { time, state: 'kept' });
    });
  }

  /** Sends a kept photo once more; "gone" when the app has done so in the meantime. */
  async function retry({ time }: Shot) {
    const photo = (await keptPhotos()).find((one) => String(one.time) === String(time));
    if (!photo) return 'gone';
    const fileId = await send(photo, photo.carNum);
    if (!fileId) return;
    await DataModule.uploadWaterSuccess(JSON.stringify(photo));
    const shot: Shot = { time, state: 'sent', fileId };
    put(shot);
    return shot;
  }

  return { shots, take, retry };
}
