import { Colors } from '@/app/theme';
import type { FreightAddress } from '@/business/freight';
import { fileIds } from '@/common';

type Text = string | null;

/** A waybill in the owner's list. */
export type OwnedWaybill = {
  id: string;
  transportNo: string;
  /** 1 under way, 2 finished. */
  transportStatus?: number | string;
  loadingBeginTime?: Text;
  loadingEndTime?: Text;
  startAddress?: string;
  endAddress?: string;
  goodsName?: string;
  packageName?: string;
  weight?: number | string;
  weightUnit?: string;
  driverName?: string;
  carNo?: string;
  amountPer?: number | string;
};

/** One waybill with everybody who has to do with it. */
export type WaybillDetail = {
  waybillNo?: string;
  status: number;
  freightCarownerPer?: number | string; // sic
  freightConsignorPer?: number | string;
  weightUnit?: string;
  lossesAmount?: number | string;
  lossesUnit?: string;
  goodsName?: string;
  packageName?: string;
  weight?: number | string;
  roads?: FreightAddress[] | null;
  drivers?: { id?: string; driverId: string; head?: string; name?: string; waybillCount?: number }[] | null;
  cars?: { carId: string; carNo?: string; carType?: string; carLength?: string }[] | null;
  supplyOwnerResponse?: { custId?: string; head?: string; name?: string; waybillCount?: number } | null;
  orderId?: string;
  ticks?: { id?: string; type: number; fileUrl?: string | null; addr?: string }[] | null;
};

type State = { name: string; color: string };
const open: State = { name: '未完成', color: Colors.danger4 };
const done: State = { name: '已完成', color: Colors.text3 };
const ownerStates: Record<number, State | undefined> = { 1: open, 2: open, 3: done, 4: done };
const carrierStates: Record<number, State | undefined> = {
  1: { name: '贷装货', color: Colors.danger4 }, // sic
  2: { name: '运输中', color: Colors.primary4 },
  3: { name: '已送达', color: Colors.success4 },
  4: done,
  5: { name: '已取消', color: Colors.text3 },
};

/** How a waybill stands, in the words of the side that looks at it: 1 the carrier's, else the owner's. */
export const stateOf = (plat: number, status: number) => (plat === 1 ? carrierStates : ownerStates)[status];

/** The pictures of all receipts; one can have several. */
export const receiptPictures = ({ ticks }: Pick<WaybillDetail, 'ticks'>) =>
  (ticks ?? []).flatMap(({ type, fileUrl, addr }) => fileIds(fileUrl).map((id) => ({ id, type, addr })));

/** "05-01 08:00 - 05-01 18:00 可装货", of two whole times. */
export function loadingWindow({ loadingBeginTime, loadingEndTime }: Partial<OwnedWaybill>) {
  const times = [loadingBeginTime, loadingEndTime].flatMap((time) => time?.slice(5, -3) || []);
  return times.length ? `${times.join(' - ')} 可装货` : '';
}

/** "118元/吨"; without a unit the amount alone, and no unit without an amount. */
export const perUnit = (amount?: number | string | null, unit = '') =>
  (amount ?? '') === '' ? '--' : `${amount}${unit && `元/${unit}`}`;

/** "32吨"; empty, like other goods data that is missing, without a weight. */
export const weightText = (weight?: number | string | null, unit = '') =>
  (weight ?? '') === '' ? '' : `${weight}${unit}`;
