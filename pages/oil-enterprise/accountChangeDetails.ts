import {
  type AccountBalanceChange,
  businessRows,
  type BusinessTransaction,
  rebateIconOf,
  type RecordDetails,
  toCardRows,
  toOperationRows,
  withoutSign,
} from '@/business/oil';

type ChangeKind = {
  rows: (business: BusinessTransaction, change: AccountBalanceChange) => RecordDetails['rows'];
  amount: (business: BusinessTransaction, change: AccountBalanceChange) => string | undefined;
};

const amountOfChange: ChangeKind['amount'] = (_, { money }) => withoutSign(money);

const allocationRows = (business: BusinessTransaction, isRecall = false): RecordDetails['rows'] => [
  ['拨油单号', business.distributionOrderNo],
  ...toCardRows(business),
  ['拨油用途', business.purposeName],
  ['拨油时间', business.distributionTime],
  ['路线标识', business.roadMarkName],
  isRecall && ['收回时间', business.backTime],
  ['拨油备注', business.remark],
];

const operationKind: ChangeKind = { rows: businessRows.operation, amount: amountOfChange };
const transferKind: ChangeKind = { rows: businessRows.transfer, amount: ({ transferMoney }) => transferMoney };

/** The rows and the amount that are shown for each business type, by its code. */
const changeKinds: Record<number, ChangeKind | undefined> = {
  1: { rows: businessRows.recharge, amount: ({ rechargeMoney }) => rechargeMoney },
  2: { rows: (business) => allocationRows(business), amount: ({ distributionMoney }) => distributionMoney },
  3: { rows: (business) => allocationRows(business, true), amount: ({ distributionMoney }) => distributionMoney },
  4: { rows: businessRows.organisationRecall, amount: amountOfChange },
  5: {
    rows: (business) => [
      ...toCardRows(business),
      ['回收人', business.updateUserName],
      ['回收时间', business.createTime],
    ],
    amount: ({ amount }) => amount,
  },
  6: {
    rows: ({ rebatePeriod, entName }) => [
      ['返利月份', rebatePeriod],
      ['企业名称', entName],
    ],
    amount: (_, { money }) => money || '--',
  },
  7: {
    rows: (business) => [
      ['订单编号', business.orderNo],
      ['下单时间', business.settleTime],
      ['支付时间', business.payTime],
      ['充值金额 (元)', business.rechargeMoney],
      ['支付方式', business.payType?.name],
      ['返利比例 (%)', business.rebate],
      ['返利金额 (元)', business.settleMoney],
    ],
    amount: (_, { money }) => money || '--',
  },
  8: { rows: businessRows.organisationRecharge, amount: ({ distributionMoney }) => distributionMoney },
  9: { rows: businessRows.order, amount: ({ amount }) => amount },
  ...Object.fromEntries([10, 11, 12, 13, 14, 15, 16, 17, 18, 21, 22, 23].map((code) => [code, operationKind])),
  19: transferKind,
  20: transferKind,
};
const fallbackKind: ChangeKind = { rows: (business) => allocationRows(business), amount: () => undefined };

export function toAccountChangeDetails(change: AccountBalanceChange, title: string): RecordDetails {
  const { businessType } = change;
  const business = change.businessDetailVO ?? {};
  const code = businessType?.code ?? 0;
  const kind = changeKinds[code] ?? fallbackKind;
  const isAllocation = code === 2 || code === 3;
  const isRebate = code === 6;
  const isUnpaid = (isRebate || code === 7) && business.status?.code === 1;
  const settledText = isRebate ? '已结算' : `已${title}`;
  return {
    icon: rebateIconOf(businessType, business.status),
    state: isUnpaid ? '未结算' : settledText,
    amount: `¥${kind.amount(business, change) ?? ''}`,
    caption: '金额',
    rows: kind.rows(business, change),
    footerRows: isRebate ? toOperationRows(business) : undefined,
    rebateCycles: isRebate ? business.detailVOList : undefined,
    proof: isAllocation ? (business.proof ?? null) : undefined,
    reasons: [code === 3 && ['收回理由:', business.backReason], isRebate && ['备注:', business.remark]],
  };
}
