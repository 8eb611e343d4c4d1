/*
 * Collects the licence photos of a vehicle, and of its trailer if the user switches that on, and
 * sends them to the platform as one request. The photos belong to the parent, while the trailer
 * switch and the agreement tick are kept here. Submitting validates first, then hands the request
 * to `submitStep`, whose callback announces the change and moves the wizard on.
 */
import { useState } from 'react';

import { api } from '@/app/api';
import { msg, pushPage, showMessageBox, tip } from '@/app/navigation';
import {
  AgreementCheck,
  licenceCaptions,
  toPlatformPhotos,
  VehiclePhotoBlock,
  type VehiclePhotoKey,
  type VehiclePhotos,
} from '@/business/certificates';
import { mayHaveSucceeded, showFailure } from '@/common';

import type { SubmittedVehicle } from '../apiTypes';
import { CertiTrailerToggle } from '../parts/CertiTrailerToggle';
import { PhotoFormPage } from '../parts/PhotoFormPage';
import type { StepProps } from '../progress';
import { validateLicencePhotos } from '../validatePhotos';

type CertiCarStepProps = {
  /**
   * Holds the photos of both vehicle kinds in one object. They stay there when the trailer switch
   * is turned off, so `submit` has to check `isGua` itself.
   */
  photos: VehiclePhotos;
  selectImg: (key: VehiclePhotoKey) => unknown;
} & StepProps;

/** Lets the user add a vehicle to a company, together with its trailer if it has one. */
export function CertiCarStep({ photos, selectImg, goToNextStep, submitStep, enterpriseId }: CertiCarStepProps) {
  const [isGua, setIsGua] = useState(false);
  const [isAgree, setIsAgree] = useState(false);

  async function submit() {
    // An empty string from the validator means no photo is missing, and only then is the agreement
    // checked.
    const errorMessage = validateLicencePhotos(photos, isGua) || (isAgree ? '' : '请同意货运运输协议');
    if (errorMessage) return tip(errorMessage);
    // `insuranceBackPhoneId` is taken out because the trailer's data is sent without it.
    const { insuranceBackPhoneId: _, ...trailerPicture } = toPlatformPhotos(photos, 2);
    // Spreading `false` adds no key, so a vehicle without a trailer is sent with no
    // `trailerPicture` at all.
    const vehicleFields: SubmittedVehicle = {
      enterpriseId,
      carPicture: toPlatformPhotos(photos, 1),
      ...(isGua && ({ trailerPicture } satisfies Partial<SubmittedVehicle>)),
    };
    const showMessage = (text: string) => showMessageBox({ text, okText: '我知道了' });
    const failedReply = await submitStep(
      () => api.supply.addCar(vehicleFields),
      (reply) => {
        // This callback also runs if the platform refused this vehicle but another one has already been added. In that
        // case, show the refusal.
        if (mayHaveSucceeded(reply)) tip('提交成功');
        else showMessage(reply.msg);
        // Emitted on both paths, since a vehicle has been added even when this one was refused.
        msg.emit('listCar');
        return goToNextStep();
      },
    );
    if (failedReply) showFailure(failedReply, () => pushPage('CarCerRecordList'), showMessage, '车辆可能已经添加');
  }

  // `as const` keeps `variant` as the literal 'titled' instead of widening it to `string` when the
  // props are spread.
  const blockProps = { note: '(必填)', captions: licenceCaptions, variant: 'titled', photos, selectImg } as const;
  return (
    <PhotoFormPage onSubmit={submit}>
      <VehiclePhotoBlock title="行驶证" vehicleKind={1} {...blockProps} />
      <CertiTrailerToggle isGua={isGua} onChange={setIsGua} />
      {isGua && <VehiclePhotoBlock title="挂车行驶证" vehicleKind={2} {...blockProps} />}
      <AgreementCheck isAgree={isAgree} onChange={(_, isChecked) => setIsAgree(isChecked)} />
    </PhotoFormPage>
  );
}
