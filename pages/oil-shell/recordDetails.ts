/*
 * Turns balance changes and fuel purchases from the API into the icon, state, amount, caption and
 * rows of a detail page. A balance change finds its rows and its amount through a table keyed by
 * the code of its business type. The two purchase converters share a base type, but build their
 * own rows and treat missing amounts differently. The functions fetch nothing and keep no state,
 * so they can be tested with plain objects.
 */
import type { Amount, EnumValue } from '@/app/utils';
import {
  type AccountBalanceChange,
  type BusinessTransaction,
  formatCardUser,
  type RecordDetails,
  toCardRows,
  transactionRowBuilders,
  withoutSign,
} from '@/business/oil';
import type { LabelRow } from '@/common';
import type { PictureName } from '@/images';

type ChangeKind = {
  /**
   * `business` is an empty object if the change has no details, so its fields can be read without
   * a check. To notice missing details, look at `change.businessDetailVO` instead.
   */
  toRows: (business: BusinessTransaction, change: AccountBalanceChange) => RecordDetails['rows'];
  amountOf: (business: BusinessTransaction, change: AccountBalanceChange) => Amount | undefined;
};

const toUnsignedMoney: ChangeKind['amountOf'] = (_, { money }) => withoutSign(money);
const timeOnlyKind: ChangeKind = {
  toRows: (_, { createTime }) => [['操作时间', createTime]],
  // Going through Number drops trailing zeros: '-100.50' becomes '100.5'. Money that is missing or
  // empty gives '--'; without this check the page would show NaN or 0.
  amountOf: (_, { money }) => (money ? String(Math.abs(Number(money))) : '--'),
};
const recallKind: ChangeKind = {
  toRows: (business) => [
    ...toCardRows(business),
    ['回收人', business.updateUserName],
    ['回收时间', business.updateTime],
  ],
  // The sign stays, unlike in the other kinds that show `money`: '-100.50' appears as '¥-100.50'.
  amountOf: (_, { money }) => money || '--',
};
const transferKind: ChangeKind = {
  toRows: transactionRowBuilders.transfer,
  // Tests the details object and not the amount in it. Without details the page shows '¥--';
  // details that lack the amount give undefined, which ends up as a bare '¥'.
  amountOf: ({ transferMoney }, { businessDetailVO }) => (businessDetailVO ? transferMoney : '--'),
};
const operationKind: ChangeKind = { toRows: transactionRowBuilders.operation, amountOf: toUnsignedMoney };

/** The rows and the amount that are shown for each business type, by its code. */
const changeKinds: Record<number, ChangeKind | undefined> = {
  1: timeOnlyKind,
  2: timeOnlyKind,
  3: timeOnlyKind,
  4: {
    toRows: (business) => [
      ['拨油单号', business.distributionOrderNo],
      ...toCardRows(business),
      ['拨油时间', business.distributionTime],
      ['拨油备注', business.remark],
    ],
    // Shows the amount from the details and never falls back to the change's own `money`: with
    // null details and a money of '-1', the result is '¥--'.
    amountOf: ({ distributionMoney }, { businessDetailVO }) => (businessDetailVO ? distributionMoney : '--'),
  },
  5: recallKind,
  6: recallKind,
  7: transferKind,
  8: transferKind,
  9: { toRows: transactionRowBuilders.order, amountOf: toUnsignedMoney },
  ...Object.fromEntries([10, 11, 12, 13, 14, 15, 16, 17, 18, 21, 22, 23].map((code) => [code, operationKind])),
  8888: { toRows: transactionRowBuilders.organisationRecharge, amountOf: toUnsignedMoney },
  111111: { toRows: transactionRowBuilders.recharge, amountOf: toUnsignedMoney },
  44444444: { toRows: transactionRowBuilders.organisationRecall, amountOf: toUnsignedMoney },
};

