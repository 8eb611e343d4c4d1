import { useRef, useState } from 'react';

import { DataModule, type HostEvents } from '@/app/host';
import { keptPhotos, sendPhoto } from '@/app/live';
import { currentUserId } from '@/app/storage';

/** "kept" waits on the phone for a better network. */
export type Shot = { time: string; state: 'sending' | 'sent' | 'kept'; fileId?: string };

/** The photos of one visit to the camera on their way to the platform, one after the other; none is lost. */
export function useShots() {
  const [shots, setShots] = useState<Shot[]>([]);
  const line = useRef<Promise<unknown>>(Promise.resolve());
  const put = (shot: Shot) => setShots((all) => [...all.filter(({ time }) => time !== shot.time), shot]);

  function take(taken: HostEvents['TAKE_WATER_CAMERA'], carNum: string) {
    const { time } = taken;
    const photo = { ...taken, carNum, userId: currentUserId() };
    put({ time, state: 'sending' });
    line.current = line.current.then(async () => {
      const fileId = await sendPhoto(photo);
      const json = JSON.stringify(photo);
      await (fileId ? DataModule.uploadWaterSuccess(json) : DataModule.saveWaterInfo(json));
      put(fileId ? { time, state: 'sent', fileId } : { time, state: 'kept' });
    });
  }

  /** Sends a kept photo once more; "gone" when the app has done so in the meantime. */
  async function retry({ time }: Shot) {
    const photo = (await keptPhotos()).find((one) => String(one.time) === String(time));
    if (!photo) return 'gone';
    const fileId = await sendPhoto(photo);
    if (!fileId) return;
    await DataModule.uploadWaterSuccess(JSON.stringify(photo));
    const shot: Shot = { time, state: 'sent', fileId };
    put(shot);
    return shot;
  }

  return { shots, take, retry };
}
