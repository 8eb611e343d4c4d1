'use dom';

import type { DOMProps } from 'expo/dom';
import readQr from 'jsqr';
import { useEffect, useEffectEvent } from 'react';

type QrCodePageProps = {
  /** Returns the picture as Base64. */
  readPicture: () => Promise<string>;
  /** Called with the text of the code, or without an argument if there is no code in the picture. */
  onRead: (text?: string) => Promise<void>;
  dom?: DOMProps;
};

// `readQr` can miss codes that are tiny or blurred, so try the picture at several sizes.
const sides = [600, 1200, 2400];

async function textIn(base64: string) {
  const picture = new Image();
  await new Promise((resolve, reject) => {
    picture.onload = resolve;
    picture.onerror = reject;
    picture.src = `data:image/jpeg;base64,${base64}`;
  });
  const drawing = document.createElement('canvas').getContext('2d');
  for (const side of sides) {
    const scale = Math.min(1, side / Math.max(picture.width, picture.height));
    const [width, height] = [Math.round(picture.width * scale), Math.round(picture.height * scale)];
    if (!drawing) return;
    Object.assign(drawing.canvas, { width, height });
    drawing.drawImage(picture, 0, 0, width, height);
    const found = readQr(drawing.getImageData(0, 0, width, height).data, width, height);
    if (found?.data) return found.data;
    if (scale === 1) return;
  }
}

/** Looks for a QR code in a picture. Renders nothing. */
export default function QrCodePage({ readPicture, onRead }: QrCodePageProps) {
  const read = useEffectEvent(() =>
    readPicture()
      .then(textIn)
      .then(onRead, () => onRead()),
  );
  useEffect(() => void read(), []);
  return null;
}
