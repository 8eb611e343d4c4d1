import { useState } from 'react';

import { usePickedPhotos } from '@/common';
import { type UploadedPhoto } from '@/common/upload/usePickedPhotos';

import { type AnnexItem, withFiles } from './records';

/**
 * Manages the items of a form, including photos from the watermark camera. Pass `fields` to `AnnexFields`. `onPhotos`
 * also receives when and where the photos were taken.
 */
export function useAnnexes({
  first = [],
  onPhotos,
}: { first?: readonly AnnexItem[]; onPhotos?: (photos: UploadedPhoto[]) => unknown } = {}) {
  const [items, setItems] = useState(first);
  const { arm } = usePickedPhotos<number>((ids, position, photos) => {
    const add = (item: AnnexItem, i: number) =>
      i === position ? { ...item, fileUrl: withFiles(item.fileUrl, ids) } : item;
    setItems((now) => now.map(add));
    onPhotos?.(photos);
  });
  return { items, setItems, fields: { items, onChange: setItems, onArm: arm } };
}
