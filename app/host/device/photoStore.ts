import storage from '@react-native-async-storage/async-storage';
import { Directory, File, Paths } from 'expo-file-system';

import type { WaterPhotoRecord } from '../waterPhotos';

const entry = 'host.waterPhotos';
const folder = () => new Directory(Paths.document, 'water');

/**
 * Kept photos lie in a folder that the phone does not clear. A record names the file alone, since iOS moves the folder
 * with each update of the app.
 */
export const photoStore = {
  /** Records whose files are there. */
  async read(): Promise<WaterPhotoRecord[]> {
    const records = JSON.parse((await storage.getItem(entry)) ?? '[]') as WaterPhotoRecord[];
    return records.filter(({ filePath }) => new File(folder(), filePath).exists);
  },
  write: (photos: WaterPhotoRecord[]) => storage.setItem(entry, JSON.stringify(photos)),

  /** Copies a picture in, for the camera still shows it, and gives what a record has to remember. */
  async takeIn(path: string, imageId: string) {
    const name = `${imageId}.jpg`;
    folder().create({ intermediates: true, idempotent: true });
    try {
      await new File(path).copy(new File(folder(), name));
    } catch (error) {
      // A full storage may have taken a part of it.
      photoStore.remove(name);
      throw error;
    }
    return name;
  },
  addressOf: (name: string) => new File(folder(), name).uri,
  remove(name: string) {
    const file = new File(folder(), name);
    if (file.exists) file.delete();
  },
};
