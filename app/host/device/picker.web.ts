import { tip } from '../connect';
import { askSystem } from '../dialogs/dialogs';

import { askSource } from './askSource';
import { addressOf } from './blobs';
import type { PickedPicture, PictureSource } from './picker';

type Wish = { accept?: string; multiple?: boolean; capture?: string };

/** Opens the browser's file chooser. Returns no files if the user cancelled. */
const choose = ({ accept = '', multiple = false, capture = '' }: Wish) =>
  askSystem(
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

export const picker = {
  async pictures(source: PictureSource | undefined, max: number): Promise<PickedPicture[]> {
    const from = source ?? (hidesCamera() ? await askSource() : 'album');
    if (!from) return [];
    const capture = from === 'camera' ? 'environment' : undefined;
    const chosen = await choose({ accept: 'image/*', multiple: max > 1, capture });
    if (chosen.length > max) tip(`您目前最多选择${max}张图片`);
    return chosen.slice(0, max).map((file) => ({ path: addressOf(file) }));
  },

  async rescue(_save: (photos: string[]) => Promise<unknown>) {},

  async video(): Promise<string | undefined> {
    const [file] = await choose({ accept: 'video/*' });
    return file && addressOf(file);
  },

  async file(): Promise<{ path: string; name?: string } | undefined> {
    const [file] = await choose({});
    return file && { path: addressOf(file), name: file.name };
  },
};
