import { useState } from 'react';

import { fileUrlOf, QVImageViewer } from '@/common';

/** Shows one photo of a document in full screen. The page renders `viewer` once, after everything else. */
export function usePhotoViewer() {
  const [shown, setShown] = useState('');
  return {
    look: setShown,
    viewer: (
      <QVImageViewer
        visible={Boolean(shown)}
        imageUrls={[{ url: fileUrlOf(shown) }]}
        closeIcon
        onClose={() => setShown('')}
      />
    ),
  };
}
