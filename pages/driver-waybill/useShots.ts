import { useRef, useState } from 'react';

import { DataModule, type HostEvents } from '@/app/host';
import { createUploadLimiter, loadOwnStoredPhotos, sendPhoto, type WatermarkPhoto } from '@/app/live';
import { useInterval } from '@/app/navigation';
import { getCurrentUserId } from '@/app/storage';

/**
 * "saved" = saved on the phone until the network is better. "unsaved" = could not be saved, and exists only while the
 * camera is open.
 */
export type Shot = {
  /** Identifies the photo, because two can be taken within the same second. */
  key: number;
  photo: WatermarkPhoto;
  state: 'sending' | 'sent' | 'saved' | 'unsaved';
  fileId?: string;
};

/**
 * Saves a photo on the phone before it is sent, because the phone may kill the app at any time. If the storage is full,
 * the photo is sent unsaved.
 */
const savePhoto = (photo: WatermarkPhoto): Promise<WatermarkPhoto> =>
  DataModule.saveWaterInfo(JSON.stringify(photo)).catch(() => photo);

/**
 * Uploads the photos that the user takes while the camera is open, one after the other, and makes sure that none is
 * lost.
 */
export function useShots() {
  const [shots, setShots] = useState<Shot[]>([]);
  const lastKeyRef = useRef(0);
  const queueRef = useRef<Promise<unknown>>(Promise.resolve());
  // New photos have their own upload limiter, because the upload of photos that were saved earlier may hang.
  const [waitForNextSlot] = useState(createUploadLimiter);

  function setShot(shot: Shot) {
    const isSameShot = ({ key }: Shot) => key === shot.key;
    setShots((previous) =>
      previous.some(isSameShot) ? previous.map((other) => (isSameShot(other) ? shot : other)) : [...previous, shot],
    );
    return shot;
  }
  async function send(photo: WatermarkPhoto, key: number) {
    const fileId = await sendPhoto(photo);
    if (fileId) return setShot({ key, photo, state: 'sent', fileId });
    return setShot({ key, photo, state: photo.imageId ? 'saved' : 'unsaved' });
  }

  function addShot(newPhoto: HostEvents['TAKE_WATER_CAMERA']) {
    const photo = { ...newPhoto, time: String(newPhoto.time), userId: getCurrentUserId() };
    const key = ++lastKeyRef.current;
    setShot({ key, photo, state: 'sending' });
    const savePromise = savePhoto(photo);
    queueRef.current = queueRef.current.then(async () => waitForNextSlot(send(await savePromise, key)));
  }

  /**
   * Finds out which photos have been uploaded, and updates their state. The app uploads photos in the background as
   * soon as there is a network.
   */
  async function updateUploadedShots() {
    const storedPhotos = await loadOwnStoredPhotos().catch(() => undefined);
    const isStored = (photo: WatermarkPhoto) => storedPhotos?.some(({ imageId }) => imageId === photo.imageId) ?? true;
    for (const { key, photo } of savedShots) if (!isStored(photo)) void send(photo, key);
  }
  const savedShots = shots.filter(({ state }) => state === 'saved');
  useInterval(updateUploadedShots, savedShots.length ? 3000 : null);

  return { shots, addShot, retry: ({ key, photo }: Shot) => send(photo, key) };
}
