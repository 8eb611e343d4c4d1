import storage from '@react-native-async-storage/async-storage';
import { Directory, File, Paths } from 'expo-file-system';

import { unsentWatermarkPhotos } from './unsentWatermarkPhotos';

const countStoredFiles = () => {
  const folder = new Directory(Paths.document, 'water');
  return folder.exists ? folder.list().length : 0;
};

test('keeps a copy of a photo until it is uploaded', async () => {
  const originalPhoto = new File(Paths.cache, 'taken.jpg');
  originalPhoto.write('a picture');
  const photo = { filePath: originalPhoto.uri, carNum: '云A1', address: '昆明', time: '100' };

  const { imageId, filePath } = await unsentWatermarkPhotos.add(photo);
  expect(await unsentWatermarkPhotos.getAll()).toEqual([{ ...photo, imageId, filePath }]);
  expect(new File(filePath).textSync()).toBe('a picture');
  // The camera is still showing the original photo.
  expect(originalPhoto.exists).toBe(true);

  await unsentWatermarkPhotos.remove([imageId]);
  expect([await unsentWatermarkPhotos.getAll(), countStoredFiles()]).toEqual([[], 0]);

  // An uploaded photo is deleted, even if the phone's storage is too full to save the new list.
  const secondPhoto = await unsentWatermarkPhotos.add(photo);
  jest.mocked(storage.setItem).mockRejectedValueOnce(new Error('SQLITE_FULL'));
  await expect(unsentWatermarkPhotos.remove([secondPhoto.imageId])).rejects.toThrow('SQLITE_FULL');
  expect([await unsentWatermarkPhotos.getAll(), countStoredFiles()]).toEqual([[], 0]);

  // If the phone's storage is full, no part of the copy remains.
  jest.mocked(storage.setItem).mockRejectedValueOnce(new Error('SQLITE_FULL'));
  await expect(unsentWatermarkPhotos.add(photo)).rejects.toThrow('SQLITE_FULL');
  expect([countStoredFiles(), originalPhoto.exists]).toEqual([0, true]);
});
