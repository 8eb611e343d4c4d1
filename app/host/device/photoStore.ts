import storage from '@react-native-async-storage/async-storage';
import { Directory, File, Paths } from 'expo-file-system';

import type { WatermarkPhotoRecord } from '../unsentWatermarkPhotos';

const storageKey = 'host.waterPhotos';
const getFolder = () => new Directory(Paths.document, 'water');

/**
 * Stores watermark photos in a folder that the phone does not clear. The records contain only file names, because iOS
 * moves the folder with each update of the app.
 */
export const photoStore = {
  /** Returns the records whose files still exist. */
  async read(): Promise<WatermarkPhotoRecord[]> {
    const records = JSON.parse((await storage.getItem(storageKey)) ?? '[]') as WatermarkPhotoRecord[];
    return records.filter(({ filePath }) => new File(getFolder(), filePath).exists);
  },
  write: (photos: WatermarkPhotoRecord[]) => storage.setItem(storageKey, JSON.stringify(photos)),

  /**
   * Copies a picture into the folder instead of moving it, because the camera is still showing the original. Returns
   * the file name for the record.
   */
  async copyPhoto(path: string, imageId: string) {
    const name = `${imageId}.jpg`;
    getFolder().create({ intermediates: true, idempotent: true });
    try {
      await new File(path).copy(new File(getFolder(), name));
    } catch (error) {
      // If the phone has run out of storage, part of the file may already have been written.
      photoStore.remove(name);
      throw error;
    }
    return name;
  },
  urlOf: (name: string) => new File(getFolder(), name).uri,
  remove(name: string) {
    const file = new File(getFolder(), name);
    if (file.exists) file.delete();
  },
};
