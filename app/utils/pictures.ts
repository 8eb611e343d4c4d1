import { album, files, wechat } from '@/app/host';
import { tip } from '@/app/navigation';

async function writePicture(dataUrl: string) {
  const name = `${Math.floor(Math.random() * 1e7)}.png`;
  return files.writeBase64(name, dataUrl.replace('data:image/png;base64,', ''));
}

function ensureString(value: unknown): value is string {
  if (typeof value === 'string') return true;
  tip('非字符串');
  return false;
}

/** Saves a PNG, given as a data URL, to the phone's photo library. */
export async function saveBase64ImageToCameraRoll(dataUrl: string, success?: () => unknown, error?: () => unknown) {
  if (!ensureString(dataUrl)) return;
  try {
    await album.save(await writePicture(dataUrl));
  } catch (failure) {
    tip(failure);
    error?.();
    return;
  }
  success?.();
}

type DownloadOptions = {
  url: string;
  fileName: string;
  success?: (saveResult: unknown) => unknown;
  error?: (failure: unknown) => unknown;
};

/** Saves a picture or a video from the web to the phone's photo library. Exactly one of the callbacks runs. */
export async function saveUrlImageOrVideoToPhotoAlbum({ url, fileName, success, error }: DownloadOptions) {
  let saveResult: unknown;
  try {
    const { status, path } = await files.download(url, fileName);
    if (status !== 200) throw new Error(`下载失败${status}`);
    saveResult = await album.save(path);
  } catch (failure) {
    error?.(failure);
    return;
  }
  success?.(saveResult);
}

export async function shareBase64ImageToWechat(dataUrl: string) {
  if (!ensureString(dataUrl)) return;
  try {
    await wechat.shareLocalImage({ imageUrl: await writePicture(dataUrl) });
  } catch (failure) {
    tip(failure);
  }
}
