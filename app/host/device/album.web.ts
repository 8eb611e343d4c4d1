import { downloadFile, loadBlob } from './blobs';

const extensions: Record<string, string> = { 'image/jpeg': 'jpg', 'image/png': 'png', 'video/mp4': 'mp4' };

/** Browsers have no photo library, so the picture is downloaded. */
export const album = {
  async save(path: string) {
    const { type } = await loadBlob(path);
    downloadFile(path, `${Date.now()}.${extensions[type] ?? type.split('/').at(-1)}`);
  },
};
