import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';

import { PhotoAlbum } from './parts/PhotoAlbum';

/** The driver's own watermark photos, those that still wait for the network first. */
export const WatermarkCameraHistoryRecords = ({ route }: ScreenProps<'WatermarkCameraHistoryRecords'>) => (
  <PhotoAlbum
    {...lists.waterPhotos.ofDriver}
    withKept
    routerFrom={route.params.routerFrom}
    imgsLength={route.params.imgsLength}
  />
);
