import type { EnumValue } from '@/app/utils';
import { normalizePlateOrVin } from '@/common/plate/plateRule';

import type { Application, DocumentFileIds, InsuranceParty, PartyKey } from './application';
import type { ApplicationDetails } from './applicationDetails';

/** A vehicle that the platform knows, with its owner. */
export type VehicleRecord = {
  vehicleNo?: string;
  plateNumber?: string;
  carType?: EnumValue;
  ownerType?: EnumValue;
  ownerId?: string;
  ownerUserName?: string;
  ownerUserPhone?: string;
  ownerCertFrontFile?: string;
  ownerCertOtherFile?: string;
  vehicleFrontFile?: string;
  vehicleOtherFile?: string;
  carCertificateFile?: string;
  vehicleInvoiceFileId?: string;
};

export const partyTypes: Required<EnumValue>[] = [
  { code: 1, name: '个人' },
  { code: 2, name: '企业' },
];
const partyTypeOf = (code?: number) => partyTypes.find((type) => type.code === Number(code));
export const isPerson = ({ type }: InsuranceParty) => type?.code === 1;
export const isCompany = ({ type }: InsuranceParty) => type?.code === 2;

const emptyParty: InsuranceParty = { name: '', phone: '', enterpriseId: '' };
export const emptyApplication: Application = {
  applyNo: '',
  kind: 1,
  createsVehicle: false,
  plateNumber: '',
  vehicleNo: '',
  engineNo: '',
  useNature: '',
  owner: emptyParty,
  insured: emptyParty,
  holder: emptyParty,
  documentFileIds: {},
};

/**
 * The platform uses the same field for a company's business licence as for the portrait side of a person's identity
 * card.
 */
function documentFileIdsOf(vehicle: VehicleRecord, isOwnedByCompany: boolean): DocumentFileIds {
  return {
    licence: vehicle.vehicleFrontFile,
    licenceSecond: vehicle.vehicleOtherFile,
    conformity: vehicle.carCertificateFile,
    invoice: vehicle.vehicleInvoiceFileId,
    idPortrait: isOwnedByCompany ? '' : vehicle.ownerCertFrontFile,
    idEmblem: isOwnedByCompany ? '' : vehicle.ownerCertOtherFile,
    businessLicence: isOwnedByCompany ? vehicle.ownerCertFrontFile : '',
  };
}

/** Fills in a known vehicle. Its owner also becomes the insured party, while the policy holder stays the same. */
export function withVehicle(draft: Application, vehicle: VehicleRecord): Application {
  const type = partyTypeOf(vehicle.ownerType?.code);
  const owner: InsuranceParty = {
    type,
    name: vehicle.ownerUserName ?? '',
    phone: vehicle.ownerUserPhone ?? '',
    enterpriseId: vehicle.ownerId ?? '',
  };
  return {
    ...draft,
    kind: vehicle.plateNumber ? 1 : 2,
    createsVehicle: false,
    carType: vehicle.carType ?? undefined,
    plateNumber: vehicle.plateNumber ?? '',
    vehicleNo: vehicle.vehicleNo ?? '',
    owner,
    insured: owner,
    documentFileIds: documentFileIdsOf(vehicle, type?.code === 2),
  };
}

/** Removes the vehicle and everything that was filled in with it. */
export const withoutVehicle = ({ kind, applyNo, holder }: Application): Application => ({
  ...emptyApplication,
  kind,
  applyNo,
  holder,
});

/** Changes one party. The insured party follows the owner when the owner's type or company changes. */
export function withPartyChanges(draft: Application, key: PartyKey, changes: Partial<InsuranceParty>): Application {
  const hasNewType = 'type' in changes && changes.type?.code !== draft[key].type?.code;
  const hasNewCompany = 'enterpriseId' in changes && changes.enterpriseId !== draft[key].enterpriseId;
  const party: InsuranceParty = {
    ...(hasNewType ? emptyParty : draft[key]),
    // The platform's id belongs to the old name, not to the typed one.
    ...('name' in changes && { enterpriseId: '' }),
    ...(hasNewCompany && { phone: '' }),
    ...changes,
  };
  const changesInsuredParty = key === 'owner' && (hasNewType || 'enterpriseId' in changes);
  return { ...draft, [key]: party, ...(changesInsuredParty && { insured: party }) };
}

