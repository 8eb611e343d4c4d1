import type { RefObject } from 'react';
import type { View } from 'react-native';

import { base64ToBlob, createBlobUrl } from './blobs';
import type { CaptureOptions } from './capture';

// The capture library splits text with this class, which browsers before Chromium 87 don't have.
(Intl as { Segmenter?: unknown }).Segmenter ??= class {
  segment = (text: string) => Array.from(text, (segment) => ({ segment }));
};

/**
 * Downloads the packages that `captureView` needs. The watermark camera calls this when it opens, because there may be
 * no network when the user takes a photo.
 */
export const prepareCapture = () =>
  Promise.all([import('react-native-view-shot'), import('html2canvas-pro')]).catch(() => undefined);

/**
 * Captures a view as an image, and returns the path of the image. Pictures from other servers appear in the image only
 * if those servers allow that.
 */
export async function captureView(viewRef: RefObject<View | null>, options: CaptureOptions = {}): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  // Text on the canvas has no language, so its font may differ from the page's, and have wider letters. Clear the
  // view's language, so that both use the same font.
  const element = viewRef.current as unknown as HTMLElement;
  element.lang = '';
  const format = options.format ?? 'png';
  const capture = captureRef(viewRef, { quality: 1, ...options, format, result: 'base64' });
  const data = await capture.finally(() => element.removeAttribute('lang'));
  return createBlobUrl(base64ToBlob(data, format === 'jpg' ? 'image/jpeg' : 'image/png'));
}
