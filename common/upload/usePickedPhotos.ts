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

// Forms stay open below each other, and all of them hear of new photos: only the one that asked last takes them.
let armed: object | undefined;

/**
 * Takes the photos of the watermark camera and its albums for one place of a form. `arm(place)` says which place the next
 * photos are for.
 */
export function usePickedPhotos<Place>(
  onPicked: (fileIds: string[], place: Place, photos: UploadedPhoto[]) => unknown,
) {
  const [form] = useState<{ place?: Place }>({});
  useEffect(
    () => () => {
      if (armed === form) armed = undefined;
    },
    [form],
  );

  useBusEvent('WaterCameraFile', (photos) => {
    if (armed !== form) return;
    // Albums leave `fileId` away.
    onPicked(
      photos.map(({ pictureId }) => pictureId),
      form.place as Place,
      photos,
    );
  });

  function arm(place: Place) {
    form.place = place;
    armed = form;
  }
  return { arm };
}
