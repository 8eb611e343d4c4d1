import type { Amount, CodeField, EnumValue } from '@/app/utils';
import type { FreightAddress } from '@/business/freight';
import { toFileIds } from '@/common';

/** All details of a waybill for a cargo source. */
export type SharedCargoWaybillDetail = {
  waybillNo?: string;
  transportId: string;
  transportNo?: string;
  goodsTypeName?: string;
  packageName?: string;
  netWeight?: Amount;
  weightUnit?: CodeField<string>;
  createTime?: string;
  /** 4 = combined road and rail transport. */
  waybillType?: number;
  /** 1 = from door to station. */
  sourceModel?: number;
  carNo?: string;
  trailerCarNo?: string;
  trailerCarType?: string;
  trailercarLength?: string; // sic
  driverName?: string;
  driverMobile?: string;
  copilotName?: string;
  copilotMobile?: string;
  roads?: FreightAddress[] | null;
  loadingBeginTime?: string;
  loadingEndTime?: string;
  /** 1 = a fixed price per unit. */
  pricingType?: number;
  isTax?: CodeField;
  freightDriverPer?: Amount;
  freightUnit?: CodeField<string>;
  oilCardAmount?: Amount;
  oilCardAmountType?: EnumValue | null;
  deposit?: Amount;
  depositStatus?: { name?: string } | null;
  serviceCostType?: string;
  servicePercentStr?: string;
  servicefeePayer?: EnumValue | null;
  remark?: string;
  ticks?: { type?: number; fileUrl?: string | null; addr?: string }[] | null;
};

const receiptTypeNames: Record<number, string | undefined> = {
  1: '装货单',
  2: '卸货单',
  3: '提箱单',
  4: '接箱单',
  5: '回箱单',
};

/** Returns the photos of all receipts, each with the kind of receipt and the place where it was taken. */
export const receiptPicturesOf = ({ ticks }: Pick<SharedCargoWaybillDetail, 'ticks'>) =>
  (ticks ?? []).flatMap(({ type, fileUrl, addr = '' }) =>
    toFileIds(fileUrl).map((id) => ({ id, label: receiptTypeNames[type ?? 0] ?? '', addr })),
  );

/** Returns the part of the freight that is paid onto a fuel card. */
export function formatFuelCardShare({ oilCardAmount, oilCardAmountType }: SharedCargoWaybillDetail) {
  if (!Number(oilCardAmount)) return '--';
  return oilCardAmountType?.code === 1 ? `${oilCardAmount}元` : `运费的${oilCardAmount}%`;
}
