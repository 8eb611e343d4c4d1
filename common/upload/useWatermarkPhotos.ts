import { useEffect, useState } from 'react';

import { useBusEvent } from '@/app/navigation';

/** A photo from the watermark camera that has been uploaded to the platform. */
export type UploadedPhoto = {
  fileId?: string;
  pictureId: string;
  uploadTime?: string;
  address?: string;
};

declare module '@/app/events' {
  interface BusEvents {
    WaterCameraFile: UploadedPhoto[];
  }
}

// Covered forms stay open, and every form gets the event with new photos. Only the open form that requested photos last
// takes them.
let photoForms: readonly object[] = [];
const getOtherPhotoForms = (form: object) => photoForms.filter((other) => other !== form);

/**
 * Passes photos from the watermark camera and its albums to a form. Call `expectPhotos(target)` when the user starts to
 * add photos to a field or row. `onPhotosReceived` then receives the photos together with this `target`.
 */
export function useWatermarkPhotos<Target>(
  onPhotosReceived: (pictureIds: string[], target: Target, photos: UploadedPhoto[]) => unknown,
) {
  const [form] = useState<{ target?: Target }>({});
  useEffect(() => () => void (photoForms = getOtherPhotoForms(form)), [form]);

  useBusEvent('WaterCameraFile', (photos) => {
    if (photoForms.at(-1) !== form) return;
    // Photos from albums have no `fileId`, but every photo has a `pictureId`.
    onPhotosReceived(
      photos.map(({ pictureId }) => pictureId),
      form.target as Target,
      photos,
    );
  });

  function expectPhotos(target: Target) {
    form.target = target;
    photoForms = [...getOtherPhotoForms(form), form];
  }
  return { expectPhotos };
}
