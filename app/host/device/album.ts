import { missingPermission } from './permissions';

/** The phone's photo album. */
export const album = {
  /** Rejects when the user has refused it, with a text to show. */
  async save(path: string) {
    const { Asset, requestPermissionsAsync } = await import('expo-media-library');
    if (!(await requestPermissionsAsync(true)).granted) throw new Error(missingPermission('相册'));
    await Asset.create(path);
  },
};
