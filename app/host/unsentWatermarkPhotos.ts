import { createQueue } from './createQueue';
import { photoStore } from './device/photoStore';

/** A watermark photo that is waiting for the network. */
export type WatermarkPhotoRecord = {
  imageId: string;
  /** The user who took the photo. */
  userId?: string;
  filePath: string;
  carNum: string;
  address: string;
  /** When the photo was taken, in Unix seconds. */
  time: string;
  /** Missing if the phone did not know its position. */
  lat?: number;
  lng?: number;
};

/** Runs one change after the other, so that two photos taken quickly are both kept. */
const enqueue = createQueue();

const createId = () => `${Date.now().toString(36)}${Math.random().toString(36).slice(2, 10)}`;

const withFileUrl = (photo: WatermarkPhotoRecord) => ({ ...photo, filePath: photoStore.urlOf(photo.filePath) });

/** Watermark photos that are waiting to be uploaded. Each photo is kept until `remove` is called after its upload. */
export const unsentWatermarkPhotos = {
  add: (photo: Omit<WatermarkPhotoRecord, 'imageId'>) =>
    enqueue(async () => {
      const storedPhotos = await photoStore.read();
      const imageId = createId();
      const filePath = await photoStore.copyPhoto(photo.filePath, imageId);
      const newRecord = { ...photo, time: String(photo.time), imageId, filePath };
      try {
        await photoStore.write([...storedPhotos, newRecord]);
      } catch (error) {
        // Without its record, nobody would ever find the copy.
        photoStore.remove(filePath);
        throw error;
      }
      return withFileUrl(newRecord);
    }),

  getAll: () => enqueue(async () => (await photoStore.read()).map(withFileUrl)),

  remove: (ids: string[]) =>
    enqueue(async () => {
      const storedPhotos = await photoStore.read();
      // Delete the files first: if storage is full, the shorter list may not be saved, but records without a file are
      // ignored.
      storedPhotos
        .filter(({ imageId }) => ids.includes(imageId))
        .forEach(({ filePath }) => photoStore.remove(filePath));
      await photoStore.write(storedPhotos.filter(({ imageId }) => !ids.includes(imageId)));
    }),
};
