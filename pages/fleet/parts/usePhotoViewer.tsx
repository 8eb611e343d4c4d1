import { useState } from 'react';

import { fileUrlOf, QVImageViewer } from '@/common';

/** Shows one photo of a document in full screen. The page renders `viewer` once, after everything else. */
export function usePhotoViewer() {
  const [photoId, setPhotoId] = useState('');
  return {
    openPhoto: setPhotoId,
    viewer: (
      <QVImageViewer
        visible={Boolean(photoId)}
        imageUrls={[{ url: fileUrlOf(photoId) }]}
        closeIcon
        onClose={() => setPhotoId('')}
      />
    ),
  };
}
