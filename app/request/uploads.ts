import axios from 'axios';

import { filePaths } from '@/app/api/tables/file';
import { config } from '@/app/config';
import { filePart, within } from '@/app/host';
import { unlessStopped } from '@/app/navigation';
import { currentUserId } from '@/app/storage';
import { isReply } from '@/app/utils/isReply';

import { givingWay } from './givingWay';
import { needed, type ServerReply } from './reply';

export type Uploaded = { localId: string; localFileName: string };

// Long enough for the slow networks on the road; a connection that is dead has to end some time.
const photoPatience = 180_000;
const filmPatience = 1_800_000;

type Upload = { directory: string; path: string; name: string; userId?: string };

async function post({ directory, path, name, userId }: Upload, signal: AbortSignal) {
  const body = new FormData();
  body.append('file', await filePart(path, name, 'multipart/form-data'));
  // Not by the toolkit's own `fetch`: it refuses a part that only says where the file lies. The content type is left to
  // the phone or browser, since only it knows the border between the parts.
  const { data } = await axios.post<ServerReply<Uploaded>>(`${config.host}${filePaths.upload}${directory}`, body, {
    headers: { 'Current-User-Id': userId ?? currentUserId() ?? '' },
    signal,
    adapter: givingWay,
    validateStatus: null,
  });
  if (!isReply(data)) throw new Error('The file service has not answered');
  return data;
}

const send = (file: Upload, signal: AbortSignal) => needed(post(file, signal));

const upload = (file: Upload, limit = photoPatience) =>
  unlessStopped((stop) =>
    within(limit, (late) => {
      late.addEventListener('abort', () => stop.abort());
      return send(file, stop.signal);
    }),
  );

/** Sends a picture to the file service, into a directory such as "upload?dirName=app". Rejects when it does not arrive. */
export const uploadImage = (directory: string, path: string) => upload({ directory, path, name: 'image.png' });
export const uploadVideo = (directory: string, extension: string | undefined, path: string) =>
  upload({ directory, path, name: `video.${extension ?? 'mp4'}` }, filmPatience);
export const uploadVoice = (directory: string, path: string, userId?: string) =>
  upload({ directory, path, name: 'voice.wav', userId });
