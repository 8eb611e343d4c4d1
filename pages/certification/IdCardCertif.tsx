import { goBack, tip } from '@/app/navigation';
import { useCertificatePhotos } from '@/business/certificates';

import type { StepWays } from './progress';
import { CertiIdCardStep, type IdCardKey } from './steps/CertiIdCardStep';

const handIn: StepWays['handIn'] = async (send, goOn) => {
  const reply = await send();
  if (!reply.success) return reply;
  await goOn(reply);
};

/** Verifies the user's identity with an ID card, outside the wizard: for the first time or as a renewal. */
export function IdCardCertif() {
  const papers = useCertificatePhotos<IdCardKey>({ directory: 'upload?dirName=certi', photoSourceOf: () => ({}) });
  function finish() {
    tip('认证成功');
    goBack();
  }
  return (
    <>
      <CertiIdCardStep {...papers} next={finish} handIn={handIn} />
      {papers.picker}
    </>
  );
}
