import { files } from '@/app/host';
import { uploadImage } from '@/app/request';
import { withProgress } from '@/common';

/**
 * Uploads a photo of a personal document, and deletes it from the app's cache even if the upload fails. Returns
 * undefined if no reply arrived.
 */
export async function uploadDocumentPhoto(directory: string, path: string) {
  try {
    return await withProgress('正在上传中...', () => uploadImage(directory, path).catch(() => undefined));
  } finally {
    files.deleteTemporary(path).catch(() => {});
  }
}
