import { files } from '@/app/host';
import { uploadImage } from '@/app/request';
import { withProgress } from '@/common';

/** Sends a photo of somebody's papers, of which the phone keeps nothing. Gives no reply when it did not arrive. */
export async function uploadPaper(directory: string, path: string) {
  try {
    return await withProgress('正在上传中...', () => uploadImage(directory, path).catch(() => undefined));
  } finally {
    files.forget(path).catch(() => {});
  }
}
