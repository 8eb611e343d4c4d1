// Where the packages put what they record, photograph and copy; the rest lies in the cache itself.
const folders = ['', 'Audio', 'Camera', 'DocumentPicker', 'ExpoAudio', 'ImageManipulator', 'ImagePicker'];
const day = 86_400_000;

/** Files of the phone. A path is a whole address, to be handed on as it is. */
export const files = {
  async writeBase64(name: string, data: string): Promise<string> {
    const { File, Paths } = await import('expo-file-system');
    const file = new File(Paths.cache, name);
    file.create({ overwrite: true });
    await file.write(data, { encoding: 'base64' });
    return file.uri;
  },

  /** `status` is the server's, or 0 when it was not reached. */
  async download(url: string, name: string): Promise<{ status: number; path: string }> {
    const { File, Paths } = await import('expo-file-system');
    // Only where somebody hears of its progress does Android let camera, position and login go on beside it.
    const options = { idempotent: true, onProgress() {} };
    try {
      const file = await File.downloadFileAsync(url, new File(Paths.cache, name), options);
      return { status: 200, path: file.uri };
    } catch (error) {
      return { status: Number(/status:? (\d{3})/.exec(String(error))?.[1] ?? 0), path: '' };
    }
  },

  /** Gives a photo that does not tell where it was taken, which the phone's own camera app notes in it. */
  async withoutPlace(path: string) {
    const [{ File }, { blankPlace }] = await Promise.all([import('expo-file-system'), import('./photoPlace')]);
    const file = new File(path);
    const photo = await file.bytes();
    blankPlace(photo);
    await file.write(photo);
    return path;
  },

  /** Deletes a picture that the app has taken or copied for itself; a file of the user's own stays. */
  async forget(path: string) {
    const { File, Paths } = await import('expo-file-system');
    const file = new File(path);
    if (path.startsWith(Paths.cache.uri) && file.exists) file.delete();
  },

  /**
   * Deletes what former runs have left behind, but for the paths that are still needed: a system clears no cache before it
   * runs short of storage itself.
   */
  async tidy(needed: readonly string[] = []) {
    const [{ Directory, File, Paths }, { applicationId }] = await Promise.all([
      import('expo-file-system'),
      import('expo-application'),
    ]);
    // Android's web view leaves there what a page has had photographed, and up to Android 10 other apps may read it.
    const ofPages = new Directory(`file:///storage/emulated/0/Android/data/${applicationId}/files`);
    const isOld = (entry: object) =>
      entry instanceof File && (entry.lastModified ?? Infinity) < Date.now() - day && !needed.includes(entry.uri);
    for (const folder of [...folders.map((name) => new Directory(Paths.cache, name)), ofPages]) {
      if (folder.exists) for (const entry of folder.list()) if (isOld(entry)) entry.delete();
    }
  },
};

/** One file of a multipart upload. */
export async function filePart(path: string, name: string, type: string): Promise<Blob> {
  // The phone's own HTTP client reads the file itself when it is told where it lies.
  return { uri: path, name, type } as unknown as Blob;
}
