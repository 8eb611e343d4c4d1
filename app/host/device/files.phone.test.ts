import { applicationId } from 'expo-application';
import { Directory, File, Paths } from 'expo-file-system';

import { files } from './files';

test('a start clears away what was photographed long ago, for the app and for its web pages', async () => {
  const ofPages = new Directory(`file:///storage/emulated/0/Android/data/${applicationId}/files`);
  ofPages.create({ intermediates: true });
  const photos = [new File(Paths.cache, 'a.jpg'), new File(ofPages, 'image-1.jpg')];
  for (const photo of photos) photo.write('a picture');
  await files.tidy();
  expect(photos.filter(({ exists }) => exists)).toEqual([]);
});
