import { blobAt, offer } from './blobs';

const endings: Record<string, string> = { 'image/jpeg': 'jpg', 'image/png': 'png', 'video/mp4': 'mp4' };

/** A browser has no album: the picture goes to its downloads. */
export const album = {
  async save(path: string) {
    const { type } = await blobAt(path);
    offer(path, `${Date.now()}.${endings[type] ?? type.split('/').at(-1)}`);
  },
};
