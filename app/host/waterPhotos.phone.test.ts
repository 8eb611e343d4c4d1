import storage from '@react-native-async-storage/async-storage';
import { Directory, File, Paths } from 'expo-file-system';

import { waterPhotos } from './waterPhotos';

const kept = () => {
  const folder = new Directory(Paths.document, 'water');
  return folder.exists ? folder.list().length : 0;
};

test('keeps a copy of a photo until it is uploaded', async () => {
  const taken = new File(Paths.cache, 'taken.jpg');
  taken.write('a picture');
  const photo = { filePath: taken.uri, carNum: '云A1', address: '昆明', time: '100' };

  const { imageId, filePath } = await waterPhotos.keep(photo);
  expect(await waterPhotos.all()).toEqual([{ ...photo, imageId, filePath }]);
  expect(new File(filePath).textSync()).toBe('a picture');
  // The camera is still showing the original photo.
  expect(taken.exists).toBe(true);

  await waterPhotos.drop([imageId]);
  expect([await waterPhotos.all(), kept()]).toEqual([[], 0]);

  // An uploaded photo is deleted, even if the phone's storage is too full to save the new list.
  const other = await waterPhotos.keep(photo);
  jest.mocked(storage.setItem).mockRejectedValueOnce(new Error('SQLITE_FULL'));
  await expect(waterPhotos.drop([other.imageId])).rejects.toThrow('SQLITE_FULL');
  expect([await waterPhotos.all(), kept()]).toEqual([[], 0]);

  // If the phone's storage is full, no part of the copy remains.
  jest.mocked(storage.setItem).mockRejectedValueOnce(new Error('SQLITE_FULL'));
  await expect(waterPhotos.keep(photo)).rejects.toThrow('SQLITE_FULL');
  expect([kept(), taken.exists]).toEqual([0, true]);
});
