import storage from '@react-native-async-storage/async-storage';
import { Directory, File, Paths } from 'expo-file-system';

import { waterPhotos } from './waterPhotos';

const countStoredFiles = () => {
  const folder = new Directory(Paths.document, 'water');
  return folder.exists ? folder.list().length : 0;
};

test('keeps a copy of a photo until it is uploaded', async () => {
  const originalPhoto = new File(Paths.cache, 'taken.jpg');
  originalPhoto.write('a picture');
  const photo = { filePath: originalPhoto.uri, carNum: '云A1', address: '昆明', time: '100' };

  const { imageId, filePath } = await waterPhotos.add(photo);
  expect(await waterPhotos.getAll()).toEqual([{ ...photo, imageId, filePath }]);
  expect(new File(filePath).textSync()).toBe('a picture');
  // The camera is still showing the original photo.
  expect(originalPhoto.exists).toBe(true);

  await waterPhotos.remove([imageId]);
  expect([await waterPhotos.getAll(), countStoredFiles()]).toEqual([[], 0]);

  // An uploaded photo is deleted, even if the phone's storage is too full to save the new list.
  const secondPhoto = await waterPhotos.add(photo);
  jest.mocked(storage.setItem).mockRejectedValueOnce(new Error('SQLITE_FULL'));
  await expect(waterPhotos.remove([secondPhoto.imageId])).rejects.toThrow('SQLITE_FULL');
  expect([await waterPhotos.getAll(), countStoredFiles()]).toEqual([[], 0]);

  // If the phone's storage is full, no part of the copy remains.
  jest.mocked(storage.setItem).mockRejectedValueOnce(new Error('SQLITE_FULL'));
  await expect(waterPhotos.add(photo)).rejects.toThrow('SQLITE_FULL');
  expect([countStoredFiles(), originalPhoto.exists]).toEqual([0, true]);
});
