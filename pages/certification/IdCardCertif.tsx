import { goBack, tip } from '@/app/navigation';
import { useCertificatePhotos } from '@/common/certificates';

import { CertiIdCardStep, type IdCardKey } from './steps/CertiIdCardStep';

/** Real-name certification by the identity card, on its own: the first one, or a renewal. */
export function IdCardCertif() {
  const papers = useCertificatePhotos<IdCardKey>({ directory: 'upload?dirName=certi', wayOf: () => ({}) });
  function finish() {
    tip('认证成功');
    goBack();
  }
  return (
    <>
      <CertiIdCardStep {...papers} next={finish} />
      {papers.picker}
    </>
  );
}
