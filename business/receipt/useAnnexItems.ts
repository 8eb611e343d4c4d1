import { useState } from 'react';

import { useWatermarkPhotos } from '@/common';
import { type UploadedPhoto } from '@/common/upload/useWatermarkPhotos';

import { type AnnexItem, mergeFileIds } from './records';

/**
 * Manages the items of a form, including photos from the watermark camera. Pass `fieldProps` to `AnnexFields`.
 * `onWatermarkPhotosAdded` also receives when and where the photos were taken.
 */
export function useAnnexItems({
  initialItems = [],
  onWatermarkPhotosAdded,
}: { initialItems?: readonly AnnexItem[]; onWatermarkPhotosAdded?: (photos: UploadedPhoto[]) => unknown } = {}) {
  const [items, setItems] = useState(initialItems);
  const { expectPhotos } = useWatermarkPhotos<number>((ids, index, photos) => {
    const addPhotosAtIndex = (item: AnnexItem, i: number) =>
      i === index ? { ...item, fileUrl: mergeFileIds(item.fileUrl, ids) } : item;
    setItems((previous) => previous.map(addPhotosAtIndex));
    onWatermarkPhotosAdded?.(photos);
  });
  return { items, setItems, fieldProps: { items, onChange: setItems, onBeforeAddPhotos: expectPhotos } };
}
