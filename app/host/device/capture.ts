import type { RefObject } from 'react';
import type { View } from 'react-native';

export type CaptureOptions = { format?: 'jpg' | 'png'; quality?: number };

/** Takes a picture of a view and gives its path. */
export async function takePicture(view: RefObject<View | null>, options: CaptureOptions = {}): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  const path = await captureRef(view, { format: 'png', quality: 1, ...options, result: 'tmpfile' });
  return path.startsWith('/') ? `file://${path}` : path;
}
