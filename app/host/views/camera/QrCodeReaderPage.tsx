'use dom';

import type { DOMProps } from 'expo/dom';
import readQr from 'jsqr';
import { useEffect, useEffectEvent } from 'react';

type QrCodeReaderPageProps = {
  /** Returns the picture as Base64. */
  readPicture: () => Promise<string>;
  /** Called with the text of the code, or without an argument if there is no code in the picture. */
  onRead: (text?: string) => Promise<void>;
  dom?: DOMProps;
};

// `readQr` can miss codes that are tiny or blurred, so try the picture at several sizes.
const pictureSizes = [600, 1200, 2400];

async function readText(base64: string) {
  const picture = new Image();
  await new Promise((resolve, reject) => {
    picture.onload = resolve;
    picture.onerror = reject;
    picture.src = `data:image/jpeg;base64,${base64}`;
  });
  const context = document.createElement('canvas').getContext('2d');
  for (const pictureSize of pictureSizes) {
    const scale = Math.min(1, pictureSize / Math.max(picture.width, picture.height));
    const [width, height] = [Math.round(picture.width * scale), Math.round(picture.height * scale)];
    if (!context) return;
    Object.assign(context.canvas, { width, height });
    context.drawImage(picture, 0, 0, width, height);
    const code = readQr(context.getImageData(0, 0, width, height).data, width, height);
    if (code?.data) return code.data;
    if (scale === 1) return;
  }
}

/** Looks for a QR code in a picture. Renders nothing. */
export default function QrCodeReaderPage({ readPicture, onRead }: QrCodeReaderPageProps) {
  const readCode = useEffectEvent(() =>
    readPicture()
      .then(readText)
      .then(onRead, () => onRead()),
  );
  useEffect(() => void readCode(), []);
  return null;
}
