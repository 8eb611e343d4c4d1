import type { Amount, EnumValue } from '@/app/utils';
import { type LabelRow } from '@/common';

import type { RebateCycle } from './RecordDetailPage';
import { formatYuanIfKnown } from './records';

type FieldName =
  | 'backReason'
  | 'backTime'
  | 'carNo'
  | 'cardNo'
  | 'createTime'
  | 'distributionOrderNo'
  | 'distributionTime'
  | 'entName'
  | 'inEntName'
  | 'mobile'
  | 'orderNo'
  | 'orderTime'
  | 'organizationName'
  | 'outEntName'
  | 'payTime'
  | 'proof'
  | 'purposeName'
  | 'rebatePeriod'
  | 'receiveEnterpriseName'
  | 'remark'
  | 'roadMarkName'
  | 'settleTime'
  | 'updateTime'
  | 'updateUserName'
  | 'userName';
type AmountField = 'amount' | 'distributionMoney' | 'rebate' | 'rechargeMoney' | 'settleMoney' | 'transferMoney';
/** The business transaction that changed an account's balance. Each type of transaction fills some of the fields. */
export type BusinessTransaction = Partial<Record<FieldName, string> & Record<AmountField, Amount>> & {
  payType?: EnumValue;
  cardType?: EnumValue;
  status?: EnumValue;
  detailVOList?: RebateCycle[] | null;
};
/** A change to the balance of a company's account. */
export type AccountBalanceChange = {
  businessType?: EnumValue;
  money?: Amount;
  createTime?: string;
  businessDetailVO?: BusinessTransaction | null;
};

/** Returns who uses a card. A name without a phone number is not shown, because it could be anybody. */
export const formatCardUser = ({ userName, mobile }: { userName?: string; mobile?: string }) =>
  mobile ? `${userName ?? ''} ${mobile}` : '--';

/** Returns the rows that show the card of a business transaction, and who uses it. */
export const toCardRows = (transaction: BusinessTransaction): LabelRow[] => [
  ['油卡类型', transaction.cardType?.name],
  transaction.cardType?.code === 1 ? ['车牌号', transaction.carNo] : ['卡号', transaction.cardNo],
  ['油卡使用人', formatCardUser(transaction)],
];

type RowBuilder = (transaction: BusinessTransaction, change: AccountBalanceChange) => LabelRow[];

/** The rows for the details page of a balance change, by type of business transaction. */
export const transactionRowBuilders = {
  recharge: (transaction, { money }) => [
    ['订单编号', transaction.orderNo],
    ['下单时间', transaction.orderTime],
    ['支付时间', transaction.payTime],
    ['支付方式', transaction.payType?.name],
    ['到账额度(元)', formatYuanIfKnown(money)],
    ['收款账户名称', transaction.receiveEnterpriseName],
  ],
  operation: ({ updateUserName }, { createTime }) => [
    ['操作人', updateUserName],
    ['操作时间', createTime],
  ],
  transfer: (transaction) => [
    ['转出企业', transaction.outEntName],
    ['转入企业', transaction.inEntName],
    ['拨油单号', transaction.orderNo],
    ['拨油操作人', transaction.updateUserName],
    ['拨油时间', transaction.updateTime],
    ['拨油备注', transaction.remark],
  ],
  organisationRecharge: (transaction) => [
    ['机构充值单号', transaction.distributionOrderNo],
    ['机构名称', transaction.organizationName],
    ['充值金额', transaction.distributionMoney],
    ['充值操作人', transaction.updateUserName],
    ['充值时间', transaction.updateTime],
    ['备注', transaction.remark],
  ],
  organisationRecall: (transaction) => [
    ['机构名称', transaction.organizationName],
    ['收回金额(元)', transaction.amount],
    ['收回人', transaction.updateUserName],
    ['收回时间', transaction.updateTime],
  ],
  order: (transaction, { createTime }) => [
    ['订单号', transaction.orderNo],
    ['企业账户', transaction.entName],
    ['操作人', transaction.updateUserName],
    ['操作时间', createTime],
    ['备注', transaction.remark],
  ],
} satisfies Record<string, RowBuilder>;
