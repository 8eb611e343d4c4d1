import axios from 'axios';

import { filePaths } from '@/app/api/tables/file';
import { config } from '@/app/config';
import { filePart } from '@/app/host';
import { runCancellable } from '@/app/navigation';
import { currentUserId } from '@/app/storage';
import { convertTypesByName } from '@/app/utils/convertTypesByName';
import { hasSucceeded, isPlatformReply } from '@/app/utils/isPlatformReply';

import { priorityAdapter } from './priorityAdapter';
import { requireData, type ServerReply } from './reply';

export type UploadedFile = { localId: string; localFileName: string };

// Long enough for slow networks on the road, but an upload must eventually fail if the connection is dead.
const photoPatience = 180_000;
const filmPatience = 1_800_000;

type Upload = { directory: string; path: string; name: string; userId?: string };

async function post({ directory, path, name, userId }: Upload, signal: AbortSignal) {
  const body = new FormData();
  body.append('file', await filePart(path, name, 'multipart/form-data'));
  // Use axios, because Expo's own `fetch` rejects form parts that contain only the path of a file.
  const { data } = await axios.post<ServerReply<UploadedFile>>(`${config.host}${filePaths.upload}${directory}`, body, {
    // Don't set the content type: only the phone or browser knows the boundary between the parts.
    headers: { 'Current-User-Id': userId ?? currentUserId() ?? '' },
    signal,
    adapter: priorityAdapter,
    validateStatus: null,
  });
  if (!isPlatformReply(data)) throw new Error('The file service has not answered');
  convertTypesByName(data);
  data.success = hasSucceeded(data);
  return data;
}

const send = (file: Upload, signal: AbortSignal) => requireData(post(file, signal));

/** The number of uploads in progress. */
let underWay = 0;

/** Parallel uploads share the connection, so only part of the elapsed time counts towards each upload's time limit. */
async function upload(file: Upload, limit = photoPatience) {
  let left = limit;
  let before = performance.now();
  let timer: ReturnType<typeof setInterval> | undefined;
  underWay++;
  try {
    return await runCancellable((stop) => {
      const tooLate = new Promise<never>((_, reject) => {
        timer = setInterval(() => {
          const now = performance.now();
          left -= (now - before) / underWay;
          before = now;
          if (left > 0) return;
          stop.abort();
          reject(new Error('The file service has not answered in time'));
        }, 5000);
      });
      return Promise.race([send(file, stop.signal), tooLate]);
    });
  } finally {
    clearInterval(timer);
    underWay--;
  }
}

/**
 * Uploads a picture to the file service. `directory` is the end of the request's URL, such as "upload?dirName=app" for
 * the directory "app". Rejects if no reply arrives.
 */
export const uploadImage = (directory: string, path: string) => upload({ directory, path, name: 'image.png' });
export const uploadVideo = (directory: string, extension: string | undefined, path: string) =>
  upload({ directory, path, name: `video.${extension ?? 'mp4'}` }, filmPatience);
export const uploadVoice = (directory: string, path: string, userId?: string) =>
  upload({ directory, path, name: 'voice.wav', userId });
