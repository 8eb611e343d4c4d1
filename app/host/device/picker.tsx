import storage from '@react-native-async-storage/async-storage';
import netInfo from '@react-native-community/netinfo';
import type { ImagePickerAsset, ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';

import { progress, tip } from '../connect';
import { Card } from '../dialogs/Card';
import { askDialog, askSystem } from '../dialogs/dialogs';

import { askSource } from './askSource';
import { files } from './files';
import { isPermitted, missingPermission } from './permissions';
import { longest, photoQuality, shorter } from './photoQuality';

export type PickedPicture = { path: string };
export type PictureSource = 'album' | 'camera';

/** Since when the phone's camera is open stands in the storage: on a cheap phone the system may end the app behind it. */
const atCamera = 'host.atCamera';

/** Milliseconds until a page of the system hides the app. */
const opening = 600;

/**
 * Waits for what the user chooses. Once the album is closed the phone converts it, which takes seconds, longer for films
 * and what lies in the cloud: the page that waits below says so.
 */
async function reading<Answer>(answer: Promise<Answer>) {
  const timer = setTimeout(progress, opening, '读取中...');
  try {
    return await answer;
  } finally {
    clearTimeout(timer);
    progress();
  }
}

/**
 * Makes a photo small enough for the road, upright and of a kind that every browser shows. The phone reads no more of it
 * than that takes: one of 50 megapixels, read whole, ends the app on a cheap phone.
 */
async function lighten(photo: ImagePickerAsset): Promise<ImagePickerAsset> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const [short, long] = [photo.width, photo.height].sort((one, other) => one - other);
  // Of a picture whose kind Android cannot tell the size is 0.
  const most = Math.round(long * Math.min(1, shorter / short)) || longest;
  const reader = ImageManipulator.manipulate(photo.uri, { maxWidth: most, maxHeight: most });
  const read = await reader.renderAsync();
  // Texts and codes of a screenshot stay sharp, and a seal keeps its clear ground.
  const format = photo.mimeType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const { uri } = await read.saveAsync({ format, compress: photoQuality.chosen });
  reader.release();
  read.release();
  files.forget(photo.uri).catch(() => undefined);
  return { ...photo, uri };
}

/** Photos come lighter, one after the other, for each takes memory of its own. */
async function filesOf(answer: Promise<ImagePickerResult>, source: PictureSource, isFilm: boolean) {
  const { assets } = await answer;
  if (isFilm || !assets) return assets;
  const photos: ImagePickerAsset[] = [];
  for (const photo of assets) {
    // What has just been taken lies nowhere else: rather a heavy photo than none.
    photos.push(await (source === 'camera' ? lighten(photo).catch(() => photo) : lighten(photo)));
  }
  return photos;
}

/** Why nothing was taken or chosen, for the user. */
function reasonOf(error: unknown, source: PictureSource, { mediaTypes, allowsMultipleSelection }: ImagePickerOptions) {
  // Before Android 10 the camera app writes its photo where only this permission leads.
  if ((error as { code?: string }).code === 'ERR_USER_REJECTED_PERMISSIONS') return missingPermission('存储');
  if (source === 'camera') return '无法打开相机';
  if (mediaTypes === 'videos') return '视频无法读取，请换一个或稍后重试';
  // The package gives none of the others then.
  return allowsMultipleSelection ? '有照片无法读取，请逐张选择' : '照片无法读取，请换一张或稍后重试';
}

/** Nothing when the user has cancelled or the phone cannot do it. */
async function pick(source: PictureSource, options: ImagePickerOptions): Promise<ImagePickerResult['assets']> {
  const read = (answer: Promise<ImagePickerResult>) =>
    reading(filesOf(answer, source, options.mediaTypes === 'videos'));
  try {
    const picker = await import('expo-image-picker');
    if (source === 'album') {
      // Left alone, iPhones hand over films in a format that many browsers and Android phones cannot show. The preset alone
      // is enough for that: the other option would have them converted twice, and photos read whole.
      const asTheyLie: ImagePickerOptions = {
        preferredAssetRepresentationMode: picker.UIImagePickerPreferredAssetRepresentationMode.Current,
        videoExportPreset: picker.VideoExportPreset.H264_1280x720,
      };
      return await read(picker.launchImageLibraryAsync({ ...options, ...asTheyLie }));
    }
    if (await isPermitted(picker.getCameraPermissionsAsync, picker.requestCameraPermissionsAsync)) {
      await storage.setItem(atCamera, String(Date.now()));
      return await read(picker.launchCameraAsync(options)).finally(() => storage.removeItem(atCamera));
    }
    tip(missingPermission('相机'));
  } catch (error) {
    tip(reasonOf(error, source, options));
  }
  return null;
}

/** Films of more megabytes are not sent over a network that counts them before the user has agreed. */
const unasked = 20;

/** Android hands over a film as it was recorded, with some 130 MB a minute. */
async function isWanted(film: string) {
  const { File } = await import('expo-file-system');
  const megabytes = Math.round(new File(film).size / 1_000_000);
  const { details } = await netInfo.fetch();
  if (megabytes <= unasked || !details?.isConnectionExpensive) return true;
  return askDialog<boolean>((answer) => (
    <Card
      title="提示"
      confirm={{ text: '继续上传', onPress: () => answer(true) }}
      cancel={{ text: '取消', onPress: () => answer(false) }}
    >
      {`视频大小约${megabytes}MB，上传将使用移动数据`}
    </Card>
  ));
}

export const picker = {
  /** Without a source the user is asked for one. */
  async pictures(source: PictureSource | undefined, max: number): Promise<PickedPicture[]> {
    const from = source ?? (await askSource());
    if (!from) return [];
    // At any other quality the phone would read each photo whole.
    const options: ImagePickerOptions = { mediaTypes: 'images', quality: 1 };
    const several = { allowsMultipleSelection: true, selectionLimit: max, orderedSelection: true };
    const picked = await askSystem(() => pick(from, max > 1 ? { ...options, ...several } : options));
    return (picked ?? []).map(({ uri }) => ({ path: uri }));
  },

  /** Has saved what was photographed while the system had ended the app; until that succeeds, each start tries again. */
  async rescue(save: (photos: string[]) => Promise<unknown>) {
    const begun = Number(await storage.getItem(atCamera));
    if (!begun) return;
    // The camera's answer can reach a new process before anything there hears it. But the photo lies where the package had
    // it put; an empty file is one that the user has not taken.
    const { Directory, File, Paths } = await import('expo-file-system');
    const folder = new Directory(Paths.cache, 'ImagePicker');
    const photos = folder.exists ? folder.list() : [];
    const isNew = (photo: object) => photo instanceof File && photo.size > 0 && (photo.lastModified ?? 0) >= begun;
    const lost = photos.filter(isNew).map(({ uri }) => uri);
    if (lost.length) await save(lost);
    await storage.removeItem(atCamera);
  },

  async video(): Promise<string | undefined> {
    const film = (await askSystem(() => pick('album', { mediaTypes: 'videos' })))?.[0].uri;
    if (!film || (await isWanted(film))) return film;
    files.forget(film).catch(() => undefined);
  },

  /** A file without a name tells that this phone has nothing to pick files with. */
  async file(): Promise<{ path: string; name?: string } | undefined> {
    try {
      const { getDocumentAsync } = await import('expo-document-picker');
      const picked = (await askSystem(() => reading(getDocumentAsync({ copyToCacheDirectory: true })))).assets?.[0];
      return picked && { path: picked.uri, name: picked.name };
    } catch {
      return { path: '' };
    }
  },
};
