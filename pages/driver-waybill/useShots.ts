import { useRef, useState } from 'react';

import { DataModule, type HostEvents } from '@/app/host';
import { keptPhotos, photoLine, sendPhoto, type WaterPhoto } from '@/app/live';
import { useInterval } from '@/app/navigation';
import { currentUserId } from '@/app/storage';

/** "kept" waits on the phone for a better network; "unkept" is there as long as the camera is open. */
export type Shot = {
  /** Two photos can have been taken within the same second. */
  key: number;
  photo: WaterPhoto;
  state: 'sending' | 'sent' | 'kept' | 'unkept';
  fileId?: string;
};

/** A phone may end the app at any time, so a photo is sent from where it is safe, unless the storage is full. */
const keep = (photo: WaterPhoto): Promise<WaterPhoto> =>
  DataModule.saveWaterInfo(JSON.stringify(photo)).catch(() => photo);

/** The photos of one visit to the camera on their way to the platform, one after the other; none is lost. */
export function useShots() {
  const [shots, setShots] = useState<Shot[]>([]);
  const taken = useRef(0);
  const line = useRef<Promise<unknown>>(Promise.resolve());
  // Kept photos that hang have a line of their own, and don't hold up the driver at the gate.
  const [untilNext] = useState(photoLine);

  function put(shot: Shot) {
    const isSame = ({ key }: Shot) => key === shot.key;
    setShots((all) => (all.some(isSame) ? all.map((one) => (isSame(one) ? shot : one)) : [...all, shot]));
    return shot;
  }
  async function send(photo: WaterPhoto, key: number) {
    const fileId = await sendPhoto(photo);
    if (fileId) return put({ key, photo, state: 'sent', fileId });
    return put({ key, photo, state: photo.imageId ? 'kept' : 'unkept' });
  }

  function take(shot: HostEvents['TAKE_WATER_CAMERA']) {
    const photo = { ...shot, time: String(shot.time), userId: currentUserId() };
    const key = ++taken.current;
    put({ key, photo, state: 'sending' });
    const kept = keep(photo);
    line.current = line.current.then(async () => untilNext(send(await kept, key)));
  }

  /** The app sends what is kept as soon as there is a network. */
  async function look() {
    const waiting = await keptPhotos().catch(() => undefined);
    const isWaiting = (photo: WaterPhoto) => waiting?.some(({ imageId }) => imageId === photo.imageId) ?? true;
    for (const { key, photo } of kept) if (!isWaiting(photo)) void send(photo, key);
  }
  const kept = shots.filter(({ state }) => state === 'kept');
  useInterval(look, kept.length ? 3000 : null);

  return { shots, take, retry: ({ key, photo }: Shot) => send(photo, key) };
}
