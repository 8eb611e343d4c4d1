import { isPermitted, Refused } from './permissions';

/** The phone's photo album. */
export const album = {
  /** Rejects with a text to show, also when the user has refused the album. */
  async save(path: string) {
    // The newer interface reads the picture back, for which iOS would ask to see the whole album.
    const { getPermissionsAsync, requestPermissionsAsync, saveToLibraryAsync } =
      await import('expo-media-library/legacy');
    const mayWrite = await isPermitted(
      () => getPermissionsAsync(true),
      () => requestPermissionsAsync(true),
    );
    if (!mayWrite) throw new Refused('相册');
    await saveToLibraryAsync(path).catch(() => {
      throw new Error('保存失败');
    });
  },
};
