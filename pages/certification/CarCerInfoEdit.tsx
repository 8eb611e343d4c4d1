/*
 * Shows the stored document photos of a truck and its trailer, and leads to the form that renews
 * them. The photos load when the page opens; a tap on a tile puts its file id into state, which
 * opens the image viewer. The button at the bottom fetches the photos again and passes them on to
 * `Carcer`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { FileImageTile, type PhotoCaptions, PhotoSection, type VehicleDocumentField } from '@/business/certificates';
import { BottomSubmitBar, fileUrlOf, LoadFailed, QVImageViewer, useServerData } from '@/common';

/**
 * The keys are the platform's field names, misspellings included, and serve to look up the file
 * ids. Their order is the order of the tiles.
 */
const documentSections: [title: string, captions: PhotoCaptions][] = [
  [
    '行驶证信息',
    {
      licensefrontPhotoId: '主页正面', // sic
      licenseBackPhotoId: '主页背面',
      licenseSecondFrontPhotoId: '副页正面',
      licenseSecondBackPhotoId: '副页背面',
    },
  ],
  [
    '道路运输证信息',
    {
      transportionPhotoFrontId: '道路运输证正面', // sic
      transportionPhotoBackId: '道路运输证背面',
      agentFrontPhotoId: '待理证正面',
      agentBackPhotoId: '待理证背面',
    },
  ],
];

/** Shows the documents of a vehicle that the user drives, and lets the user renew them. */
export function CarCerInfoEdit({ route }: ScreenProps<'CarCerInfoEdit'>) {
  const { carId, carNo, trailerNo } = route.params;
  const { data, loading, failed, failureReason, reload } = useServerData(api.supply.getCarPictureByCarId, { carId });
  // An empty string means that no photo is open, so closing the viewer resets it to that.
  const [viewedFileId, setViewedFileId] = useState('');

  /**
   * Reloads the documents before the form opens: those that the user does not replace are submitted unchanged, so they
   * must be up to date.
   */
  async function openUpdateForm() {
    const reply = await api.supply.getCarPictureByCarId({ carId });
    if (!reply.success) return tip(reply.msg);
    // `imgData` must be an object even if nothing is stored: `Carcer` ignores `type` without it
    // and would open as a first application instead of an update.
    goTo('Carcer', { type: 'update', carNo, trailerCarNo: trailerNo, imgData: reply.data ?? { car: {} } });
  }

  // Documents that have already loaded stay visible if a reload fails. The button is hidden while
  // there is no data and loading is under way or has failed, but appears after a successful reply
  // without data.
  return (
    <View style={styles.page}>
      {failed && !data ? (
        <LoadFailed reason={failureReason} onRetry={reload} />
      ) : (
        <ScrollView contentContainerStyle={styles.content}>
          {(['car', 'trailer'] as const).flatMap((vehicleKind) =>
            documentSections.map(([title, captions]) => {
              // Two vehicle kinds times two sections give four headings, such as "牵引车行驶证信息". They
              // differ from each other, so they can serve as keys.
              const heading = `${vehicleKind === 'car' ? '牵引车' : '挂车'}${title}`;
              return (
                <PhotoSection key={heading} title={heading}>
                  {Object.entries(captions).map(([field, caption]) => (
                    <FileImageTile
                      key={field}
                      fileId={data?.[vehicleKind]?.[field as VehicleDocumentField]}
                      title={caption}
                      onClick={setViewedFileId}
                    />
                  ))}
                </PhotoSection>
              );
            }),
          )}
        </ScrollView>
      )}
      {!data && (loading || failed) ? null : <BottomSubmitBar title="更新资料" onSubmit={openUpdateForm} />}
      <QVImageViewer
        visible={Boolean(viewedFileId)}
        imageUrls={[{ url: fileUrlOf(viewedFileId) }]}
        closeIcon
        onClose={() => setViewedFileId('')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingTop: px2dp(20) },
});
