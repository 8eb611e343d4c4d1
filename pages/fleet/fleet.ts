import type { ServerReply } from '@/app/request';

export type Coded = { code: number; name?: string };
/** A mark of the platform's dictionary that an enterprise gives to its vehicles. */
export type Mark = { bizCode: string; name: string };

/** A vehicle as the enterprise's lists have it; its screens hand it on as it is. */
export type FleetVehicle = {
  id: string;
  carNo?: string;
  /** Of a tractor the trailer behind it, of a trailer itself. */
  trailerNo?: string;
  trailerType?: string;
  carTypes?: Coded | null;
  /** How it works for the enterprise: 1 its own, 3 franchised. */
  coo?: Coded | null;
  bizCodeToName?: (Mark | null)[] | null;
  /** 1: one of its certificates has expired. */
  carCertificateStatus?: number;
  /** 1 in operation, 2 ended. */
  isDelete?: number;
  drivers?: { name?: string; mobile?: string }[] | null;
  /** Of the video device: 0 offline, 1 online, 2 there is none. */
  deviceStatus?: number;
  tractorDeviceStatus?: number;
  trailerDeviceStatus?: number;
  tractorEquId?: string;
  trailerEquId?: string;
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

export const tractor = 1;
export const trailer = 2;
export const vehicleKinds = [
  { name: '牵引车', val: tractor },
  { name: '挂车', val: trailer },
  { name: '整车', val: 3 },
];
export const businessTypes = [
  { name: '自营', val: 1 },
  { name: '加盟车', val: 3 },
];
export const operationStates = [
  { name: '运营', val: 1 },
  { name: '停运', val: 2 },
];

export const isTrailer = ({ carTypes }: FleetVehicle) => carTypes?.code === trailer;
/** The plate that a vehicle itself carries. */
export const plateOf = (vehicle: FleetVehicle) => (isTrailer(vehicle) && vehicle.trailerNo) || vehicle.carNo || '';
/** The plate under which the vehicle list knows a vehicle. */
export const listedPlateOf = (vehicle: FleetVehicle) => vehicle.carNo || plateOf(vehicle);

/** Of a certificate service's reply the papers of the vehicle meant: it answers for tractor and trailer at once. */
export const papersOf = <Papers>(kind: number | undefined, reply?: { car?: Papers; tarcar?: Papers } | null) => {
  if (kind === trailer) return reply?.tarcar;
  return kind === tractor || kind === 3 ? reply?.car : undefined;
};

/** The devices whose picture can be watched now, or why none can. */
export function videoOf({ deviceStatus, ...vehicle }: FleetVehicle): { problem: string } | { ids: string } {
  if (deviceStatus === 2) return { problem: '无设备信息' };
  if (deviceStatus === 0) return { problem: '设备已离线' };
  const online = [
    vehicle.tractorDeviceStatus === 1 && vehicle.tractorEquId,
    vehicle.trailerDeviceStatus === 1 && vehicle.trailerEquId,
  ];
  return { ids: online.filter(Boolean).join(',') };
}

/** The platform may have something to tell about what it has just done. */
export type Noticed = { notice?: string } | null;
export const noticeOf = (reply: ServerReply<Noticed>) => (reply.success && reply.data?.notice) || '';
