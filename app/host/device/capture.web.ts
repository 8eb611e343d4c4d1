import type { RefObject } from 'react';
import type { View } from 'react-native';

import { addressOf, fromBase64 } from './blobs';
import type { CaptureOptions } from './capture';

// Browsers before Chromium 87 don't have this class, with which the capture library splits texts.
(Intl as { Segmenter?: unknown }).Segmenter ??= class {
  segment = (text: string) => Array.from(text, (segment) => ({ segment }));
};

/** Loads what draws a picture, since the network may be gone when one is taken. */
export const prepareCapture = () =>
  Promise.all([import('react-native-view-shot'), import('html2canvas-pro')]).catch(() => undefined);

/** Takes a picture of a view and gives its path; pictures of other servers show only where these allow it. */
export async function takePicture(view: RefObject<View | null>, options: CaptureOptions = {}): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  // The canvas on which it is drawn has no language, and could choose another font, whose letters are wider.
  const element = view.current as unknown as HTMLElement;
  element.lang = '';
  const format = options.format ?? 'png';
  const drawn = captureRef(view, { quality: 1, ...options, format, result: 'base64' });
  const data = await drawn.finally(() => element.removeAttribute('lang'));
  return addressOf(fromBase64(data, format === 'jpg' ? 'image/jpeg' : 'image/png'));
}
