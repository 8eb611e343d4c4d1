/** Size of one value in bytes, by its Exif type. */
const valueSizes = [0, 1, 1, 2, 4, 8, 1, 1, 2, 4, 8, 4, 8];
const [metadataMarker, exifSignature, locationTag] = [0xffe1, 0x45786966, 0x8825];

/** Removes the location from a JPEG's metadata. Other metadata, such as the orientation, is kept. */
export function eraseExifLocation(photo: Uint8Array) {
  const data = new DataView(photo.buffer, photo.byteOffset, photo.byteLength);
  // A JPEG starts with segments that contain their type and length.
  for (
    let segment = 2;
    data.getUint8(segment) === 0xff && data.getUint8(segment + 1) !== 0xda;
    segment += 2 + data.getUint16(segment + 2)
  ) {
    if (data.getUint16(segment) !== metadataMarker || data.getUint32(segment + 4) !== exifSignature) continue;
    const exifStart = segment + 10;
    const isLittleEndian = data.getUint16(exifStart) === 0x4949;
    const readOffset = (offset: number) => exifStart + data.getUint32(offset, isLittleEndian);
    const entriesOf = (tableOffset: number) =>
      Array.from({ length: data.getUint16(tableOffset, isLittleEndian) }, (_, index) => tableOffset + 2 + 12 * index);

    const locationEntry = entriesOf(readOffset(exifStart + 4)).find(
      (entry) => data.getUint16(entry, isLittleEndian) === locationTag,
    );
    if (locationEntry === undefined) continue;
    const tableOffset = readOffset(locationEntry + 8);
    for (const entry of entriesOf(tableOffset)) {
      const size =
        (valueSizes[data.getUint16(entry + 2, isLittleEndian)] ?? 0) * data.getUint32(entry + 4, isLittleEndian);
      if (size > 4) photo.fill(0, readOffset(entry + 8), readOffset(entry + 8) + size);
      photo.fill(0, entry, entry + 12);
    }
    data.setUint16(tableOffset, 0);
  }
}
