import { api } from '@/app/api';

import type { CameraType } from './CertiPhotoPicker';
import type { ExamplePictureName } from './ExamplePicture';
import { recognitionParamsOf, vehicleDocumentInfo } from './vehicleDocuments';

/**
 * How the user adds a photo: with the certificate photo sheet (an object), from the photo library, or with the usual
 * choice of camera or photo library ("phone").
 */
export type PhotoSource = { cameraType?: CameraType; exempleImg?: ExamplePictureName } | 'album' | 'phone'; // sic

const cameraTypesByField: Record<string, CameraType | undefined> = {
  driverLicencePhotoFrontId: 'jsz',
  licensefrontPhotoId: 'xsz', // sic
};
/** The pages of a driver's documents, each with its example picture and the label of its tile. */
export const driverDocumentInfo = {
  driverLicencePhotoFrontId: ['documentDriverLicence', '上传驾驶证主页'],
  frontPhotoId: ['documentDriverLicenceSecond', '点击上传驾驶证副页'],
  qualificationPhotoFrontId: ['documentQualification', '点击上传从业资格证主页'],
  qualificationPhotoBackId: ['documentQualificationSecond', '点击上传从业资格证副页'],
} as const satisfies Record<string, [ExamplePictureName, string]>;
export type DriverDocumentField = keyof typeof driverDocumentInfo;

const examplesByField: Record<string, readonly [ExamplePictureName, ...unknown[]] | undefined> = {
  ...driverDocumentInfo,
  ...vehicleDocumentInfo,
};

/**
 * Returns how the user adds a photo of the page. All keys that don't belong to a driver's or a vehicle's documents are
 * sides of the ID card.
 */
export function photoSourceOfKey(key: string): PhotoSource {
  // A portrait of the driver.
  if (key === 'faceImgId') return 'album';
  const [field] = key.split('_');
  return {
    cameraType: cameraTypesByField[field],
    exempleImg: examplesByField[field]?.[0] ?? (field.includes('Front') ? 'idcard1' : 'idcard2'),
  };
}

/** Asks the platform to read the text on a page. Returns undefined for pages that the platform doesn't read. */
export function recogniseDocument(key: string, fileId: string) {
  if (key === 'driverLicencePhotoFrontId') return api.supply.driverLicenseOcr(fileId);
  if (key === 'qualificationPhotoFrontId') return api.supply.roadQuaOcr(fileId);
  const params = recognitionParamsOf(key);
  return params && api.supply.ocrCar({ fileId, ...params });
}
