import dayjs from 'dayjs';

import { _, type Amount, type CodeField, type EnumValue } from '@/app/utils';

import type { FreightAddress } from '../freight/addresses';

type Place = { addressAlias?: string; province?: string; city?: string; district?: string };

/**
 * The fields that waybills have in most lists: the lists for drivers, dispatchers, salesmen, publishers and carriers.
 */
export type Waybill = {
  transportId: string;
  transportNo?: string;
  createTime?: string;
  /** One of `waybillStateCodes`. */
  status?: CodeField;
  /** One of `waybillTypeCodes`. */
  waybillType?: number;
  carNo?: string;
  /** Drivers get all places on the route; companies get only the start and the destination. */
  roads?: Place[] | null;
  startAddressAlias?: string;
  startAddressDetails?: string;
  startAddress?: string;
  endAddressAlias?: string;
  endAddressDetails?: string;
  endAddress?: string;
  loadingBeginTime?: string | null;
  limitDeliveryTime?: string | null;
  standardOilConsumption?: Amount;
  goodsName?: string;
  packageName?: string;
  /** 2 = agreed by phone. */
  pricingType?: number;
  freightUnit?: string | null;
  totalFeightFee?: Amount; // sic
  oilCardAmount?: Amount;
  /** 1 = `oilCardAmount` is an amount, 2 = a percentage of the freight. */
  oilCardAmountType?: EnumValue | null;
  deposit?: Amount;
  /** 1 = can be refunded, 2 = refunded. */
  depositStatus?: EnumValue | null;
};

/** A waybill, as the platform returns it to its driver. */
export type DriverWaybill = Waybill & {
  enterpriseName?: string;
  /** 1 = the driver has not accepted the waybill yet, 2 = accepted. */
  driverStatus?: EnumValue | null;
  /** The report that is due next: one of `dueReportCodes`. */
  loadingStatus?: number;
  /** 2 = created when a driver grabbed a cargo source, or a company signed up a vehicle for it (抢单). */
  waybillTypeFlag?: number;
  freightDriverPer?: Amount;
  /** 1 = the price includes tax. */
  isTax?: EnumValue | null;
  /** The review status of the receipts: see `receiptReviewCodes`. */
  receiptState?: EnumValue | null;
};

/** A waybill, as the platform returns it in a company's lists. */
export type DispatcherWaybill = Waybill & {
  driverName?: string;
  driverMobile?: string;
  /** Whose vehicle it is: see `ownershipLabels`. */
  carCooperationType?: number;
  /** The review status of the receipts: see `receiptReviewCodes`. */
  receiptState?: EnumValue | null;
  /** The report that is due next: one of `dueReportCodes`. */
  loadingStatus?: number;
  freightConsignorPer?: Amount;
  /** 1 = the price includes tax. */
  isTax?: EnumValue | null;
  servicePercentStr?: string | null;
  /** 1 = the publisher, 2 = the carrier. */
  servicefeePayer?: EnumValue | null;
  createEnterpriseId?: string;
  enterpriseName?: string;
  /** The total freight, in the list of a contract's waybills. */
  freightAmount?: Amount;
};

const placeNameOf = ({ addressAlias, province, city, district }: Place = {}) =>
  addressAlias || [province, city, district].join('');

/** Returns the names of both ends of the route. */
export function routeEndpointNamesOf(waybill: Waybill): [string, string] {
  const { roads } = waybill;
  const names = roads?.length
    ? [placeNameOf(roads[0]), placeNameOf(roads.at(-1))]
    : [
        waybill.startAddressAlias || waybill.startAddressDetails || waybill.startAddress,
        waybill.endAddressAlias || waybill.endAddressDetails || waybill.endAddress,
      ];
  return [names[0] || '--', names[1] || '--'];
}

const formatTime = (time: string) => dayjs(time).format('MM月DD日 HH:mm');

/** Returns a label with the loading time and the delivery deadline, or only one of them if the other is not set. */
export const formatSchedule = ({ loadingBeginTime, limitDeliveryTime }: Waybill) =>
  [
    loadingBeginTime && `${formatTime(loadingBeginTime)} 装货`,
    limitDeliveryTime && `${formatTime(limitDeliveryTime)} 送达`,
  ]
    .filter(Boolean)
    .join(' | ');

const hasCoordinates = ({ lat, lgt }: FreightAddress) => Boolean(Number(lat) && Number(lgt));

/** Returns the straight-line distance from one place on the route to the next. */
export function formatDistanceToNext(points: readonly FreightAddress[], index: number) {
  const [from, to] = [points[index], points.at(index + 1)];
  if (!to || !hasCoordinates(from) || !hasCoordinates(to)) return '';
  return `${_.getDistance(Number(from.lat), Number(from.lgt), Number(to.lat), Number(to.lgt))} km`;
}
