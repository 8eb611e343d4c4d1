/*
 * Turns the platform's transaction data into the titles, amounts and rows that the app shows.
 * Entries of a card's history use `transactionType` for the title and `state` for the sign. The
 * details of one transaction use `businessType`, which selects an entry of `transactionKinds`,
 * whose `toRows` then builds the rows. The two numberings differ: 2 is an allocation as a
 * `transactionType`, but a recalled allocation as a `businessType`.
 */
import type { Amount } from '@/app/utils';
import { dateForm } from '@/business/cards';
import { withoutSign } from '@/business/oil';
import type { PlatformStationTransaction } from '@/business/oil/apiTypes';
import type { LabelRow } from '@/common';
import type { PictureName } from '@/images';

/** A transaction on one card. */
export type CardTransaction = {
  id: string;
  /**
   * 1 write-off, 2 allocation (拨油), 3 distribution (配油), 4 recall. The app treats 2 and 3 alike, apart from their
   * names.
   */
  transactionType?: number;
  detail?: string;
  verificationName?: string;
  oil?: string;
  /** 2 = money was taken from the card. */
  state?: number;
  money?: Amount;
  createTime?: string;
  pumpOilNo?: string;
};

/**
 * Type 1 is absent because `titleOf` composes its title from several fields.
 */
const transactionTitles: Record<number, string | undefined> = { 2: '拨油', 3: '配油', 4: '余额回收' };

/**
 * An unknown or missing type falls back to `detail`, then to an empty string. For type 1, empty
 * parts are left out together with their hyphen: `加油`, no name and `92` give `加油-92#`.
 */
export function titleOf({ transactionType = 0, detail, verificationName, oil }: CardTransaction) {
  if (transactionType !== 1) return transactionTitles[transactionType] ?? detail ?? '';
  return [detail, verificationName, oil && `${oil}#`].filter(Boolean).join('-');
}

/**
 * `Number` lets the code be 2 or `'2'`. A missing state becomes `NaN`, so it doesn't count as an
 * expense and gets a plus sign.
 */
export const isExpense = (state?: number | string) => Number(state) === 2;
export const formatSignedAmount = (state?: number | string, amount?: Amount) =>
  `${isExpense(state) ? '-' : '+'}${amount ?? ''}`;

/** The platform's code for the article that explains the transactions. */
export const explanationArticleCode = 'ficOilCardTranExplain';

export const formatFullTime = (time?: string) => dateForm(time, 'yyyy.MM.dd hh:mm:ss');
/**
 * Returns a missing value unchanged, so that a row doesn't show a unit on its own.
 */
const withUnit = (value: Amount | undefined, unit: string) => value && `${value}${unit}`;

type TransactionKind = {
  title: string;
  icon: PictureName;
  state?: string;
  caption: string;
  /**
   * Receives the whole reply, because some values, such as `businessNo`, are outside
   * `businessDetailVO`.
   */
  toRows: (detail: PlatformStationTransaction) => LabelRow[];
};

/**
 * Shared by write-offs (3) and refunds (4), which differ only in icon, state and caption.
 */
const toRefuelRows: TransactionKind['toRows'] = ({ businessNo, businessDetailVO: details = {} }) => [
  ['订单号', businessNo],
  ['油品', withUnit(details.oil, '#')],
  ['单价', withUnit(details.writeOffAmountPer, '元 / 升')],
  ['加油升数', withUnit(details.oilCount, '升')],
  ['加油枪号', withUnit(details.gunNo, '号')],
  ['司机姓名', details.driverName],
  ['司机手机号', details.driverMobile],
  ['车牌号码', details.carNo],
  ['加油时间', formatFullTime(details.oilTime)],
  ['核销时间', formatFullTime(details.writeOffTime)],
  ['加油站点', details.stationName],
];

const transferKind: TransactionKind = {
  title: '余额转移详情',
  icon: 'iconChangeGreen',
  caption: '余额转移金额(元)',
  // Here the time comes from the transaction itself, whereas the allocation kinds read
  // `createTime` from `businessDetailVO`.
  toRows: ({ createTime, businessDetailVO: details = {} }) => [
    ['转移油卡', details.outEnterpriseName],
    ['操作人', details.updateUserName],
    ['操作时间', createTime],
  ],
};

/** How a transaction is shown, by its business type. */
export const transactionKinds: Record<number, TransactionKind | undefined> = {
  1: {
    title: '拨油详情',
    icon: 'iconBoyouGreen', // sic
    state: '已拨油',
    caption: '拨油金额(元)',
    toRows: ({ businessNo, businessDetailVO: details = {} }) => [
      ['订单号', businessNo],
      ['付款油卡', details.legalName],
      ['拨油状态', details.status?.name],
      ['拨油司机', details.carownerCustName],
      ['拨油用途', details.pumpWayName],
      ['拨油时间', details.createTime],
    ],
  },
  2: {
    title: '拨油收回详情',
    icon: 'iconBoyouGreen',
    state: '已收回',
    caption: '拨油收回金额(元)',
    toRows: ({ businessNo, businessDetailVO: details = {} }) => [
      ['拨油单号', businessNo],
      ['拨油司机', details.carownerCustName],
      ['付款油卡', details.legalName],
      ['拨油用途', details.pumpWayName],
      ['拨油时间', details.createTime],
    ],
  },
  3: { title: '核销详情', icon: 'iconSuccessGreen', state: '核销成功', caption: '订单金额(元)', toRows: toRefuelRows },
  4: { title: '核销详情', icon: 'iconResaveGreen', state: '已退款', caption: '加油金额(元)', toRows: toRefuelRows },
  5: transferKind,
  6: transferKind,
};

/**
 * The main amount of the page. Removes the minus sign that a refund may have, because it would make the refund look
 * like a charge.
 */
export function formatTransactionAmount({ businessType, money }: PlatformStationTransaction) {
  // An empty or missing amount, or the number 0, is shown as `--`, but the string `'0'` as `¥0`.
  const text = businessType?.code === 4 ? withoutSign(money) : money;
  return text ? `¥${text}` : '--';
}
