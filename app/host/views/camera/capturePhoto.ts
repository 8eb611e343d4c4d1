import type { CameraView } from 'expo-camera';
import type { RefObject } from 'react';
import { Image, Platform, type View } from 'react-native';

import { tip } from '../../connect';
import { files } from '../../device/files';
import { photoQuality } from '../../device/photoQuality';
import { withTimeout } from '../../withTimeout';

// On a busy phone, a camera may have no picture for a moment, even after it has reported that it is ready. So the app
// tries again every `retryDelayMs` milliseconds, for about `maxWaitMs` milliseconds.
const retryDelayMs = 100;
const maxWaitMs = 6000;
// If the app goes to the background while a photo is being taken, an iPhone may never report the result. A cheap phone
// that is short of memory may need a long time.
const timeoutMs = Platform.OS === 'ios' ? 10_000 : 30_000;

function ignoreNotReady(error: { code?: string }) {
  if (error.code !== 'ERR_CAMERA_NOT_READY') throw error;
}

async function takePhoto(camera: CameraView | null) {
  for (let elapsedMs = 0; camera && elapsedMs < maxWaitMs; elapsedMs += retryDelayMs) {
    // By default, browsers return a PNG, which is many times larger.
    const takePicture = () => camera.takePictureAsync({ quality: photoQuality.captured, imageType: 'jpg' });
    const photo = await withTimeout(timeoutMs, takePicture).catch(ignoreNotReady);
    if (photo) return photo;
    await new Promise((resolve) => setTimeout(resolve, retryDelayMs));
  }
}

type Size = { width: number; height: number };
/**
 * A photo that was taken with the phone held sideways is wider than it is high, even if the app itself stays in
 * portrait mode.
 */
export type Photo = { path: string } & Size;

const loadImageSize = (path: string) =>
  new Promise<Size>((resolve, reject) => Image.getSize(path, (width, height) => resolve({ width, height }), reject));

export const isLandscape = ({ width, height }: Size) => width > height;

export const showPhotoFailure = () => tip('拍照失败，请重试');

/** Takes a photo. If that fails, shows an error message, unless the user has left the page in the meantime. */
export async function capturePhoto(
  camera: CameraView | null,
  pageRef: RefObject<View | null>,
): Promise<Photo | undefined> {
  try {
    const photo = await takePhoto(camera);
    // If its storage is full, an iPhone reports a photo that it has not written.
    if (!photo?.uri) throw new Error('The camera returned no photo');
    // Browsers return the picture itself instead of a path.
    const [, data] = /^data:[^,]*;base64,(.*)$/s.exec(photo.uri) ?? [];
    const path = data ? await files.writeBase64(`${Date.now()}.jpg`, data) : photo.uri;
    // Browsers report the requested size instead of the picture's own size, so a portrait picture may be reported as
    // landscape.
    const { width, height } = data ? await loadImageSize(path) : photo;
    return { path, width, height };
  } catch {
    if (pageRef.current) showPhotoFailure();
    return undefined;
  }
}
