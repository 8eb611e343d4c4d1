import { useState } from 'react';

import { api } from '@/app/api';
import { messageBox, msg, tip } from '@/app/navigation';
import { store } from '@/app/stores';
import {
  AgreementCheck,
  licenceCaptions,
  picturesOf,
  VehiclePhotoBlock,
  type VehiclePhotoKey,
  type VehiclePhotos,
} from '@/common/certificates';

import { missingLicencePage } from '../checks';
import { CertiTrailerToggle } from '../parts/CertiTrailerToggle';
import { StepPage } from '../parts/StepPage';

type CertiCarStepProps = {
  photos: VehiclePhotos;
  selectImg: (key: VehiclePhotoKey) => unknown;
  next: () => unknown;
};

/** Adds a vehicle, with a trailer if it has one, to the enterprise in which the user acts. */
export function CertiCarStep({ photos, selectImg, next }: CertiCarStepProps) {
  const [isGua, setIsGua] = useState(false);
  const [isAgree, setIsAgree] = useState(false);

  async function submit() {
    const missing = missingLicencePage(photos, isGua) || (isAgree ? '' : '请同意货运运输协议');
    if (missing) return tip(missing);
    const { insuranceBackPhoneId: _, ...trailerPicture } = picturesOf(photos, 2);
    const reply = await api.supply.addCar({
      enterpriseId: store.userStore.enterpriseInfo.enterpriseId,
      carPicture: picturesOf(photos, 1),
      ...(isGua && { trailerPicture }),
    });
    if (!reply.success) return reply.code ? messageBox({ text: reply.msg, okText: '我知道了' }) : undefined;
    tip('提交成功');
    msg.emit('listCar');
    await next();
  }

  const licence = { note: '(必填)', captions: licenceCaptions, look: 'titled', photos, selectImg } as const;
  return (
    <StepPage onSubmit={submit}>
      <VehiclePhotoBlock title="行驶证" vehicle={1} {...licence} />
      <CertiTrailerToggle isGua={isGua} change={setIsGua} />
      {isGua && <VehiclePhotoBlock title="挂车行驶证" vehicle={2} {...licence} />}
      <AgreementCheck isAgree={isAgree} onChange={(_, agreed) => setIsAgree(agreed)} />
    </StepPage>
  );
}
