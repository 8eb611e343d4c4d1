/*
 * Starts with the photos that the previous page passed on and lets the manager replace them one by
 * one. The photo hook holds the current file ids, and the upload sections only display them and
 * report which one was pressed. On submit, the stored documents are read again and the manager's
 * changes are merged into them, so that the save starts from current values and not from those the
 * page was opened with.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, type ScreenProps, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import {
  CertiExpiredTip,
  DriverLicenceUpload,
  type DriverPhotoKey,
  QualificationCertUpload,
  useCertificatePhotos,
} from '@/business/certificates';
import { BottomSubmitBar, mergeChanges, withProgress } from '@/common';

import { type DriverDocumentKey, getFileIdsByKey, loadDriverDocuments } from './driverDocuments';
import { IdentityCardUpload } from './parts/IdentityCardUpload';

/** The page where a manager uploads new photos of a driver's documents. */
export function CarManagerDocumentsUpdate({ route }: ScreenProps<'CarManagerDocumentsUpdate'>) {
  const { certiData } = route.params;
  const { driverId, isOutDateDriverLicence, isOutDateQualification, identityStatus } = certiData;
  // The photos start as the stored file ids, so the checks in submit pass for a document that is
  // already there and needn't be uploaded again.
  const { photos, selectImg, picker } = useCertificatePhotos<DriverDocumentKey>({
    uploadErrorMessages: { title: '警告', refused: '上传出错，请重试' },
    initialPhotos: getFileIdsByKey(certiData),
  });
  // This page has no upload for the photo of the driver's face.
  const selectPhoto = (key: DriverPhotoKey) => key !== 'faceImgId' && selectImg(key);

  // Only the two driving licence photos are required. The others may be missing.
  async function submit() {
    if (!photos.driverLicencePhotoFrontId) return tip('请上传驾驶证主页');
    if (!photos.frontPhotoId) return tip('请上传驾驶证副页');
    const reply = await withProgress('提交中...', async () => {
      const currentReply = await loadDriverDocuments(driverId);
      // The failed reply is returned as the result, so the check below shows its message and
      // nothing is saved.
      if (!currentReply.success) return currentReply;
      // A photo whose id is the same in both sets is one that the manager left alone.
      const changes = { initialValues: getFileIdsByKey(certiData), formValues: getFileIdsByKey(photos) };
      // The reloaded values are spread last, so they win over those from the route, which only
      // fill in fields that the reply lacks. The driver's id follows the merged photos, so none of
      // them can replace it.
      return api.fleet.refreshDriverPic({
        ...mergeChanges(getFileIdsByKey({ ...certiData, ...currentReply.data }), changes),
        driverId,
      });
    });
    // After a failure the page stays open with the selected photos, so the manager can submit
    // again.
    if (!reply.success) return tip(reply.msg);
    tip('更新成功');
    goBack();
  }

  return (
    <View style={styles.page}>
      <ScrollView>
        {isOutDateDriverLicence || isOutDateQualification ? <CertiExpiredTip /> : null}
        <DriverLicenceUpload
          {...photos}
          isTitled
          addType="edit"
          isOutDateDriverLicence={isOutDateDriverLicence}
          selectImg={selectPhoto}
        />
        <QualificationCertUpload
          {...photos}
          isTitled
          addType="edit"
          isOutDateQualification={isOutDateQualification}
          selectImg={selectPhoto}
        />
        <IdentityCardUpload
          identityCardFrontId={photos.identityCardPhotoFrontId}
          identityCardBackId={photos.identityCardPhotoBackId}
          addType="edit"
          isOutDateIdcardLicence={identityStatus}
          selectImg={(side) => selectImg(side === 'front' ? 'identityCardPhotoFrontId' : 'identityCardPhotoBackId')}
        />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
      {picker}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
