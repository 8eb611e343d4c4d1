import storage from '@react-native-async-storage/async-storage';
import netInfo from '@react-native-community/netinfo';
import type { ImagePickerAsset, ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';

import { tip } from '../connect';
import { AlertDialog } from '../dialogs/AlertDialog';
import { openSystemPage, showDialog } from '../dialogs/dialogs';

import { askForPictureSource } from './askForPictureSource';
import { files } from './files';
import { ensurePermission, getMissingPermissionText } from './permissions';
import { maxCapturedSidePx, maxShortSidePx, photoQuality } from './photoQuality';
import { withReadingMessage } from './withReadingMessage';

export type PickedPicture = { path: string };
export type PickerSource = 'album' | 'camera';

/**
 * Storage key for the time at which the phone's camera was opened. On a cheap phone, the system may kill the app while
 * the camera is open.
 */
const cameraOpenedKey = 'host.atCamera';

/** Rotates a photo upright, shrinks it for slow networks, and saves it in a format that every browser supports. */
async function shrinkPhoto(photo: ImagePickerAsset): Promise<ImagePickerAsset> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const [shortSide, longSide] = [photo.width, photo.height].sort((a, b) => a - b);
  // The size is 0 if Android does not know the image format.
  const maxSide = Math.round(longSide * Math.min(1, maxShortSidePx / shortSide)) || maxCapturedSidePx;
  // Decode only as many pixels as needed: all 50 megapixels of a photo would crash the app on a cheap phone.
  const manipulation = ImageManipulator.manipulate(photo.uri, { maxWidth: maxSide, maxHeight: maxSide });
  const image = await manipulation.renderAsync();
  // PNG keeps the text and codes of a screenshot sharp, and the background of a seal transparent.
  const format = photo.mimeType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const { uri } = await image.saveAsync({ format, compress: photoQuality.imported });
  manipulation.release();
  image.release();
  files.deleteTemporaryFile(photo.uri).catch(() => undefined);
  return { ...photo, uri };
}

/** Returns the chosen files. Photos are scaled down one at a time, because each of them needs a lot of memory. */
async function loadFiles(result: Promise<ImagePickerResult>, source: PickerSource, isVideo: boolean) {
  const { assets } = await result;
  if (isVideo || !assets) return assets;
  const photos: ImagePickerAsset[] = [];
  for (const photo of assets) {
    // A photo that was just taken exists nowhere else, so a large photo is better than none.
    photos.push(await (source === 'camera' ? shrinkPhoto(photo).catch(() => photo) : shrinkPhoto(photo)));
  }
  return photos;
}

/** Returns the reason why nothing was taken or chosen, as a message for the user. */
function getFailureReason(
  error: unknown,
  source: PickerSource,
  { mediaTypes, allowsMultipleSelection }: ImagePickerOptions,
) {
  // Before Android 10, the camera app writes its photo to a folder that needs this permission.
  if ((error as { code?: string }).code === 'ERR_USER_REJECTED_PERMISSIONS') return getMissingPermissionText('存储');
  if (source === 'camera') return '无法打开相机';
  if (mediaTypes === 'videos') return '视频无法读取，请换一个或稍后重试';
  // If one of several photos fails, the package returns none of them.
  return allowsMultipleSelection ? '有照片无法读取，请逐张选择' : '照片无法读取，请换一张或稍后重试';
}

/** Returns `null` if the user has cancelled or an error message was shown. */
async function openPicker(source: PickerSource, options: ImagePickerOptions): Promise<ImagePickerResult['assets']> {
  const readFiles = (result: Promise<ImagePickerResult>) =>
    withReadingMessage(loadFiles(result, source, options.mediaTypes === 'videos'));
  try {
    const imagePicker = await import('expo-image-picker');
    if (source === 'album') {
      const libraryOptions: ImagePickerOptions = {
        // With another mode, an iPhone would convert videos twice, and decode photos at full size.
        preferredAssetRepresentationMode: imagePicker.UIImagePickerPreferredAssetRepresentationMode.Current,
        // By default, iPhones return videos in a format that many browsers and Android phones can't play.
        videoExportPreset: imagePicker.VideoExportPreset.H264_1280x720,
      };
      return await readFiles(imagePicker.launchImageLibraryAsync({ ...options, ...libraryOptions }));
    }
    if (
      await ensurePermission('相机', imagePicker.getCameraPermissionsAsync, imagePicker.requestCameraPermissionsAsync)
    ) {
      await storage.setItem(cameraOpenedKey, String(Date.now()));
      return await readFiles(imagePicker.launchCameraAsync(options)).finally(() => storage.removeItem(cameraOpenedKey));
    }
    tip(getMissingPermissionText('相机'));
  } catch (error) {
    tip(getFailureReason(error, source, options));
  }
  return null;
}

