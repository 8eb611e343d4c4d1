/*
 * Holds one table of document groups and derives from it the example picture for a photo and the
 * blank set of file ids. Upload directories are kept in a second table under the same keys, so a
 * new document needs an entry in both.
 */
import type { DocumentPhotoField } from '@/business/insurance';

import type { DocumentFileIds, DocumentKey } from './application';

/**
 * The numbers match an application's kind and the words its owner's type, so a new vehicle owned
 * by a company needs the second and third groups.
 */
type DocumentGroup = {
  /** The kind of vehicle or owner that needs these documents. */
  requiredFor: 1 | 2 | 'person' | 'company';
  title: string;
  note?: string;
  photoFields: DocumentPhotoField<DocumentKey>[];
};

/** The documents that an application needs. */
export const documentGroups: DocumentGroup[] = [
  {
    requiredFor: 1,
    title: '车辆行驶证',
    note: '*上传行驶证可自动识别车架号和车牌号',
    photoFields: [
      { key: 'licence', title: '行驶证主页正面', example: 'documentVehicleLicence' },
      { key: 'licenceSecond', title: '行驶证副页正面', example: 'documentVehicleSecond' },
    ],
  },
  {
    requiredFor: 2,
    title: '车辆合格证和发票',
    note: '*上传车辆合格证可自动识别车架号',
    photoFields: [
      { key: 'conformity', title: '车辆合格证', example: 'documentConformity' },
      { key: 'invoice', title: '车辆发票', example: 'documentInvoice' },
    ],
  },
  {
    requiredFor: 'company',
    title: '营业执照',
    photoFields: [{ key: 'businessLicence', title: '上传营业执照', example: 'documentBusinessLicence' }],
  },
  {
    requiredFor: 'person',
    title: '身份证',
    photoFields: [
      { key: 'idEmblem', title: '上传身份证国徽面', example: 'idcard2' },
      { key: 'idPortrait', title: '上传身份证人像面', example: 'idcard1' },
    ],
  },
];

const allPhotoFields = documentGroups.flatMap(({ photoFields }) => photoFields);
export const exampleOf = (key: DocumentKey) => allPhotoFields.find((field) => field.key === key)?.example;
/**
 * This one object is shared by whoever imports it, so copy it before changing an entry.
 */
export const emptyFileIds: DocumentFileIds = Object.fromEntries(allPhotoFields.map(({ key }) => [key, '']));

/**
 * The Record type makes the compiler demand a directory for each key. Photos of the same group
 * share one.
 */
const directories: Record<DocumentKey, string> = {
  licence: 'drivingLicense',
  licenceSecond: 'drivingLicense',
  conformity: 'carCertificate',
  invoice: 'carCertificate',
  businessLicence: 'businessLicense',
  idEmblem: 'idCard',
  idPortrait: 'idCard',
};
/**
 * For "invoice" this gives "upload?dirName=logistics_insurance_carCertificate".
 */
export const uploadPathOf = (key: DocumentKey) => `upload?dirName=logistics_insurance_${directories[key]}`;
