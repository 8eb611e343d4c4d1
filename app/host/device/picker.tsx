import storage from '@react-native-async-storage/async-storage';
import netInfo from '@react-native-community/netinfo';
import type { ImagePickerAsset, ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';

import { tip } from '../connect';
import { AlertDialog } from '../dialogs/AlertDialog';
import { openSystemPage, showDialog } from '../dialogs/dialogs';

import { askForPictureSource } from './askForPictureSource';
import { files } from './files';
import { ensurePermission, missingPermissionText } from './permissions';
import { maxLongSidePx, maxShortSidePx, photoQuality } from './photoQuality';
import { reading } from './reading';

export type PickedPicture = { path: string };
export type PictureSource = 'album' | 'camera';

/**
 * Storage key for the time at which the phone's camera was opened. On a cheap phone, the system may kill the app while
 * the camera is open.
 */
const atCamera = 'host.atCamera';

/** Rotates a photo upright, shrinks it for slow networks, and saves it in a format that every browser supports. */
async function lighten(photo: ImagePickerAsset): Promise<ImagePickerAsset> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const [short, long] = [photo.width, photo.height].sort((a, b) => a - b);
  // The size is 0 if Android does not know the image format.
  const most = Math.round(long * Math.min(1, maxShortSidePx / short)) || maxLongSidePx;
  // Decode only as many pixels as needed: all 50 megapixels of a photo would crash the app on a cheap phone.
  const reader = ImageManipulator.manipulate(photo.uri, { maxWidth: most, maxHeight: most });
  const read = await reader.renderAsync();
  // PNG keeps the text and codes of a screenshot sharp, and the background of a seal transparent.
  const format = photo.mimeType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const { uri } = await read.saveAsync({ format, compress: photoQuality.imported });
  reader.release();
  read.release();
  files.deleteTemporary(photo.uri).catch(() => undefined);
  return { ...photo, uri };
}

/** Returns the chosen files. Photos are scaled down one at a time, because each of them needs a lot of memory. */
async function filesOf(answer: Promise<ImagePickerResult>, source: PictureSource, isFilm: boolean) {
  const { assets } = await answer;
  if (isFilm || !assets) return assets;
  const photos: ImagePickerAsset[] = [];
  for (const photo of assets) {
    // A photo that was just taken exists nowhere else, so a large photo is better than none.
    photos.push(await (source === 'camera' ? lighten(photo).catch(() => photo) : lighten(photo)));
  }
  return photos;
}

/** Returns the reason why nothing was taken or chosen, as a message for the user. */
function reasonOf(error: unknown, source: PictureSource, { mediaTypes, allowsMultipleSelection }: ImagePickerOptions) {
  // Before Android 10, the camera app writes its photo to a folder that needs this permission.
  if ((error as { code?: string }).code === 'ERR_USER_REJECTED_PERMISSIONS') return missingPermissionText('存储');
  if (source === 'camera') return '无法打开相机';
  if (mediaTypes === 'videos') return '视频无法读取，请换一个或稍后重试';
  // If one of several photos fails, the package returns none of them.
  return allowsMultipleSelection ? '有照片无法读取，请逐张选择' : '照片无法读取，请换一张或稍后重试';
}

/** Returns `null` if the user has cancelled or an error message was shown. */
async function pick(source: PictureSource, options: ImagePickerOptions): Promise<ImagePickerResult['assets']> {
  const read = (answer: Promise<ImagePickerResult>) =>
    reading(filesOf(answer, source, options.mediaTypes === 'videos'));
  try {
    const picker = await import('expo-image-picker');
    if (source === 'album') {
      const asTheyLie: ImagePickerOptions = {
        // With another mode, an iPhone would convert videos twice, and decode photos at full size.
        preferredAssetRepresentationMode: picker.UIImagePickerPreferredAssetRepresentationMode.Current,
        // By default, iPhones return videos in a format that many browsers and Android phones can't play.
        videoExportPreset: picker.VideoExportPreset.H264_1280x720,
      };
      return await read(picker.launchImageLibraryAsync({ ...options, ...asTheyLie }));
    }
    if (await ensurePermission('相机', picker.getCameraPermissionsAsync, picker.requestCameraPermissionsAsync)) {
      await storage.setItem(atCamera, String(Date.now()));
      return await read(picker.launchCameraAsync(options)).finally(() => storage.removeItem(atCamera));
    }
    tip(missingPermissionText('相机'));
  } catch (error) {
    tip(reasonOf(error, source, options));
  }
  return null;
}

/** Size in megabytes above which a video is sent over a metered network only if the user agrees. */
const unasked = 20;

/**
 * Returns whether to send a video. If the video is large and the network is metered, the user decides. On Android, one
 * minute of video is about 130 MB.
 */
async function isWanted(film: string) {
  const { File } = await import('expo-file-system');
  const megabytes = Math.round(new File(film).size / 1_000_000);
  const { details } = await netInfo.fetch();
  if (megabytes <= unasked || !details?.isConnectionExpensive) return true;
  return showDialog<boolean>((answer) => (
    <AlertDialog
      title="提示"
      confirm={{ text: '继续上传', onPress: () => answer(true) }}
      cancel={{ text: '取消', onPress: () => answer(false) }}
    >
      {`视频大小约${megabytes}MB，上传将使用移动数据`}
    </AlertDialog>
  ));
}

export const picker = {
  /** Asks the user for the source if none is given. */
  async pickPictures(source: PictureSource | undefined, max: number): Promise<PickedPicture[]> {
    const from = source ?? (await askForPictureSource());
    if (!from) return [];
    // With any other quality, the phone would decode each photo at full size.
    const options: ImagePickerOptions = { mediaTypes: 'images', quality: 1 };
    const several = { allowsMultipleSelection: true, selectionLimit: max, orderedSelection: true };
    const picked = await openSystemPage(() => pick(from, max > 1 ? { ...options, ...several } : options));
    return (picked ?? []).map(({ uri }) => ({ path: uri }));
  },

  /**
   * If the system killed the app while the phone's camera was open, saves the photos that the user has taken. If that
   * fails, the app tries again the next time it starts.
   */
  async recoverPhotos(save: (photos: string[]) => Promise<unknown>) {
    const begun = Number(await storage.getItem(atCamera));
    if (!begun) return;
    // The restarted app may have missed the camera's result, but the photo is still in the package's folder.
    const { Directory, File, Paths } = await import('expo-file-system');
    const folder = new Directory(Paths.cache, 'ImagePicker');
    const photos = folder.exists ? folder.list() : [];
    // An empty file means that the user took no photo.
    const isNew = (photo: object) => photo instanceof File && photo.size > 0 && (photo.lastModified ?? 0) >= begun;
    const lost = photos.filter(isNew).map(({ uri }) => uri);
    if (lost.length) await save(lost);
    await storage.removeItem(atCamera);
  },

  async pickVideo(): Promise<string | undefined> {
    const film = (await openSystemPage(() => pick('album', { mediaTypes: 'videos' })))?.[0].uri;
    if (!film || (await isWanted(film))) return film;
    files.deleteTemporary(film).catch(() => undefined);
  },

  /** Returns an empty path and no name if the phone has no app for choosing files. */
  async pickFile(): Promise<{ path: string; name?: string } | undefined> {
    try {
      const { getDocumentAsync } = await import('expo-document-picker');
      const picked = (await openSystemPage(() => reading(getDocumentAsync({ copyToCacheDirectory: true }))))
        .assets?.[0];
      return picked && { path: picked.uri, name: picked.name };
    } catch {
      return { path: '' };
    }
  },
};
