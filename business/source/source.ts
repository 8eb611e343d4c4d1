import dayjs from 'dayjs';

import { type Amount, type CodeField, codeOf, type EnumValue } from '@/app/utils';
import type { AddressKind } from '@/business/freight/addresses';
import { joinNames } from '@/common';
import type { PictureName } from '@/images';

type NamedItem = { id?: string; name?: string };

/**
 * Values of `assignType`: how many or which vehicles may be signed up for a source. Each of its carriers has a limit of
 * its own.
 */
export const vehicleLimitCodes = { unlimited: 1, count: 2, namedVehicles: 3 } as const;
type WithVehicleLimit = { assignType?: CodeField };
/** Whether a carrier may provide up to `carQuota` vehicles. */
export const isLimitedByCount = ({ assignType }: WithVehicleLimit) => codeOf(assignType) === vehicleLimitCodes.count;
/** Whether only vehicles that the publisher has named may be signed up. */
export const isLimitedToNamedVehicles = ({ assignType }: WithVehicleLimit) =>
  codeOf(assignType) === vehicleLimitCodes.namedVehicles;

/** A loading or unloading place of a source. */
export type SourcePlace = {
  /** 1 (or "1") = loading, anything else = unloading. */
  type?: number | string;
  province?: string;
  city?: string;
  district?: string;
  addressDetails?: string;
  addressAlias?: string;
  loadingStartTime?: string;
  loadingEndTime?: string;
};

/**
 * A loading or unloading place of a source, as its publisher enters it. A place that was picked on the map has all data
 * of that point, including its coordinates.
 */
export type SourceAddress = {
  type: AddressKind;
  id?: string;
  province: string;
  provinceId: string;
  city: string;
  cityId: string;
  district: string;
  districtId: string;
  addressDetails: string;
  addressAlias: string;
  /** "HH:mm" */
  loadingStartTime: string;
  loadingEndTime: string;
  /** Position among all places, starting at 0, loading places first. */
  sort?: number;
  /** Whether the form check found that the region is missing. */
  isErr?: boolean;
  lat?: number | string;
  lgt?: number | string;
};

/** In these records, the platform repeats the code in `value`. */
type CodeWithValue = { code: number; name?: string; value?: number };
/** `isLock`: 1 = the plate can be removed, 2 = it can't. */
export type CarrierPlate = { carId?: string | null; carNo: string; isLock?: CodeWithValue | null };

/** A company that may transport the cargo of a source: which vehicles it may provide, and how many have signed up. */
export type SourceCarrier = {
  id: string;
  /** Empty if all companies may transport the cargo. */
  enterpriseId: string;
  enterpriseName: string;
  /** One of `vehicleLimitCodes`. */
  assignType: CodeWithValue;
  carQuota: number;
  /** The number of its vehicles that have signed up, and the number that still can. */
  carQuotaSur: number;
  carQuotaSurplus: number;
  cars: CarrierPlate[] | null;
};

