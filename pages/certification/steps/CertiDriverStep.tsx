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

import { missingDriverPhoto } from '../checks';
import { StepPage } from '../parts/StepPage';
import type { StepWays } from '../progress';

/** The driver's documents that the platform already has. `licence` or `qua` is 1 if that certificate has expired. */
type StoredPapers = Omit<DriverPhotos, 'faceImgId'> & { faceId?: string; licence?: number; qua?: number };

type CertiDriverStepProps = {
  photos: DriverPhotos;
  selectImg: (key: DriverPhotoKey) => unknown;
  prefill: (stored: DriverPhotos) => void;
} & StepWays;

/** The wizard step that certifies a driver for a company. */
export const CertiDriverStep = observer(function CertiDriverStep(step: CertiDriverStepProps) {
  const { photos, selectImg, prefill, next, handIn, enterpriseId } = step;
  const { userStore } = useStore();
  const [stored, setStored] = useState<StoredPapers | null>(null);
  const isOutDateDriverLicence = stored?.licence === 1;
  const isOutDateQualification = stored?.qua === 1;

  const [failed, setFailed] = useState(false);

  async function load() {
    const reply = await api.fleet.getDriverCertInfoInvalid<StoredPapers | null>({});
    setFailed(!reply.success);
    if (!reply.success) return tip(reply.msg);
    if (!reply.data) return;
    const { faceId, licence: _, qua: __, ...pages } = reply.data;
    setStored(reply.data);
    prefill({ ...pages, faceImgId: faceId });
  }
  useEffectOnce(() => {
    if (enterpriseId) void load();
  });

  async function submit() {
    const missing = missingDriverPhoto(photos);
    if (missing) return tip(missing);
    const sent = {
      faceImgId: photos.faceImgId ?? '',
      driverLicencePhotoFrontId: photos.driverLicencePhotoFrontId,
      driverLicencePhotoBackId: '',
      frontPhotoId: photos.frontPhotoId,
      backPhotoId: '',
      qualificationPhotoFrontId: photos.qualificationPhotoFrontId ?? '',
      qualificationPhotoBackId: photos.qualificationPhotoBackId ?? '',
      enterpriseId,
    };
    const refusal = await handIn(
      () => api.supply.driverCer(sent),
      (reply) => {
        // This callback also runs if the platform refused the new documents but the earlier ones are still valid. In
        // that case, show the reason and continue.
        if (!mayHaveSucceeded(reply)) tip(reply.msg);
        userStore.markDocumentsSubmitted();
        return next();
      },
    );
    if (refusal) tip(refusal.msg);
  }

  const { state, reason } = userStore.driverCert;
  const refusal = state === 'refused' && reason ? <Notice text={`认证失败原因：${reason}`} /> : null;
  const news = failed ? (
    <Notice text="已有证件加载失败，点击重试" onPress={load} />
  ) : (
    (isOutDateDriverLicence || isOutDateQualification) && <CertiExpiredTip />
  );
  const head = (
    <>
      {refusal}
      {news}
    </>
  );
  const block = { ...photos, selectImg, addType: stored ? 'edit' : undefined };
  return (
    <StepPage head={head} onSubmit={submit}>
      <DriverLicenceUpload {...block} isOutDateDriverLicence={isOutDateDriverLicence} />
      <QualificationCertUpload {...block} isOutDateQualification={isOutDateQualification} />
      <FaceInfoUpload {...block} />
    </StepPage>
  );
});
