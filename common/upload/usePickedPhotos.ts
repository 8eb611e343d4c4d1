import { useEffect, useState } from 'react';

import { useBusEvent } from '@/app/navigation';

/** A photo of the watermark camera that the platform has. */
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

// Forms stay open below each other, and all of them hear of new photos: the one takes them that has asked last, of those
// that are still open.
let armed: readonly object[] = [];
const without = (form: object) => armed.filter((other) => other !== form);

/**
 * Takes the photos of the watermark camera and its albums for one place of a form. `arm(place)` says which place the next
 * photos are for.
 */
export function usePickedPhotos<Place>(
  onPicked: (fileIds: string[], place: Place, photos: UploadedPhoto[]) => unknown,
) {
  const [form] = useState<{ place?: Place }>({});
  useEffect(() => () => void (armed = without(form)), [form]);

  useBusEvent('WaterCameraFile', (photos) => {
    if (armed.at(-1) !== form) return;
    // Albums leave `fileId` away.
    onPicked(
      photos.map(({ pictureId }) => pictureId),
      form.place as Place,
      photos,
    );
  });

  function arm(place: Place) {
    form.place = place;
    armed = [...without(form), form];
  }
  return { arm };
}
