import type { Amount } from '@/app/utils';

/**
 * One point of a track. The record also contains the position of the vehicle, which only the map reads: see `pointOf` in
 * app/host/views/map/records.ts.
 */
export type TrackPoint = {
  acquisitionTime?: string;
  speed?: Amount;
  totalMileage?: Amount;
  /** In degrees. */
  direction?: number;
  address?: string;
};
export type TrackRecord = {
  carNo?: string;
  startAddress?: string;
  endAddress?: string;
  mileage?: Amount;
  /** From the first report to the last. */
  trajectoryInfo?: TrackPoint[] | null;
};
/** One of a vehicle's stops. Like `TrackPoint`, it also contains a position. */
export type VehicleStop = {
  parkingStartDate?: string;
  /** A number of hours, or text with a unit. */
  parkingTime?: number | string;
  address?: string;
};

/** Times such as "2026-01-31 08:00:00" or "2026-01-31 08:00". If they are empty, the whole track is requested. */
type TimeSpan = { startDate: string; endDate: string };

declare module '@/app/api/apiTypes' {
  interface Services {
    'supply.listWayBillTrajectory'(request: TimeSpan & { transportId: string }): Reply<TrackRecord>;
    'supply.queryActualParking'(request: Partial<TimeSpan> & { transportId: string }): Reply<VehicleStop[]>;
    'supply.queryActualParkingByCarNo'(request: Partial<TimeSpan> & { carNo: string }): Reply<VehicleStop[]>;
    /** Despite its name, this service returns the track of a vehicle. */
    'supply.queryParkingByCarNo'(request: TimeSpan & { carNo: string }): Reply<TrackRecord>;
  }
}
