import { ensurePermission, PermissionDeniedError } from './permissions';

/** The phone's photo library. */
export const album = {
  /** Rejects with a message for the user, for example if they denied access to the photo library. */
  async save(path: string) {
    const { getPermissionsAsync, requestPermissionsAsync, saveToLibraryAsync } =
      await import('expo-media-library/legacy');
    // `true` requests permission only for adding pictures, not for reading the whole photo library.
    const canSave = await ensurePermission(
      '相册',
      () => getPermissionsAsync(true),
      () => requestPermissionsAsync(true),
    );
    if (!canSave) throw new PermissionDeniedError('相册');
    await saveToLibraryAsync(path).catch(() => {
      throw new Error('保存失败');
    });
  },
};
