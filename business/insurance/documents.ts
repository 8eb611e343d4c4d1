import { DataModule } from '@/app/host';
import { runCancellable, runDetached, tip } from '@/app/navigation';
import { type FullReply, type UploadedFile, uploadVideo } from '@/app/request';
import { _ } from '@/app/utils';
import { withProgress } from '@/common';

import { uploadAndDeletePrivatePicture } from '../certificates/uploadAndDeletePrivatePicture';

/**
 * A picture or a PDF on the file service. Only the file name shows whether it is a PDF, both to this app and to other
 * systems that read the record.
 */
export type DocumentFile = { localId: string; localFileName: string };

export const emptyDocument: DocumentFile = { localId: '', localFileName: '' };
export const isPdf = ({ localFileName }: Pick<DocumentFile, 'localFileName'>) => /pdf/i.test(localFileName);

/**
 * Returns the URL of a document, which can be passed as an id or a URL. With a height, returns the URL of a thumbnail.
 */
export const documentUrlOf = (idOrUrl: string, height?: number) => _.ovImageUrl(idOrUrl, height);

function getFilesOrShowError(reply: FullReply<UploadedFile> | undefined, name?: string): DocumentFile[] {
  if (reply?.success) return [{ localId: reply.data.localId, localFileName: name ?? reply.data.localFileName ?? '' }];
  tip(reply?.msg || '上传失败，请重试');
  return [];
}

type UploadHandler = (files: DocumentFile[]) => unknown;

/**
 * Lets the user take or choose pictures, uploads them to a directory, and passes the uploaded files to `onUploaded`.
 */
export async function selectAndUploadPictures(uploadPath: string, onUploaded: UploadHandler, maxCount = 1) {
  let paths: string[] = [];
  await runCancellable(() =>
    maxCount === 1
      ? DataModule.chooseImage((path) => paths.push(path))
      : DataModule.chooseImageMulit(maxCount, (json) => {
          paths = (JSON.parse(json) as { path: string }[]).map(({ path }) => path).slice(0, maxCount);
        }),
  );
  const files: DocumentFile[] = [];
  try {
    for (const path of paths) files.push(...getFilesOrShowError(await uploadAndDeletePrivatePicture(uploadPath, path)));
  } finally {
    // Pass on the files that have been uploaded, even if the user has cancelled the remaining uploads.
    if (files.length) runDetached(() => onUploaded(files));
  }
}

/** Lets the user choose a PDF, uploads it to a directory and passes it to `onUploaded`. */
export async function selectAndUploadPdf(
  uploadPath: string,
  onUploaded: UploadHandler,
  wrongTypeMessage = '只支持pdf格式',
) {
  const selectedFiles: { path: string; name?: string }[] = [];
  await runCancellable(() => DataModule.chooseFile((path, name) => selectedFiles.push({ path, name })));
  const [file] = selectedFiles;
  if (!file) return;
  if (!file.name || !/\.pdf$/i.test(file.name)) return tip(file.name ? wrongTypeMessage : '该设备不支持此功能');
  // Everything that reads the record recognises PDFs by the extension ".pdf".
  const name = file.name.replace(/pdf$/i, 'pdf');
  const reply = await withProgress('文件上传中...', () =>
    uploadVideo(uploadPath, name, file.path).catch(() => undefined),
  );
  const files = getFilesOrShowError(reply, name);
  if (files.length) onUploaded(files);
}
