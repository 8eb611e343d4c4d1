import { eraseExifLocation } from './eraseExifLocation';

const latitude = [25, 1, 2, 1, 37, 1];

/** Builds the header of a rotated photo with a location. */
function photo(isLittle: boolean) {
  const bytes = new Uint8Array(126);
  const data = new DataView(bytes.buffer);
  let at = 0;
  const put = (size: 2 | 4, ...values: number[]) => {
    for (const value of values) {
      if (size === 2) data.setUint16(at, value, isLittle && at >= 12);
      else data.setUint32(at, value, isLittle && at >= 12);
      at += size;
    }
  };
  put(2, 0xffd8, 0xffe1, 120, 0x4578, 0x6966, 0, isLittle ? 0x4949 : 0x4d4d, 42);
  put(4, 8);
  put(2, 2, 0x0112, 3, ...(isLittle ? [1, 0] : [0, 1]), 6, 0); // The orientation
  put(2, 0x8825, 4);
  put(4, 1, 38, 0);
  put(2, 1, 2, 5); // One entry: the latitude, as three fractions
  put(4, 3, 56, 0, ...latitude);
  data.setUint16(124, 0xffda);
  return bytes;
}

test.each([true, false])(
  'removes the location from a photo, but keeps its orientation (little-endian: %s)',
  (isLittle) => {
    const [before, after] = [photo(isLittle), photo(isLittle)];
    eraseExifLocation(after);
    const seconds = before.indexOf(37);
    expect(seconds).toBeGreaterThan(0);
    expect(after.slice(50, 124).every((byte) => byte === 0)).toBe(true);
    expect(after.slice(0, 50)).toEqual(before.slice(0, 50));
  },
);

test('leaves a photo without metadata unchanged', () => {
  const bare = Uint8Array.from([0xff, 0xd8, 0xff, 0xdb, 0, 4, 1, 2, 0xff, 0xda, 0, 0]);
  const copy = Uint8Array.from(bare);
  eraseExifLocation(copy);
  expect(copy).toEqual(bare);
});
