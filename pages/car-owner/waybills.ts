import { Colors } from '@/app/theme';
import type { Amount } from '@/app/utils';
import type { FreightAddress } from '@/business/freight';
import { toFileIds } from '@/common';

type NullableText = string | null;

/** A waybill in the owner's list. */
export type CarOwnerWaybill = {
  id: string;
  transportNo: string;
  /** 1 = in progress, 2 = finished. */
  transportStatus?: number | string;
  loadingBeginTime?: NullableText;
  loadingEndTime?: NullableText;
  startAddress?: string;
  endAddress?: string;
  goodsName?: string;
  packageName?: string;
  weight?: Amount;
  weightUnit?: string;
  driverName?: string;
  carNo?: string;
  amountPer?: Amount;
};

/** A waybill with everyone involved in it. */
export type WaybillDetail = {
  waybillNo?: string;
  status: number;
  freightCarownerPer?: Amount; // sic
  freightConsignorPer?: Amount;
  weightUnit?: string;
  lossesAmount?: Amount;
  lossesUnit?: string;
  goodsName?: string;
  packageName?: string;
  weight?: Amount;
  roads?: FreightAddress[] | null;
  drivers?: { id?: string; driverId: string; head?: string; name?: string; waybillCount?: number }[] | null;
  cars?: { carId: string; carNo?: string; carType?: string; carLength?: string }[] | null;
  supplyOwnerResponse?: { custId?: string; head?: string; name?: string; waybillCount?: number } | null;
  orderId?: string;
  ticks?: { id?: string; type: number; fileUrl?: string | null; addr?: string }[] | null;
};

type WaybillState = { name: string; color: string };
const unfinishedState: WaybillState = { name: '未完成', color: Colors.danger4 };
const finishedState: WaybillState = { name: '已完成', color: Colors.text3 };
const statesForOwner: Record<number, WaybillState | undefined> = {
  1: unfinishedState,
  2: unfinishedState,
  3: finishedState,
  4: finishedState,
};
const statesForCarrier: Record<number, WaybillState | undefined> = {
  1: { name: '贷装货', color: Colors.danger4 }, // sic
  2: { name: '运输中', color: Colors.primary4 },
  3: { name: '已送达', color: Colors.success4 },
  4: finishedState,
  5: { name: '已取消', color: Colors.text3 },
};

/**
 * Returns the name and colour of a waybill's state, which depend on who is viewing it: 1 = the carrier, otherwise the
 * vehicle owner.
 */
export const getWaybillState = (plat: number, status: number) =>
  (plat === 1 ? statesForCarrier : statesForOwner)[status];

/** Returns the pictures of all receipts. One receipt can have several. */
export const receiptPicturesOf = ({ ticks }: Pick<WaybillDetail, 'ticks'>) =>
  (ticks ?? []).flatMap(({ type, fileUrl, addr }) => toFileIds(fileUrl).map((id) => ({ id, type, addr })));

/** Formats two timestamps such as "2024-05-01 08:00:00" as "05-01 08:00 - 05-01 18:00 可装货". */
export function formatLoadingTime({ loadingBeginTime, loadingEndTime }: Partial<CarOwnerWaybill>) {
  const times = [loadingBeginTime, loadingEndTime].flatMap((time) => time?.slice(5, -3) || []);
  return times.length ? `${times.join(' - ')} 可装货` : '';
}

/** Returns a string like "118元/吨": only the amount if there is no unit, and "--" if there is no amount. */
export const formatPricePerUnit = (amount?: number | string | null, unit = '') =>
  (amount ?? '') === '' ? '--' : `${amount}${unit && `元/${unit}`}`;

/** Returns a string like "32吨". If there is no weight, returns an empty string, which `TypeAssemble` leaves out. */
export const formatWeight = (weight?: number | string | null, unit = '') =>
  (weight ?? '') === '' ? '' : `${weight}${unit}`;
