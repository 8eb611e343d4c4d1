import { useState } from 'react';

import { api } from '@/app/api';
import { messageBox, msg, pushPage, tip } from '@/app/navigation';
import {
  AgreementCheck,
  licenceCaptions,
  toVehiclePictures,
  VehiclePhotoBlock,
  type VehiclePhotoKey,
  type VehiclePhotos,
} from '@/business/certificates';
import { mayHaveSucceeded, showFailure } from '@/common';

import { missingLicencePage } from '../checks';
import { CertiTrailerToggle } from '../parts/CertiTrailerToggle';
import { StepPage } from '../parts/StepPage';
import type { StepWays } from '../progress';

type CertiCarStepProps = {
  photos: VehiclePhotos;
  selectImg: (key: VehiclePhotoKey) => unknown;
} & StepWays;

/** Lets the user add a vehicle to a company, together with its trailer if it has one. */
export function CertiCarStep({ photos, selectImg, next, handIn, enterpriseId }: CertiCarStepProps) {
  const [isGua, setIsGua] = useState(false);
  const [isAgree, setIsAgree] = useState(false);

  async function submit() {
    const missing = missingLicencePage(photos, isGua) || (isAgree ? '' : '请同意货运运输协议');
    if (missing) return tip(missing);
    const { insuranceBackPhoneId: _, ...trailerPicture } = toVehiclePictures(photos, 2);
    const car = {
      enterpriseId,
      carPicture: toVehiclePictures(photos, 1),
      ...(isGua && { trailerPicture }),
    };
    const tell = (text: string) => messageBox({ text, okText: '我知道了' });
    const refusal = await handIn(
      () => api.supply.addCar(car),
      (reply) => {
        // This callback also runs if the platform refused this vehicle but another one has already been added. In that
        // case, show the refusal.
        if (mayHaveSucceeded(reply)) tip('提交成功');
        else tell(reply.msg);
        msg.emit('listCar');
        return next();
      },
    );
    if (refusal) showFailure(refusal, () => pushPage('CarCerRecordList'), tell, '车辆可能已经添加');
  }

  const licence = { note: '(必填)', captions: licenceCaptions, variant: 'titled', photos, selectImg } as const;
  return (
    <StepPage onSubmit={submit}>
      <VehiclePhotoBlock title="行驶证" vehicle={1} {...licence} />
      <CertiTrailerToggle isGua={isGua} change={setIsGua} />
      {isGua && <VehiclePhotoBlock title="挂车行驶证" vehicle={2} {...licence} />}
      <AgreementCheck isAgree={isAgree} onChange={(_, agreed) => setIsAgree(agreed)} />
    </StepPage>
  );
}
