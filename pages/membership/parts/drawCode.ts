const margin = 2;
const scale = 8;

const little = (value: number, bytes: number) => Array.from({ length: bytes }, (_, i) => (value >>> (8 * i)) & 255);

/**
 * Returns a bitmap file of black and white squares. This is the only format that every phone can show and that needs no
 * library.
 */
function bitmap(side: number, isBlack: (x: number, y: number) => boolean) {
  const pixels = side * scale;
  const rowBytes = Math.ceil(pixels / 32) * 4;
  const start = 62;
  const bytes = [
    ...[66, 77, ...little(start + rowBytes * pixels, 4), ...little(0, 4), ...little(start, 4)],
    ...[...little(40, 4), ...little(pixels, 4), ...little(pixels, 4), ...little(1, 2), ...little(1, 2)],
    ...[...little(0, 4), ...little(rowBytes * pixels, 4), ...little(0, 8), ...little(2, 4), ...little(0, 4)],
    ...[255, 255, 255, 0, 0, 0, 0, 0],
  ];
  // A bitmap file starts with the bottom row.
  for (let y = pixels - 1; y >= 0; y--) {
    const row = Array<number>(rowBytes).fill(0);
    for (let x = 0; x < pixels; x++) {
      if (isBlack(Math.floor(x / scale), Math.floor(y / scale))) row[x >> 3] |= 128 >> (x & 7);
    }
    bytes.push(...row);
  }
  return bytes;
}

/** Returns the URL of a picture that shows this text as a QR code. */
export async function drawCode(text: string) {
  const { create } = await import('qrcode');
  const { size, data } = create(text, { errorCorrectionLevel: 'M' }).modules;
  const isBlack = (x: number, y: number) =>
    x >= margin &&
    y >= margin &&
    x < size + margin &&
    y < size + margin &&
    data[(y - margin) * size + x - margin] === 1;
  const bytes = bitmap(size + 2 * margin, isBlack);
  return `data:image/bmp;base64,${btoa(bytes.map((byte) => String.fromCharCode(byte)).join(''))}`;
}
