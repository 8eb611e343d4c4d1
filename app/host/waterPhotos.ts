import { createQueue } from './createQueue';
import { photoStore } from './device/photoStore';

/** A watermark photo that is waiting for the network. */
export type WaterPhotoRecord = {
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
const afterOthers = createQueue();

const newId = () => `${Date.now().toString(36)}${Math.random().toString(36).slice(2, 10)}`;

const placed = (photo: WaterPhotoRecord) => ({ ...photo, filePath: photoStore.urlOf(photo.filePath) });

/** Watermark photos that are waiting to be uploaded. Each photo is kept until `remove` is called after its upload. */
export const waterPhotos = {
  add: (photo: Omit<WaterPhotoRecord, 'imageId'>) =>
    afterOthers(async () => {
      const others = await photoStore.read();
      const imageId = newId();
      const filePath = await photoStore.copyIn(photo.filePath, imageId);
      const kept = { ...photo, time: String(photo.time), imageId, filePath };
      try {
        await photoStore.write([...others, kept]);
      } catch (error) {
        // Without its record, nobody would ever find the copy.
        photoStore.remove(filePath);
        throw error;
      }
      return placed(kept);
    }),

  getAll: () => afterOthers(async () => (await photoStore.read()).map(placed)),

  remove: (ids: string[]) =>
    afterOthers(async () => {
      const kept = await photoStore.read();
      // Delete the files first: if storage is full, the shorter list may not be saved, but records without a file are
      // ignored.
      kept.filter(({ imageId }) => ids.includes(imageId)).forEach(({ filePath }) => photoStore.remove(filePath));
      await photoStore.write(kept.filter(({ imageId }) => !ids.includes(imageId)));
    }),
};
