/*
 * Provides sample documents of drivers and vehicles in different review states. Two small builders
 * fill in the fields that the samples have in common, and the exported functions return a new
 * array on each call, with times relative to that moment. Pictures are given as IDs, and the
 * vehicle records share one set of them.
 */
import { ago, type CarDocuments, type DriverDocuments } from './data';

const [licencePicture, certificatePicture] = ['document_identification-card_blue', 'document_certificate_green'];

/**
 * `reason` is last and optional because only the samples in state 3 have one.
 */
const createDriverDocuments = (
  id: string,
  userId: string,
  state: number,
  daysAgo: number,
  reason = '',
): DriverDocuments => ({
  id,
  userId,
  enterpriseId: '2001',
  createTime: ago(daysAgo, 'day'),
  state,
  reason,
  pictures: {
    driverLicencePhotoFrontId: licencePicture,
    frontPhotoId: 'document_file-text_blue',
    qualificationPhotoFrontId: certificatePicture,
    qualificationPhotoBackId: '',
    faceImgId: 'avatar_user_blue',
  },
});

/**
 * Used for cars and trailers alike. The records refer to this one object, so changing a picture
 * through one record would change it in the others.
 */
const vehiclePictures = {
  licensefrontPhotoId: 'document_truck_blue',
  licenseBackPhotoId: 'document_truck-trailer_blue',
  licenseSecondFrontPhotoId: 'document_file-text_blue',
  licenseSecondBackPhotoId: 'document_barcode_blue',
  transportionPhotoFrontId: 'document_certificate_green',
  transportionPhotoBackId: 'document_truck-trailer_green',
};

/**
 * The given documents are spread last, so they override the defaults. Without a trailer, the
 * trailer pictures are null.
 */
const createCarDocuments = (
  documents: Pick<CarDocuments, 'id' | 'carId' | 'userId' | 'carNo' | 'state'> & Partial<CarDocuments>,
): CarDocuments => ({
  enterpriseId: '2001',
  trailerCarNo: '',
  createTime: ago(40, 'day'),
  reason: '',
  car: vehiclePictures,
  trailer: null,
  ...documents,
});

/** Documents that drivers submitted before the sandbox started. */
export const createDriverDocumentSamples = () => [
  createDriverDocuments('8112', '10102', 1, 0),
  createDriverDocuments('8113', '10103', 3, 1, '驾驶证副页缺失，请补齐后重新提交'),
  createDriverDocuments('8103', '10001', 2, 60),
  createDriverDocuments('8102', '10001', 3, 62, '驾驶证主页反光，号码看不清'),
  ...['10105', '10106', '10107', '10108', '10109', '10110'].map((userId, index) =>
    createDriverDocuments(String(8114 + index), userId, 2, 90 + index),
  ),
];

/**
 * Samples with a trailer plate also pass trailer pictures; the two fields have to be set together,
 * because the builder doesn't derive one from the other.
 */
export const createCarDocumentSamples = () => [
  createCarDocuments({
    id: '8204',
    carId: '4106',
    userId: '10106',
    carNo: '云AK6015',
    trailerCarNo: '云A6015挂',
    state: 1,
    trailer: vehiclePictures,
    createTime: ago(0, 'day'),
  }),
  createCarDocuments({
    id: '8202',
    carId: '',
    userId: '10001',
    carNo: '云AH2205',
    state: 3,
    reason: '行驶证已过期',
    createTime: ago(20, 'day'),
  }),
  createCarDocuments({
    id: '8201',
    carId: '4001',
    userId: '10001',
    carNo: '云AD5821',
    trailerCarNo: '云A3127挂',
    state: 2,
    trailer: vehiclePictures,
  }),
  createCarDocuments({
    id: '8203',
    carId: '4107',
    userId: '10107',
    carNo: '云AK6016',
    state: 3,
    reason: '行驶证副页与车牌不符',
  }),
];
