/*
 * Loads the file ids of a vehicle's document photos by carId and lays them out in two sections
 * according to a fixed table. Tapping a photo stores its id, which opens the image viewer, and
 * closing the viewer empties the id again. The update button leads to the form for both kinds of
 * documents.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { FileImageTile, PhotoSection, type VehicleDocumentField } from '@/business/certificates';
import { BottomSubmitBar, fileUrlOf, Loaded, QVHeader, QVImageViewer, recordFrom, useServerData } from '@/common';

/**
 * Each field is a key of the loaded record, so odd spellings must stay as they are. The order is
 * that on the screen, and section titles serve as React keys, so they must differ.
 */
const sections: { title: string; photos: [field: VehicleDocumentField, title: string][] }[] = [
  {
    title: '行驶证信息',
    photos: [
      ['licensefrontPhotoId', '主页正面'], // sic
      ['licenseBackPhotoId', '主页背面'],
      ['licenseSecondFrontPhotoId', '副页正面'],
      ['licenseSecondBackPhotoId', '副页背面'],
    ],
  },
  {
    title: '道路运输证信息',
    photos: [
      ['transportionPhotoFrontId', '道路运输证正面'], // sic
      ['transportionPhotoBackId', '道路运输证背面'], // sic
      ['agentFrontPhotoId', '待理证正面'],
      ['agentBackPhotoId', '待理证背面'],
    ],
  },
];

/** Shows the documents that the location service stores for a vehicle. */
export function CarManagerCarInfoServer({ route: { params } }: ScreenProps<'CarManagerCarInfoServer'>) {
  const { carId, carNo } = params;
  const result = useServerData(recordFrom(api.pipecar.getCarPictureByCarNo), { carId });
  // Doubles as the viewer's open state: an empty id means that it is closed.
  const [photoId, setPhotoId] = useState('');
  // The edit page goes to routeFrom once it is done, so after an update the user lands there and
  // not back on this page.
  const openUpdatePage = () =>
    goTo('CarManagerDrivingLicenseEditServer', {
      carId,
      licenseType: 'both',
      title: carNo,
      routeFrom: 'CarManagerMyCarServer',
    });
  // Used twice: below the photos, and in place of them when the server refuses the request, so
  // that the user can still send documents.
  const updateButton = <BottomSubmitBar title="更新资料" onSubmit={openUpdatePage} />;
  return (
    <View style={styles.page}>
      <QVHeader title={carNo} />
      <Loaded result={result} actionsIfRefused={updateButton}>
        {(pictures) => (
          <>
            <ScrollView>
              {sections.map(({ title, photos }) => (
                <PhotoSection key={title} title={title}>
                  {photos.map(([field, name]) => (
                    <FileImageTile key={field} fileId={pictures[field]} title={name} onClick={setPhotoId} />
                  ))}
                </PhotoSection>
              ))}
            </ScrollView>
            {updateButton}
          </>
        )}
      </Loaded>
      <QVImageViewer
        visible={Boolean(photoId)}
        imageUrls={[{ url: fileUrlOf(photoId) }]}
        closeIcon
        onClose={() => setPhotoId('')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
