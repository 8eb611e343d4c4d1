import type { Amount, EnumValue } from '@/app/utils';
import type { ShipmentContact } from '@/business/customers';

import type { FreightAddress, FreightAddresses, StoredOrderAddress } from './addresses';
import type { LossTerms } from './losses';
import type { Road } from './road';

/** The id may be missing or outdated. */
type NamedItem = { id?: string; name?: string };

/** A transport order: its customer, places, goods, vehicles and prices. */
export type TransportOrder = LossTerms & {
  /** New orders have none. */
  orderId?: string;
  orderNo?: string;
  /** 0 = waiting for dispatch, 1 = dispatched, 2 = cancelled, 3 = expired, 4 = in progress. */
  status?: number;
  /** 1 = ordinary, 2 = drop-and-hook: trailers are coupled and dropped on the way. */
  orderMode?: number;
  /** The number by which `supply.getNavigationByRoadId` finds the order's route line. */
  waybillNo?: string;
  orderStartTime?: string;
  orderEndTime?: string;
  createrName?: string; // sic
  createMobile?: string;
  updateName?: string;
  updateTime?: string;
  remark?: string | null;

  custId?: string;
  custName?: string;
  /** 1 = a person, 2 = a company. */
  custType?: number | '';
  avatarId?: string;
  /** The customer's contact for business matters. */
  businessName?: string;
  businessMobile?: string;
  /** The customer's contacts who keep track of the shipments. */
  followerVOList?: ShipmentContact[] | null;

  contractNo?: string;
  contractName?: string;
  /** Start, end, goods and total quantity of the contract. */
  startAddress?: string;
  endAddress?: string;
  goodsName?: string;
  weightTotal?: Amount;
  /** The cargo source from which the order was created. */
  sourceId?: string;
  sourceCode?: string;

  loadAddress?: StoredOrderAddress[] | null;
  unLoadAddress?: StoredOrderAddress[] | null;
  /** The route line. */
  roadId?: string;
  roadName?: string;
  mileage?: Amount;
  oilConsumption?: Amount;
  operateCost?: Amount;
  standardTime?: Amount;
  /** The order's start and end points on its route line. */
  roadAddressFromToId?: string;
  /** Text in the form "from => to". */
  roadAddressFromToDetail?: string;
  axisNumber?: Amount;
  expectedEmptyMileage?: Amount;
  expectedLoadMileage?: Amount;
  /** Empty if there is no estimate. The platform may also return "-". */
  expectedCost?: Amount;

  goodsTypeId?: string;
  goodsTypeName?: string;
  packagingTypeId?: string;
  packagingTypeName?: string;
  /** 1 = the cargo owner, 2 = a freight agent (信息部). */
  consignorType?: number;
  weight?: Amount;
  weightUnit?: string;
  vehicleType?: NamedItem[] | null;
  vehicleLength?: NamedItem[] | null;

  /** The prices per `freightUnit` for the cargo owner, who pays, and for the driver and the vehicle's owner. */
  freightConsignorPer?: Amount;
  freightDriverPer?: Amount;
  freightCarownerPer?: Amount;
  freightUnit?: string;
  /** 1 = the prices include tax. */
  isTax?: number;
  /** 1 = the freight is settled through the driver (司机代结运费). */
  isDaijie?: number;
  /** How much of the freight is paid to a fuel card: an amount or, with type 2, a percentage. */
  oilCardMoney?: Amount;
  oilCardAmountType?: EnumValue | null;
  /** The fee for pick-up and delivery. */
  goodsCostMoney?: Amount;
  /** The fee of the freight agent. */
  messageCost?: Amount;
};

/** An order in a list. Here, the places are texts. */
export type TransportOrderRow = Pick<
  TransportOrder,
  | 'orderNo'
  | 'status'
  | 'orderMode'
  | 'custName'
  | 'businessName'
  | 'businessMobile'
  | 'goodsTypeName'
  | 'packagingTypeName'
  | 'weight'
  | 'weightUnit'
  | 'freightConsignorPer'
  | 'freightUnit'
> & {
  orderId: string;
  custMobile?: string;
  createTime?: string;
  loadAddress?: string;
  loadAddressAlias?: string;
  loadAddressDetails?: string;
  unLoadAddress?: string;
  unLoadAddressAlias?: string;
  unLoadAddressDetails?: string;
  /** The part of the weight for which no vehicle has been dispatched yet. */
  progress?: Amount;
};

export type RegionIds = Pick<FreightAddress, 'provinceId' | 'cityId' | 'districtId'>;

/** One of the two places between which the platform looks for a route line. */
export type RoadEndpoint = Pick<
  FreightAddress,
  'province' | 'provinceId' | 'city' | 'cityId' | 'district' | 'districtId' | 'addressDetails'
