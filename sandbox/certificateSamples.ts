import { ago, type CarDocuments, type DriverDocuments } from './data';

const [blue, green] = ['paper_identification-card_blue', 'paper_certificate_green'];

const driver = (id: string, userId: string, state: number, days: number, reason = ''): DriverDocuments => ({
  id,
  userId,
  enterpriseId: '2001',
  createTime: ago(days, 'day'),
  state,
  reason,
  pictures: {
    driverLicencePhotoFrontId: blue,
    frontPhotoId: 'paper_file-text_blue',
    qualificationPhotoFrontId: green,
    qualificationPhotoBackId: '',
    faceImgId: 'avatar_user_blue',
  },
});

const vehicle = {
  licensefrontPhotoId: 'paper_truck_blue',
  licenseBackPhotoId: 'photo_truck-trailer_blue',
  licenseSecondFrontPhotoId: 'paper_file-text_blue',
  licenseSecondBackPhotoId: 'paper_barcode_blue',
  transportionPhotoFrontId: 'paper_certificate_green',
  transportionPhotoBackId: 'photo_truck_green',
};

const car = (
  papers: Pick<CarDocuments, 'id' | 'carId' | 'userId' | 'carNo' | 'state'> & Partial<CarDocuments>,
): CarDocuments => ({
  enterpriseId: '2001',
  trailerCarNo: '',
  createTime: ago(40, 'day'),
  reason: '',
  car: vehicle,
  trailer: null,
  ...papers,
});

/** Documents that drivers submitted before the sandbox started. */
export const driverDocumentSamples = () => [
  driver('8103', '10001', 2, 60),
  driver('8102', '10001', 3, 62, '驾驶证主页反光，号码看不清'),
  driver('8112', '10102', 1, 0),
  driver('8113', '10103', 3, 1, '驾驶证副页缺失，请补齐后重新提交'),
];

export const carDocumentSamples = () => [
  car({
    id: '8204',
    carId: '4106',
    userId: '10106',
    carNo: '云AK6015',
    trailerCarNo: '云A6015挂',
    state: 1,
    trailer: vehicle,
    createTime: ago(0, 'day'),
  }),
  car({
    id: '8201',
    carId: '4001',
    userId: '10001',
    carNo: '云AD5821',
    trailerCarNo: '云A3127挂',
    state: 2,
    trailer: vehicle,
  }),
  car({
    id: '8202',
    carId: '',
    userId: '10001',
    carNo: '云AH2205',
    state: 3,
    reason: '行驶证已过期',
    createTime: ago(20, 'day'),
  }),
  car({ id: '8203', carId: '4107', userId: '10107', carNo: '云AK6016', state: 3, reason: '行驶证副页与车牌不符' }),
];
