/*
 * Tests the cleanup of photos left in the app's folders, first directly through `files`, then
 * through `DataModule` after a simulated interruption at the camera. The second test runs the
 * recovery twice: saving fails at first and then succeeds, and the photo may disappear only in the
 * successful run.
 */
import storage from '@react-native-async-storage/async-storage';
import { applicationId } from 'expo-application';
import { Directory, File, Paths } from 'expo-file-system';

import { DataModule } from '../modules/DataModule';
import { WindowModule } from '../modules/WindowModule';

import { album } from './album';
import { files } from './files';

test('at startup, deletes old photos, including those that were taken for a web page in the app', async () => {
  const webViewPhotoFolder = new Directory(`file:///storage/emulated/0/Android/data/${applicationId}/files`);
  webViewPhotoFolder.create({ intermediates: true });
  const photos = [new File(Paths.cache, 'a.jpg'), new File(webViewPhotoFolder, 'image-1.jpg')];
  for (const photo of photos) photo.write('a picture');
  await files.deleteOldFiles();
  expect(photos.filter(({ exists }) => exists)).toEqual([]);
});

test('if the system killed the app while the camera was open, deletes the photo only after saving it to the photo library', async () => {
  const [photo, video] = ['ImagePicker/taken.jpeg', 'Camera/film.mp4'].map((name) => new File(Paths.cache, name));
  for (const file of [photo, video]) {
    file.create({ intermediates: true });
    file.write('a photo');
  }
  await storage.setItem('host.atCamera', '1');
  // Answers each window at once with 1, so that the recovery doesn't wait for a tap.
  jest.spyOn(WindowModule, 'showWindow').mockImplementation((_, onPress) => onPress?.(1));
  const save = jest.spyOn(album, 'save').mockRejectedValueOnce(new Error('保存失败'));
  await expect(DataModule.recoverPhotosAndCleanUp()).rejects.toThrow();
  // The photo could not be saved, so it is still in the cache. The old video was deleted first, to make room.
  expect([photo.exists, video.exists]).toEqual([true, false]);

  // Records whether the photo still exists during each save. The expected `[true]` also means that
  // the second run saves exactly once.
  const photoExistedOnSave: boolean[] = [];
  save.mockImplementation(async () => void photoExistedOnSave.push(photo.exists));
  await DataModule.recoverPhotosAndCleanUp();
  expect([photoExistedOnSave, photo.exists]).toEqual([[true], false]);
});
