import type { ListParams } from '@/app/api/apiTypes';
import type { ListSource } from '@/app/api/endpoint';
import { lists } from '@/app/api/tables/lists';

import { type CostRecord, isFuelOrUreaCost } from './costs';

type FilterValue = string | number;
type AuditTab = {
  tab: string;
  type: number;
  isFuelOrUrea: boolean;
  /**
   * The kinds of cost in this tab. The filter offers the types of all of them. The list of expenses can only be
   * filtered by one kind, so only the fuel tab, which has its own list, can have several.
   */
  kinds: string[];
};

/** The tabs of the review list. */
export const auditTabs: AuditTab[] = [
  { tab: '其他费用', type: 1, isFuelOrUrea: false, kinds: ['otherCost'] },
  { tab: '油费尿素', type: 2, isFuelOrUrea: true, kinds: ['oilCost', 'ureaCost'] },
  { tab: '维修费用', type: 3, isFuelOrUrea: false, kinds: ['repairCost'] },
];

type AuditFilter = {
  carNo: string;
  time1: string;
  time2: string;
  typeIds: FilterValue[];
  stateCodes: FilterValue[];
  kind: string;
};
type Totals = Record<string, FilterValue | undefined>;

/** A list, and functions that convert the filter for it and read the total from its reply. */
export type AuditList<Params> = {
  source: ListSource<CostRecord, Params> & { keyProps: string };
  paramsOf: (filter: AuditFilter) => Params;
  totalOf: (totals: Totals) => FilterValue | undefined;
};
export type ExpenseParams = ListParams<'expense.pageCostVerifyRecord'>;
export type FuelParams = ListParams<'expense.pageAlreadyVerifyRecord'>;

/**
 * One service stores the costs of fuel and urea, another stores all other costs. Their requests and replies have
 * different formats.
 */
export const auditLists = {
  expense: {
    source: {
      ...lists.expense.pageCostVerifyRecord,
      keyProps: 'costVerifyId',
    },
    paramsOf: ({ typeIds, stateCodes, kind, ...rest }: AuditFilter) => ({
      ...rest,
      costTypeIds: typeIds.join(),
      applyStateList: stateCodes.join(),
      costTypeParentCode: kind,
    }),
    totalOf: ({ moneyTotal }: Totals) => moneyTotal,
  },
  fuel: {
    source: {
      ...lists.expense.pageAlreadyVerifyRecord,
      keyProps: 'costOilId',
    },
    paramsOf: ({ typeIds, stateCodes, kind: _, ...rest }: AuditFilter) => ({
      ...rest,
      costTypeIds: typeIds,
      applyStateList: stateCodes,
    }),
    totalOf: ({ totalAmount }: Totals) => totalAmount,
  },
} as const satisfies { expense: AuditList<ExpenseParams>; fuel: AuditList<FuelParams> };

const yesNoNames: Record<string, [string, string]> = { whetherReimburse: ['报销', '不报销'], isFull: ['满', '不满'] };
/** Returns a yes (1) or no (2) in the format that the services use. */
export const toYesNoValue = (field: 'whetherReimburse' | 'isFull', code: number) => ({
  code,
  name: yesNoNames[field][code - 1],
  val: code,
});

export const noLabel: Partial<CostRecord> = { labelValue: '', labelValueCode: '', labelValueId: '' };
export const toWaybillLink = (transportNo: string) => ({ transportNo, relaType: { code: 1, name: '运单', value: 1 } });
export const noWaybillLink = { transportNo: '', relaType: { code: 2, name: '', val: 2 } };
/** Returns the waybill or the group of waybills that a cost belongs to. */
export const linkedWaybillOrGroupNoOf = ({ transportNo, relaType, costWaybillGroupId }: CostRecord) =>
  transportNo && ((relaType?.code ?? 1) === 1 ? transportNo : (costWaybillGroupId ?? transportNo));

/**
 * Fields that only make sense together. They are merged as a group if two people correct an approved cost at the same
 * time.
 */
export const costFieldGroups = [
  ['costTypeId', 'typeName', 'annexBusinessRelationList', 'labelValueId', 'labelValue', 'labelValueCode', 'cardNo'],
  ['labelValueId', 'labelValue', 'labelValueCode', 'cardNo'],
  ['carNo', 'carId'],
  ['driverUserId', 'driverName', 'driverMobile'],
  ['transportNo', 'relaType', 'costWaybillGroupId'],
] as const satisfies readonly (readonly (keyof CostRecord)[])[];

const isMissingOrZero = (value: unknown) => !value || Number(value) === 0;

/**
 * Returns the error message for the first missing detail of the cost. The form checks these details before the
 * attachments.
 */
export function validateDetails(record: CostRecord, isFuelOrUrea = isFuelOrUreaCost(record.code)) {
  const requiredFields: [unknown, string | false][] = [
    [record.carNo, '请选择车牌号'],
    [record.driverName, '请选择费用产生人'],
    [record.money, '请填写金额'],
    [record.costTypeId, '请选择费用项'],
    [record.oilCount, isFuelOrUrea && '请填写加注量'],
    [record.costTime, isFuelOrUrea ? '请选择加注时间' : '请选择费用产生日期'],
    [record.costAddress, isFuelOrUrea && '请填写加注地点'],
  ];
  return requiredFields.find(([value, text]) => text && isMissingOrZero(value))?.[1] || undefined;
}
/** Returns the error message for the first missing field in the reviewer's part of the form. */
export function validateReview(record: CostRecord, isFuelOrUrea = isFuelOrUreaCost(record.code)) {
  if (isFuelOrUrea && !record.mileage) return '请填写里程';
  if (isFuelOrUrea && !record.isFull?.code) return '请选择是否加满';
  if (!record.whetherReimburse?.code) return '请选择是否报销';
}