/** A cargo source, as the platform returns it in lists and details. Lists omit some of the fields. */
export type SourceRecord = {
  id: string;
  sourceNo?: string;
  enterpriseId?: string;
  enterpriseName?: string;
  /** 2 = combined road and rail transport. */
  sourceType?: number;
  /** 4 = in progress: vehicles can sign up until there are enough. */
  status?: CodeField;
  createTime?: string;
  createMobile?: string;
  startAddress?: string;
  endAddress?: string;
  orderSourceAddressRespons?: SourcePlace[] | null;
  orderStartTime?: string;
  orderEndTime?: string;
  loadTime?: string;
  unLoadTime?: string;
  goodsTypeName?: string;
  packagingTypeName?: string;
  loadType?: string;
  weight?: Amount;
  weightUnit?: EnumValue<string> | null;
  truckLengthNames?: NamedItem[] | null;
  truckTypeNames?: NamedItem[] | null;
  /** What was selected when the source was published. Drivers get only `truckLengthNames` and `truckTypeNames`. */
  truckLengthRequests?: NamedItem[] | null;
  truckTypeRequests?: NamedItem[] | null;
  carQuota?: number;
  /**
   * The number of vehicles that have signed up, and the number that still can. Replies to companies may contain only
   * one of these numbers.
   */
  carQuotaSur?: number | null;
  carQuotaSurplus?: number | null;
  /** 2 = agreed by phone. */
  pricingType?: number;
  freightConsignorPer?: Amount;
  freightUnit?: EnumValue<string> | null;
  oilCardAmount?: Amount;
  /** 1 = an amount in yuan, 2 = a percentage of the freight. */
  oilCardAmountType?: EnumValue | null;
  deposit?: Amount;
  /** One of `vehicleLimitCodes`. */
  assignType?: EnumValue | null;
  /** 1 = vehicles can sign up only in the area around the first loading place. The radius is in kilometres. */
  isOpenElectronicFence?: number;
  electronicFenceRadius?: Amount;
  /** 1 = the price includes tax. */
  isTax?: EnumValue | null;
  /** 1 = receipts have to be uploaded. */
  needReceipt?: EnumValue | null;
  /** 1 = the weights at loading and unloading have to be reported, 2 = not. */
  isWeighing?: EnumValue | null;
  /** 0 = there is no service fee, 1 = the publisher pays it, 2 = the carrier. */
  servicefeePayer?: EnumValue | null;
  remark?: string;
};

/** A cargo source with everything that its publisher has entered. */
export type StoredSource = Omit<SourceRecord, 'orderSourceAddressRespons'> & {
  orderSourceAddressRespons?: SourceAddress[] | null;
  /** 1 = the places were typed, 2 = they were picked on the map. */
  publishType?: number;
  /** Only for combined road and rail transport: 1 = from door to station. */
  sourceModel?: number;
  goodsTypeId?: string;
  packagingTypeId?: string;
  carNums?: SourceCarrier[] | null;
  custId?: string | null;
  custName?: string | null;
  contractNo?: string | null;
  contractName?: string;
  roadId?: string | null;
  roadName?: string | null;
  /** Why the source was rejected in the review. */
  reason?: string | null;
};

/** A cargo source, as the platform returns it to a company that transports its cargo. */
export type CarriedSource = SourceRecord & {
  /** 1 = completed, 2 = vehicles are still on the road. */
  status?: number;
  /** Set if the company has forwarded the source to drivers. */
  forwardSourceId?: string | null;
  waitWaybillNum?: number;
  servicePercentStr?: string | null;
  /** What drivers get per unit: with a franchised vehicle, with a temporary one, or with any vehicle. */
  driverJmPer?: Amount;
  driverLsPer?: Amount;
  driverOriginalPer?: Amount;
};

/** All states of a source, in the order in which the filter shows them. */
export const sourceStates = [
  { name: '待发布', val: 0 },
  { name: '待审核', val: 5 },
  { name: '进行中', val: 4 },
  { name: '已取消', val: 2 },
  { name: '已完成', val: 1 },
  { name: '已终止', val: 6 },
];

/** Returns the name of a source's state. The platform does not always send the name with the code. */
export const stateNameOf = ({ status }: SourceRecord) =>
  (typeof status === 'object' && status?.name) || sourceStates.find(({ val }) => val === codeOf(status))?.name || '';

/** Returns how many vehicles can still sign up, or undefined if that is not known. */
export function remainingVehicleCountOf({ carQuota, carQuotaSur, carQuotaSurplus }: SourceRecord) {
  const remainingCount = Math.max(0, Number(carQuota ?? NaN) - Number(carQuotaSur ?? NaN));
  return carQuotaSurplus ?? (Number.isNaN(remainingCount) ? undefined : remainingCount);
}

/** Whether vehicles can sign up. */
export const isOpenSource = (source: SourceRecord) =>
  codeOf(source.status) === 4 && Number(remainingVehicleCountOf(source)) !== 0;

const isToday = (time: string) => dayjs(time).isSame(dayjs(), 'day');

/** Returns a label with the last day on which the goods can be loaded. */
export const formatLoadingDeadline = (time = '') =>
  time ? `${isToday(time) ? '今天' : `${dayjs(time).format('MM月DD日')}前`} 可装货` : '';
