import type { RefObject } from 'react';
import type { View } from 'react-native';

import { createBlobUrl } from './blobs';
import type { CaptureOptions } from './capture';

// The capture library splits text with this class, which browsers before Chromium 87 don't have.
(Intl as { Segmenter?: unknown }).Segmenter ??= class {
  segment = (text: string) => Array.from(text, (segment) => ({ segment }));
};

/**
 * Downloads the package that `captureView` needs. The watermark camera calls this when it opens, because there may be
 * no network when the user takes a photo.
 */
export const prepareCapture = () => import('html2canvas-pro').catch(() => undefined);

/** Prepares the copy of a view that the capture library draws. The view on the screen stays as it is. */
function prepareCopy(copy: HTMLElement) {
  // Text on the canvas has no language, so its font may differ from the page's, and have wider letters. Clear the
  // copy's language, so that both use the same font.
  copy.lang = '';
  // `Image` shows its picture as a background, which the library reduces to one pixel per CSS pixel. But it draws an
  // `img` at full resolution, and `Image` puts a transparent one on top of the background. Make it visible, and fit it
  // like the background, whose default `resizeMode` is "cover".
  for (const image of copy.querySelectorAll('img')) Object.assign(image.style, { opacity: 1, objectFit: 'cover' });
}

/**
 * Captures a view as an image, and returns the path of the image. Pictures from other servers appear in the image only
 * if those servers allow that.
 */
export async function captureView(viewRef: RefObject<View | null>, options: CaptureOptions = {}): Promise<string> {
  const { default: html2canvas } = await import('html2canvas-pro');
  const element = viewRef.current as unknown as HTMLElement;
  const canvas = await html2canvas(element, {
    useCORS: true,
    // Many computers have one pixel per CSS pixel, which is not enough for the small text on a photographed slip.
    scale: Math.max(devicePixelRatio, 2),
    onclone: (_, copy) => prepareCopy(copy),
  });
  const type = options.format === 'jpg' ? 'image/jpeg' : 'image/png';
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, options.quality ?? 1));
  if (!blob) throw new Error('The browser could not save the captured image');
  return createBlobUrl(blob);
}
