import type { Waybill } from '@/common/waybill';

type Amount = number | string | null;

export type RoutePoint = {
  id?: string;
  /** 1 = loading, anything else = unloading. */
  type?: number;
  addressAlias?: string;
  province?: string;
  city?: string;
  district?: string;
  addressDetails?: string;
  linkMan?: string;
  linkMobile?: string;
  loadingStartTime?: string;
  loadingEndTime?: string;
  lat?: number | string;
  lgt?: number | string;
};

export type DriverWaybillDetails = Omit<Waybill, 'roads' | 'status' | 'freightUnit'> & {
  status?: number;
  creteTime?: string; // sic
  transports?: { transportNo?: string }[] | null;
  /** Of combined transport: 1 = from the door to the station. */
  sourceModel?: number;
  weight?: Amount;
  weightUnit?: string | null;
  netWeight?: Amount;
  freightUnit?: string | null;
  freightDriverPer?: Amount;
  roads?: RoutePoint[] | null;
  loadingEndTime?: string | null;
};
