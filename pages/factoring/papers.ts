/*
 * Holds the table of document cards and derives the lookups from it. The example pictures and the
 * empty set of papers come from the pages in `cards`, so a page that is added there appears in
 * both. Upload directories are kept in a separate table by the same keys.
 */
import type { DocumentPageField } from '@/business/insurance';

import type { PaperKey, Papers } from './application';

/**
 * One card with its pages. Numbers in `when` refer to the vehicle and words to the owner.
 */
type Card = {
  /** The kind of vehicle or owner that needs these documents. */
  when: 1 | 2 | 'person' | 'company';
  title: string;
  note?: string;
  pages: DocumentPageField<PaperKey>[];
};

/** The documents that an application needs. */
export const cards: Card[] = [
  {
    when: 1,
    title: '车辆行驶证',
    note: '*上传行驶证可自动识别车架号和车牌号',
    pages: [
      { key: 'licence', title: '行驶证主页正面', example: 'documentVehicleLicence' },
      { key: 'licenceSecond', title: '行驶证副页正面', example: 'documentVehicleSecond' },
    ],
  },
  {
    when: 2,
    title: '车辆合格证和发票',
    note: '*上传车辆合格证可自动识别车架号',
    pages: [
      { key: 'conformity', title: '车辆合格证', example: 'documentConformity' },
      { key: 'invoice', title: '车辆发票', example: 'documentInvoice' },
    ],
  },
  {
    when: 'company',
    title: '营业执照',
    pages: [{ key: 'businessLicence', title: '上传营业执照', example: 'documentBusinessLicence' }],
  },
  {
    when: 'person',
    title: '身份证',
    pages: [
      { key: 'idEmblem', title: '上传身份证国徽面', example: 'idcard2' },
      { key: 'idPortrait', title: '上传身份证人像面', example: 'idcard1' },
    ],
  },
];

const all = cards.flatMap(({ pages }) => pages);
/**
 * For example, `idEmblem` gives `idcard2`. A key that is on no card gives undefined.
 */
export const exampleOf = (key: PaperKey) => all.find((paper) => paper.key === key)?.example;
export const noPapers: Papers = Object.fromEntries(all.map(({ key }) => [key, '']));

/**
 * The two sides of a document share a directory. The `Record` type demands an entry for each key.
 */
const directories: Record<PaperKey, string> = {
  licence: 'drivingLicense',
  licenceSecond: 'drivingLicense',
  conformity: 'carCertificate',
  invoice: 'carCertificate',
  businessLicence: 'businessLicense',
  idEmblem: 'idCard',
  idPortrait: 'idCard',
};
/**
 * For example, `licence` gives `upload?dirName=logistics_insurance_drivingLicense`.
 */
export const directoryOf = (key: PaperKey) => `upload?dirName=logistics_insurance_${directories[key]}`;
