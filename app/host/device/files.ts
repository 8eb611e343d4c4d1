// Cache folders in which the packages store recordings, photos and copies. Other files are in the cache folder itself.
const cacheFolderNames = ['', 'Audio', 'Camera', 'DocumentPicker', 'ExpoAudio', 'ImageManipulator', 'ImagePicker'];
const dayMs = 86_400_000;

/** Files on the phone. A path is a full URL; pass it on unchanged. */
export const files = {
  async writeBase64(name: string, data: string): Promise<string> {
    const { File, Paths } = await import('expo-file-system');
    const file = new File(Paths.cache, name);
    file.create({ overwrite: true });
    await file.write(data, { encoding: 'base64' });
    return file.uri;
  },

  /** `status` is the server's HTTP status, or 0 if the server was not reached. */
  async download(url: string, name: string): Promise<{ status: number; path: string }> {
    const { File, Paths } = await import('expo-file-system');
    // With a progress listener, Android downloads on a separate thread. Without one, the camera, the location and the
    // login would have to wait for the download.
    const options = { idempotent: true, onProgress() {} };
    try {
      const file = await File.downloadFileAsync(url, new File(Paths.cache, name), options);
      return { status: 200, path: file.uri };
    } catch (error) {
      return { status: Number(/status:? (\d{3})/.exec(String(error))?.[1] ?? 0), path: '' };
    }
  },

  /** Removes the location that the phone's camera app stores in photos, and returns the photo's path. */
  async removeExifLocation(path: string) {
    const [{ File }, { eraseExifLocation }] = await Promise.all([
      import('expo-file-system'),
      import('./eraseExifLocation'),
    ]);
    const file = new File(path);
    const photo = await file.bytes();
    eraseExifLocation(photo);
    await file.write(photo);
    return path;
  },

  /** Deletes a picture that the app has taken or copied. The user's own files are not deleted. */
  async deleteTemporaryFile(path: string) {
    const { File, Paths } = await import('expo-file-system');
    const file = new File(path);
    if (path.startsWith(Paths.cache.uri) && file.exists) file.delete();
  },

  /**
   * Deletes files that earlier runs have left behind, except for the paths that are still needed. Phones only clear the
   * cache themselves when they run out of storage.
   */
  async deleteOldFiles(neededPaths: readonly string[] = []) {
    const [{ Directory, File, Paths }, { applicationId }] = await Promise.all([
      import('expo-file-system'),
      import('expo-application'),
    ]);
    // If a web page asks for a photo, Android's web view leaves it in this folder. Up to Android 10, other apps can
    // read it there.
    const webViewPhotoFolder = new Directory(`file:///storage/emulated/0/Android/data/${applicationId}/files`);
    const shouldDelete = (entry: object) =>
      entry instanceof File &&
      (entry.lastModified ?? Infinity) < Date.now() - dayMs &&
      !neededPaths.includes(entry.uri);
    for (const folder of [...cacheFolderNames.map((name) => new Directory(Paths.cache, name)), webViewPhotoFolder]) {
      if (folder.exists) for (const entry of folder.list()) if (shouldDelete(entry)) entry.delete();
    }
  },
};

/** Prepares a file for a multipart upload. */
export async function filePart(path: string, name: string, type: string): Promise<Blob> {
  // The phone's own HTTP client reads the file itself, so the path is enough.
  return { uri: path, name, type } as unknown as Blob;
}
