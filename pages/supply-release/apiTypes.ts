import type { SourceAddress } from '@/business/source';
import type { DateRange } from '@/common';

import type { CarCounts } from './carCount';
import type { EnterpriseEntry } from './parts/SelectEntList';
import type { PublishedSource } from './publishedSource';
import type { Carrier, InputValue, NamedItem, SourceForm } from './sourceForm';

/** All fields are always sent. Numbers that the user has typed are sent as strings. */
export type SourceToSave = {
  /** Empty for a new source. */
  id: string;
  enterpriseId?: string;
  orderSourceAddressRespons: SourceAddress[];
  /** 1 = the places were typed, 2 = they were picked on the map. */
  publishType: number;
  /** 1 = vehicles can sign up only in the area around the first loading place. The radius is in kilometres. */
  isOpenElectronicFence: number;
  electronicFenceRadius: InputValue;
  truckLengthRequests: SourceForm['truckLengthRequests'];
  truckTypeRequests: SourceForm['truckTypeRequests'];
  /** Number of vehicles that are needed. */
  carQuota: InputValue;
  carNums: Carrier[];
  /** Empty if the user has typed the name. */
  goodsTypeId: string;
  goodsTypeName: string;
  packagingTypeId: string;
  packagingTypeName: string;
  weight: InputValue;
  /** Both units are codes from `supply.unitList`. */
  weightUnit: string;
  freightUnit: string;
  /** 1 = a price per unit, 2 = agreed by phone. */
  pricingType: number;
  freightConsignorPer: InputValue;
  /** The first second of the first loading day, and the last second of the last one. */
  orderStartTime: string;
  orderEndTime: string;
  /** 1 = the weights at loading and unloading have to be reported, 2 = not. */
  isWeighing: number;
  /** 1 = receipts have to be uploaded. */
  needReceipt: number;
  isTax: number;
  /** 1 = the publisher pays the service fee, 2 = the carrier, 0 = there is none. */
  servicefeePayer: number;
  /** Empty if no part of the freight is paid onto a fuel card. */
  oilCardAmount: InputValue;
  /** 1 = an amount in yuan, 2 = a percentage of the freight. */
  oilCardAmountType: number;
  deposit: InputValue;
  /** The customer, contract and route line, if any. */
  custId: string | null;
  contractNo: string | null;
  roadId: string | null;
  remark: string;
  /** 1 = road freight, 2 = combined road and rail transport. */
  sourceType: number;
  /** Only for combined transport: 1 = from door to station. Otherwise empty. */
  sourceModel: number | string;
  /** One of `sourceStates`: the state that the source will have. */
  status: number;
};
/**
 * The prices per unit for drivers, if the company offers them somebody else's source. Either one price or two are
 * empty.
 */
type ForwardingPrices = {
  id: string;
  /** The publisher's own price, for all vehicles. */
  driverOriginalPer: number | string;
  /** The prices for franchised vehicles (加盟车) and for temporary ones (临时车). */
  driverJmPer: string;
  driverLsPer: string;
};
type CarrierLimits = {
  id: string;
  totalCarQuota: string;
  carNums: {
    id: string;
    enterpriseId: string;
    enterpriseName: string;
    /** One of `vehicleLimitCodes`. */
    assignType: number;
    carQuota: number | string;
    carQuotaSur: number;
    carQuotaSurplus: number;
    /** Plates. */
    cars: string[];
  }[];
  /** As in the source's record. */
  carNumUpdateStatus?: boolean;
};
type PublishedSourceSelection = {
  enterpriseId: string | undefined;
  /** 1 = the user's own sources, 2 = those of colleagues. */
  type: number;
  /** Codes from `sourceStates`, joined by commas, or empty for all sources. */
  statusStr: string;
};
type PublishedSourcesRequest = PublishedSourceSelection & { pageNo: number; pageSize: number };

/** A filter for published sources. The dates are those of their publication, such as "2026-01-31". */
type PublishedSourceFilter = PublishedSourceSelection &
  Partial<DateRange> & {
    startAddress?: string;
    endAddress?: string;
    goodsTypeName?: string;
    /** 1 = the source is only for certain carriers, 2 = for all. */
    zhiDing?: number | '';
    /** 1 = the request comes from the page 发货. */
    appClient?: number;
    /** Always empty: `statusStr` filters by state. */
    status?: string;
    /** Always empty. */
    keyword?: string;
  };

declare module '@/app/api/apiTypes' {
  interface Services {
    /** `type` is always 1. Nobody has told us what it means. */
    'logisticsInsuranceApi.allEnterprise'(request: { type: number; entName?: string }): Reply<EnterpriseEntry[]>;
    'salesman.allCarLength'(request?: NoFields): Reply<NamedItem[]>;
    'salesman.getTruckType'(): Reply<NamedItem[]>;
    'supply.cancellationOfOrderSource'(request: { id: string }): Reply;
    'supply.forwardSources'(request: ForwardingPrices): Reply;
    'supply.getAllCarAndSurplusNums'(request: { id: string }): Reply<Partial<CarCounts>>;
    'supply.insertOrUpdateOrderSource'(request: SourceToSave): Reply;
    'supply.pageMineAndEnterpriseWaybillSource'(request: PublishedSourcesRequest): Reply<{ list?: PublishedSource[] }>;
    'supply.updateCarQuotaNums'(request: { id?: string; carQuota: string }): Reply;
    'supply.updateDriverPer'(request: ForwardingPrices): Reply;
    'supply.updateSourceCarNums'(request: CarrierLimits): Reply;
  }
  interface ListServices {
    'supply.pageMineAndEnterpriseWaybillSource'(params: PublishedSourceFilter): PublishedSource[];
  }
}
