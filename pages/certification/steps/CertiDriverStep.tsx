/*
 * Collects a driver's licence, qualification and face photos and submits them for a company. On
 * mounting, it loads documents the platform already has and passes them to the parent through
 * `prefill`, so they come back as `photos`. The loaded reply also drives the expiry notices and
 * the edit mode of the upload blocks. Submitting validates, sends the photos, marks the documents
 * as submitted in the user store and then moves on.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import {
  CertiExpiredTip,
  DriverLicenceUpload,
  type DriverPhotoKey,
  type DriverPhotos,
  FaceInfoUpload,
  QualificationCertUpload,
} from '@/business/certificates';
import { mayHaveSucceeded, Notice } from '@/common';

import type { StoredDocuments, SubmittedDocuments } from '../apiTypes';
import { PhotoFormPage } from '../parts/PhotoFormPage';
import type { StepProps } from '../progress';
import { validateDriverPhotos } from '../validatePhotos';

type CertiDriverStepProps = {
  photos: DriverPhotos;
  selectImg: (key: DriverPhotoKey) => unknown;
  prefill: (photos: DriverPhotos) => void;
} & StepProps;

/** The wizard step that certifies a driver for a company. */
export const CertiDriverStep = observer(function CertiDriverStep(props: CertiDriverStepProps) {
  const { photos, selectImg, prefill, goToNextStep, submitStep, enterpriseId } = props;
  const { userStore } = useStore();
  // Stays null until a load returns data, so it also tells a first application from an edit of
  // stored documents.
  const [storedDocuments, setStoredDocuments] = useState<StoredDocuments | null>(null);
  const isOutDateDriverLicence = storedDocuments?.licence === 1;
  const isOutDateQualification = storedDocuments?.qua === 1;

  const [hasLoadFailed, setHasLoadFailed] = useState(false);

  // Also serves as the retry action of the failure notice. A successful retry clears
  // `hasLoadFailed`, which removes that notice.
  async function load() {
    const reply = await api.fleet.getDriverCertInfoInvalid({});
    setHasLoadFailed(!reply.success);
    if (!reply.success) return tip(reply.msg);
    if (!reply.data) return;
    // `licence` and `qua` are status codes, not photo ids, so they are kept out of the form.
    // `faceId` is passed on as `faceImgId`, the name that the form uses.
    const { faceId, licence: _, qua: __, ...storedPhotos } = reply.data;
    setStoredDocuments(reply.data);
    prefill({ ...storedPhotos, faceImgId: faceId });
  }
  useEffectOnce(() => {
    // Without a company nothing is loaded, and the form starts with whatever photos the parent
    // holds.
    if (enterpriseId) void load();
  });

  async function submit() {
    // Only the two licence photos are mandatory. A missing face or qualification photo is sent as
    // an empty string below.
    const errorMessage = validateDriverPhotos(photos);
    if (errorMessage) return tip(errorMessage);
    const sentFields: SubmittedDocuments = {
      faceImgId: photos.faceImgId ?? '',
      driverLicencePhotoFrontId: photos.driverLicencePhotoFrontId,
      driverLicencePhotoBackId: '',
      frontPhotoId: photos.frontPhotoId,
      backPhotoId: '',
      qualificationPhotoFrontId: photos.qualificationPhotoFrontId ?? '',
      qualificationPhotoBackId: photos.qualificationPhotoBackId ?? '',
      enterpriseId,
    };
    const failedReply = await submitStep(
      () => api.supply.driverCer(sentFields),
      (reply) => {
        // This callback also runs if the platform refused the new documents but the earlier ones are still valid. In
        // that case, show the reason and continue.
        if (!mayHaveSucceeded(reply)) tip(reply.msg);
        // Runs before the step changes, and also when earlier documents remain valid.
        userStore.markDocumentsSubmitted();
        return goToNextStep();
      },
    );
    if (failedReply) tip(failedReply.msg);
  }

  // Read from the store during rendering, so `observer` redraws the notice when the certification
  // state changes.
  const { state, reason } = userStore.driverCert;
  const rejectionNotice = state === 'refused' && reason ? <Notice text={`认证失败原因：${reason}`} /> : null;
  // A failed load takes precedence over the expiry tip, because the user has to be able to retry.
  const documentsNotice = hasLoadFailed ? (
    <Notice text="已有证件加载失败，点击重试" onPress={load} />
  ) : (
    (isOutDateDriverLicence || isOutDateQualification) && <CertiExpiredTip />
  );
  const header = (
    <>
      {rejectionNotice}
      {documentsNotice}
    </>
  );
  // The photos are spread into separate props, and each upload block receives the whole set.
  const blockProps = { ...photos, selectImg, addType: storedDocuments ? 'edit' : undefined };
  return (
    <PhotoFormPage header={header} onSubmit={submit}>
      <DriverLicenceUpload {...blockProps} isOutDateDriverLicence={isOutDateDriverLicence} />
      <QualificationCertUpload {...blockProps} isOutDateQualification={isOutDateQualification} />
      <FaceInfoUpload {...blockProps} />
    </PhotoFormPage>
  );
});
