/*
 * Collects photos of a truck's documents and, if the switch is on, of its trailer's, then submits
 * them in one request. `useCertificatePhotos` holds the photos of both vehicles together, and the
 * blocks and `toPlatformPhotos` tell them apart by kind: 1 is the truck, 2 the trailer. `onDone`
 * is called only after the platform has accepted the submission.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { pushPage, tip } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import {
  AgreementCheck,
  licenceCaptions,
  type PhotoCaptions,
  recogniseDocument,
  toPlatformPhotos,
  useCertificatePhotos,
  VehiclePhotoBlock,
  type VehiclePhotoKey,
} from '@/business/certificates';
import { showFailure, Text } from '@/common';

import type { SubmittedVehicle } from '../apiTypes';
import { validateTruckPhotos } from '../validatePhotos';

import { CertiTrailerToggle } from './CertiTrailerToggle';
import { PhotoFormPage } from './PhotoFormPage';

/**
 * Used for both the truck and the trailer; `vehicleKind` on the block makes the difference.
 */
const permitCaptions: PhotoCaptions = {
  transportionPhotoFrontId: '上传道路运输证正面', // sic
  transportionPhotoBackId: '上传道路运输证背面',
  agentFrontPhotoId: '上传待理证正面',
  agentBackPhotoId: '上传待理证背面',
};
const insuranceCaptions: PhotoCaptions = {
  insuranceFrontPhoneId: '上传货车商业险保单', // sic
  insuranceBackPhoneId: '上传货车交强险保单',
};
/**
 * A trailer needs its own captions because it has one insurance page here, where the truck has
 * two.
 */
const trailerInsuranceCaptions: PhotoCaptions = { insuranceFrontPhoneId: '上传挂车商业险' };

/** A form for the documents of a truck and its trailer, if it has one. */
export function TruckCertForm({ onDone }: { onDone: () => void }) {
  // Turning this off hides the trailer's blocks without clearing their photos; `submit` leaves
  // those photos out.
  const [isGua, setIsGua] = useState(false);
  const [isAgree, setIsAgree] = useState(true);
  // `picker` is an element that must be rendered too, so it stands beside the page at the end.
  const { photos, selectImg, picker } = useCertificatePhotos<VehiclePhotoKey>({
    uploadPath: 'upload?dirName=truckCert',
    photoSourceOf: () => 'phone',
    recognise: recogniseDocument,
    recognitionErrorOf: ({ msg }) => msg,
  });

  // The checks run from cheap to costly: the agreement, then the photos, then the request. The
  // first one that fails shows its message and ends the attempt.
  async function submit() {
    if (!isAgree) return tip('请先勾选货物运输协议');
    const errorMessage = validateTruckPhotos(photos, isGua);
    if (errorMessage) return tip(errorMessage);
    // Spreading `false` adds nothing, so without a trailer the body has only `carPicture`; with
    // one it also has `trailerPicture`.
    const reply = await api.supply.addCar({
      carPicture: { axisNumber: '', ...toPlatformPhotos(photos, 1) },
      ...(isGua &&
        ({ trailerPicture: { axisNumber: '', ...toPlatformPhotos(photos, 2) } } satisfies Partial<SubmittedVehicle>)),
    });
    if (reply.success) return onDone();
    // `||` also replaces an empty message, so the user never sees a blank tip.
    const showReason = () => tip(reply.msg || '认证失败，请重新上传证件');
    showFailure(reply, () => pushPage('CarAuthRecordList'), showReason, '车辆可能已经提交');
  }

  const blockProps = { note: '(必填)', variant: 'sample', photos, selectImg } as const;
  return (
    <>
      <PhotoFormPage onSubmit={submit}>
        <Text style={styles.heading}>请认证您的车辆证照</Text>
        <VehiclePhotoBlock {...blockProps} title="行驶证" vehicleKind={1} captions={licenceCaptions} />
        <VehiclePhotoBlock {...blockProps} title="道路运输证" vehicleKind={1} captions={permitCaptions} />
        <VehiclePhotoBlock {...blockProps} title="保险卡/保险单" vehicleKind={1} captions={insuranceCaptions} />
        <CertiTrailerToggle isGua={isGua} onChange={setIsGua} />
        {isGua ? (
          <>
            <VehiclePhotoBlock {...blockProps} title="挂车行驶证" vehicleKind={2} captions={licenceCaptions} />
            <VehiclePhotoBlock {...blockProps} title="挂车道路运输证" vehicleKind={2} captions={permitCaptions} />
            <VehiclePhotoBlock
              {...blockProps}
              title="挂车保险卡/保险单"
              vehicleKind={2}
              captions={trailerInsuranceCaptions}
            />
          </>
        ) : null}
        <AgreementCheck isAgree={isAgree} onChange={(_, isChecked) => setIsAgree(isChecked)} />
      </PhotoFormPage>
      {picker}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { margin: px2dp(30), fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold' },
});
