/*
 * Turns one allocation record into the data for a details page, and supplies the icon and
 * operation rows that go with it. The state code is checked first: codes 1 and 2 bring in the
 * proof and the recall reason, and without them business type 6 brings in the operation rows and
 * their remark instead. A row whose condition fails stays in its list as `false`, so whatever
 * renders the lists has to skip such entries.
 */
import type { Amount, EnumValue } from '@/app/utils';
import { type LabelRow } from '@/common';
import type { PictureName } from '@/images';

import type { RecordDetails } from './RecordDetailPage';
import { formatCardUser } from './transactionRowBuilders';

/** Rebates have their own icons, depending on whether they are settled. */
const isRebate = (type?: EnumValue) => type?.code === 6 || type?.code === 7;
export const transactionIconOf = (type?: EnumValue, status?: EnumValue): PictureName => {
  // The status counts for codes 6 and 7 alone. A missing type also ends here.
  if (!isRebate(type)) return 'iconSuccessGreen';
  return status?.code === 1 ? 'iconSucceedGray' : 'iconFanGreen'; // sic
};

/** Returns the rows that show when an operation on an account was done, and by whom. */
export const toOperationRows = (operation: { updateTime?: string; updateUserName?: string } = {}): LabelRow[] => [
  ['操作时间:', operation.updateTime],
  ['操作人:', operation.updateUserName],
];

type FieldName =
  | 'distributionOrderNo'
  | 'carNo'
  | 'cardNo'
  | 'userName'
  | 'mobile'
  | 'distributionUserName'
  | 'purposeName'
  | 'distributionTime'
  | 'roadMarkName'
  | 'backUserName'
  | 'backTime'
  | 'backReason'
  | 'remark'
  | 'proof';
export type CardAllocation = Partial<Record<FieldName, string>> & {
  distributionMoney?: Amount;
  cardType?: EnumValue;
  state?: EnumValue;
  businessType?: EnumValue;
  businessDetailVO?: { status?: EnumValue; updateTime?: string; updateUserName?: string; remark?: string };
};

/**
 * Describes an allocation to a sub-card. Allocations from some accounts don't have the fields for purpose and route.
 */
export function toAllocationDetails(record: CardAllocation, title: string, hasUsageFields = true): RecordDetails {
  const { cardType, businessType, businessDetailVO: operation, state } = record;
  // A missing state gives false here, so such a record gets neither a proof nor a recall reason.
  const isAllocatedOrRecalled = state?.code === 1 || state?.code === 2;
  // The state wins over the business type: with state 1 and business type 6 this is false, and the
  // operation rows are left out.
  const isMonthlyRebate = !isAllocatedOrRecalled && businessType?.code === 6;
  // An amount of 0 is shown as "0", because `??` replaces just null and undefined; a missing or
  // empty amount becomes "-". `proof` keeps two cases apart: null if an allocated or recalled
  // record has none, undefined for other states.
  return {
    icon: transactionIconOf(businessType, operation?.status),
    state: title,
    amount: String(record.distributionMoney ?? '') || '-',
    caption: '金额',
    rows: [
      ['拨油单号', record.distributionOrderNo],
      ['油卡类型', cardType?.name],
      cardType?.code === 1 && ['车牌号', record.carNo],
      cardType?.code === 2 && ['卡号', record.cardNo],
      hasUsageFields && ['油卡使用人', formatCardUser(record)],
      ['拨油操作人', record.distributionUserName],
      hasUsageFields && ['拨油用途', record.purposeName],
      ['拨油时间', record.distributionTime],
      hasUsageFields && ['路线标识', record.roadMarkName],
      ['收回操作人', record.backUserName],
      ['收回时间', record.backTime],
      ['拨油备注', record.remark],
    ],
    footerRows: isMonthlyRebate ? toOperationRows(operation) : undefined,
    proof: isAllocatedOrRecalled ? (record.proof ?? null) : undefined,
    notes: [
      isAllocatedOrRecalled && Boolean(record.backReason) && ['收回理由:', record.backReason],
      isMonthlyRebate && ['备注:', operation?.remark],
    ],
  };
}
