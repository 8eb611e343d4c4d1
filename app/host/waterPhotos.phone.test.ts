import storage from '@react-native-async-storage/async-storage';
import { Directory, File, Paths } from 'expo-file-system';

import { waterPhotos } from './waterPhotos';

const kept = () => {
  const folder = new Directory(Paths.document, 'water');
  return folder.exists ? folder.list().length : 0;
};

test('a photo is kept beside the one that the camera shows, until it has arrived; a full phone keeps no half of it', async () => {
  const taken = new File(Paths.cache, 'taken.jpg');
  taken.write('a picture');
  const photo = { filePath: taken.uri, carNum: '云A1', address: '昆明', time: '100' };

  const { imageId, filePath } = await waterPhotos.keep(photo);
  expect(await waterPhotos.all()).toEqual([{ ...photo, imageId, filePath }]);
  expect(new File(filePath).textSync()).toBe('a picture');
  expect(taken.exists).toBe(true);

  await waterPhotos.drop([imageId]);
  expect([await waterPhotos.all(), kept()]).toEqual([[], 0]);

  // One that has arrived is gone, even if a full phone cannot write that down.
  const other = await waterPhotos.keep(photo);
  jest.mocked(storage.setItem).mockRejectedValueOnce(new Error('SQLITE_FULL'));
  await expect(waterPhotos.drop([other.imageId])).rejects.toThrow('SQLITE_FULL');
  expect([await waterPhotos.all(), kept()]).toEqual([[], 0]);

  jest.mocked(storage.setItem).mockRejectedValueOnce(new Error('SQLITE_FULL'));
  await expect(waterPhotos.keep(photo)).rejects.toThrow('SQLITE_FULL');
  expect([kept(), taken.exists]).toEqual([0, true]);
});
