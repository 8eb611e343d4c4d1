import { Linking, Platform } from 'react-native';

import { config } from '@/app/config/config';
import { settings } from '@/app/config/settings';

import { tip } from '../connect';
import { album } from '../device/album';
import { files } from '../device/files';
import { PermissionDeniedError } from '../device/permissions';
import { picker, type PickerSource } from '../device/picker';
import { AlertDialog } from '../dialogs/AlertDialog';
import { DateSheet, type DateSheetProps } from '../dialogs/DateSheet';
import { showDialog } from '../dialogs/dialogs';
import { sendHostEvent } from '../events';
import { personalDataAccess } from '../personalDataAccess';
import { unsentWatermarkPhotos, type WatermarkPhotoRecord } from '../unsentWatermarkPhotos';

import { WindowModule } from './WindowModule';

export type SelectDateOptions = DateSheetProps & { showFocusDateInfo?: 0 };

/**
 * The version that was last offered in this run, so that it is not offered again each time the user returns from
 * another app.
 */
let offeredVersion = '';
let isOfferingUpdate = false;

async function offerUpdate(url: string, releaseNote: string, isForced: boolean) {
  // The app doesn't have to verify the new version: the system checks its signature when the user installs it.
  const openDownloadPage = () => void Linking.openURL(url).catch(() => tip('无法打开下载页面'));
  // The dialog of a forced update stays open, because the app is of no use until it is updated.
  const isAccepted = await showDialog<boolean>(
    (onClose) => (
      <AlertDialog
        title="发现新版本"
        confirmButton={{ text: '立即更新', onPress: () => (isForced ? openDownloadPage() : onClose(true)) }}
        cancelButton={isForced ? undefined : { text: '以后再说', onPress: () => onClose(false) }}
      >
        {releaseNote}
      </AlertDialog>
    ),
    isForced,
  );
  if (isAccepted) openDownloadPage();
}

type Orientation = 'LANDSCAPE' | 'PORTRAIT_UP';
let latestOrientation: Orientation | undefined;

async function lockOrientation(orientation: Orientation) {
  if (Platform.OS === 'web') return;
  latestOrientation = orientation;
  const { lockAsync, OrientationLock } = await import('expo-screen-orientation');
  await lockAsync(OrientationLock[orientation]);
  // iPhones ignore the orientation lock during a page transition, so it is set again afterwards.
  if (Platform.OS === 'ios')
    setTimeout(() => void (orientation === latestOrientation && lockAsync(OrientationLock[orientation])), 700);
}

export const DataModule = {
  /** Returns the chosen time as a string, or `undefined` if the user cancels. */
  selectDate({ showFocusDateInfo: _, ...options }: SelectDateOptions): Promise<string | undefined> {
    return showDialog<string>((onClose) => <DateSheet {...options} onClose={onClose} />);
  },

  async chooseImage(callback: (path: string) => void, source?: PickerSource) {
    const [picture] = await picker.pickPictures(source, 1);
    if (picture) callback(picture.path);
  },
  async chooseImageMulit(max: number, callback: (json: string) => void, source?: PickerSource) {
    const pictures = await picker.pickPictures(source, max);
    if (pictures.length) callback(JSON.stringify(pictures));
  },
  async chooseVideo(callback: (path: string) => void) {
    const path = await picker.pickVideo();
    if (path) callback(path);
  },
  /** If the phone has no app for choosing files, the callback gets an empty path and no `name`. */
  async chooseFile(callback: (path: string, name?: string) => void) {
    const file = await picker.pickFile();
    if (file) callback(file.path, file.name);
  },

  /**
   * Called shortly after the start. If the system killed the app while the phone's camera was open, saves the photo.
   * Then deletes the other files that earlier runs have left behind.
   */
  async recoverPhotosAndCleanUp() {
    await picker.recoverPhotos(async (photoPaths) => {
      // If the phone's storage is full, the photos can only be saved after old files have been deleted.
      await files.deleteOldFiles(photoPaths).catch(() => undefined);
      // Before saving, iPhones and older Android phones may ask for permission, and the user has to know why.
      const content = '刚才拍的照片还没有提交，将为您存入手机相册';
      await new Promise((resolve) => WindowModule.showWindow({ content }, resolve));
      try {
        for (const photoPath of photoPaths) await album.save(photoPath);
        tip('照片已存入手机相册，请从相册选择');
      } catch (error) {
        tip((error as Error).message);
        // If this throws, the app tries again the next time it starts. Don't throw if the user has denied access to the
        // photo library: they would be asked each time the app starts.
        if (!(error instanceof PermissionDeniedError)) throw error;
      }
    });
    await files.deleteOldFiles();
  },

  /**
   * Saves a picture, given by its URL, to the phone's photo library. The event "SAVE_IMAGE_BACK" reports the result.
   */
  async savaImgToPhoto(url: string) {
    try {
      const isRemote = /^https?:/.test(url);
      const { path } = isRemote ? await files.download(url, `${Date.now()}.jpg`) : { path: url };
      if (!path) return sendHostEvent('SAVE_IMAGE_BACK', { status: 0 });
      await album.save(path).finally(() => isRemote && files.deleteTemporaryFile(path));
      sendHostEvent('SAVE_IMAGE_BACK', { status: 1 });
    } catch (error) {
      sendHostEvent('SAVE_IMAGE_BACK', { status: 0 });
      tip((error as Error).message);
    }
  },

  /**
   * Keeps a watermark photo, given as JSON, until `uploadWaterSuccess` is called for it. Returns its record with the
   * new path.
   */
  saveWaterInfo: async (json: string) => unsentWatermarkPhotos.add(JSON.parse(json) as WatermarkPhotoRecord),
  async getAllWater(callback: (json: string) => void) {
    callback(JSON.stringify(await unsentWatermarkPhotos.getAll()));
  },
  /** Accepts the JSON of one record or of a list. */
  async uploadWaterSuccess(json: string) {
    const uploadedPhotos = JSON.parse(json) as WatermarkPhotoRecord | WatermarkPhotoRecord[];
    await unsentWatermarkPhotos.remove([uploadedPhotos].flat().map(({ imageId }) => imageId));
  },

  async playText(text: string) {
    const { speak } = await import('expo-speech');
    // Otherwise an iPhone would stop the driver's music for good.
    speak(text, { language: 'zh-CN', useApplicationAudioSession: false });
  },

  /**
   * Offers a new version of the app, once per run. Forced updates, and updates that the user has asked for, are offered
   * each time.
   */
  async downloadApk(appFileId: string, deployNote: string, isForced: boolean, isRequested = false) {
    // Browsers always have the newest version.
    if (Platform.OS === 'web') return isRequested ? tip('已经是最新版本') : undefined;
    const url = { android: config.fileUrl + appFileId, ios: settings.appStorePage }[Platform.OS as string];
    const version = appFileId + deployNote;
    if (!url || isOfferingUpdate || (version === offeredVersion && !isForced && !isRequested)) return;
    isOfferingUpdate = true;
    await offerUpdate(url, deployNote, isForced);
    offeredVersion = version;
    isOfferingUpdate = false;
  },

  lockToLandscape: () => lockOrientation('LANDSCAPE'),
  lockToPortrait: () => lockOrientation('PORTRAIT_UP'),

  /**
   * Called when the user has accepted the app's agreements, such as the privacy policy. Vendors' SDKs may start from
   * then on.
   */
  threadSdkGrantResult() {
    personalDataAccess.allowed = true;
  },
};
