import { useState } from 'react';

import { fileUrlOf, QVImageViewer } from '@/common';

/** Shows one photo of papers on the whole screen; the page draws `viewer` once, after all else. */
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
