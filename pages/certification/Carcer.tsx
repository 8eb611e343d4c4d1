/*
 * Collects photos of a truck and, if there is one, its trailer, and submits them for review.
 * Photos from an earlier application or from `carData` prefill the form, and the photo hook then
 * holds both the old and the new ones. On submission they are checked, merged with the stored
 * record and sent in one request. Success notifies the vehicle list and replaces the form with
 * `CarCerSubmitted`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { closeAndGoTo, msg, pushPage, type ScreenProps, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import {
  AgreementCheck,
  CertiEnterpriseTip,
  CertiRejectTip,
  getNewPhotoFields,
  licenceCaptions,
  type PhotoCaptions,
  type PlatformVehiclePhotos,
  recogniseDocument,
  toFormPhotos,
  toPlatformPhotos,
  useCertificatePhotos,
  type VehicleKind,
  VehiclePhotoBlock,
  type VehiclePhotoKey,
} from '@/business/certificates';
import { QVHeader, showFailure } from '@/common';

import type { SubmittedVehicle } from './apiTypes';
import { CertiTrailerToggle } from './parts/CertiTrailerToggle';
import { PhotoFormPage } from './parts/PhotoFormPage';
import { validateLicencePhotos } from './validatePhotos';

/**
 * These documents are offered only in an update, and `submit` does not validate them separately.
 */
const permitCaptions: PhotoCaptions = {
  transportionPhotoFrontId: '上传道路运输证', // sic
  transportionPhotoBackId: '上传道路运输证背面',
  agentFrontPhotoId: '点击上传道路运输副页',
  agentBackPhotoId: '点击上传道路运输副页背面',
};

/**
 * Lets the user submit a vehicle's documents to their current company: for the first time, after a rejection, or to
 * renew them.
 */
export const Carcer = observer(function Carcer({ route }: ScreenProps<'Carcer'>) {
  const { imgData, carData } = route.params;
  // Stored documents may lack the plate numbers.
  const carNo = imgData?.carNo || route.params.carNo;
  // `||` instead of `??`, so that an empty plate number in the stored documents also falls back to
  // the route's.
  const trailerCarNo = imgData?.trailerCarNo || route.params.trailerCarNo;
  // `reson` and `type` only apply to an earlier application, whose documents are in `imgData`.
  const { reson, type } = imgData ? route.params : {}; // sic
  const isUpdate = type === 'update';
  const { entName, enterpriseId } = useStore().userStore.enterpriseInfo;
  // Keeps its value from the first render. `submit` needs to know later whether there was a
  // trailer at the start, even after the user has switched it off.
  const [hadTrailerPhotos] = useState(Object.keys(toFormPhotos(imgData?.trailer, 2)).length > 0);
  const [isHaveGua, setIsHaveGua] = useState(hadTrailerPhotos);
  const [isAgree, setIsAgree] = useState(false);
  const { photos, selectImg, picker, prefill } = useCertificatePhotos<VehiclePhotoKey>({
    recognise: recogniseDocument,
  });

  // Runs once, so that a later render cannot overwrite photos the user has retaken. Stored
  // documents take precedence over `carData`; the numbers 1 and 2 keep truck and trailer photos
  // apart.
  useEffectOnce(() => {
    prefill({ ...toFormPhotos(imgData?.car ?? carData, 1), ...toFormPhotos(imgData?.trailer, 2) });
  });

  // The order of the spreads matters, as later ones win: first the fields for a form without
  // photos, then the stored record, then new photos. A missing record adds nothing, and fields of
  // the record that have no new photo are kept.
  const toPictureFields = (record: PlatformVehiclePhotos | null | undefined, vehicleKind: VehicleKind) => ({
    ...toPlatformPhotos({}, vehicleKind),
    ...record,
    ...getNewPhotoFields(photos, record, vehicleKind),
  });
  async function submit() {
    // Photo errors come before the missing agreement, and only one message is shown at a time.
    const errorMessage = validateLicencePhotos(photos, isHaveGua) || (isAgree ? '' : '请同意货运运输协议');
    if (errorMessage) return tip(errorMessage);
    // Three cases for a trailer with plate "G1": if it had photos and is now switched off, '' is
    // sent; otherwise "G1" is sent. If no plate is known, the field is undefined rather than '',
    // which would mean a removal. `trailerPicture` is left out whenever the trailer is switched
    // off.
    const reply = await api.supply.addCar({
      enterpriseId,
      carNo,
      // An empty plate number removes the trailer from the truck.
      trailerCarNo: hadTrailerPhotos && !isHaveGua ? '' : trailerCarNo || undefined,
      carPicture: toPictureFields(imgData?.car ?? carData, 1),
      ...(isHaveGua && ({ trailerPicture: toPictureFields(imgData?.trailer, 2) } satisfies Partial<SubmittedVehicle>)),
    });
    // A failure ends here, so the list is not notified and the success page does not open. The
    // last text covers a request that may have arrived although its reply was lost.
    if (!reply.success) return showFailure(reply, () => pushPage('CarCerRecordList'), tip, '车辆资料可能已经提交');
    msg.emit('listCar');
    closeAndGoTo('CarCerSubmitted');
  }

  const notices = (
    <>
      {reson ? <CertiRejectTip auditingReason={reson} /> : null}
      <CertiEnterpriseTip enterpriseName={entName} />
    </>
  );
  // Kind 1 is the truck and kind 2 the trailer, the same numbers as in `prefill` and `submit`.
  const renderDocuments = (vehicleKind: VehicleKind) => {
    const name = vehicleKind === 1 ? '牵引车' : '挂车';
    const blockProps = { vehicleKind, photos, selectImg, addType: type };
    return (
      <>
        <VehiclePhotoBlock {...blockProps} title={`${name}行驶证`} note="(必填)" captions={licenceCaptions} />
        {isUpdate && <VehiclePhotoBlock {...blockProps} title={`${name}道路运输证`} captions={permitCaptions} />}
      </>
    );
  };
  // Switching the trailer off only hides its photos. They stay in the hook and reappear when it is
  // switched on again.
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={isUpdate ? '更新车辆资料' : '车辆认证'} />
      <PhotoFormPage header={notices} buttonText="提交审核" onSubmit={submit}>
        {renderDocuments(1)}
        <CertiTrailerToggle isGua={isHaveGua} onChange={setIsHaveGua} />
        {isHaveGua && renderDocuments(2)}
        <AgreementCheck isAgree={isAgree} onChange={(_, isChecked) => setIsAgree(isChecked)} />
      </PhotoFormPage>
      {picker}
    </View>
  );
});
