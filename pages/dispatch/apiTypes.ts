import type { Amount } from '@/app/utils';

export type DispatchDriver = CarDriver & { checked?: boolean };
/** A dispatch of one or more vehicles. The platform first checks it, and then creates the waybills. */
export type DispatchRequest = {
  orderId: string;
  /** The vehicles' plates. */
  carNo: string[];
  /** The drivers of the first vehicle. */
  driver: DispatchDriver[];
  /** Only for several vehicles: each of them with its drivers. */
  carInfoList?: { carNo: string; driverList: DispatchDriver[] }[];
  /** 1 = ordinary, 2 = drop-and-hook. */
  orderMode: number;
  /** Only for a single vehicle: the same as `orderMode`. */
  waybillMode?: number;
  loadingStartTime: string;
  weight: string;
  /** These three are copied from the order. */
  weightUnit?: string;
  standardTime?: Amount;
  freightCarownerPer?: Amount;
  /** The standard transit time, in hours. */
  standardTimeInterval?: string;
  /** How the standard fuel consumption was set: see `consumptionInputMethods`. */
  standardFillWay?: number;
  standardOilConsumption: Amount;
  roadId: string;
  remark: string;
  /** The trailer, and the places where it is coupled and dropped. Empty if there is none. */
  trailerCarNo?: string;
  loadAddressId: string;
  unloadAddressId: string;
  /** Always empty. */
  amountPer: string;
  /** Always 2. Nobody has told us what these fields mean. */
  isDaoduan: number;
  isFzyzh: number;
  isWaihuo: number;
};

/** A vehicle that the company can dispatch, with its drivers. */
type Vehicle = {
  carNo: string;
  /** How the vehicle belongs to the company: see `ownershipLabels`. */
  carCooperationType?: number;
  trailerCarNo?: string;
  tcarType?: string;
  tvehicleLength?: string;
  driverName?: string;
  driverMobile?: string;
  copilotName?: string;
  copilotMobile?: string;
};

/** The route line of an order. Its other fields are passed to the navigation app: nobody has told us their names. */
export type RouteLine = { id?: string };

/** The conditions of an oil standard, such as the brand of the vehicle. */
type ConditionGroup = { title: string; itemNames?: string[] | null };

/** A vehicle that the platform recommends for an order. */
export type RecommendedCar = {
  id: string;
  carNo: string;
  /** The trailer that is already coupled to the vehicle. */
  trailerCarNo?: string;
  /** 3 = a rigid truck (整车), anything else = a tractor. */
  type?: number;
  /** How the vehicle belongs to the company: see `ownershipLabels`. */
  carCooperationTypeId?: string;
  tcarType?: string;
  tcarLength?: string;
  driverName?: string;
  driverPhone?: string;
  driver?: CarDriver[] | null;
};

export type CarDriver = { id: string; name?: string; mobile?: string };

export type OilStandard = {
  id: string;
  oilConsumption: number | string;
  /** The conditions of the standard, such as load, axles and make, separated by ",". */
  assessmentContent?: string | null;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'dispatch.checkTransportOrder'(request: DispatchRequest): Reply;
    'dispatch.createTransportOrder'(request: DispatchRequest): Reply;
    'supply.batchCheck'(request: DispatchRequest): Reply;
    'supply.createBatch'(request: DispatchRequest): Reply;
    'supply.getNavigationByRoadId'(request: { waybillNo?: string }): Reply<RouteLine>;
    'supply.listOilConsumption'(request: { roadId: string }): Reply<OilStandard[]>;
    'supply.listOilConsumptionTitle'(request: { roadId: string }): Reply<ConditionGroup[]>;
  }
  interface ListServices {
    'supply.pageRecommendList'(params: { orderId: string; carNo?: string }): RecommendedCar[];
    'supply.pageTransportCapacityAndStatistics'(params: { carNoOrDriverMobileOrName?: string }): Vehicle[];
  }
}