export function toShellAccountChangeDetails(change: AccountBalanceChange, title: string): RecordDetails {
  const business = change.businessDetailVO ?? {};
  // A missing type is looked up as 0. That has no entry, and neither has a code such as 19; in
  // both cases the amount is a bare '¥' and the rows are empty.
  const kind = changeKinds[change.businessType?.code ?? 0];
  return {
    icon: 'iconSuccessGreen',
    state: `已${title}`,
    amount: `¥${kind?.amountOf(business, change) ?? ''}`,
    caption: '金额',
    rows: kind?.toRows(business, change) ?? [],
  };
}

type FuelPurchase = Partial<Record<'stationName' | 'entName' | 'userName' | 'mobile' | 'cardNo' | 'carNo', string>> & {
  amount?: Amount;
  oilPrice?: Amount;
  oilCount?: Amount;
  oilType?: EnumValue;
  cardType?: EnumValue;
};

/** A fuel purchase with a Shell card, as the company sees it. */
export type ShellWriteOff = FuelPurchase & { verificationStatus?: EnumValue; createTime?: string };

const icons: Record<number, PictureName | undefined> = {
  1: 'iconWaitYellowCircle',
  2: 'iconSuccessGreen',
  3: 'iconSuccessGreen',
};

/**
 * Rows that don't apply become false and stay in the array. Card type 1 gets both the type and the
 * plate number, type 2 just the type, and other codes neither. A missing price or volume stays
 * undefined, so its unit is not shown alone.
 */
export function toShellWriteOffDetails(record: ShellWriteOff): RecordDetails {
  const { verificationStatus: status, oilPrice, oilCount, cardType } = record;
  return {
    icon: icons[status?.code ?? 0] ?? 'iconWaringGray', // sic
    state: status?.name,
    amount: `¥${record.amount ?? ''}`,
    caption: '订单金额',
    rows: [
      ['油站', record.stationName],
      ['油品', record.oilType?.name],
      ['油品单价', oilPrice && `${oilPrice} 元/L`],
      ['加油升数', oilCount && `${oilCount}L`],
      ['下单时间', record.createTime],
      ['所属公司', record.entName],
      ['油卡使用人', formatCardUser(record)],
      ['卡号', record.cardNo],
      (cardType?.code === 1 || cardType?.code === 2) && ['油卡类型', cardType.name],
      cardType?.code === 1 && ['车牌号', record.carNo],
    ],
  };
}

/** A fuel purchase with a Shell card, as the driver sees it. */
export type ShellFuelOrder = FuelPurchase & {
  /** 1 paid, 2 refunded. */
  payStatus?: EnumValue;
  oilGun?: Amount;
  orderTime?: string;
  refundTime?: string;
};

export function toShellFuelOrderDetails(order: ShellFuelOrder): RecordDetails {
  const { payStatus, amount, userName, mobile } = order;
  // The refund row is false unless the pay status is 2. The mapping below passes false through and
  // adds '--' as a third item to the real rows.
  const rows: (LabelRow | false)[] = [
    ['所属公司', order.entName],
    ['油卡类型', order.cardType?.name],
    ['卡号', order.cardNo],
    ['油卡使用人', mobile ? `${userName ?? ''}(${mobile})` : userName],
    ['车牌号', order.carNo],
    ['油站', order.stationName],
    ['油品', order.oilType?.name],
    ['枪号', order.oilGun],
    ['油品单价 (元)', order.oilPrice],
    ['加油升数 (升)', order.oilCount],
    ['支付时间', order.orderTime],
    payStatus?.code === 2 && ['退款时间', order.refundTime],
  ];
  // The amount gets two decimals. Zero is tested separately because it is falsy: 0 becomes '0.00',
  // while a missing or empty amount becomes '--'. A status other than 1, or none, gets the blue
  // icon.
  return {
    icon: payStatus?.code === 1 ? 'iconSuccessGreen' : 'iconResaveBlue',
    state: payStatus?.name,
    amount: amount || amount === 0 ? Number(amount).toFixed(2) : '--',
    caption: '订单金额 (元)',
    rows: rows.map((row) => row && [row[0], row[1], '--']),
  };
}
