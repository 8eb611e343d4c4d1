import { ValidConst } from '@/app/utils';
import { normalizePlate } from '@/common/plate/plateRule';

/** 1 for a vehicle with a plate, 2 for a new vehicle. */
export type Mode = 1 | 2;
/** An entry of one of the platform's dictionaries. */
export type Option = { code: number | string; name: string };

/** What the platform already knows about a vehicle. */
export type KnownVehicle = {
  enterpriseId?: string;
  enterpriseName?: string;
  vehicleNo?: string;
  vehicleFrontFile?: string;
  vehicleOtherFile?: string;
  ownerType?: number | string;
  ownerUserName?: string;
  ownerUserPhone?: string;
  ownerCertFrontFile?: string;
  ownerCertOtherFile?: string;
  ownerCertNo?: string;
  engineNo?: string;
  useNature?: string;
  carCertificateFile?: string;
  vehicleInvoiceFileId?: string;
};

export type PaperKey =
  | 'vehicleFrontFile'
  | 'vehicleOtherFile'
  | 'carCertificateFile'
  | 'vehicleInvoiceFileId'
  | 'idPortrait'
  | 'idEmblem'
  | 'businessLicence';
export type Papers = Partial<Record<PaperKey, string>>;

export type Draft = {
  mode: Mode;
  carNo?: string;
  carType: Option;
  vehicleNo: string;
  ownerType?: Option;
  ownerUserName: string;
  ownerUserPhone: string;
  papers: Papers;
};

export const isPerson = (type?: Pick<Option, 'code'>) => Number(type?.code) === 1;
export const isCompany = (type?: Pick<Option, 'code'>) => Number(type?.code) === 2;

const vehiclePapers: Record<Mode, PaperKey[]> = {
  1: ['vehicleFrontFile', 'vehicleOtherFile'],
  2: ['carCertificateFile', 'vehicleInvoiceFileId'],
};
const ownerPapers = (type?: Option): PaperKey[] => (isPerson(type) ? ['idPortrait', 'idEmblem'] : ['businessLicence']);

/**
 * Returns the documents of a known vehicle. `ownerCertFrontFile` is a company's business licence or the portrait side
 * of a person's ID card.
 */
export const papersOf = (vehicle: KnownVehicle): Papers => ({
  vehicleFrontFile: vehicle.vehicleFrontFile,
  vehicleOtherFile: vehicle.vehicleOtherFile,
  carCertificateFile: vehicle.carCertificateFile,
  vehicleInvoiceFileId: vehicle.vehicleInvoiceFileId,
  ...(Number(vehicle.ownerType) === 2
    ? { businessLicence: vehicle.ownerCertFrontFile }
    : { idPortrait: vehicle.ownerCertFrontFile, idEmblem: vehicle.ownerCertOtherFile }),
});

/** Whether an application has all documents and required fields, so it can be submitted. */
export function isComplete({ mode, vehicleNo, ownerType, ownerUserName, ownerUserPhone, papers }: Draft) {
  if (!isPerson(ownerType) && !isCompany(ownerType)) return false;
  const texts = [vehicleNo, ownerUserName, ...(isPerson(ownerType) ? [ownerUserPhone] : [])];
  const pages = [...vehiclePapers[mode], ...ownerPapers(ownerType)];
  return texts.every((text) => text.trim()) && pages.every((page) => papers[page]);
}

export const isMobile = (text = '') => text.length === 11 && ValidConst.phone.test(text);
export const frameNumberFault = (text: string) => (/^[A-Za-z0-9]*$/.test(text) ? '' : '车架号只包含数字字母');

/** Returns an error message if a complete application contains invalid data, or an empty string. */
export const faultOf = ({ vehicleNo, ownerType, ownerUserPhone }: Draft) =>
  frameNumberFault(vehicleNo) || (isPerson(ownerType) && !isMobile(ownerUserPhone) ? '请输入正确的手机号' : '');

/** Returns the application in the platform's format, without documents that belong to the other type of owner. */
export function applicationBody({ papers, ...draft }: Draft, known: KnownVehicle) {
  const { vehicleFrontFile, vehicleOtherFile, carCertificateFile, vehicleInvoiceFileId } = papers;
  const [ownerCertFrontFile, ownerCertOtherFile] = ownerPapers(draft.ownerType).map((page) => papers[page] ?? '');
  return {
    enterpriseId: known.enterpriseId,
    vehicleInfo: {
      oldOrNew: draft.mode,
      plateNumber: draft.carNo && normalizePlate(draft.carNo),
      carType: draft.carType.code,
      vehicleNo: normalizePlate(draft.vehicleNo),
      engineNo: known.engineNo,
      useNature: known.useNature,
      vehicleFrontFile,
      vehicleOtherFile,
      carCertificateFile,
      vehicleInvoiceFileId,
      ownerType: draft.ownerType?.code,
      ownerUserName: draft.ownerUserName,
      ownerUserPhone: draft.ownerUserPhone,
      ownerCertNo: known.ownerCertNo,
      ownerCertFrontFile,
      ownerCertOtherFile: ownerCertOtherFile ?? '',
    },
  };
}
