/*
 * Checks the removal on a hand-built JPEG header in both byte orders, and on one without Exif
 * data. The photo is changed in place, so each test compares it with a second, untouched array.
 */
import { eraseExifLocation } from './eraseExifLocation';

const latitude = [25, 1, 2, 1, 37, 1];

/** Builds the header of a rotated photo with a location. */
function createPhoto(isLittleEndian: boolean) {
  const bytes = new Uint8Array(126);
  const data = new DataView(bytes.buffer);
  let offset = 0;
  const write = (size: 2 | 4, ...values: number[]) => {
    for (const value of values) {
      // The JPEG fields before byte 12 are big-endian. The selectable byte order applies from
      // there on.
      if (size === 2) data.setUint16(offset, value, isLittleEndian && offset >= 12);
      else data.setUint32(offset, value, isLittleEndian && offset >= 12);
      offset += size;
    }
  };
  write(2, 0xffd8, 0xffe1, 120, 0x4578, 0x6966, 0, isLittleEndian ? 0x4949 : 0x4d4d, 42);
  write(4, 8);
  write(2, 2, 0x0112, 3, ...(isLittleEndian ? [1, 0] : [0, 1]), 6, 0); // The orientation
  write(2, 0x8825, 4);
  // Offsets count from byte 12, so 38 leads to byte 50, where the location table starts.
  write(4, 1, 38, 0);
  write(2, 1, 2, 5); // One entry: the latitude, as three fractions
  write(4, 3, 56, 0, ...latitude);
  data.setUint16(124, 0xffda);
  return bytes;
}

test.each([true, false])(
  'removes the location from a photo, but keeps its orientation (little-endian: %s)',
  (isLittleEndian) => {
    const [originalPhoto, cleanedPhoto] = [createPhoto(isLittleEndian), createPhoto(isLittleEndian)];
    eraseExifLocation(cleanedPhoto);
    const secondsIndex = originalPhoto.indexOf(37);
    expect(secondsIndex).toBeGreaterThan(0);
    // Bytes 50 to 123 hold the location table and, from byte 68 on, the fractions it points to.
    expect(cleanedPhoto.slice(50, 124).every((byte) => byte === 0)).toBe(true);
    expect(cleanedPhoto.slice(0, 50)).toEqual(originalPhoto.slice(0, 50));
  },
);

test('leaves a photo without metadata unchanged', () => {
  const photo = Uint8Array.from([0xff, 0xd8, 0xff, 0xdb, 0, 4, 1, 2, 0xff, 0xda, 0, 0]);
  const copy = Uint8Array.from(photo);
  eraseExifLocation(copy);
  expect(copy).toEqual(photo);
});
