/*
 * Runs the certification form: the route may bring existing documents, which are copied into the
 * photo state once, and the three upload blocks then read and change that same state. Submitting
 * validates the photos and the agreement, sends the file ids with the company id, and moves to a
 * feedback page. The notices above the form depend on the route data and the company in the user
 * store.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { closeAndGoTo, pushPage, type ScreenProps, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import {
  AgreementCheck,
  CertiEnterpriseTip,
  CertiExpiredTip,
  CertiRejectTip,
  DriverLicenceUpload,
  type DriverPhotoKey,
  FaceInfoUpload,
  QualificationCertUpload,
  recogniseDocument,
  useCertificatePhotos,
} from '@/business/certificates';
import { showFailure } from '@/common';

import { PhotoFormPage } from './parts/PhotoFormPage';
import { validateDriverPhotos } from './validatePhotos';

/** Lets a driver apply for certification at their company, for the first time or with new documents. */
export const DriverCer = observer(function DriverCer({ route }: ScreenProps<'DriverCer'>) {
  const { data, auditingReason } = route.params;
  const { userStore } = useStore();
  // The id falls back to an empty string, so a user without a company still submits a request and
  // the server decides on it.
  const { entName, enterpriseId = '' } = userStore.enterpriseInfo;
  const [isAgree, setIsAgree] = useState(true);
  const { isOutDateDriverLicence, isOutDateQualification } = data ?? {};
  const { photos, selectImg, picker, prefill } = useCertificatePhotos<DriverPhotoKey>({
    uploadErrorMessages: { noReply: '上传失败，请重试' },
    recognise: recogniseDocument,
  });

  // Prefilling happens once, because a later run would overwrite photos that the driver has picked
  // since. The server calls the face photo `faceId`, while the form and the submission call it
  // `faceImgId`.
  useEffectOnce(() => {
    if (!data) return;
    prefill({
      faceImgId: data.faceId,
      driverLicencePhotoFrontId: data.driverLicencePhotoFrontId,
      frontPhotoId: data.frontPhotoId,
      qualificationPhotoFrontId: data.qualificationPhotoFrontId,
      qualificationPhotoBackId: data.qualificationPhotoBackId,
    });
  });

  async function submit() {
    // A photo error comes before the agreement error, so with both problems the driver sees the
    // photo message first.
    const errorMessage = validateDriverPhotos(photos) || (isAgree ? '' : '请同意货运运输协议');
    if (errorMessage) return tip(errorMessage);
    const reply = await api.supply.driverCer({
      faceImgId: photos.faceImgId ?? '',
      driverLicencePhotoFrontId: photos.driverLicencePhotoFrontId,
      frontPhotoId: photos.frontPhotoId,
      qualificationPhotoFrontId: photos.qualificationPhotoFrontId ?? '',
      qualificationPhotoBackId: photos.qualificationPhotoBackId ?? '',
      enterpriseId,
    });
    // On failure the form stays open with its photos. The callback gives the failure handler a way
    // to the list of applications, where the driver can look up whether this one arrived.
    if (!reply.success) return showFailure(reply, () => pushPage('DriverCerList'), tip, '认证申请可能已经提交');
    // The store is updated before this page closes, and only after the server accepted the
    // documents.
    userStore.markDocumentsSubmitted();
    closeAndGoTo('FeedBackDriverCer', {
      status: 1,
      title: '司机认证已提交审核中',
      desc: '工作人员将在3个工作日内给予答复',
      routerFrom: 'CommonUser',
    });
  }

  const notices = (
    <>
      {auditingReason ? <CertiRejectTip auditingReason={auditingReason} /> : null}
      {isOutDateDriverLicence || isOutDateQualification ? <CertiExpiredTip /> : null}
      <CertiEnterpriseTip enterpriseName={entName} />
    </>
  );
  // Any data object, even an empty one, selects the edit mode. Without data, `addType` is
  // undefined.
  const blockProps = { ...photos, selectImg, addType: data && 'edit' };
  return (
    <>
      <PhotoFormPage header={notices} buttonText="提交审核" onSubmit={submit}>
        <DriverLicenceUpload {...blockProps} isOutDateDriverLicence={isOutDateDriverLicence} />
        <QualificationCertUpload {...blockProps} isOutDateQualification={isOutDateQualification} />
        <FaceInfoUpload {...blockProps} />
        <AgreementCheck isAgree={isAgree} onChange={(_, isChecked) => setIsAgree(isChecked)} />
      </PhotoFormPage>
      {picker}
    </>
  );
});
