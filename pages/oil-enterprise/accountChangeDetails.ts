/*
 * Turns one change of an account balance into the content of its detail page. The code of the
 * business type selects a table entry that knows how to build the rows and which field holds the
 * amount. The exported function then adds what depends on the code itself: the state text, the
 * proof, the notes and the rebate cycles.
 */
import type { Amount } from '@/app/utils';
import {
  type AccountBalanceChange,
  type BusinessTransaction,
  type RecordDetails,
  toCardRows,
  toOperationRows,
  transactionIconOf,
  transactionRowBuilders,
  withoutSign,
} from '@/business/oil';

/**
 * Both functions get the business detail and the change around it, because some kinds take their
 * amount from the detail and others from the change.
 */
type ChangeKind = {
  toRows: (business: BusinessTransaction, change: AccountBalanceChange) => RecordDetails['rows'];
  amountOf: (business: BusinessTransaction, change: AccountBalanceChange) => Amount | undefined;
};

const toUnsignedMoney: ChangeKind['amountOf'] = (_, { money }) => withoutSign(money);

/**
 * Call this through an arrow function in the table: toRows passes the change as second argument,
 * which would otherwise land in isRecall.
 */
const toAllocationRows = (business: BusinessTransaction, isRecall = false): RecordDetails['rows'] => [
  ['拨油单号', business.distributionOrderNo],
  ...toCardRows(business),
  ['拨油用途', business.purposeName],
  ['拨油时间', business.distributionTime],
  ['路线标识', business.roadMarkName],
  isRecall && ['收回时间', business.backTime],
  ['拨油备注', business.remark],
];

const operationKind: ChangeKind = { toRows: transactionRowBuilders.operation, amountOf: toUnsignedMoney };
const transferKind: ChangeKind = {
  toRows: transactionRowBuilders.transfer,
  amountOf: ({ transferMoney }) => transferMoney,
};

/** The rows and the amount that are shown for each business type, by its code. */
const changeKinds: Record<number, ChangeKind | undefined> = {
  1: { toRows: transactionRowBuilders.recharge, amountOf: ({ rechargeMoney }) => rechargeMoney },
  2: { toRows: (business) => toAllocationRows(business), amountOf: ({ distributionMoney }) => distributionMoney },
  3: { toRows: (business) => toAllocationRows(business, true), amountOf: ({ distributionMoney }) => distributionMoney },
  4: { toRows: transactionRowBuilders.organisationRecall, amountOf: toUnsignedMoney },
  5: {
    toRows: (business) => [
      ...toCardRows(business),
      ['回收人', business.updateUserName],
      ['回收时间', business.createTime],
    ],
    amountOf: ({ amount }) => amount,
  },
  6: {
    toRows: ({ rebatePeriod, entName }) => [
      ['返利月份', rebatePeriod],
      ['企业名称', entName],
    ],
    // With || an empty string is replaced too, so the page shows "¥--" and not a bare "¥".
    amountOf: (_, { money }) => money || '--',
  },
  7: {
    toRows: (business) => [
      ['订单编号', business.orderNo],
      ['下单时间', business.settleTime],
      ['支付时间', business.payTime],
      ['充值金额 (元)', business.rechargeMoney],
      ['支付方式', business.payType?.name],
      ['返利比例 (%)', business.rebate],
      ['返利金额 (元)', business.settleMoney],
    ],
    amountOf: (_, { money }) => money || '--',
  },
  8: { toRows: transactionRowBuilders.organisationRecharge, amountOf: ({ distributionMoney }) => distributionMoney },
  9: { toRows: transactionRowBuilders.order, amountOf: ({ amount }) => amount },
  ...Object.fromEntries([10, 11, 12, 13, 14, 15, 16, 17, 18, 21, 22, 23].map((code) => [code, operationKind])),
  19: transferKind,
  20: transferKind,
};
/**
 * Used for a missing or unlisted code. It has no amount, so the page shows only "¥".
 */
const fallbackKind: ChangeKind = { toRows: (business) => toAllocationRows(business), amountOf: () => undefined };

export function toAccountChangeDetails(change: AccountBalanceChange, title: string): RecordDetails {
  const { businessType } = change;
  // Without a detail the builders read from an empty object, so their values are undefined but
  // nothing throws.
  const business = change.businessDetailVO ?? {};
  const code = businessType?.code ?? 0;
  const kind = changeKinds[code] ?? fallbackKind;
  // Only these two codes get a proof. It is null if the allocation has none, which differs from
  // undefined for the other kinds.
  const concernsAllocation = code === 2 || code === 3;
  const isMonthlyRebate = code === 6;
  // Only rebates can be unsettled. Code 7 with status 1 gives "未结算", but with status 2 it gives
  // "已" plus the title; a settled code 6 gives "已结算".
  const isUnsettled = (isMonthlyRebate || code === 7) && business.status?.code === 1;
  const completedText = isMonthlyRebate ? '已结算' : `已${title}`;
  return {
    icon: transactionIconOf(businessType, business.status),
    state: isUnsettled ? '未结算' : completedText,
    amount: `¥${kind.amountOf(business, change) ?? ''}`,
    caption: '金额',
    rows: kind.toRows(business, change),
    footerRows: isMonthlyRebate ? toOperationRows(business) : undefined,
    rebateCycles: isMonthlyRebate ? business.detailVOList : undefined,
    proof: concernsAllocation ? (business.proof ?? null) : undefined,
    notes: [code === 3 && ['收回理由:', business.backReason], isMonthlyRebate && ['备注:', business.remark]],
  };
}
