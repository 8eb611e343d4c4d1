import type { DriverPhotoKey, ExamplePage } from '@/common/certificates';

/** The directory of the file service for drivers' papers. */
export const directory = 'upload?dirName=driverCer';

const examples: Record<Exclude<DriverPhotoKey, 'faceImgId'>, ExamplePage> = {
  driverLicencePhotoFrontId: 'paperDriverLicence',
  frontPhotoId: 'paperDriverLicenceSecond',
  qualificationPhotoFrontId: 'paperQualification',
  qualificationPhotoBackId: 'paperQualificationSecond',
};

/** How a page is photographed; whatever is no paper of a driver is a side of the identity card. */
export function wayOf(key: string) {
  if (key === 'faceImgId') return 'album';
  const identity = /Front/.test(key) ? 'idcard1' : 'idcard2';
  return {
    cameraType: key === 'driverLicencePhotoFrontId' ? 'jsz' : 'default',
    exempleImg: examples[key as keyof typeof examples] ?? identity,
  } as const;
}
