import type { LiveVehicle } from './useLiveTransport';
import type { SourceVehicle, VideoDevice, WaybillStatusHistory } from './vehicle';

export type VehicleParams = { carNo: string; transportId?: string; enterpriseId?: string };
type LiveVehiclesRequest = {
  /** Empty for all vehicles. */
  carNo: string;
  /** Joined by commas. Empty for all sources. */
  orderSourceIds?: string;
  /** 1 = not loaded yet, 2 = on the road, empty = both. */
  status?: number | '';
};
/** `type`: 1 = loading, 2 = unloading. */
export type Place = { type: number; lat?: number | string; lgt?: number | string };
export type Track = {
  /** The newest point first. The map also uses fields that are not listed here. */
  trajectoryInfo?: { location: { latitude: number; longitude: number }; direction?: number }[] | null;
  /** The state of the waybill: one of `waybillStateCodes`. */
  status?: number;
};
/** "YYYY-MM-DD HH:mm", or empty for the whole track. */
type TrackRequest = { transportId: string; startDate: string; endDate: string };

declare module '@/app/api/apiTypes' {
  interface Services {
    'fleet.getDeviceInfoByCarAndTrailer'(request: { carId: string; trailerId?: string }): Reply<VideoDevice>;
    /** Returns the plates that contain `carNo`. */
    'fleet.getOrderSourceCarNoList'(request: { carNo: string }): Reply<string[]>;
    'fleet.getOrderSourceCarNoVOList'(request: LiveVehiclesRequest): Reply<LiveVehicle[]>;
    'fleet.getSourceCarManagementDetail'(request: VehicleParams): Reply<SourceVehicle>;
    'fleet.getTransportStatusById'(request: { transportId: string }): Reply<WaybillStatusHistory>;
    'supply.getOrderSourceTrajectoryByTransId'(request: TrackRequest): Reply<Track>;
    'supply.getWaybillAddress'(request: { transportId: string }): Reply<Place[]>;
  }
}