> & {
  /** 1 = start, 2 = end. */
  type: 1 | 2;
};
/** The names of both places, such as `startProvince`. `startAll` contains the whole address. */
type RoadEndpointNames = Partial<
  Record<`${'start' | 'end'}${'Province' | 'City' | 'District' | 'AddressDetails' | 'All'}`, string>
>;
/**
 * The route line between two places, with its `id` and `name`. If the request was a list, the reply contains the id as
 * `roadId`, and the two points on this line.
 */
type MatchedRoad = Road & Pick<TransportOrder, 'roadId' | 'roadAddressFromToId' | 'roadAddressFromToDetail'>;

export type ExpectedCostRequest = {
  /** The id of the route line. */
  roadLineId: string;
  axisNumber?: Amount;
  expectedEmptyMileage?: Amount;
  expectedLoadMileage?: Amount;
};

/** `code` is the number of axles, and `allAxisNumber` its label. */
export type AxleOption = { code: number | string; allAxisNumber: string };

type CatalogueItem = { id: string; name: string };
/** A group of goods types. If it contains none, it is a type itself. */
type GoodsGroup = CatalogueItem & { sons?: CatalogueItem[] | null };
export type PackagingType = CatalogueItem & { count?: number | null };
export type PackagingOptions = {
  packagingVOList?: PackagingType[] | null;
  /** The id of the most common packaging. */
  hotPackagingId?: string;
};

type OrderFilter = {
  /** The number of the order, or the customer's name or mobile number. */
  appname?: string;
  /**
   * 0 = not dispatched yet, 1 = dispatched, 2 = cancelled, 3 = expired, 4 = in progress. Several codes are joined by
   * commas.
   */
  status?: string | number;
  /** 2 = trailers are coupled and dropped on the way, 1 = they are not. */
  orderMode?: string | number;
  goodsTypeName?: string | number;
  loadAddress?: string;
  unLoadAddress?: string;
  /** The period in which the orders were created. */
  time1?: string | null;
  time2?: string | null;
  /** Only the orders that this user has created. */
  userId?: string;
  enterpriseId?: string;
  /** This field and those below are always empty, because `appname` finds the same orders. */
  contractNo?: string;
  custMobile?: string;
  custName?: string;
  enterpriseName?: string;
  orderNo?: string;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'dispatch.getAxisNumberByRoadId'(request: { roadId: string }): Reply<AxleOption[]>;
    'dispatch.getContactOrderDetail'(request: { orderId: string }): Reply<TransportOrder & { orderId: string }>;
    /** Returns an amount in yuan. */
    'dispatch.getExpectedCost'(request: ExpectedCostRequest): Reply<number | string>;
    'dispatch.getMountCarList'(request: { carNo: string }): Reply<{ carNo: string }[]>;
    'dispatch.queryAllAxisNumber'(): Reply<AxleOption[]>;
    'dispatch.updateContactOrder'(request: TransportOrder & FreightAddresses): Reply;
    'salesman.allGoods'(): Reply<GoodsGroup[]>;
    'salesman.allPackageType'(): Reply<CatalogueItem[]>;
    'salesman.cancellationOfOrder'(request: { orderId: string }): Reply;
    /** If `state` is true, a vehicle can be dispatched for the order immediately. */
    'salesman.createOrder'(request: TransportOrder & FreightAddresses): Reply<{ id: string; state?: boolean }>;
    /** Returns the platform's region ids for a point on the map. */
    'salesman.getAddressDetail'(request: { latitude?: number | string; longitude?: number | string }): Reply<RegionIds>;
    'salesman.getContractOrderDetail'(request: { orderId?: string }): Reply<TransportOrder>;
    'salesman.insertRoad'(request: Road): Reply;
    'salesman.matchingRoad'(request: [RoadEndpoint, RoadEndpoint] | RoadEndpointNames): Reply<MatchedRoad>;
    'salesman.pageRoad'(request: {
      roadName: string;
      pageNo: number;
      pageSize: number;
    }): Reply<{ records?: (Road & { id: string })[] }>;
    'salesman.queryRoad'(request: { id?: string }): Reply<Road>;
    'salesman.updateOrder'(request: TransportOrder & FreightAddresses): Reply;
    'salesman.updateRoad'(request: Road): Reply;
    'supply.hotPackageTypeByGoods'(request: { goodsTypeId: string }): Reply<PackagingOptions>;
  }
  interface ListServices {
    'salesman.pageOrder'(params: OrderFilter): TransportOrderRow[];
    /** `status` is always empty. Nobody has told us what it means. */
    'salesman.pageRoad'(params: { roadName?: string; status?: string }): (Road & { id: string })[];
  }
}
