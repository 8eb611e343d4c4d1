/*
 * Describes balance changes of the driver's repair account and turns them into what the pages
 * show. For a list, the selected filter types become request codes and a date becomes the limits
 * of its month. For a single change, `balanceChangeKindOf` finds an entry by type code, and that
 * entry's `toRows` builds the label rows from the loaded detail.
 */
import dayjs from 'dayjs';

import type { Amount, EnumValue } from '@/app/utils';
import type { LabelRow } from '@/common';
import type { PictureName } from '@/images';

/** A balance change on the driver's repair account. */
export type RepairAccountChange = {
  /**
   * Identifies the change in `repair.queryUserAccountChangeDetail`.
   */
  userAccountChangeId: string;
  /** See `balanceChangeTypeOptions`. */
  userBusinessType?: EnumValue;
  /** Negative, such as "-35.00", if money was taken from the account. */
  moneyTotal?: Amount;
  createTime?: string;
  afterBalanceMoneyTotal?: Amount;
};

type DetailField =
  | 'cardNo'
  | 'createUserName'
  | 'distributionUserName'
  | 'entName'
  | 'mobile'
  | 'purposeName'
  | 'remark'
  | 'updateTime'
  | 'updateUserName'
  | 'userName'
  | 'wxzEntName';
/**
 * One card that contributed to a payment, and its share of the amount. A payment can list several.
 */
type Payer = { entName?: string; cardNo?: string; money?: Amount };
export type RepairAccountChangeDetail = {
  userBusinessType?: EnumValue;
  businessOrderNo?: string;
  createTime?: string;
  createUserName?: string;
  /**
   * Each field is optional, because every type of change reads a different selection of them.
   */
  businessDetailVO?: (Partial<Record<DetailField, string>> & { entVOList?: Payer[] | null }) | null;
};

/** The types of changes that the filter offers. */
export const balanceChangeTypeOptions = [
  { name: '核销', val: 4 },
  { name: '拨检修费', val: 1 },
  { name: '检修费收回', val: 2 },
  { name: '余额收回', val: 3 },
  { name: '核销退款', val: 5 },
];
/** Returns the codes to request, in the order in which the filter lists them. Write-offs have two codes. */
export const toTypeCodes = (selectedTypes: readonly (string | number)[] = []) =>
  balanceChangeTypeOptions
    .filter(({ val }) => selectedTypes.includes(val))
    .flatMap(({ val }) => (val === 4 ? [4, 6] : [val]));

/**
 * `HH` runs from 00 to 23. With `hh`, the end of a month would read 11:59:59 instead of 23:59:59.
 */
const timestampFormat = 'YYYY-MM-DD HH:mm:ss';
/** Returns the first and the last second of the month that contains `date`. */
export const getMonthDateTimeRange = (date: string) => ({
  startTime: dayjs(date).startOf('month').format(timestampFormat),
  endTime: dayjs(date).endOf('month').format(timestampFormat),
});

/**
 * Leaves out missing parts, so a lone name gets no trailing space, and if both are missing the
 * result is an empty string.
 */
const joinNameAndNumber = (name?: string, number?: string) => [name, number].filter(Boolean).join(' ');

type BalanceChangeKind = {
  icon: PictureName;
  caption: string;
  toRows: (detail: RepairAccountChangeDetail) => LabelRow[];
};

/**
 * Keyed by the `code` of `userBusinessType`. The captions and labels differ even where two types
 * read the same fields.
 */
const balanceChangeKinds: Record<number, BalanceChangeKind | undefined> = {
  1: {
    icon: 'iconSuccessGreen',
    caption: '拨费金额 (元)',
    toRows: ({ businessOrderNo, createTime, businessDetailVO }) => [
      ['拨费账户', businessDetailVO?.entName],
      ['拨费单号', businessOrderNo],
      ['卡号', businessDetailVO?.cardNo],
      ['检修卡使用人', joinNameAndNumber(businessDetailVO?.distributionUserName, businessDetailVO?.mobile)],
      ['拨费操作人', businessDetailVO?.createUserName],
      ['拨费时间', createTime],
      ['拨费备注', businessDetailVO?.remark],
    ],
  },
  2: {
    icon: 'iconResaveGreen',
    caption: '收回金额 (元)',
    toRows: ({ businessOrderNo, createTime, businessDetailVO }) => [
      ['拨检修费账户', businessDetailVO?.entName],
      ['拨检修费单号', businessOrderNo],
      ['卡号', businessDetailVO?.cardNo],
      ['检修卡使用人', joinNameAndNumber(businessDetailVO?.distributionUserName, businessDetailVO?.mobile)],
      ['收回操作人', businessDetailVO?.createUserName],
      ['收回时间', createTime],
      ['收回备注', businessDetailVO?.remark],
    ],
  },
  3: {
    icon: 'iconResaveGreen',
    caption: '收回金额 (元)',
    // Unlike types 1 and 2, this one takes the operator and the time from the update fields of the
    // nested object, not from the creation fields.
    toRows: ({ businessDetailVO }) => [
      ['收回账户', businessDetailVO?.entName],
      ['卡号', businessDetailVO?.cardNo],
      ['收回操作人', joinNameAndNumber(businessDetailVO?.updateUserName, businessDetailVO?.mobile)],
      ['收回时间', businessDetailVO?.updateTime],
    ],
  },
  4: {
    icon: 'iconSuccessGreen',
    caption: '订单金额 (元)',
    // Adds three rows per payer before the four common ones, so two payers give ten rows. The card
    // and amount labels then repeat, so a label doesn't identify a row. Without a payer list, just
    // the common rows remain.
    toRows: ({ createTime, businessDetailVO }) => [
      ...(businessDetailVO?.entVOList ?? []).flatMap(({ entName, cardNo, money }, index): LabelRow[] => [
        [`所属公司${index + 1}`, entName],
        ['卡号', cardNo],
        ['金额', `${money ?? ''}元`],
      ]),
      ['检修卡使用人', joinNameAndNumber(businessDetailVO?.userName, businessDetailVO?.mobile)],
      ['检修站', businessDetailVO?.wxzEntName],
      ['检修内容', businessDetailVO?.purposeName],
      ['下单时间', createTime],
    ],
  },
  5: {
    icon: 'iconResaveGreen',
    caption: '退款金额 (元)',
    // Reads only top-level fields, so the rows don't depend on `businessDetailVO`.
    toRows: ({ createUserName, createTime }) => [
      ['操作人', createUserName],
      ['退款时间', createTime],
    ],
  },
};

/**
 * A missing type is looked up as 0, which has no entry, so callers must handle undefined.
 */
export const balanceChangeKindOf = (type?: EnumValue) => balanceChangeKinds[type?.code ?? 0];
