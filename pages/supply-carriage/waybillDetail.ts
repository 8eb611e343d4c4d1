import { _, fileIds } from '@/common';

type Figure = number | string | null;
/** Some replies name a unit, others give its code. */
export type UnitField = string | { name?: string } | null;

export type RoutePoint = {
  id?: string;
  /** 1 loads, anything else unloads. */
  type?: number;
  province?: string;
  city?: string;
  district?: string;
  addressDetails?: string;
  addressAlias?: string;
  loadingStartTime?: string;
  loadingEndTime?: string;
  lat?: number | string;
  lgt?: number | string;
};

/** A waybill for a shared source, in full. */
export type SharedWaybillDetail = {
  waybillNo?: string;
  transportId: string;
  transportNo?: string;
  goodsTypeName?: string;
  packageName?: string;
  netWeight?: Figure;
  weightUnit?: UnitField;
  createTime?: string;
  /** 4 = by road and rail. */
  waybillType?: number;
  /** 1 = from the door to the station. */
  sourceModel?: number;
  carNo?: string;
  trailerCarNo?: string;
  trailerCarType?: string;
  trailercarLength?: string; // sic
  driverName?: string;
  driverMobile?: string;
  copilotName?: string;
  copilotMobile?: string;
  roads?: RoutePoint[] | null;
  loadingBeginTime?: string;
  loadingEndTime?: string;
  /** 1 = a fixed price per unit. */
  pricingType?: number;
  isTax?: number | { code?: number } | null;
  freightDriverPer?: Figure;
  freightUnit?: UnitField;
  oilCardAmount?: Figure;
  oilCardAmountType?: { code?: number } | null;
  deposit?: Figure;
  depositStatus?: { name?: string } | null;
  serviceCostType?: string;
  servicePercentStr?: string;
  servicefeePayer?: { code?: number; name?: string } | null;
  remark?: string;
  ticks?: { type?: number; fileUrl?: string | null; addr?: string }[] | null;
};

const receiptKinds: Record<number, string | undefined> = {
  1: '装货单',
  2: '卸货单',
  3: '提箱单',
  4: '接箱单',
  5: '回箱单',
};

/** The pictures of all receipts, each with what it is and where it was taken. */
export const receiptPictures = ({ ticks }: Pick<SharedWaybillDetail, 'ticks'>) =>
  (ticks ?? []).flatMap(({ type, fileUrl, addr = '' }) =>
    fileIds(fileUrl).map((id) => ({ id, label: receiptKinds[type ?? 0] ?? '', addr })),
  );

const isPlaced = ({ lat, lgt }: RoutePoint) => Boolean(Number(lat) && Number(lgt));

/** The distance from a point of the route to the next one, as the crow flies. */
export function distanceAfter(points: RoutePoint[], index: number) {
  const [from, to] = [points[index], points[index + 1] as RoutePoint | undefined];
  if (!to || !isPlaced(from) || !isPlaced(to)) return '';
  return `${_.getDistance(Number(from.lat), Number(from.lgt), Number(to.lat), Number(to.lgt))} km`;
}

/** What of the freight is paid on an oil card. */
export function oilShareOf({ oilCardAmount, oilCardAmountType }: SharedWaybillDetail) {
  if (!Number(oilCardAmount)) return '--';
  return oilCardAmountType?.code === 1 ? `${oilCardAmount}元` : `运费的${oilCardAmount}%`;
}