export function toApplication({ applyResponse, vehicleDTO, vehicleInfo }: ApplicationDetails): Application {
  const submittedFields = applyResponse ?? {};
  const partyOf = (role: 'ownerRef' | 'insuredRef' | 'holdRef'): InsuranceParty => ({
    type: partyTypeOf(submittedFields[`${role}Type`]),
    name: submittedFields[`${role}Name`] ?? '',
    phone: submittedFields[`${role}Phone`] ?? '',
    enterpriseId: submittedFields[`${role}Id`] ?? '',
  });
  const vehicle = {
    ...vehicleInfo,
    ...vehicleDTO,
    vehicleFrontFile: vehicleDTO?.vehicleFrontFileId ?? vehicleInfo?.vehicleFrontFile,
    vehicleOtherFile: vehicleDTO?.vehicleBackFileId ?? vehicleInfo?.vehicleOtherFile,
  };
  const plateNumber = submittedFields.plateNumber ?? vehicleDTO?.plateNumber ?? '';
  return {
    ...emptyApplication,
    applyNo: submittedFields.applyNo ?? '',
    kind: plateNumber ? 1 : 2,
    carType: submittedFields.carType ?? vehicle.carType ?? undefined,
    plateNumber,
    vehicleNo: submittedFields.vehicleNo ?? vehicleDTO?.vehicleNo ?? '',
    owner: partyOf('ownerRef'),
    insured: partyOf('insuredRef'),
    holder: partyOf('holdRef'),
    documentFileIds: documentFileIdsOf(vehicle, Number(submittedFields.ownerRefType) === 2),
  };
}

/** Returns the number for looking up the vehicle: its plate number, or the VIN of a new vehicle. */
export const lookupNumberOf = ({ kind, plateNumber, vehicleNo }: Application) =>
  normalizePlateOrVin(kind === 1 ? plateNumber : vehicleNo);

/**
 * Returns the form's data for the next step. A new vehicle has no plate number and no vehicle licence, even if they
 * were entered before the user switched to "新车".
 */
export function normalizeApplication(draft: Application): Application {
  const vehicleNo = normalizePlateOrVin(draft.vehicleNo);
  if (draft.kind === 1) return { ...draft, vehicleNo, plateNumber: normalizePlateOrVin(draft.plateNumber) };
  return {
    ...draft,
    vehicleNo,
    plateNumber: '',
    documentFileIds: { ...draft.documentFileIds, licence: '', licenceSecond: '' },
  };
}

/**
 * Whether a party's data is complete. For a company, the name is enough, because the platform may know nothing else
 * about a vehicle's owner.
 */
const isPartyComplete = (party: InsuranceParty) =>
  isPerson(party)
    ? Boolean(party.name.trim() && party.phone.trim())
    : isCompany(party) && Boolean(party.enterpriseId || party.name);

/** Returns a message that asks for the policy holder's missing data, or an empty string if nothing is missing. */
export function validateHolder(holder: InsuranceParty) {
  if (isPerson(holder)) return !holder.name.trim() ? '请输入投保人' : !holder.phone.trim() ? '请输入投保人电话' : '';
  // In the last step, a company's name is no longer enough.
  return isCompany(holder) && !holder.enterpriseId ? '请选择投保人' : '';
}

/**
 * Whether the vehicle, the parties and every document are complete, so the user can go on to select insurance types.
 */
export function isApplicationComplete({
  kind,
  plateNumber,
  vehicleNo,
  carType,
  owner,
  insured,
  holder,
  documentFileIds,
}: Application) {
  const requiredVehicleValues =
    kind === 1
      ? [plateNumber, documentFileIds.licence, documentFileIds.licenceSecond]
      : [documentFileIds.conformity, documentFileIds.invoice];
  // The platform may know the vehicle but not its owner, so an owner without a type is accepted.
  const isOwnerAccepted = !owner.type || isPartyComplete(owner);
  const requiredOwnerFileIds = isPerson(owner)
    ? [documentFileIds.idEmblem, documentFileIds.idPortrait]
    : isCompany(owner)
      ? [documentFileIds.businessLicence]
      : [];
  return (
    [isOwnerAccepted, vehicleNo, carType, ...requiredVehicleValues, ...requiredOwnerFileIds].every(Boolean) &&
    [insured, holder].every(isPartyComplete)
  );
}
