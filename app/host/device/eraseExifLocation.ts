/** Size of one value in bytes, by its Exif type. */
const valueSizes = [0, 1, 1, 2, 4, 8, 1, 1, 2, 4, 8, 4, 8];
const [metadataMarker, exifSignature, locationTag] = [0xffe1, 0x45786966, 0x8825];

/** Removes the location from a JPEG's metadata. Other metadata, such as the orientation, is kept. */
export function eraseExifLocation(photo: Uint8Array) {
  const data = new DataView(photo.buffer, photo.byteOffset, photo.byteLength);
  // A JPEG starts with segments that contain their type and length.
  for (
    let segmentOffset = 2;
    data.getUint8(segmentOffset) === 0xff && data.getUint8(segmentOffset + 1) !== 0xda;
    segmentOffset += 2 + data.getUint16(segmentOffset + 2)
  ) {
    if (data.getUint16(segmentOffset) !== metadataMarker || data.getUint32(segmentOffset + 4) !== exifSignature)
      continue;
    const exifStart = segmentOffset + 10;
    const isLittleEndian = data.getUint16(exifStart) === 0x4949;
    const readOffset = (offset: number) => exifStart + data.getUint32(offset, isLittleEndian);
    const getEntryOffsets = (tableOffset: number) =>
      Array.from({ length: data.getUint16(tableOffset, isLittleEndian) }, (_, index) => tableOffset + 2 + 12 * index);

    const locationEntryOffset = getEntryOffsets(readOffset(exifStart + 4)).find(
      (entryOffset) => data.getUint16(entryOffset, isLittleEndian) === locationTag,
    );
    if (locationEntryOffset === undefined) continue;
    const tableOffset = readOffset(locationEntryOffset + 8);
    for (const entryOffset of getEntryOffsets(tableOffset)) {
      const size =
        (valueSizes[data.getUint16(entryOffset + 2, isLittleEndian)] ?? 0) *
        data.getUint32(entryOffset + 4, isLittleEndian);
      if (size > 4) photo.fill(0, readOffset(entryOffset + 8), readOffset(entryOffset + 8) + size);
      photo.fill(0, entryOffset, entryOffset + 12);
    }
    data.setUint16(tableOffset, 0);
  }
}
