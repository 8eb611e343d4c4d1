import { api } from '@/app/api';
import type { Amount, EnumValue } from '@/app/utils';
import { toDateTimeRange } from '@/common';

/** Dates as "YYYY-MM-DD", or empty. */
export type Period = { startTime: string; endTime: string };

/** The statistics of one vehicle for a period. */
export type VehicleStatistics = {
  carNo: string;
  name?: string;
  model?: string;
  carNum?: string;
  drivers?: { name?: string; mobile?: string }[] | null;
  waybillCount?: Amount;
  averageConsumption?: Amount;
  income?: Amount;
  expenditure?: Amount;
  grossProfit?: Amount;
};

export type TripWaybill = {
  transportId?: string;
  carNo?: string;
  fleetName?: string;
  driverList?: { driverName?: string; driverMobile?: string }[] | null;
  startAddress?: string;
  endAddress?: string;
  goodsName?: string;
  netWeight?: Amount;
  weightUnit?: string;
  createTime?: string;
};

/** One trip of a vehicle: a single waybill (`recordType` 2) or a group of waybills. */
export type Trip = TripWaybill & {
  recordType?: number;
  transportNo?: string;
  costWaybillGroupId?: string;
  waybillList?: TripWaybill[] | null;
  oilConsumption?: Amount;
  standardOilConsumption?: Amount;
  /** Actual minus standard consumption. */
  oilConsumptionDiffer?: Amount;
  income?: Amount;
  expenditure?: Amount;
};

export const isSingleWaybill = ({ recordType }: Trip) => recordType === 2;
export const waybillsOf = (trip: Trip): TripWaybill[] => (isSingleWaybill(trip) ? [trip] : (trip.waybillList ?? []));
export const formatTripName = (trip: Trip) =>
  isSingleWaybill(trip) ? `运单号：${trip.transportNo ?? ''}` : `运单组号：${trip.costWaybillGroupId ?? ''}`;

/** Returns the request fields that load all trips of a vehicle in the period at once. */
export function toTripsParams(carNo: string, period: Period) {
  const { startTime, endTime } = toDateTimeRange(period);
  return { pageSize: 10000, carNo, time1: startTime, time2: endTime };
}

/** A cost of a trip. Its kind determines which fields it has. */
export type Cost = TripWaybill & {
  costOilId?: string;
  costVerifyId?: string;
  costTime?: string;
  /** 1 if the tank was filled up. */
  isFull?: number;
  oilCount?: Amount;
  money?: Amount;
  mileage?: Amount;
  tradeTime?: string;
  enterStation?: string;
  exitStation?: string;
  transportNo?: string;
  whetherReimburse?: EnumValue | null;
  typeName?: string;
  driverName?: string;
  driverMobile?: string;
  payrollMoneyPrice?: Amount;
  waybillPerUnit?: string;
  waybillPayroll?: Amount;
};

/** Loads the costs of one kind for a trip. `parentCode` is the kind, such as "oilCost". */
export async function loadCosts(trip: Trip, parentCode: string) {
  if (isSingleWaybill(trip)) {
    const reply = await api.fleet.listWayBillCostOilRecord({
      parentCode,
      transportNo: trip.transportNo,
    });
    return reply.success ? { ...reply, data: reply.data?.detailList ?? [] } : { ...reply, data: undefined };
  }
  const reply = await api.fleet.listGroupOilDetails({
    parentCode,
    costWaybillGroupId: trip.costWaybillGroupId,
  });
  return reply.success
    ? { ...reply, data: (reply.data ?? []).flatMap(({ list }) => list ?? []) }
    : { ...reply, data: undefined };
}
