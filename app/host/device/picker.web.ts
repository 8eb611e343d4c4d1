import { tip } from '../connect';
import { openSystemPage } from '../dialogs/dialogs';

import { askForPictureSource } from './askForPictureSource';
import { createBlobUrl } from './blobs';
import { maxShortSidePx, photoQuality } from './photoQuality';
import type { PickedPicture, PictureSource } from './picker';
import { reading } from './reading';

type Wish = { accept?: string; multiple?: boolean; capture?: string };

/** Opens the browser's file chooser. Returns no files if the user cancelled. */
const choose = ({ accept = '', multiple = false, capture = '' }: Wish) =>
  openSystemPage(
    () =>
      new Promise<File[]>((resolve) => {
        const input = document.createElement('input');
        input.type = 'file';
        input.accept = accept;
        input.multiple = multiple;
        if (capture) input.capture = capture;
        input.style.display = 'none';
        const end = () => {
          input.remove();
          resolve([...(input.files ?? [])]);
        };
        input.addEventListener('change', end);
        input.addEventListener('cancel', end);
        // Older browsers don't report that the user cancelled. But if the user touches the page again, the chooser must
        // have closed, and any chosen files arrive immediately.
        addEventListener('pointerdown', () => setTimeout(end, 1000), { once: true });
        // If the input is not part of the page, some browsers discard it, and the user's choice is lost.
        document.body.append(input);
        input.click();
      }),
  );

/**
 * On Android, the app offers the camera itself, because browsers on Android 14 and newer offer only the photo library.
 * Browsers on iPhones offer both.
 */
const hidesCamera = () => navigator.userAgent.includes('Android');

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
async function lighten(file: File): Promise<Blob> {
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
async function lightenAll(files: File[]) {
  const pickPictures: PickedPicture[] = [];
  for (const file of files) pickPictures.push({ path: createBlobUrl(await lighten(file)) });
  return pickPictures;
}

export const picker = {
  async pickPictures(source: PictureSource | undefined, max: number): Promise<PickedPicture[]> {
    const from = source ?? (hidesCamera() ? await askForPictureSource() : 'album');
    if (!from) return [];
    const capture = from === 'camera' ? 'environment' : undefined;
    const chosen = await choose({ accept: 'image/*', multiple: max > 1, capture });
    if (chosen.length > max) tip(`您目前最多选择${max}张图片`);
    return reading(lightenAll(chosen.slice(0, max)));
  },

  async recoverPhotos(_save: (photos: string[]) => Promise<unknown>) {},

  async pickVideo(): Promise<string | undefined> {
    const [file] = await choose({ accept: 'video/*' });
    return file && createBlobUrl(file);
  },

  async pickFile(): Promise<{ path: string; name?: string } | undefined> {
    const [file] = await choose({});
    return file && { path: createBlobUrl(file), name: file.name };
  },
};
