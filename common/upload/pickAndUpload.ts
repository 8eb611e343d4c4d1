import { DataModule, files } from '@/app/host';
import {
  cancelSignal,
  endProgress,
  messageBox,
  runCancellable,
  runDetached,
  showProgress,
  tip,
  withPageLock,
} from '@/app/navigation';
import { uploadImage, uploadVideo } from '@/app/request';

import type { AttachedFile } from './files';

type Picked = { path: string };
export type PickOptions = {
  /** How many pictures can be picked at once. */
  maxCount?: number;
  /** The source of the pictures. If it is not set, the user chooses one. */
  source?: 'album' | 'camera';
  kind?: 'image' | 'video';
};

/** How many pictures can be picked at once for a grid without a limit. */
const mostAtOnce = 9;

async function choose({ maxCount = 1, source, kind }: PickOptions) {
  const picked: Picked[] = [];
  if (kind === 'video') await DataModule.chooseVideo((path) => picked.push({ path }));
  else if (source === 'album') {
    await DataModule.chooseImageMulit(
      maxCount === Infinity ? mostAtOnce : maxCount,
      (json) => picked.push(...(JSON.parse(json) as Picked[])),
      source,
    );
  } else await DataModule.chooseImage((path) => picked.push({ path }), source);
  // Some pickers return more pictures than requested.
  return picked.slice(0, maxCount);
}

const extensionOf = (path: string) => /\.(\w{2,4})$/.exec(path)?.[1];

function send(directory: string, { path }: Picked, kind: PickOptions['kind']) {
  return kind === 'video' ? uploadVideo(directory, extensionOf(path), path) : uploadImage(directory, path);
}

type Take = (files: AttachedFile[]) => unknown;

async function sendAll(directory: string, picked: readonly Picked[], take: Take, kind: PickOptions['kind']) {
  if (!picked.length) return;
  const arrived: AttachedFile[] = [];
  const unsent = new Set(picked);
  let refusal: string | undefined;

  function offerAgain(text: string) {
    messageBox({
      title: '提示',
      text,
      okText: '重新上传',
      cancelText: '取消',
      isClickBg: false,
      okFn: () => sendAll(directory, [...unsent], take, kind),
    });
  }
  try {
    // Upload one file at a time: on a poor connection, parallel uploads only delay each other.
    for (const [position, file] of picked.entries()) {
      showProgress(picked.length > 1 ? `正在上传 ${position + 1}/${picked.length}` : '正在上传...');
      const reply = await send(directory, file, kind).catch(() => undefined);
      if (!reply) continue;
      unsent.delete(file);
      if (!reply.success) refusal ??= reply.msg ?? '';
      else if (kind !== 'video') arrived.push({ fileId: reply.data.localId, path: file.path });
      else {
        arrived.push({ fileId: reply.data.localId });
        files.deleteTemporary(file.path).catch(() => undefined);
      }
    }
  } finally {
    endProgress();
    // Offer to upload the remaining files again, even if the user has cancelled the upload: a photo that was just taken
    // is not stored anywhere else.
    const isStopped = cancelSignal()?.aborted;
    runDetached(() => {
      if (arrived.length) take(arrived);
      const count = `${unsent.size}个文件`;
      if (unsent.size) offerAgain(isStopped ? `还有${count}没有上传` : `网络不稳定，${count}未能上传`);
    });
  }
  if (refusal === undefined) return;
  const lost = picked.length - arrived.length - unsent.size;
  tip(refusal || (lost > 1 ? `${lost}个文件上传失败，请重试` : '上传失败，请重试'));
}

/**
 * Lets the user pick pictures or a video, and uploads them to a directory of the file service, such as
 * "upload?dirName=app". `take` receives the uploaded files. If the network fails, the user can upload the remaining
 * files again. Refused files are reported.
 */
export const pickAndUpload = (directory: string, take: Take, options: PickOptions = {}) =>
  withPageLock(async () => sendAll(directory, await runCancellable(() => choose(options)), take, options.kind));
