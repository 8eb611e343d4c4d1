import { normalizePlate } from '@/common/plate/plateRule';

import type { Application, Coded, Papers, Party, PartyKey } from './application';

/** A vehicle that the platform knows, with its owner. */
export type VehicleRecord = {
  vehicleNo?: string;
  plateNumber?: string;
  carType?: Coded | null;
  ownerType?: Coded | null;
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

type Applied = {
  applyNo?: string;
  plateNumber?: string;
  vehicleNo?: string;
  carType?: Coded | null;
} & { [field in `${'ownerRef' | 'insuredRef' | 'holdRef'}${'Id' | 'Name' | 'Phone'}`]?: string } & {
  [field in `${'ownerRef' | 'insuredRef' | 'holdRef'}Type`]?: number;
};
/**
 * A submitted application. The photos of the vehicle licence are in `vehicleDTO` as `vehicleFrontFileId` and
 * `vehicleBackFileId`, or in `vehicleInfo` as `vehicleFrontFile` and `vehicleOtherFile`.
 */
export type AppliedDetail = {
  applyResponse?: Applied | null;
  vehicleDTO?: (VehicleRecord & { vehicleFrontFileId?: string; vehicleBackFileId?: string }) | null;
  vehicleInfo?: VehicleRecord | null;
};

export const partyTypes: Required<Coded>[] = [
  { code: 1, name: '个人' },
  { code: 2, name: '企业' },
];
const typeOf = (code?: number) => partyTypes.find((type) => type.code === Number(code));
export const isPerson = ({ type }: Party) => type?.code === 1;
export const isCompany = ({ type }: Party) => type?.code === 2;

const nobody: Party = { name: '', phone: '', enterpriseId: '' };
export const emptyApplication: Application = {
  applyNo: '',
  kind: 1,
  isNewVehicle: false,
  plateNumber: '',
  vehicleNo: '',
  engineNo: '',
  useNature: '',
  owner: nobody,
  insured: nobody,
  holder: nobody,
  papers: {},
};

/**
 * The platform uses the same field for a company's business licence as for the portrait side of a person's identity
 * card.
 */
function papersOf(vehicle: VehicleRecord, isOwnedByCompany: boolean): Papers {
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
  const type = typeOf(vehicle.ownerType?.code);
  const owner: Party = {
    type,
    name: vehicle.ownerUserName ?? '',
    phone: vehicle.ownerUserPhone ?? '',
    enterpriseId: vehicle.ownerId ?? '',
  };
  return {
    ...draft,
    kind: vehicle.plateNumber ? 1 : 2,
    isNewVehicle: false,
    carType: vehicle.carType ?? undefined,
    plateNumber: vehicle.plateNumber ?? '',
    vehicleNo: vehicle.vehicleNo ?? '',
    owner,
    insured: owner,
    papers: papersOf(vehicle, type?.code === 2),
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
export function withParty(draft: Application, key: PartyKey, change: Partial<Party>): Application {
  const isOtherType = 'type' in change && change.type?.code !== draft[key].type?.code;
  const isOtherCompany = 'enterpriseId' in change && change.enterpriseId !== draft[key].enterpriseId;
  const party: Party = {
    ...(isOtherType ? nobody : draft[key]),
    // The platform's id belongs to the old name, not to the typed one.
    ...('name' in change && { enterpriseId: '' }),
    ...(isOtherCompany && { phone: '' }),
    ...change,
  };
  const isFollowed = key === 'owner' && (isOtherType || 'enterpriseId' in change);
  return { ...draft, [key]: party, ...(isFollowed && { insured: party }) };
}

export function fromDetail({ applyResponse, vehicleDTO, vehicleInfo }: AppliedDetail): Application {
  const applied = applyResponse ?? {};
  const party = (role: 'ownerRef' | 'insuredRef' | 'holdRef'): Party => ({
    type: typeOf(applied[`${role}Type`]),
    name: applied[`${role}Name`] ?? '',
    phone: applied[`${role}Phone`] ?? '',
    enterpriseId: applied[`${role}Id`] ?? '',
  });
  const vehicle = {
    ...vehicleInfo,
    ...vehicleDTO,
    vehicleFrontFile: vehicleDTO?.vehicleFrontFileId ?? vehicleInfo?.vehicleFrontFile,
    vehicleOtherFile: vehicleDTO?.vehicleBackFileId ?? vehicleInfo?.vehicleOtherFile,
  };
  const plateNumber = applied.plateNumber ?? vehicleDTO?.plateNumber ?? '';
  return {
    ...emptyApplication,
    applyNo: applied.applyNo ?? '',
    kind: plateNumber ? 1 : 2,
    carType: applied.carType ?? vehicle.carType ?? undefined,
    plateNumber,
    vehicleNo: applied.vehicleNo ?? vehicleDTO?.vehicleNo ?? '',
    owner: party('ownerRef'),
    insured: party('insuredRef'),
    holder: party('holdRef'),
    papers: papersOf(vehicle, Number(applied.ownerRefType) === 2),
  };
}

/** Returns the number for looking up the vehicle: its plate number, or the VIN of a new vehicle. */
export const soughtNo = ({ kind, plateNumber, vehicleNo }: Application) =>
  normalizePlate(kind === 1 ? plateNumber : vehicleNo);

/**
 * Returns the form's data for the next step. A new vehicle has no plate number and no vehicle licence, even if they
 * were entered before the user switched to "新车".
 */
export function ofItsKind(draft: Application): Application {
  const vehicleNo = normalizePlate(draft.vehicleNo);
  if (draft.kind === 1) return { ...draft, vehicleNo, plateNumber: normalizePlate(draft.plateNumber) };
  return { ...draft, vehicleNo, plateNumber: '', papers: { ...draft.papers, licence: '', licenceSecond: '' } };
}

/**
 * Whether a party's data is complete. For a company, the name is enough, because the platform may know nothing else
 * about a vehicle's owner.
 */
const isWhole = (party: Party) =>
  isPerson(party)
    ? Boolean(party.name.trim() && party.phone.trim())
    : isCompany(party) && Boolean(party.enterpriseId || party.name);

/** Returns a message that asks for the policy holder's missing data, or an empty string if nothing is missing. */
export function missingOf(holder: Party) {
  if (isPerson(holder)) return !holder.name.trim() ? '请输入投保人' : !holder.phone.trim() ? '请输入投保人电话' : '';
  // In the last step, a company's name is no longer enough.
  return isCompany(holder) && !holder.enterpriseId ? '请选择投保人' : '';
}

/**
 * Whether the vehicle, the parties and every document are complete, so the user can go on to select insurance types.
 */
export function isReady({ kind, plateNumber, vehicleNo, carType, owner, insured, holder, papers }: Application) {
  const vehicle =
    kind === 1 ? [plateNumber, papers.licence, papers.licenceSecond] : [papers.conformity, papers.invoice];
  // The platform may know the vehicle but not its owner, so an owner without a type is accepted.
  const isOwned = !owner.type || isWhole(owner);
  const owned = isPerson(owner)
    ? [papers.idEmblem, papers.idPortrait]
    : isCompany(owner)
      ? [papers.businessLicence]
      : [];
  return [isOwned, vehicleNo, carType, ...vehicle, ...owned].every(Boolean) && [insured, holder].every(isWhole);
}
