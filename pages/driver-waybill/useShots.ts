import { useRef, useState } from 'react';

import { DataModule, type HostEvents } from '@/app/host';
import { keptPhotos, sendPhoto } from '@/app/live';
import { currentUserId } from '@/app/storage';

type Photo = Parameters<typeof sendPhoto>[0];
/** "kept" waits on the phone for a better network; "unkept" is there as long as the camera is open. */
export type Shot = {
  time: string;
  address?: string;
  state: 'sending' | 'sent' | 'kept' | 'unkept';
  fileId?: string;
  photo?: Photo;
};

/** Whether the phone did it; its storage may be full. */
async function isDone(deed: () => unknown) {
  try {
    await deed();
    return true;
  } catch {
    return false;
  }
}

/** The photos of one visit to the camera on their way to the platform, one after the other; none is lost. */
export function useShots() {
  const [shots, setShots] = useState<Shot[]>([]);
  const line = useRef<Promise<unknown>>(Promise.resolve());
  const put = (shot: Shot) => setShots((all) => [...all.filter(({ time }) => time !== shot.time), shot]);

  /** What has arrived is safe, even if the phone cannot cross it off. */
  async function settle(photo: Photo, fileId: string) {
    await isDone(() => DataModule.uploadWaterSuccess(JSON.stringify(photo)));
    const shot: Shot = { time: photo.time, address: photo.address, state: 'sent', fileId };
    put(shot);
    return shot;
  }

  function take(taken: HostEvents['TAKE_WATER_CAMERA']) {
    const { time } = taken;
    const photo = { ...taken, userId: currentUserId() };
    put({ time, state: 'sending' });
    line.current = line.current.then(async () => {
      const fileId = await sendPhoto(photo);
      if (fileId) return settle(photo, fileId);
      const isKept = await isDone(() => DataModule.saveWaterInfo(JSON.stringify(photo)));
      put(isKept ? { time, state: 'kept' } : { time, state: 'unkept', photo });
    });
  }

  /** Sends a kept photo once more; "gone" when the app has done so in the meantime. */
  async function retry({ time, photo: unkept }: Shot) {
    const photo = unkept ?? (await keptPhotos()).find((one) => String(one.time) === String(time));
    if (!photo) return 'gone';
    const fileId = await sendPhoto(photo);
    return fileId && settle(photo, fileId);
  }

  return { shots, take, retry };
}
