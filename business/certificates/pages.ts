import { api } from '@/app/api';

import type { CameraType } from './CertiPhotoPicker';
import type { ExamplePage } from './ExamplePicture';
import { recognitionOf, type VehiclePage, vehiclePages } from './vehiclePapers';

/** How a photo is taken: with the certificate sheet, from the album, or as the phone asks. */
export type Way = { cameraType?: CameraType; exempleImg?: ExamplePage } | 'album' | 'phone'; // sic

const frames: Record<string, CameraType | undefined> = { driverLicencePhotoFrontId: 'jsz', licensefrontPhotoId: 'xsz' }; // sic
const driverPages: Record<string, ExamplePage | undefined> = {
  driverLicencePhotoFrontId: 'paperDriverLicence',
  frontPhotoId: 'paperDriverLicenceSecond',
  qualificationPhotoFrontId: 'paperQualification',
  qualificationPhotoBackId: 'paperQualificationSecond',
};

/** How a page is photographed: of a driver's or a vehicle's papers, else it is a side of the identity card. */
export function wayOfPage(key: string): Way {
  // His own portrait.
  if (key === 'faceImgId') return 'album';
  const [page] = key.split('_');
  const example = page in vehiclePages ? vehiclePages[page as VehiclePage][0] : driverPages[page];
  return { cameraType: frames[page], exempleImg: example ?? (page.includes('Front') ? 'idcard1' : 'idcard2') };
}

/** Has the platform read a page; it reads only the main ones. */
export function readPage(key: string, fileId: string) {
  if (key === 'driverLicencePhotoFrontId') return api.supply.driverLicenseOcr(fileId);
  if (key === 'qualificationPhotoFrontId') return api.supply.roadQuaOcr(fileId);
  const page = recognitionOf(key);
  return page && api.supply.ocrCar({ fileId, ...page });
}
