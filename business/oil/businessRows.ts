import { type LabelRow } from '@/common';

import type { RebateCycle } from './RecordDetailPage';
import { type EnumValue, formatYuan } from './records';

type FieldName =
  | 'amount'
  | 'backReason'
  | 'backTime'
  | 'carNo'
  | 'cardNo'
  | 'createTime'
  | 'distributionMoney'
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
  | 'rebate'
  | 'rebatePeriod'
  | 'receiveEnterpriseName'
  | 'rechargeMoney'
  | 'remark'
  | 'roadMarkName'
  | 'settleMoney'
  | 'settleTime'
  | 'transferMoney'
  | 'updateTime'
  | 'updateUserName'
  | 'userName';
/** The business transaction that changed an account's balance. Each type of transaction fills some of the fields. */
export type BusinessTransaction = Partial<Record<FieldName, string>> & {
  payType?: EnumValue;
  cardType?: EnumValue;
  status?: EnumValue;
  detailVOList?: RebateCycle[] | null;
};
/** A change to the balance of a company's account. */
export type AccountBalanceChange = {
  businessType?: EnumValue;
  money?: string;
  createTime?: string;
  businessDetailVO?: BusinessTransaction | null;
};

/** Returns who uses a card. A name without a phone number is not shown, because it could be anybody. */
export const formatCardUser = ({ userName, mobile }: { userName?: string; mobile?: string }) =>
  mobile ? `${userName ?? ''} ${mobile}` : '--';

/** Returns the rows that show the card of a business transaction, and who uses it. */
export const toCardRows = (business: BusinessTransaction): LabelRow[] => [
  ['油卡类型', business.cardType?.name],
  business.cardType?.code === 1 ? ['车牌号', business.carNo] : ['卡号', business.cardNo],
  ['油卡使用人', formatCardUser(business)],
];

type RowBuilder = (business: BusinessTransaction, change: AccountBalanceChange) => LabelRow[];

/** The rows for the details page of a balance change, by type of business transaction. */
export const businessRows = {
  recharge: (business, { money }) => [
    ['订单编号', business.orderNo],
    ['下单时间', business.orderTime],
    ['支付时间', business.payTime],
    ['支付方式', business.payType?.name],
    ['到账额度(元)', formatYuan(money)],
    ['收款账户名称', business.receiveEnterpriseName],
  ],
  operation: ({ updateUserName }, { createTime }) => [
    ['操作人', updateUserName],
    ['操作时间', createTime],
  ],
  transfer: (business) => [
    ['转出企业', business.outEntName],
    ['转入企业', business.inEntName],
    ['拨油单号', business.orderNo],
    ['拨油操作人', business.updateUserName],
    ['拨油时间', business.updateTime],
    ['拨油备注', business.remark],
  ],
  organisationRecharge: (business) => [
    ['机构充值单号', business.distributionOrderNo],
    ['机构名称', business.organizationName],
    ['充值金额', business.distributionMoney],
    ['充值操作人', business.updateUserName],
    ['充值时间', business.updateTime],
    ['备注', business.remark],
  ],
  organisationRecall: (business) => [
    ['机构名称', business.organizationName],
    ['收回金额(元)', business.amount],
    ['收回人', business.updateUserName],
    ['收回时间', business.updateTime],
  ],
  order: (business, { createTime }) => [
    ['订单号', business.orderNo],
    ['企业账户', business.entName],
    ['操作人', business.updateUserName],
    ['操作时间', createTime],
    ['备注', business.remark],
  ],
} satisfies Record<string, RowBuilder>;
