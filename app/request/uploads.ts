import { filePaths } from '@/app/api/tables/file';
import { config } from '@/app/config';
import { filePart, within } from '@/app/host';
import { currentUserId } from '@/app/storage';

import { needed } from './reply';

export type Uploaded = { localId: string; localFileName: string };

// Long enough for the slow networks on the road; a connection that is dead has to end some time.
const photoPatience = 180_000;
const filmPatience = 1_800_000;

type Upload = { directory: string; path: string; name: string; userId?: string };

async function send({ directory, path, name, userId }: Upload, signal: AbortSignal) {
  const body = new FormData();
  body.append('file', (await filePart(path, name, 'multipart/form-data')) as Blob);
  // The platform's own fetch names the content type itself, since only it knows the border between the parts.
  const reply = await fetch(`${config.host}${filePaths.upload}${directory}`, {
    method: 'POST',
    headers: { 'Current-User-Id': userId ?? currentUserId() ?? '' },
    body,
    signal,
  });
  return needed<Uploaded>(reply.json());
}

const upload = (file: Upload, limit = photoPatience) => within(limit, (signal) => send(file, signal));

/** Sends a picture to the file service, into a directory such as "upload?dirName=app". Rejects when it does not arrive. */
export const uploadImage = (directory: string, path: string) => upload({ directory, path, name: 'image.png' });
export const uploadVideo = (directory: string, extension: string | undefined, path: string) =>
  upload({ directory, path, name: `video.${extension ?? 'mp4'}` }, filmPatience);
export const uploadVoice = (directory: string, path: string, userId?: string) =>
  upload({ directory, path, name: 'voice.wav', userId });
