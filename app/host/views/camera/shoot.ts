import type { CameraView } from 'expo-camera';
import type { RefObject } from 'react';
import { Image, Platform, type View } from 'react-native';

import { tip } from '../../connect';
import { files } from '../../device/files';
import { photoQuality } from '../../device/photoQuality';
import { withTimeout } from '../../withTimeout';

// A camera says that it is ready a moment before it has a picture, and on a busy phone it may lose it again.
const pause = 100;
const patience = 6000;
// Of a photo that is under way when the phone goes into the pocket, an iPhone may say nothing more. A cheap phone that is
// short of memory may take its time.
const limit = Platform.OS === 'ios' ? 10_000 : 30_000;

function notReady(error: { code?: string }) {
  if (error.code !== 'ERR_CAMERA_NOT_READY') throw error;
}

async function nextPhoto(camera: CameraView | null) {
  for (let waited = 0; camera && waited < patience; waited += pause) {
    // Left alone, a browser makes a PNG, which is many times as large.
    const take = () => camera.takePictureAsync({ quality: photoQuality.taken, imageType: 'jpg' });
    const photo = await withTimeout(limit, take).catch(notReady);
    if (photo) return photo;
    await new Promise((resolve) => setTimeout(resolve, pause));
  }
}

type Size = { width: number; height: number };
/** A photo that was taken with the phone held sideways is wide, also where the app itself stays upright. */
export type Photo = { path: string } & Size;

const sizeOf = (path: string) =>
  new Promise<Size>((resolve, reject) => Image.getSize(path, (width, height) => resolve({ width, height }), reject));

export const isWide = ({ width, height }: Size) => width > height;

export const tellFailure = () => tip('拍照失败，请重试');

/** Takes a photo; tells when it could not be taken, unless the `page` was left meanwhile. */
export async function shoot(camera: CameraView | null, page: RefObject<View | null>): Promise<Photo | undefined> {
  try {
    const photo = await nextPhoto(camera);
    // With a full storage an iPhone has taken a photo, and written none.
    if (!photo?.uri) throw new Error('There is no photo');
    // A browser gives the picture itself in place of a path.
    const [, data] = /^data:[^,]*;base64,(.*)$/s.exec(photo.uri) ?? [];
    const path = data ? await files.writeBase64(`${Date.now()}.jpg`, data) : photo.uri;
    // Nor does it tell the size of that: it names the one that was asked for, which may lie where the picture stands.
    const { width, height } = data ? await sizeOf(path) : photo;
    return { path, width, height };
  } catch {
    if (page.current) tellFailure();
    return undefined;
  }
}
