import { goBack, tip } from '@/app/navigation';
import { useCertificatePhotos } from '@/business/certificates';

import type { StepProps } from './progress';
import { CertiIdCardStep, type IdCardKey } from './steps/CertiIdCardStep';

const submitStep: StepProps['submitStep'] = async (sendRequest, onComplete) => {
  const reply = await sendRequest();
  if (!reply.success) return reply;
  await onComplete(reply);
};

/** Verifies the user's identity with an ID card, outside the wizard: for the first time or as a renewal. */
export function IdCardCertif() {
  const photoForm = useCertificatePhotos<IdCardKey>({
    uploadPath: 'upload?dirName=certi',
    photoSourceOf: () => ({}),
  });
  function handleSuccess() {
    tip('认证成功');
    goBack();
  }
  return (
    <>
      <CertiIdCardStep {...photoForm} goToNextStep={handleSuccess} submitStep={submitStep} />
      {photoForm.picker}
    </>
  );
}
