import { DataModule, files } from '@/app/host';
import {
  endProgress,
  getAbortSignal,
  runCancellable,
  runDetached,
  showMessageBox,
  showProgress,
  tip,
  withPageLock,
} from '@/app/navigation';
import { uploadImage, uploadVideo } from '@/app/request';

import type { AttachedFile } from './files';

type PickedFile = { path: string };
export type PickOptions = {
  /** How many pictures can be picked at once. */
  maxCount?: number;
  /** The source of the pictures. If it is not set, the user chooses one. */
  source?: 'album' | 'camera';
  kind?: 'image' | 'video';
};

/** How many pictures can be picked at once for a grid without a limit. */
const pickCountWithoutLimit = 9;

async function pickFiles({ maxCount = 1, source, kind }: PickOptions) {
  const pickedFiles: PickedFile[] = [];
  if (kind === 'video') await DataModule.chooseVideo((path) => pickedFiles.push({ path }));
  else if (source === 'album') {
    await DataModule.chooseImageMulit(
      maxCount === Infinity ? pickCountWithoutLimit : maxCount,
      (json) => pickedFiles.push(...(JSON.parse(json) as PickedFile[])),
      source,
    );
  } else await DataModule.chooseImage((path) => pickedFiles.push({ path }), source);
  // Some pickers return more pictures than requested.
  return pickedFiles.slice(0, maxCount);
}

const extensionOf = (path: string) => /\.(\w{2,4})$/.exec(path)?.[1];

function uploadFile(uploadPath: string, { path }: PickedFile, kind: PickOptions['kind']) {
  return kind === 'video' ? uploadVideo(uploadPath, extensionOf(path), path) : uploadImage(uploadPath, path);
}

type UploadHandler = (files: AttachedFile[]) => unknown;

async function uploadFiles(
  uploadPath: string,
  pickedFiles: readonly PickedFile[],
  onUpload: UploadHandler,
  kind: PickOptions['kind'],
) {
  if (!pickedFiles.length) return;
  const uploadedFiles: AttachedFile[] = [];
  const remainingFiles = new Set(pickedFiles);
  let refusalReason: string | undefined;

  function offerRetry(text: string) {
    showMessageBox({
      title: '提示',
      text,
      okText: '重新上传',
      cancelText: '取消',
      isClickBg: false,
      okFn: () => uploadFiles(uploadPath, [...remainingFiles], onUpload, kind),
    });
  }
  try {
    // Upload one file at a time: on a poor connection, parallel uploads only delay each other.
    for (const [index, file] of pickedFiles.entries()) {
      showProgress(pickedFiles.length > 1 ? `正在上传 ${index + 1}/${pickedFiles.length}` : '正在上传...');
      const reply = await uploadFile(uploadPath, file, kind).catch(() => undefined);
      if (!reply) continue;
      remainingFiles.delete(file);
      if (!reply.success) refusalReason ??= reply.msg ?? '';
      else if (kind !== 'video') uploadedFiles.push({ fileId: reply.data.localId, path: file.path });
      else {
        uploadedFiles.push({ fileId: reply.data.localId });
        files.deleteTemporaryFile(file.path).catch(() => undefined);
      }
    }
  } finally {
    endProgress();
    // Offer to upload the remaining files again, even if the user has cancelled the upload: a photo that was just taken
    // is not stored anywhere else.
    const isCancelled = getAbortSignal()?.aborted;
    runDetached(() => {
      if (uploadedFiles.length) onUpload(uploadedFiles);
      const remainingText = `${remainingFiles.size}个文件`;
      if (remainingFiles.size)
        offerRetry(isCancelled ? `还有${remainingText}没有上传` : `网络不稳定，${remainingText}未能上传`);
    });
  }
  if (refusalReason === undefined) return;
  const refusedCount = pickedFiles.length - uploadedFiles.length - remainingFiles.size;
  tip(refusalReason || (refusedCount > 1 ? `${refusedCount}个文件上传失败，请重试` : '上传失败，请重试'));
}

/**
 * Lets the user pick pictures or a video, and uploads them to a directory of the file service, such as
 * "upload?dirName=app". `onUpload` receives the uploaded files. If the network fails, the user can upload the remaining
 * files again. Refused files are reported.
 */
export const pickAndUpload = (uploadPath: string, onUpload: UploadHandler, options: PickOptions = {}) =>
  withPageLock(async () =>
    uploadFiles(uploadPath, await runCancellable(() => pickFiles(options)), onUpload, options.kind),
  );
