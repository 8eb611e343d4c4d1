import { api } from '@/app/api';
import {
  type DriverPhotoKey,
  type ExamplePage,
  type VehiclePage,
  type VehiclePhotoKey,
  recognitionOf,
  vehiclePages,
} from '@/common/certificates';

const driverExamples: Record<Exclude<DriverPhotoKey, 'faceImgId'>, ExamplePage> = {
  driverLicencePhotoFrontId: 'paperDriverLicence',
  frontPhotoId: 'paperDriverLicenceSecond',
  qualificationPhotoFrontId: 'paperQualification',
  qualificationPhotoBackId: 'paperQualificationSecond',
};

/** How a driver photographs each page; his own portrait comes from the album. */
export const driverWay = (key: DriverPhotoKey) =>
  key === 'faceImgId'
    ? ('album' as const)
    : ({
        cameraType: key === 'driverLicencePhotoFrontId' ? 'jsz' : 'default',
        exempleImg: driverExamples[key],
      } as const);

export function vehicleWay(key: VehiclePhotoKey) {
  const page = key.split('_')[0] as VehiclePage;
  const cameraType = page === 'licensefrontPhotoId' ? 'xsz' : 'default'; // sic
  return { cameraType, exempleImg: vehiclePages[page][0] } as const;
}

/** Whether the platform can read a driver's page; it reads the two main pages only. */
export function recogniseDriver(key: string, fileId: string) {
  if (key === 'driverLicencePhotoFrontId') return api.supply.driverLicenseOcr(fileId);
  if (key === 'qualificationPhotoFrontId') return api.supply.roadQuaOcr(fileId);
}

export function recogniseVehicle(key: string, fileId: string) {
  const page = recognitionOf(key);
  return page && api.supply.ocrCar({ fileId, ...page });
}
