/*
 * Displays a driver's document photos in fixed sections and leads to the form that replaces them.
 * The `sections` table drives both the tiles and the order of the full-screen viewer, so a new
 * document is added there once. Tapping a tile stores its file id, and the viewer finds its start
 * position by looking that id up among the existing files.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { CertiImageItem, type ExamplePictureName, PhotoSection } from '@/business/certificates';
import { BottomSubmitBar, fileUrlOf, HeaderButton, LoadFailed, QVHeader, QVImageViewer, useServerData } from '@/common';

import type { DriverDocuments } from './apiTypes';

/**
 * The key must be a field of the documents, since it is used to look up the file id. The example
 * picture belongs to the tile, whether or not a file exists.
 */
type PhotoTile = [key: keyof DriverDocuments, title: string, example: ExamplePictureName];

const sections: [title: string, tiles: PhotoTile[]][] = [
  [
    '驾驶证信息',
    [
      ['driverLicencePhotoFrontId', '驾驶证主页', 'documentDriverLicence'],
      ['frontPhotoId', '驾驶证副页', 'documentDriverLicenceSecond'],
    ],
  ],
  [
    '从业资格证信息',
    [
      ['qualificationPhotoFrontId', '从业资格证主页', 'documentQualification'],
      ['qualificationPhotoBackId', '从业资格证副页', 'documentQualificationSecond'],
    ],
  ],
  ['人脸信息', [['faceId', '人脸照片', 'documentFace']]],
];
/**
 * Flattening keeps the display order: licence front, licence second page, both qualification
 * pages, then the face. Swiping in the viewer follows the same order.
 */
const documentKeys = sections.flatMap(([, tiles]) => tiles.map(([key]) => key));

const loadDocuments = () => api.supply.getDriverAllCertInfo();

/**
 * Reloads the documents before the form opens: those that the driver does not replace are submitted unchanged, so they
 * must be up to date.
 */
async function openUpdateForm() {
  const reply = await loadDocuments();
  if (!reply.success) return tip(reply.msg);
  // The fallback object keeps the form in edit mode even if the server has no documents, because
  // that form tests whether `data` is present.
  goTo('DriverCer', { data: reply.data ?? {} });
}

/** Shows a driver's documents, and lets the driver replace them. */
export function DriverInfo() {
  const { data: documents, loading, failed, failureReason, reload } = useServerData(loadDocuments);
  // The id also works as the open flag: undefined means that the viewer is closed.
  const [viewedFileId, setViewedFileId] = useState<string>();
  // Missing documents are left out, so positions count existing files and not tiles. With just the
  // licence front and the face photo, the list has two entries and the face has index 1, although
  // it is the fifth tile.
  const fileIds = documentKeys.flatMap((key) => (documents?.[key] ? [String(documents[key])] : []));

  return (
    <View style={styles.page}>
      <QVHeader
        title="司机资料"
        renderRight={() => <HeaderButton text="认证记录" onClick={() => goTo('DriverCerList')} />}
      />
      {failed && !documents ? (
        <LoadFailed reason={failureReason} onRetry={reload} />
      ) : (
        <ScrollView contentContainerStyle={styles.content}>
          {sections.map(([title, tiles]) => (
            <PhotoSection key={title} title={title}>
              {tiles.map(([key, name, example]) => {
                const fileId = documents?.[key];
                // A tile without a file gets no handler, so the viewer can't be opened for a
                // missing photo.
                const viewPhoto = fileId ? () => setViewedFileId(fileId) : undefined;
                return (
                  <CertiImageItem key={key} title={name} type={fileId} exempleImg={example} selectImg={viewPhoto} />
                );
              })}
            </PhotoSection>
          ))}
        </ScrollView>
      )}
      {!documents && (loading || failed) ? null : <BottomSubmitBar title="更新资料" onSubmit={openUpdateForm} />}
      <QVImageViewer
        visible={Boolean(viewedFileId)}
        imageUrls={fileIds.map((fileId) => ({ url: fileUrlOf(fileId) }))}
        index={Math.max(0, fileIds.lastIndexOf(viewedFileId ?? ''))}
        closeIcon
        onClose={() => setViewedFileId(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingTop: px2dp(20) },
});
