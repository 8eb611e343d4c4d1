import type { Amount, EnumValue } from '@/app/utils';
import { type MapVehicle, plateOf } from '@/business/tracking';

/** The states of a vehicle's location service. */
export const locationServiceStateCodes = { active: 1, inactive: 2, requested: 3 };

/** A vehicle in the location service's list. */
export type MonitoredVehicle = {
  id: string;
  carNo?: string;
  /** 1 if the vehicle is in operation. */
  operationRela?: number;
  openLocation?: EnumValue | null;
  carTypes?: EnumValue | null;
  /** 1 if the vehicle is driving. */
  online?: number;
  speed?: Amount;
  /** Minutes since the vehicle stopped. */
  stopTime?: Amount;
  address?: string;
  time?: string;
  lat?: Amount;
  lgt?: Amount;
  direction?: number;
};

/** Says how long a vehicle has been stationary, in minutes, hours or days. Without a time, returns "0 km/h". */
export function formatStoppedState(stopTime?: Amount) {
  const minutes = Number(stopTime) || 0;
  if (!minutes) return '0 km/h';
  if (minutes <= 60) return `停${minutes}分钟以内`;
  return minutes < 1440 ? `停${Math.round(minutes / 60)}小时以内` : `停${Math.round(minutes / 1440)}天以内`;
}

export type DriverContacts = { mobile?: string; custName?: string; mobileSub?: string; custNameSub?: string };
/** A vehicle and its current cargo. */
export type MonitorRecord = MapVehicle &
  DriverContacts & {
    /**
     * 0 = stationary, 1 = driving. Missing if the vehicle has never reported. `toMapRecord` converts 0 and 1 into 3 and
     * 2 for the map.
     */
    status?: number | null;
    lat?: Amount;
    lgt?: Amount;
    direction?: number;
    startPoint?: string;
    endPoint?: string;
    arrivalTime?: string;
    goodsName?: string;
    /**
     * Only `getMonitorInfo` returns `title`, `location` and `carState`. `toMapRecord` adds them to the records of
     * `getCarManagementDetail`.
     */
    title?: string;
    location?: { longitude: number; latitude: number };
    /** 1 = stationary, 2 = driving. */
    carState?: EnumValue | null;
  };

const stoppedFields = { status: 3, desc: '停驶', carState: { code: 1, name: '停驶', value: 1 } };
const drivingFields = { status: 2, desc: '行驶', carState: { code: 2, name: '行驶', value: 2 } };

/** Converts a record into the format that the map needs. */
export const toMapRecord = (record: MonitorRecord): MonitorRecord => ({
  ...record,
  title: plateOf(record),
  direction: record.direction ?? 0,
  ...(record.status === 0 ? stoppedFields : record.status === 1 ? drivingFields : {}),
  location: { longitude: Number(record.lgt), latitude: Number(record.lat) },
});

const headingNames = ['北', '东北', '东', '东南', '南', '西南', '西', '西北'];

/**
 * Returns the Chinese name of a direction in degrees. For example, all directions from 1 to 89 degrees are 东北
 * (northeast).
 */
export function formatHeading(degrees?: number) {
  if (degrees === undefined || !(degrees >= 0 && degrees < 360)) return '';
  return headingNames[Math.floor(degrees / 90) * 2 + Number(degrees % 90 > 0)];
}

/** The platform sends some durations as a number of hours, others as text with a unit. */
export function formatParkingPhrase(parkingTime: Amount = '') {
  if (parkingTime === '') return '';
  return Number.isFinite(Number(parkingTime)) ? `停车${parkingTime}小时` : `停车${parkingTime}`;
}
