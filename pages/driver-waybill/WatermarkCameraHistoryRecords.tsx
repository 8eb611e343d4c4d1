import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';

import { PhotoAlbum } from './parts/PhotoAlbum';

/** Shows the driver's own watermark photos. Those that are still waiting for the network come first. */
export const WatermarkCameraHistoryRecords = ({ route }: ScreenProps<'WatermarkCameraHistoryRecords'>) => (
  <PhotoAlbum
    {...lists.watermarkPhotos.ofDriver}
    showsLocalPhotos
    routerFrom={route.params.routerFrom}
    imgsLength={route.params.imgsLength}
  />
);
