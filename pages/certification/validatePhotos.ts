import {
  type DriverPhotos,
  type VehicleDocumentField,
  type VehicleKind,
  vehiclePhotoKeyOf,
  type VehiclePhotos,
} from '@/business/certificates';

/**
 * Returns the error message for the first photo that is missing from a driver's application, or an empty string if none
 * is missing.
 */
export function validateDriverPhotos({ driverLicencePhotoFrontId, frontPhotoId }: DriverPhotos) {
  if (!driverLicencePhotoFrontId) return '请上传驾驶证主页';
  return frontPhotoId ? '' : '请上传驾驶证副页';
}

const requiredLicencePhotos: [VehicleDocumentField, string][] = [
  ['licensefrontPhotoId', '主页正面'], // sic
  ['licenseBackPhotoId', '主页背面'],
  ['licenseSecondFrontPhotoId', '副页正面'],
  ['licenseSecondBackPhotoId', '副页背面'],
];

/**
 * Returns the error message for the first missing photo of a licence. Checks the vehicle first, and then its trailer if
 * it has one.
 */
export function validateLicencePhotos(photos: VehiclePhotos, hasTrailer: boolean) {
  const findMissingPhotoName = (vehicleKind: VehicleKind) =>
    requiredLicencePhotos.find(([field]) => !photos[vehiclePhotoKeyOf(field, vehicleKind)])?.[1];
  const [missingTractorPhotoName, missingTrailerPhotoName] = [
    findMissingPhotoName(1),
    hasTrailer && findMissingPhotoName(2),
  ];
  if (missingTractorPhotoName) return `请上传行驶证${missingTractorPhotoName}`;
  return missingTrailerPhotoName ? `请上传挂车行驶证${missingTrailerPhotoName}` : '';
}

type RequiredPhotos = [field: VehicleDocumentField, errorMessage: string][];

/** The photos that an owner has to submit for a truck. The first missing one is reported. */
const requiredTruckPhotos: RequiredPhotos = [
  ['licensefrontPhotoId', '请重新上传行驶证主页正面'],
  ['licenseBackPhotoId', '请重新上传行驶证主页背面'],
  ['licenseSecondFrontPhotoId', '请重新上传行驶证副页正面'],
  ['licenseSecondBackPhotoId', '请重新上传行驶证副页背面'],
  ['transportionPhotoFrontId', '请重新上传道路运输证正面'],
  ['transportionPhotoBackId', '请重新上传道路运输证背面'],
  ['agentFrontPhotoId', '请重新上传待理证正面'],
  ['agentBackPhotoId', '请重新上传待理证背面'],
  ['insuranceFrontPhoneId', '上传货车商业险保单'],
  ['insuranceBackPhoneId', '上传货车交强险保单'],
];
const requiredTrailerPhotos: RequiredPhotos = [
  ['licensefrontPhotoId', '请重新上传挂车行驶证主页正面'],
  ['licenseBackPhotoId', '请重新上传挂车行驶证主页背面'],
  ['licenseSecondFrontPhotoId', '请重新上传挂车行驶证副页正面'],
  ['licenseSecondBackPhotoId', '请重新上传挂车行驶证副页背面'],
  ['transportionPhotoFrontId', '请重新上传挂车道路运输证正面'],
  ['transportionPhotoBackId', '请重新上传挂车道路运输证背面'],
  ['agentFrontPhotoId', '请重新上传挂车代理证正面'],
  ['agentBackPhotoId', '请重新上传挂车代理证背面'],
  ['insuranceFrontPhoneId', '上传挂车商业险'],
];

/** Returns the error message for the first photo that is missing from an owner's application. */
export function validateTruckPhotos(photos: VehiclePhotos, hasTrailer: boolean) {
  const findError = (requiredPhotos: RequiredPhotos, vehicleKind: VehicleKind) =>
    requiredPhotos.find(([field]) => !photos[vehiclePhotoKeyOf(field, vehicleKind)])?.[1];
  return findError(requiredTruckPhotos, 1) ?? (hasTrailer ? findError(requiredTrailerPhotos, 2) : undefined) ?? '';
}
