import { tip } from '../connect';
import { openSystemPage } from '../dialogs/dialogs';

import { askForPictureSource } from './askForPictureSource';
import { createBlobUrl } from './blobs';
import { maxShortSidePx, photoQuality } from './photoQuality';
import type { PickedPicture, PickerSource } from './picker';
import { withReadingMessage } from './withReadingMessage';

type FileInputOptions = { accept?: string; multiple?: boolean; capture?: string };

/** Opens the browser's file chooser. Returns no files if the user cancelled. */
const openFileChooser = ({ accept = '', multiple = false, capture = '' }: FileInputOptions) =>
  openSystemPage(
    () =>
      new Promise<File[]>((resolve) => {
        const input = document.createElement('input');
        input.type = 'file';
        input.accept = accept;
        input.multiple = multiple;
        if (capture) input.capture = capture;
        input.style.display = 'none';
        const finish = () => {
          input.remove();
          resolve([...(input.files ?? [])]);
        };
        input.addEventListener('change', finish);
        input.addEventListener('cancel', finish);
        // Older browsers don't report that the user cancelled. But if the user touches the page again, the chooser must
        // have closed, and any chosen files arrive immediately.
        addEventListener('pointerdown', () => setTimeout(finish, 1000), { once: true });
        // If the input is not part of the page, some browsers discard it, and the user's choice is lost.
        document.body.append(input);
        input.click();
      }),
  );

/**
 * On Android, the app offers the camera itself, because browsers on Android 14 and newer offer only the photo library.
 * Browsers on iPhones offer both.
 */
const isAndroidBrowser = () => navigator.userAgent.includes('Android');

async function scaleDown(picture: HTMLImageElement) {
  const canvas = document.createElement('canvas');
  const scale = maxShortSidePx / Math.min(picture.naturalWidth, picture.naturalHeight);
  canvas.width = Math.round(picture.naturalWidth * scale);
  canvas.height = Math.round(picture.naturalHeight * scale);
  const context = canvas.getContext('2d')!;
  // On a GPU, the default makes small text hard to read.
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', photoQuality.imported));
}

/** Rotates a large photo upright, and shrinks it for slow networks. Returns other files unchanged. */
async function shrinkPhoto(file: File): Promise<Blob> {
  // Browsers without this setting, such as Chromium 80, would draw the photo without its rotation.
  if (file.type !== 'image/jpeg' || !CSS.supports('image-orientation', 'from-image')) return file;
  const picture = new Image();
  picture.src = URL.createObjectURL(file);
  try {
    await new Promise((resolve, reject) => {
      picture.onload = resolve;
      picture.onerror = reject;
    });
    if (Math.min(picture.naturalWidth, picture.naturalHeight) <= maxShortSidePx) return file;
    const scaledPhoto = await scaleDown(picture);
    return scaledPhoto && scaledPhoto.size < file.size ? scaledPhoto : file;
  } catch {
    // A large photo is better than none.
    return file;
  } finally {
    URL.revokeObjectURL(picture.src);
  }
}

/** Scales photos down one at a time, because each of them needs a lot of memory. */
async function shrinkPhotos(files: File[]) {
  const pictures: PickedPicture[] = [];
  for (const file of files) pictures.push({ path: createBlobUrl(await shrinkPhoto(file)) });
  return pictures;
}

export const picker = {
  async pickPictures(source: PickerSource | undefined, max: number): Promise<PickedPicture[]> {
    const selectedSource = source ?? (isAndroidBrowser() ? await askForPictureSource() : 'album');
    if (!selectedSource) return [];
    const capture = selectedSource === 'camera' ? 'environment' : undefined;
    const selectedFiles = await openFileChooser({ accept: 'image/*', multiple: max > 1, capture });
    if (selectedFiles.length > max) tip(`您目前最多选择${max}张图片`);
    return withReadingMessage(shrinkPhotos(selectedFiles.slice(0, max)));
  },

  async recoverPhotos(_save: (photoPaths: string[]) => Promise<unknown>) {},

  async pickVideo(): Promise<string | undefined> {
    const [file] = await openFileChooser({ accept: 'video/*' });
    return file && createBlobUrl(file);
  },

  async pickFile(): Promise<{ path: string; name?: string } | undefined> {
    const [file] = await openFileChooser({});
    return file && { path: createBlobUrl(file), name: file.name };
  },
};
