import { base64ToBlob, createBlobUrl, loadBlob, releaseBlobUrl } from './blobs';

const mimeTypes: Record<string, string> = { png: 'image/png', jpg: 'image/jpeg', jpeg: 'image/jpeg', mp4: 'video/mp4' };
const mimeTypeOf = (name: string) =>
  mimeTypes[name.split('.').at(-1)?.toLowerCase() ?? ''] ?? 'application/octet-stream';

/** Temporary files. The browser deletes them when its tab is reloaded or closed. */
export const files = {
  async writeBase64(name: string, data: string): Promise<string> {
    return createBlobUrl(base64ToBlob(data, mimeTypeOf(name)));
  },

  async download(url: string, _name: string): Promise<{ status: number; path: string }> {
    try {
      const reply = await fetch(url);
      return { status: reply.status, path: reply.ok ? createBlobUrl(await reply.blob()) : '' };
    } catch {
      return { status: 0, path: '' };
    }
  },

  async removeExifLocation(path: string) {
    const [blob, { eraseExifLocation }] = await Promise.all([loadBlob(path), import('./eraseExifLocation')]);
    const photo = new Uint8Array(await blob.arrayBuffer());
    eraseExifLocation(photo);
    return createBlobUrl(new Blob([photo], { type: blob.type }));
  },

  async deleteTemporaryFile(path: string) {
    releaseBlobUrl(path);
  },

  async deleteOldFiles() {},
};

/**
 * Prepares a file for a multipart upload. Keeps the file's own type if it has one, because the server uses it to
 * recognise the format.
 */
export async function filePart(path: string, name: string, type: string): Promise<Blob> {
  const blob = await loadBlob(path);
  return new File([blob], name, { type: blob.type || type });
}
