const marginSquares = 2;
const squareSizePx = 8;

/** Returns a number as bytes, the lowest first. */
const toBytes = (value: number, count: number) => Array.from({ length: count }, (_, i) => (value >>> (8 * i)) & 255);

/**
 * Returns a bitmap file of black and white squares. This is the only format that every phone can show and that needs no
 * library.
 */
function createBitmap(squaresPerSide: number, isBlack: (x: number, y: number) => boolean) {
  const pixelsPerSide = squaresPerSide * squareSizePx;
  const bytesPerRow = Math.ceil(pixelsPerSide / 32) * 4;
  const pixelDataOffset = 62;
  const bytes = [
    ...[
      66,
      77,
      ...toBytes(pixelDataOffset + bytesPerRow * pixelsPerSide, 4),
      ...toBytes(0, 4),
      ...toBytes(pixelDataOffset, 4),
    ],
    ...[
      ...toBytes(40, 4),
      ...toBytes(pixelsPerSide, 4),
      ...toBytes(pixelsPerSide, 4),
      ...toBytes(1, 2),
      ...toBytes(1, 2),
    ],
    ...[
      ...toBytes(0, 4),
      ...toBytes(bytesPerRow * pixelsPerSide, 4),
      ...toBytes(0, 8),
      ...toBytes(2, 4),
      ...toBytes(0, 4),
    ],
    ...[255, 255, 255, 0, 0, 0, 0, 0],
  ];
  // A bitmap file starts with the bottom row.
  for (let y = pixelsPerSide - 1; y >= 0; y--) {
    const row = Array<number>(bytesPerRow).fill(0);
    for (let x = 0; x < pixelsPerSide; x++) {
      if (isBlack(Math.floor(x / squareSizePx), Math.floor(y / squareSizePx))) row[x >> 3] |= 128 >> (x & 7);
    }
    bytes.push(...row);
  }
  return bytes;
}

/** Returns the URL of a picture that shows this text as a QR code. */
export async function createQrCodeUrl(text: string) {
  const { create } = await import('qrcode');
  const { size, data } = create(text, { errorCorrectionLevel: 'M' }).modules;
  const isBlack = (x: number, y: number) =>
    x >= marginSquares &&
    y >= marginSquares &&
    x < size + marginSquares &&
    y < size + marginSquares &&
    data[(y - marginSquares) * size + x - marginSquares] === 1;
  const bytes = createBitmap(size + 2 * marginSquares, isBlack);
  return `data:image/bmp;base64,${btoa(bytes.map((byte) => String.fromCharCode(byte)).join(''))}`;
}
