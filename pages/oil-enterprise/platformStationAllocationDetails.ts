/*
 * Builds what a detail page shows for an allocation at the platform's own stations. The details
 * function places the shared rows first and then appends a remark row without a value. The rows
 * function takes the order number and the formatted price as arguments, because callers hold them
 * in different fields.
 */
import { formatYuanIfKnown, type RecordDetails } from '@/business/oil';
import type { PlatformStationAllocation } from '@/business/oil/apiTypes';
import type { LabelRow } from '@/common';
import type { PictureName } from '@/images';

/**
 * A code without an entry falls back to the green success icon, and so does a record without a
 * status, which is looked up as 0.
 */
const stateIcons: Record<number, PictureName | undefined> = {
  1: 'iconOilSuccessOrange',
  3: 'iconOilSuccessRed',
  5: 'iconOilSuccessGray',
};

/** The rows that every page shows for an allocation that is meant for the platform's own stations. */
export const toPlatformStationAllocationRows = (
  orderNo: string | undefined,
  record: PlatformStationAllocation,
  price?: string,
): LabelRow[] => [
  ['拨油单号', orderNo],
  ['车牌号', record.carNo],
  ['拨油司机', record.carownerCustName],
  ['司机号码', record.carownerPhone],
  ['基础金额', formatYuanIfKnown(record.oilPumpAmountNomal)],
  ['优惠金额', formatYuanIfKnown(record.oilPumpAmountYouhui)],
  ['油价', price],
  ['拨油额度', formatYuanIfKnown(record.oilPumpAmount)],
  ['拨油用途', record.pumpWayName],
  ['拨油时间', record.createTime],
];

/**
 * Rebate cycles are passed on only for business type 6. A missing picture becomes null, and an
 * empty reason adds no note.
 */
export function toPlatformStationAllocationDetails(record: PlatformStationAllocation, title: string): RecordDetails {
  const { status, businessType, businessDetailVO, oilAmountPer } = record;
  // A price of 7.5 becomes "¥7.5/L", while a missing or empty price leaves its row without a
  // value.
  const price = oilAmountPer ? `¥${oilAmountPer}/L` : undefined;
  return {
    icon: stateIcons[status?.code ?? 0] ?? 'iconSuccessGreen',
    state: title,
    amount: `¥${record.oilPumpAmount ?? ''}`,
    caption: '金额',
    // The remark is always empty, because the allocation form has no field for it.
    rows: [...toPlatformStationAllocationRows(record.oilPumpNo, record, price), ['拨油备注']],
    rebateCycles: businessType?.code === 6 ? businessDetailVO?.detailVOList : undefined,
    proof: record.picUrl ?? null,
    notes: [
      Boolean(record.rejectReason) && ['取消理由:', record.rejectReason],
      Boolean(record.backReason) && ['退回理由:', record.backReason],
    ],
  };
}
