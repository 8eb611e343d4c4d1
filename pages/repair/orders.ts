import type { Amount, EnumValue } from '@/app/utils';
import { type DateRange, toDateTimeRange, toFileIds } from '@/common';

import type { OrderedItem, SavedOrder } from './apiTypes';

export type RepairItem = {
  repairPurposeId: string;
  purposeName?: string;
  /** Items with a larger number come first. */
  sort?: string | number;
  remark?: string;
};

/**
 * Whether the order is waiting for the driver's decision. States: 1 = the station can scan a pay code, 2 = waiting for
 * the driver, 4 = paid.
 */
export const isAwaitingDecision = ({ verificationStatus }: Pick<RepairOrder, 'verificationStatus'>) =>
  verificationStatus?.code === 2;

export type RepairOrder = {
  verificationRecordId: string;
  verificationStatus?: EnumValue;
  purposeName?: string;
  amount?: Amount;
  carNo?: string;
  carId?: string;
  createUserName?: string;
  createTime?: string;
  /** The driver who paid. */
  userName?: string;
  mobile?: string;
  verificationTime?: string;
  purposeList?: RepairItem[] | null;
  remark?: string;
  repairProof?: string;
};

/** The lists of orders: 2 = open (not written off yet), 1 = paid (written off). */
export type OrderListType = 1 | 2;

/**
 * Returns the filter of a list: open orders by plate number and date of creation, paid orders by payer and date of
 * payment.
 */
export function toOrderFilter(type: OrderListType, text: string, dateRange: DateRange) {
  const { startTime, endTime } = toDateTimeRange(dateRange);
  const [from, to] = [startTime || null, endTime || null];
  return type === 2
    ? {
        carNo: text,
        userNameOrMobile: null,
        verificationStatusList: [1, 2],
        time1: from,
        time2: to,
        startTime: null,
        endTime: null,
        type,
      }
    : {
        carNo: null,
        userNameOrMobile: text,
        verificationStatusList: [4],
        time1: null,
        time2: null,
        startTime: from,
        endTime: to,
        type,
      };
}

export type RepairOrderForm = {
  amount: string;
  /** The ids of the selected items. They are kept while the station's items reload. */
  selectedItemIds: string[];
  remark: string;
  vehicle: { carNo: string; carId: string };
  proof: string[];
};

export const emptyOrderForm: RepairOrderForm = {
  amount: '',
  selectedItemIds: [],
  remark: '',
  vehicle: { carNo: '', carId: '' },
  proof: [],
};

export const toRepairOrderForm = ({
  amount,
  purposeList,
  remark,
  carNo,
  carId,
  repairProof,
}: RepairOrder): RepairOrderForm => ({
  amount: String(amount ?? ''),
  selectedItemIds: (purposeList ?? []).map(({ repairPurposeId }) => repairPurposeId),
  remark: remark ?? '',
  vehicle: { carNo: carNo ?? '', carId: carId ?? '' },
  proof: toFileIds(repairProof),
});

/** Returns the order to send, or the reason why it can't be saved. Leaves out items that the station has deleted. */
export function toOrderRequestOrError(
  { amount, selectedItemIds, remark, vehicle, proof }: RepairOrderForm,
  items: readonly RepairItem[],
): SavedOrder | string {
  const purposeRequestList = items
    .filter(({ repairPurposeId }) => selectedItemIds.includes(repairPurposeId))
    .map(({ purposeName, repairPurposeId }): OrderedItem => ({ purposeName, repairPurposeId }));
  if (!purposeRequestList.length) return '请选择检修项';
  if (!(Number(amount) > 0)) return '当前检修金额为0，请再次确认检修金额';
  return { amount, purposeRequestList, remark, ...vehicle, repairProof: proof.join(',') };
}
