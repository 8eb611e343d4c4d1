import type { ScreenProps } from '@/app/navigation';
import { QVHeader, QVSafeAreaView } from '@/common';

import { PhotoAlbum } from './parts/PhotoAlbum';

/** The watermark photos of one vehicle, whoever took them. */
export function WatermarkCameraHistoryRecordsCarNo({ route }: ScreenProps<'WatermarkCameraHistoryRecordsCarNo'>) {
  const { carNo = '', routerFrom, imgsLength } = route.params;
  return (
    <QVSafeAreaView>
      <QVHeader title={`${carNo}的记录`} />
      <PhotoAlbum
        url="fleet-app-api/api/v1/costVerifyRecord/pageDriverPictureInfo"
        params={{ carNo }}
        routerFrom={routerFrom}
        imgsLength={imgsLength}
      />
    </QVSafeAreaView>
  );
}
