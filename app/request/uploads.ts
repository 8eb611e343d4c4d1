import { config } from '@/app/config';
import { filePart } from '@/app/host';
import { AsyncStorage, cache } from '@/app/storage';

import type { ServerReply } from './reply';

export type Uploaded = { localId: string; localFileName: string };

async function upload(directory: string, path: string, name: string, userId?: string): Promise<ServerReply<Uploaded>> {
  const user = userId ?? (await AsyncStorage.getItem<{ userId?: string }>(cache.USER_INFO))?.userId;
  const body = new FormData();
  body.append('file', (await filePart(path, name, 'multipart/form-data')) as Blob);
  // The platform's own fetch names the content type itself, since only it knows the border between the parts.
  const reply = await fetch(`${config.host}filereso-api/oss/file/${directory}`, {
    method: 'POST',
    headers: { 'Current-User-Id': user ?? '' },
    body,
  });
  return reply.json();
}

/** Sends a picture to the file service, into a directory such as "upload?dirName=app". Rejects when it does not arrive. */
export const uploadImage = (directory: string, path: string) => upload(directory, path, 'image.png');
export const uploadVideo = (directory: string, extension: string | undefined, path: string) =>
  upload(directory, path, `video.${extension ?? 'mp4'}`);
export const uploadVoice = (directory: string, path: string, userId?: string) =>
  upload(directory, path, 'voice.wav', userId);
