import {
  type PhotoCaptions,
  toPlatformPhotos,
  type VehicleDocumentField,
  type VehiclePhotos,
} from '@/business/certificates';

/** Which of a vehicle's documents to update. */
export type DocumentKind = 'driving' | 'transport' | 'both';

export const permitCaptions: PhotoCaptions = {
  transportionPhotoFrontId: '上传道路运输证', // sic
  transportionPhotoBackId: '上传道路运输证背面', // sic
  agentFrontPhotoId: '上传道路运输副页',
  agentBackPhotoId: '上传道路运输副页背面',
};

type RequiredPhotos = readonly (readonly [field: VehicleDocumentField, errorMessage: string])[];
const requiredLicencePhotos: RequiredPhotos = [
  ['licensefrontPhotoId', '请上传行驶证主页正面'], // sic
  ['licenseBackPhotoId', '请上传行驶证主页背面'],
  ['licenseSecondFrontPhotoId', '请上传行驶证副页正面'],
  ['licenseSecondBackPhotoId', '请上传行驶证副页背面'],
];
const requiredPermitPhotos: RequiredPhotos = [
  ['transportionPhotoFrontId', '请上传道路运输证正面'], // sic
  ['transportionPhotoBackId', '请上道路运输证背面'], // sic
  ['agentFrontPhotoId', '请上传道路运输证副业正面'], // sic
  ['agentBackPhotoId', '请上传道路运输证副业正面背面'], // sic
];

export const includesLicence = (kind: DocumentKind) => kind === 'driving' || kind === 'both';
export const includesPermit = (kind: DocumentKind) => kind === 'transport' || kind === 'both';

/** Returns the error message for the first photo that is missing. */
export function validatePhotos(kind: DocumentKind, photos: VehiclePhotos) {
  const pictures = toPlatformPhotos(photos, 1);
  const requiredPhotos = [
    ...(includesLicence(kind) ? requiredLicencePhotos : []),
    ...(includesPermit(kind) ? requiredPermitPhotos : []),
  ];
  return requiredPhotos.find(([field]) => !pictures[field])?.[1];
}

/** Returns the four photos of the licence. A new vehicle needs no other documents. */
export function toLicenceFields(photos: VehiclePhotos) {
  const pictures = toPlatformPhotos(photos, 1);
  return Object.fromEntries(requiredLicencePhotos.map(([field]) => [field, pictures[field]]));
}
