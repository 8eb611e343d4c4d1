import type { ServerReply } from '@/app/request';
import type { EnumValue } from '@/app/utils';
import type { VehicleCameras } from '@/business/vehicles/cameras';

import type { TractorAndTrailer } from './apiTypes';

/** A tag from the platform's dictionary, which companies can assign to their vehicles. */
export type VehicleTag = { bizCode: string; name: string };

/** A vehicle as the company's lists return it. Pages pass it to each other unchanged. */
export type FleetVehicle = VehicleCameras & {
  id: string;
  carNo?: string;
  /** For a tractor, the plate of its trailer; for a trailer, its own plate. */
  trailerNo?: string;
  trailerType?: string;
  carTypes?: EnumValue | null;
  /** The business type. Code 1 = the company's own vehicle, 3 = franchised. */
  coo?: EnumValue | null;
  bizCodeToName?: (VehicleTag | null)[] | null;
  /** 1 if one of the vehicle's certificates has expired. */
  carCertificateStatus?: number;
  /** 1 = in operation, 2 = no longer in operation. */
  isDelete?: number;
  drivers?: { name?: string; mobile?: string }[] | null;
  refId?: string;
  userId?: string;
  ownerName?: string;
  vehicleLength?: string;
  axisNumber?: string;
  carType?: string;
};

export type FleetDriver = {
  driverId: string;
  name?: string;
  mobile?: string;
  fileId?: string;
  isDelete?: number;
  citizenIdNumber?: string;
};

export const tractorKind = 1;
export const trailerKind = 2;
export const vehicleKinds = [
  { name: '牵引车', val: tractorKind },
  { name: '挂车', val: trailerKind },
  { name: '整车', val: 3 },
];
export const businessTypes = [
  { name: '自营', val: 1 },
  { name: '加盟车', val: 3 },
];
export const operationStateOptions = [
  { name: '运营', val: 1 },
  { name: '停运', val: 2 },
];

export const isTrailer = ({ carTypes }: FleetVehicle) => carTypes?.code === trailerKind;
/** Returns the vehicle's own plate. For a trailer this is `trailerNo`, if it has one. */
export const plateOf = (vehicle: FleetVehicle) => (isTrailer(vehicle) && vehicle.trailerNo) || vehicle.carNo || '';
/** Returns the plate that the vehicle list shows and searches. */
export const listedPlateOf = (vehicle: FleetVehicle) => vehicle.carNo || plateOf(vehicle);

/**
 * Returns the document for this kind of vehicle. The certificate services return those of the tractor and the trailer
 * in one reply.
 */
export const documentForVehicleKind = <VehicleDocument>(
  kind: number | undefined,
  documents?: TractorAndTrailer<VehicleDocument> | null,
) => {
  if (kind === trailerKind) return documents?.tarcar;
  return kind === tractorKind || kind === 3 ? documents?.car : undefined;
};

/** The data in the reply to a change. The platform may add a notice for the user. */
export type ChangeResult = { notice?: string };
export const noticeOf = (reply: ServerReply<ChangeResult>) => (reply.success && reply.data?.notice) || '';
