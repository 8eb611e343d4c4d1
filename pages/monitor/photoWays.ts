import { vehiclePages, type VehiclePage, type VehiclePhotoKey } from '@/common/certificates';

export const directory = 'upload?dirName=driverCer';

/** How each page is photographed: the front of the licence has a frame of its own. */
export function wayOf(key: VehiclePhotoKey) {
  const page = key.split('_')[0] as VehiclePage;
  const cameraType = page === 'licensefrontPhotoId' ? 'xsz' : 'default'; // sic
  return { cameraType, exempleImg: vehiclePages[page][0] } as const; // sic
}
