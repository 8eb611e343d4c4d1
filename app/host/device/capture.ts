import type { RefObject } from 'react';
import type { View } from 'react-native';

export type CaptureOptions = { format?: 'jpg' | 'png'; quality?: number };

/** Nothing to prepare on phones. */
export const prepareCapture = () => undefined;

/** Captures a view as an image, and returns the path of the image. */
export async function captureView(viewRef: RefObject<View | null>, options: CaptureOptions = {}): Promise<string> {
  const [{ captureRef }, { File, Paths }] = await Promise.all([
    import('react-native-view-shot'),
    import('expo-file-system'),
  ]);
  const path = await captureRef(viewRef, { format: 'png', quality: 1, ...options, result: 'tmpfile' });
  const destination = new File(Paths.cache, `${Date.now()}.${options.format ?? 'png'}`);
  // Move the picture, because on Android it may be in a folder that other apps can read.
  await new File(path.startsWith('/') ? `file://${path}` : path).move(destination);
  return destination.uri;
}