/** Size in megabytes above which a video is sent over a metered network only if the user agrees. */
const maxMeteredMegabytes = 20;

/**
 * Returns whether to send a video. If the video is large and the network is metered, the user decides. On Android, one
 * minute of video is about 130 MB.
 */
async function confirmUpload(videoUri: string) {
  const { File } = await import('expo-file-system');
  const megabytes = Math.round(new File(videoUri).size / 1_000_000);
  const { details } = await netInfo.fetch();
  if (megabytes <= maxMeteredMegabytes || !details?.isConnectionExpensive) return true;
  return showDialog<boolean>((onClose) => (
    <AlertDialog
      title="提示"
      confirmButton={{ text: '继续上传', onPress: () => onClose(true) }}
      cancelButton={{ text: '取消', onPress: () => onClose(false) }}
    >
      {`视频大小约${megabytes}MB，上传将使用移动数据`}
    </AlertDialog>
  ));
}

export const picker = {
  /** Asks the user for the source if none is given. */
  async pickPictures(source: PickerSource | undefined, max: number): Promise<PickedPicture[]> {
    const selectedSource = source ?? (await askForPictureSource());
    if (!selectedSource) return [];
    // With any other quality, the phone would decode each photo at full size.
    const options: ImagePickerOptions = { mediaTypes: 'images', quality: 1 };
    const multiSelectOptions = { allowsMultipleSelection: true, selectionLimit: max, orderedSelection: true };
    const assets = await openSystemPage(() =>
      openPicker(selectedSource, max > 1 ? { ...options, ...multiSelectOptions } : options),
    );
    return (assets ?? []).map(({ uri }) => ({ path: uri }));
  },

  /**
   * If the system killed the app while the phone's camera was open, saves the photos that the user has taken. If that
   * fails, the app tries again the next time it starts.
   */
  async recoverPhotos(save: (photoPaths: string[]) => Promise<unknown>) {
    const openedAt = Number(await storage.getItem(cameraOpenedKey));
    if (!openedAt) return;
    // The restarted app may have missed the camera's result, but the photo is still in the package's folder.
    const { Directory, File, Paths } = await import('expo-file-system');
    const folder = new Directory(Paths.cache, 'ImagePicker');
    const photos = folder.exists ? folder.list() : [];
    // An empty file means that the user took no photo.
    const isNew = (photo: object) => photo instanceof File && photo.size > 0 && (photo.lastModified ?? 0) >= openedAt;
    const recoveredPaths = photos.filter(isNew).map(({ uri }) => uri);
    if (recoveredPaths.length) await save(recoveredPaths);
    await storage.removeItem(cameraOpenedKey);
  },

  async pickVideo(): Promise<string | undefined> {
    const videoUri = (await openSystemPage(() => openPicker('album', { mediaTypes: 'videos' })))?.[0].uri;
    if (!videoUri || (await confirmUpload(videoUri))) return videoUri;
    files.deleteTemporaryFile(videoUri).catch(() => undefined);
  },

  /** Returns an empty path and no name if the phone has no app for choosing files. */
  async pickFile(): Promise<{ path: string; name?: string } | undefined> {
    try {
      const { getDocumentAsync } = await import('expo-document-picker');
      const file = (await openSystemPage(() => withReadingMessage(getDocumentAsync({ copyToCacheDirectory: true }))))
        .assets?.[0];
      return file && { path: file.uri, name: file.name };
    } catch {
      return { path: '' };
    }
  },
};
