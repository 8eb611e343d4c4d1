import type { AddressKind } from '@/business/freight';
import type { SourceAddress } from '@/business/source';

export type Unit = { code: string; name?: string };
export type NamedItem = { id: string; name: string };

/** A company that may transport the cargo of a source, and how many vehicles it may provide. */
export type Carrier = {
  enterpriseId: string;
  enterpriseName: string;
  /** One of `vehicleLimitCodes`. */
  assignType: number;
  carQuota: number;
  carQuotaSurplus: number;
  cars: string[];
  isErrEnt?: boolean;
  isErrCarNum?: boolean;
  isErrCars?: boolean;
};

export type InputValue = string | number;

/** The fields of the form for publishing a source. */
export type SourceForm = {
  installAddressList: SourceAddress[];
  offAddressList: SourceAddress[];
  /**
   * Whether places are picked on the map, which makes a geofence possible. Otherwise the user selects the region and
   * types the rest.
   */
  curVersionCode: boolean;
  isOpenElectronicFence: boolean;
  electronicFenceRadius: InputValue;
  truckTypeRequests: (Partial<NamedItem> & { truckTypeId: string })[];
  truckLengthRequests: (Partial<NamedItem> & { truckLengthId: string })[];
  carQuota: InputValue;
  carNums: Carrier[];
  goodsTypeId: string;
  goodsTypeName: string;
  packagingTypeId: string;
  packagingTypeName: string;
  weight: InputValue;
  weightUnit?: Unit;
  /** 1 = a price per unit, 2 = agreed by phone. */
  pricingType: number;
  freightConsignorPer: InputValue;
  freightUnit?: Unit;
  orderStartTime: string;
  orderEndTime: string;
  isWeighing: number;
  needReceipt: number;
  isTax: number;
  servicefeePayer: number;
  isOilCard: boolean;
  oilCardAmount: InputValue;
  oilCardAmountType: number[];
  isDeposit: boolean;
  deposit: InputValue;
  selectCustomerMap?: NamedItem;
  selectContractMap?: { contractNo?: string; contractName?: string };
  selectRoadLineMap?: NamedItem;
  remark: string;
  /** Why the source was rejected in the review. */
  reason: string;
  sourceType: number;
  sourceModel?: number;
};

export const createBlankAddress = (type: AddressKind): SourceAddress => ({
  type,
  id: '',
  province: '',
  provinceId: '',
  city: '',
  cityId: '',
  district: '',
  districtId: '',
  addressDetails: '',
  addressAlias: '',
  loadingStartTime: '',
  loadingEndTime: '',
  isErr: false,
});

/** The fields that are reset when the user switches between picking places on the map and typing them. */
export const createBlankPlaceFields = () => ({
  isOpenElectronicFence: false,
  electronicFenceRadius: '',
  installAddressList: [createBlankAddress(1)],
  offAddressList: [createBlankAddress(2)],
});

export const createSourceForm = (sourceType = 1, usesMap = false): SourceForm => ({
  ...createBlankPlaceFields(),
  curVersionCode: usesMap,
  truckTypeRequests: [],
  truckLengthRequests: [],
  carQuota: '',
  carNums: [],
  goodsTypeId: '',
  goodsTypeName: '',
  packagingTypeId: '',
  packagingTypeName: '',
  weight: '',
  weightUnit: undefined,
  pricingType: 1,
  freightConsignorPer: '',
  freightUnit: undefined,
  orderStartTime: '',
  orderEndTime: '',
  // No default: the publisher has to choose, because the freight may depend on the weights.
  isWeighing: 0,
  needReceipt: 1,
  isTax: 1,
  servicefeePayer: 0,
  isOilCard: false,
  oilCardAmount: '',
  oilCardAmountType: [1],
  isDeposit: false,
  deposit: '',
  remark: '',
  reason: '',
  sourceType,
  sourceModel: sourceType === 2 ? 1 : undefined,
});
