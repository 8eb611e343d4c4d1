import { type Amount, type CodeField, codeOf } from '@/app/utils';

/** A fuel that a station sells, and the nozzles that dispense it. */
export type ShellFuel = {
  goodsCode?: string;
  goodsPrice?: { amount?: number | string } | number | string | null;
  oilGunNoList?: (string | number)[] | null;
};

export type ShellStation = {
  stationCode: string;
  stationName?: string;
  provinceName?: string;
  cityName?: string;
  districtName?: string;
  stationAddress?: string;
  gdLongitude?: number;
  gdLatitude?: number;
  distince?: number; // sic
  businessStartTime?: string;
  businessEndTime?: string;
  oilPriceList?: ShellFuel[] | null;
};

export type ShellCard = {
  userAccountId: string;
  enterpriseId?: string;
  entName?: string;
  /** 1 means usable. */
  state?: number;
  /** 1 vehicle, 2 driver. */
  cardType?: CodeField;
  cardNo?: string;
  /** A vehicle's card may have a plate number instead of a card number. */
  carNo?: string;
  balanceMoney?: Amount;
};

export const formatStationAddress = ({ provinceName, cityName, districtName, stationAddress }: ShellStation) =>
  [provinceName, cityName, districtName, stationAddress].join('');

export const formatOpeningHours = ({
  businessStartTime = '',
  businessEndTime = '',
}: Pick<ShellStation, 'businessStartTime' | 'businessEndTime'>) =>
  businessStartTime === '00:00:00' && businessEndTime === '23:59:59'
    ? '24小时营业'
    : [businessStartTime, businessEndTime].filter(Boolean).join('-');

/** In the list of stations, the price is a plain value. For a single station, it is an object with an `amount`. */
export function fuelPriceOf(fuel?: ShellFuel) {
  const price = fuel?.goodsPrice;
  return typeof price === 'object' ? price?.amount : price;
}
/** Undefined if the station sells nothing. */
export const formatFuelPrice = (fuel?: ShellFuel) => fuel && (fuelPriceOf(fuel) ?? '--');

const cardTypeNames: Record<number, string | undefined> = { 1: '车辆油卡', 2: '司机油卡' };
export function formatShellCardLabel({ cardType, cardNo, carNo }: ShellCard) {
  const number = cardNo || carNo;
  return [cardTypeNames[codeOf(cardType) ?? 0], number && `(${number.slice(-4)})`].filter(Boolean).join(' ');
}