export const formatShortLoadingDeadline = (time = '') =>
  time ? (isToday(time) ? '今天装货' : `${dayjs(time).format('MM/DD')}前装货`) : '';
export const formatDayAndTime = (time = '') =>
  time ? `${isToday(time) ? '今天' : dayjs(time).format('MM-DD ')}${dayjs(time).format('HH:mm')}` : '';

/**
 * Returns the state of a source as carriers see it. For an open source, this is the last day on which the goods can be
 * loaded.
 */
export function stateOf(source: SourceRecord) {
  if (codeOf(source.status) !== 4) return stateNameOf(source);
  return isOpenSource(source) ? formatLoadingDeadline(source.orderEndTime) : '已抢完';
}

/** Formats whole tons without decimals. All other quantities stay as the platform sends them. */
export const formatQuantity = (weight?: Amount, unit?: string | null) =>
  `${unit === '吨' && Number.isInteger(Number(weight)) ? Number(weight) : (weight ?? '')}${unit ?? ''}`;

/**
 * Returns the price per unit, or undefined if the price is agreed by phone. In that case, `freightConsignorPer` may
 * still contain an earlier price.
 */
export const fixedPriceOf = ({
  pricingType,
  freightConsignorPer,
}: Pick<SourceRecord, 'pricingType' | 'freightConsignorPer'>) => (pricingType === 2 ? undefined : freightConsignorPer);

/** Returns the price per unit and the unit, or undefined if the price is agreed by phone. */
export function priceOf({ pricingType, freightConsignorPer, freightUnit }: SourceRecord) {
  return pricingType === 2 ? undefined : { amount: String(freightConsignorPer ?? ''), unit: freightUnit?.name ?? '' };
}

/** Returns a label if a source is not ordinary road freight, otherwise an empty string. */
export const sourceTypeLabelOf = ({ sourceType }: SourceRecord) => (sourceType === 2 ? '公铁联运' : '');

export const formatGoods = (source: SourceRecord) =>
  [
    sourceTypeLabelOf(source),
    source.goodsTypeName,
    `${source.weight ?? ''}${source.weightUnit?.name ?? ''}`,
    source.packagingTypeName,
    source.loadType,
  ]
    .filter(Boolean)
    .join(' | ');

/** Returns the required lengths and types of vehicles. Empty if any vehicle will do. */
export const formatVehicleRequirements = (source: SourceRecord) =>
  [
    joinNames(source.truckLengthNames) || joinNames(source.truckLengthRequests),
    joinNames(source.truckTypeNames) || joinNames(source.truckTypeRequests),
  ]
    .filter(Boolean)
    .join(' | ');

export const isCargoLoadingPlace = ({ type }: SourcePlace) => Number(type) === 1;
const addressOf = ({ addressDetails, province, city, district }: SourcePlace) =>
  addressDetails || [province, city, district].join('');

/** Returns the loading and the unloading place. If there are several of one kind, the last one is used. */
export function routeAddressesOf({ orderSourceAddressRespons }: SourceRecord) {
  const addresses = { startAddress: '', endAddress: '' };
  for (const place of orderSourceAddressRespons ?? []) {
    addresses[isCargoLoadingPlace(place) ? 'startAddress' : 'endAddress'] = addressOf(place);
  }
  return addresses;
}

const placeLabelOf = ({ city, district, addressAlias, addressDetails }: SourcePlace = {}) =>
  [city, district, addressAlias || addressDetails].join('');

/** Returns a source's start and destination as shown on cards. Cards may cut off long text, so the town comes first. */
export function routeLabelsOf({ startAddress, endAddress, orderSourceAddressRespons }: SourceRecord) {
  const places = orderSourceAddressRespons ?? [];
  return {
    startAddress: startAddress || placeLabelOf(places.find(isCargoLoadingPlace)),
    endAddress: endAddress || placeLabelOf(places.findLast((place) => !isCargoLoadingPlace(place))),
  };
}

/** The stamp on a source that has ended. */
export const sourceStamps: Record<number, PictureName | undefined> = {
  1: 'iconStampNoGray',
  2: 'iconStampCancelGray',
  6: 'iconStampStopGray',
};
