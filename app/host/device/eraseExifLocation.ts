/** Size of one value in bytes, by its Exif type. */
const sizes = [0, 1, 1, 2, 4, 8, 1, 1, 2, 4, 8, 4, 8];
const [notes, exif, place] = [0xffe1, 0x45786966, 0x8825];

/** Removes the location from a JPEG's metadata. Other metadata, such as the orientation, is kept. */
export function eraseExifLocation(photo: Uint8Array) {
  const data = new DataView(photo.buffer, photo.byteOffset, photo.byteLength);
  // A JPEG starts with segments that contain their type and length.
  for (let at = 2; data.getUint8(at) === 0xff && data.getUint8(at + 1) !== 0xda; at += 2 + data.getUint16(at + 2)) {
    if (data.getUint16(at) !== notes || data.getUint32(at + 4) !== exif) continue;
    const start = at + 10;
    const isLittle = data.getUint16(start) === 0x4949;
    const placeAt = (offset: number) => start + data.getUint32(offset, isLittle);
    const entriesOf = (table: number) =>
      Array.from({ length: data.getUint16(table, isLittle) }, (_, index) => table + 2 + 12 * index);

    const entry = entriesOf(placeAt(start + 4)).find((item) => data.getUint16(item, isLittle) === place);
    if (entry === undefined) continue;
    const table = placeAt(entry + 8);
    for (const one of entriesOf(table)) {
      const size = (sizes[data.getUint16(one + 2, isLittle)] ?? 0) * data.getUint32(one + 4, isLittle);
      if (size > 4) photo.fill(0, placeAt(one + 8), placeAt(one + 8) + size);
      photo.fill(0, one, one + 12);
    }
    data.setUint16(table, 0);
  }
}
