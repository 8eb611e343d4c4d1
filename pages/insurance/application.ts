import { type EnumValue, ValidConst } from '@/app/utils';
import { normalizePlateOrVin } from '@/common/plate/plateRule';

import type { InsuranceRequest } from './apiTypes';

/** 1 for a vehicle with a plate, 2 for a new vehicle. */
export type PlateStatus = 1 | 2;
/** An entry of one of the platform's dictionaries. */
export type DictionaryEntry = Required<EnumValue>;

/** What the platform already knows about a vehicle. Empty for a vehicle that it doesn't know. */
export type VehicleData = {
  enterpriseId?: string;
  enterpriseName?: string;
  vehicleNo?: string;
  vehicleFrontFile?: string;
  vehicleOtherFile?: string;
  /** 1 = a person, 2 = a company. */
  ownerType?: number;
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

export type DocumentKey =
  | 'vehicleFrontFile'
  | 'vehicleOtherFile'
  | 'carCertificateFile'
  | 'vehicleInvoiceFileId'
  | 'idPortrait'
  | 'idEmblem'
  | 'businessLicence';
export type DocumentFileIds = Partial<Record<DocumentKey, string>>;

export type ApplicationDraft = {
  plateStatus: PlateStatus;
  carNo?: string;
  carType: DictionaryEntry;
  vehicleNo: string;
  ownerType?: DictionaryEntry;
  ownerUserName: string;
  ownerUserPhone: string;
  documentFileIds: DocumentFileIds;
};

export const isPerson = (type?: Pick<DictionaryEntry, 'code'>) => Number(type?.code) === 1;
export const isCompany = (type?: Pick<DictionaryEntry, 'code'>) => Number(type?.code) === 2;

const vehicleDocumentKeys: Record<PlateStatus, DocumentKey[]> = {
  1: ['vehicleFrontFile', 'vehicleOtherFile'],
  2: ['carCertificateFile', 'vehicleInvoiceFileId'],
};
const ownerDocumentKeysOf = (type?: DictionaryEntry): DocumentKey[] =>
  isPerson(type) ? ['idPortrait', 'idEmblem'] : ['businessLicence'];

/**
 * Returns the documents of a vehicle that the platform already has. `ownerCertFrontFile` is a company's business
 * licence or the portrait side of a person's ID card.
 */
export const documentFileIdsOf = (vehicle: VehicleData): DocumentFileIds => ({
  vehicleFrontFile: vehicle.vehicleFrontFile,
  vehicleOtherFile: vehicle.vehicleOtherFile,
  carCertificateFile: vehicle.carCertificateFile,
  vehicleInvoiceFileId: vehicle.vehicleInvoiceFileId,
  ...(Number(vehicle.ownerType) === 2
    ? { businessLicence: vehicle.ownerCertFrontFile }
    : { idPortrait: vehicle.ownerCertFrontFile, idEmblem: vehicle.ownerCertOtherFile }),
});

/** Whether an application has all documents and required fields, so it can be submitted. */
export function isApplicationComplete({
  plateStatus,
  vehicleNo,
  ownerType,
  ownerUserName,
  ownerUserPhone,
  documentFileIds,
}: ApplicationDraft) {
  if (!isPerson(ownerType) && !isCompany(ownerType)) return false;
  const requiredValues = [vehicleNo, ownerUserName, ...(isPerson(ownerType) ? [ownerUserPhone] : [])];
  const requiredDocumentKeys = [...vehicleDocumentKeys[plateStatus], ...ownerDocumentKeysOf(ownerType)];
  return requiredValues.every((text) => text.trim()) && requiredDocumentKeys.every((key) => documentFileIds[key]);
}

export const isMobileNumber = (text = '') => text.length === 11 && ValidConst.phone.test(text);
export const validateVin = (text: string) => (/^[A-Za-z0-9]*$/.test(text) ? '' : '车架号只包含数字字母');

/** Returns an error message if a complete application contains invalid data, or an empty string. */
export const validateApplication = ({ vehicleNo, ownerType, ownerUserPhone }: ApplicationDraft) =>
  validateVin(vehicleNo) || (isPerson(ownerType) && !isMobileNumber(ownerUserPhone) ? '请输入正确的手机号' : '');

/** Returns the application in the platform's format, without documents that belong to the other type of owner. */
export function createApplicationBody(
  { documentFileIds, ...draft }: ApplicationDraft,
  vehicle: VehicleData,
): InsuranceRequest {
  const { vehicleFrontFile, vehicleOtherFile, carCertificateFile, vehicleInvoiceFileId } = documentFileIds;
  const [ownerCertFrontFile, ownerCertOtherFile] = ownerDocumentKeysOf(draft.ownerType).map(
    (key) => documentFileIds[key] ?? '',
  );
  return {
    enterpriseId: vehicle.enterpriseId,
    vehicleInfo: {
      oldOrNew: draft.plateStatus,
      plateNumber: draft.carNo && normalizePlateOrVin(draft.carNo),
      carType: draft.carType.code,
      vehicleNo: normalizePlateOrVin(draft.vehicleNo),
      engineNo: vehicle.engineNo,
      useNature: vehicle.useNature,
      vehicleFrontFile,
      vehicleOtherFile,
      carCertificateFile,
      vehicleInvoiceFileId,
      ownerType: draft.ownerType?.code,
      ownerUserName: draft.ownerUserName,
      ownerUserPhone: draft.ownerUserPhone,
      ownerCertNo: vehicle.ownerCertNo,
      ownerCertFrontFile,
      ownerCertOtherFile: ownerCertOtherFile ?? '',
    },
  };
}
