import axios from 'axios';

import { fileServicePaths } from '@/app/api/tables/file';
import { config } from '@/app/config';
import { filePart } from '@/app/host';
import { runCancellable } from '@/app/navigation';
import { getCurrentUserId } from '@/app/storage';
import { convertTypesByName } from '@/app/utils/convertTypesByName';
import { completeReply, describeForeignResponse, isPlatformReply } from '@/app/utils/isPlatformReply';
import { requireData, type ServerReply } from '@/app/utils/reply';

import { logFailure } from './client';
import { priorityAdapter } from './priorityAdapter';

export type UploadedFile = { localId: string; localFileName: string };

// Long enough for slow networks on the road, but an upload must eventually fail if the connection is dead.
const defaultTimeoutMs = 180_000;
const videoTimeoutMs = 1_800_000;

type FileUpload = { uploadPath: string; filePath: string; name: string; userId?: string };

const urlOf = ({ uploadPath }: FileUpload) => `${config.host}${fileServicePaths.upload}${uploadPath}`;

async function postFile(file: FileUpload, signal: AbortSignal) {
  const { filePath, name, userId } = file;
  const body = new FormData();
  body.append('file', await filePart(filePath, name, 'multipart/form-data'));
  // Use axios, because Expo's own `fetch` rejects form parts that contain only the path of a file.
  const response = await axios.post<ServerReply<UploadedFile>>(urlOf(file), body, {
    // Don't set the content type: only the phone or browser knows the boundary between the parts.
    headers: { 'Current-User-Id': userId ?? getCurrentUserId() ?? '' },
    signal,
    adapter: priorityAdapter,
    validateStatus: null,
  });
  const { data } = response;
  if (!isPlatformReply(data)) throw new Error(describeForeignResponse(response));
  convertTypesByName(data);
  completeReply(data);
  return data;
}

const sendFile = (file: FileUpload, signal: AbortSignal) => requireData(postFile(file, signal));

/** The number of uploads in progress. */
let activeUploadCount = 0;

/** Parallel uploads share the connection, so only part of the elapsed time counts towards each upload's time limit. */
async function upload(file: FileUpload, timeoutMs = defaultTimeoutMs) {
  let remainingMs = timeoutMs;
  let lastCheckAt = performance.now();
  let timer: ReturnType<typeof setInterval> | undefined;
  activeUploadCount++;
  try {
    return await runCancellable((controller) => {
      const timeout = new Promise<never>((_, reject) => {
        timer = setInterval(() => {
          const currentTime = performance.now();
          remainingMs -= (currentTime - lastCheckAt) / activeUploadCount;
          lastCheckAt = currentTime;
          if (remainingMs > 0) return;
          controller.abort();
          reject(new Error('The file service did not reply in time'));
        }, 5000);
      });
      return Promise.race([sendFile(file, controller.signal), timeout]);
    });
  } catch (error) {
    if (!axios.isCancel(error)) logFailure({ method: 'post', url: urlOf(file) }, error as Error);
    throw error;
  } finally {
    clearInterval(timer);
    activeUploadCount--;
  }
}

/**
 * Uploads a picture to the file service. `uploadPath` is the end of the request's URL, such as "upload?dirName=app" for
 * the directory "app". Rejects if no reply arrives.
 */
export const uploadImage = (uploadPath: string, filePath: string) =>
  upload({ uploadPath, filePath, name: 'image.png' });
export const uploadVideo = (uploadPath: string, extension: string | undefined, filePath: string) =>
  upload({ uploadPath, filePath, name: `video.${extension ?? 'mp4'}` }, videoTimeoutMs);
export const uploadVoice = (uploadPath: string, filePath: string, userId?: string) =>
  upload({ uploadPath, filePath, name: 'voice.wav', userId });
