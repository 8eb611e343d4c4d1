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
let armed: readonly object[] = [];
const without = (form: object) => armed.filter((item) => item !== form);

/**
 * Passes photos from the watermark camera and its albums to a form. Call `expectPhotos(place)` when the user starts to
 * add photos to a field or row. `onPicked` then receives the photos together with this `place`.
 */
export function useWatermarkPhotos<Place>(
  onPicked: (fileIds: string[], place: Place, photos: UploadedPhoto[]) => unknown,
) {
  const [form] = useState<{ place?: Place }>({});
  useEffect(() => () => void (armed = without(form)), [form]);

  useBusEvent('WaterCameraFile', (photos) => {
    if (armed.at(-1) !== form) return;
    // Photos from albums have no `fileId`, but every photo has a `pictureId`.
    onPicked(
      photos.map(({ pictureId }) => pictureId),
      form.place as Place,
      photos,
    );
  });

  function expectPhotos(place: Place) {
    form.place = place;
    armed = [...without(form), form];
  }
  return { expectPhotos };
}
