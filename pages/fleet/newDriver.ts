import { api } from '@/app/api';
import { createRefusal, type FullReply, type ServerReply } from '@/app/request';
import type { DriverPhotoKey } from '@/business/certificates';

import type { NewDriverRecord } from './apiTypes';

export type NewDriverPhotoKey = DriverPhotoKey | 'identityCardFrontId' | 'identityCardBackId';
type NewDriverPhotos = Partial<Record<NewDriverPhotoKey, string>>;

/** The identity of a new driver before the platform has read the ID card. Fields that stay empty are sent, too. */
export const emptyIdentity = {
  citizenIdNumber: '',
  name: '',
  birthDate: '',
  nation: '',
  sex: '',
  residentialAddress: '',
  validStartDate: '',
  validEndDate: '',
};
export type DriverIdentity = typeof emptyIdentity;

/**
 * These options have the codes 1 and 2. The service that approves an application uses the codes the other way round.
 */
export const cooperationModes = ['加盟', '自聘'];

/** Returns the message for the first missing field of a new driver; empty if nothing is missing. */
export function validateNewDriver(mobile: string, cooperationMode: string, photos: NewDriverPhotos) {
  if (!mobile) return '请输入司机手机号';
  if (mobile.length !== 11) return '请输入正确的手机号';
  if (!cooperationModes.includes(cooperationMode)) return '请选择合作方式';
  if (!photos.identityCardFrontId) return '请上传身份证人像面';
  if (!photos.identityCardBackId) return '请上传身份证国徽面';
  if (!photos.driverLicencePhotoFrontId) return '请上传驾驶证主页';
  return photos.frontPhotoId ? '' : '请上传驾驶证副页';
}

type NewDriver = {
  mobile: string;
  cooperationMode: string;
  photos: NewDriverPhotos;
  identity: DriverIdentity;
  enterpriseId?: string;
};

export const toDriverRecord = ({
  mobile,
  cooperationMode,
  photos,
  identity,
  enterpriseId,
}: NewDriver): NewDriverRecord => ({
  faceFileId: photos.faceImgId ?? '',
  driverLicencePhotoFrontId: photos.driverLicencePhotoFrontId,
  frontPhotoId: photos.frontPhotoId,
  qualificationPhotoFrontId: photos.qualificationPhotoFrontId ?? '',
  qualificationPhotoBackId: photos.qualificationPhotoBackId ?? '',
  enterpriseId,
  identityCardFrontId: photos.identityCardFrontId,
  identityCardBackId: photos.identityCardBackId,
  type: cooperationModes.indexOf(cooperationMode) + 1,
  mobile,
  ...identity,
  contractState: 2,
  isRegular: 2,
});

/** The reply code if the platform has checked the photo but found no ID card in it. */
const noIdCardCode = 1;
export const createNoIdCardReply = (msg: string) => createRefusal(msg, noIdCardCode);
export const hasNoIdCard = (reply: ServerReply) => !reply.isLost && reply.code === noIdCardCode;

/** Reads the ID number and the name from the portrait side of an ID card. */
export async function readNumberAndName(fileId: string): Promise<FullReply<{ citizenIdNumber: string; name: string }>> {
  const reply = await api.fleet.ocrCarLicense({ fileId });
  if (!reply.success) return { ...reply, data: undefined };
  const { citizenIdNumber, name = '' } = reply.data ?? {};
  if (!citizenIdNumber) return createNoIdCardReply('请上传正确的身份证');
  return { ...reply, data: { citizenIdNumber, name } };
}

/** Reads everything that is printed on one side of an ID card. */
export async function readIdCardSide(fileId: string, side: 1 | 2): Promise<Partial<DriverIdentity> | undefined> {
  if (side === 2) {
    const reply = await api.user.orcIdCard({ fileId, type: 2 });
    const { validStartDate = '', validEndDate = '' } = (reply.success && reply.data) || {};
    return { validStartDate, validEndDate };
  }
  const reply = await api.user.orcIdCard({ fileId, type: 1 });
  if (!reply.success || !reply.data) return undefined;
  const { citizenIdNumber = '', name = '', birthDate = '', ethnicity = '', sex = '', ...otherFields } = reply.data;
  return {
    citizenIdNumber,
    name,
    birthDate,
    nation: ethnicity,
    sex,
    residentialAddress: otherFields.residentialAddress ?? '',
  };
}
