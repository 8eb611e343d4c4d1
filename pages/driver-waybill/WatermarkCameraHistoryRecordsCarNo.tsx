/*
 * Puts the photo album below a header that names the vehicle, and passes the plate on as the only
 * parameter of the list.
 */
import { View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';
import { QVHeader } from '@/common';

import { PhotoAlbum } from './parts/PhotoAlbum';

/** Shows the watermark photos of one vehicle, no matter who took them. */
export function WatermarkCameraHistoryRecordsCarNo({ route }: ScreenProps<'WatermarkCameraHistoryRecordsCarNo'>) {
  // Without a plate, the title is just "的记录" and the list gets an empty `carNo`.
  const { carNo = '', routerFrom, imgsLength } = route.params;
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={`${carNo}的记录`} />
      <PhotoAlbum {...lists.watermarkPhotos.ofCar} params={{ carNo }} routerFrom={routerFrom} imgsLength={imgsLength} />
    </View>
  );
}
