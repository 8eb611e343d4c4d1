import { files } from '@/app/host';
import { uploadImage } from '@/app/request';
import { withProgress } from '@/common';

/**
 * Uploads a private picture, such as a photo of a document or a signature, and deletes it from the app's cache even if
 * the upload fails. Returns undefined if no reply arrived.
 */
export async function uploadAndDeletePrivatePicture(uploadPath: string, path: string) {
  try {
    return await withProgress('正在上传中...', () => uploadImage(uploadPath, path).catch(() => undefined));
  } finally {
    files.deleteTemporaryFile(path).catch(() => {});
  }
}
