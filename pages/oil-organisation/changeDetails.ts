/*
 * Turns the platform's transaction records into the header, rows, vouchers and notes that a detail
 * page displays. Numeric codes in the record select the layout, and the layouts share small row
 * builders. The exported functions load nothing and leave their input unchanged. Where a nested
 * detail is null or missing they continue with an empty object, so the builders can read its
 * fields without checking first.
 */
import type { Amount, EnumValue } from '@/app/utils';
import {
  type BusinessTransaction,
  formatCardUser,
  type RecordDetails,
  toCardRows,
  transactionIconOf,
  withoutSign,
} from '@/business/oil';
import type { LabelRow } from '@/common';

type FuelPurchaseField = 'stationName' | 'oilLabel' | 'cnpcOrderTime';
/** A fuel purchase that was made with an organisation's card. */
export type FuelPurchase = BusinessTransaction &
  Partial<Record<FuelPurchaseField, string>> & { oilPrice?: Amount; oilCount?: Amount };
/**
 * Its fields have to stay optional, because the functions below use {} when a record has no nested
 * detail.
 */
type TransactionDetail = FuelPurchase & { state?: EnumValue; createUserName?: string };

/** A balance change on an organisation's account or one of its cards. */
export type OrganisationBalanceChange = {
  userBusinessType?: EnumValue;
  money?: Amount;
  businessOrderNo?: string;
  businessDetailVO?: TransactionDetail | null;
};

/** Who is viewing an organisation's account. */
export type Viewer = 'enterprise' | 'administrator';

/**
 * Builds the header of a completed transaction: the title 充值 gives the state 已充值.
 * toFuelPurchaseDetails spreads its own icon and state after this header to replace them.
 */
const createHeader = (title: string, amount?: Amount) =>
  ({ icon: 'iconSuccessGreen', state: `已${title}`, amount: `¥${withoutSign(amount)}`, caption: '金额' }) as const;

/** Shows the card number, even for a vehicle's card. */
const toCardNoRow = (detail: TransactionDetail): LabelRow => ['卡号', detail.cardNo];

/**
 * Callers pass the operator and time because the fields that hold them depend on the code and the
 * viewer. The default number row is the plain card number; an administrator viewing the account
 * gets the second row of toCardRows instead.
 */
function toAllocationRows(
  detail: TransactionDetail,
  operator?: string,
  time?: string,
  numberRow = toCardNoRow(detail),
): LabelRow[] {
  // Relies on the order of toCardRows: type first, number second, user third. The second is
  // skipped because numberRow takes its place.
  const [typeRow, , userRow] = toCardRows(detail);
  return [
    ['拨油单号', detail.distributionOrderNo],
    numberRow,
    typeRow,
    userRow,
    ['拨油状态', detail.state?.name],
    ['拨油操作人', operator],
    ['拨油时间', time],
  ];
}
/**
 * The action name goes into both labels: 回收 gives 回收操作人 and 回收时间, while code 6 on a card passes
 * 收回.
 */
const toRecallRows = ({ updateUserName, updateTime }: TransactionDetail, actionName = '回收'): LabelRow[] => [
  [`${actionName}操作人`, updateUserName],
  [`${actionName}时间`, updateTime],
];
const toCardTypeRow = ({ cardType }: TransactionDetail): LabelRow => ['油卡类型', cardType?.name];

/**
 * Price, litres and time are parameters because the callers differ: card changes add ￥ and L and
 * use createTime, while purchase details pass the platform's values unchanged and use
 * cnpcOrderTime.
 */
const toFuelPurchaseRows = (detail: FuelPurchase, price?: Amount, litres?: Amount, time?: string): LabelRow[] => [
  ['所属公司', detail.entName],
  ['所属机构', detail.organizationName],
  toCardTypeRow(detail),
  ['卡号', detail.cardNo],
  ['油卡使用人', formatCardUser(detail)],
  ['车牌号', detail.carNo],
  ['油站', detail.stationName],
  ['油品', detail.oilLabel],
  ['油品单价', price],
  ['加油升数', litres],
  ['订单金额', detail.amount],
  ['下单时间', time],
];

/** The vouchers for an allocation, and the reason if it was recalled. */
const toVouchersAndReasons = ({ proof, backReason }: TransactionDetail): Partial<RecordDetails> => ({
  proof: proof ?? null,
  notes: [Boolean(backReason) && ['收回理由:', backReason]],
});

function toAccountChangeRows(change: OrganisationBalanceChange, viewer: Viewer): RecordDetails['rows'] {
  const { userBusinessType, businessDetailVO } = change;
  const detail = businessDetailVO ?? {};
  const code = userBusinessType?.code;
  // The viewer matters only for these two codes. The company sees createUserName and
  // distributionTime, plus the recall time for code 12; an administrator sees updateUserName and
  // createTime.
  if (code === 11 || code === 12) {
    return viewer === 'administrator'
      ? toAllocationRows(detail, detail.updateUserName, detail.createTime, toCardRows(detail)[1])
      : [
          ...toAllocationRows(detail, detail.createUserName, detail.distributionTime),
          code === 12 && ['收回时间', detail.backTime],
        ];
  }
  // The amount comes from the change itself, but the operator, time and remark come from the
  // nested detail. A missing amount is passed on as it is, so that no lone ￥ sign appears.
  if (code === 10) {
    return [
      ['充值单号', change.businessOrderNo],
      ['充值金额（元）', change.money && `￥${withoutSign(change.money)}`],
      ['充值操作人', detail.createUserName],
      ['充值时间', detail.createTime],
      ['备注', detail.remark],
    ];
  }
  if (code === 7) return [toCardTypeRow(detail), ['卡号', detail.cardNo], ...toRecallRows(detail)];
  // An unknown code gives no rows, and the page still gets its header.
  return code === 4 ? [toCardTypeRow(detail), ['企业名称', detail.entName], ...toRecallRows(detail)] : [];
}

/** Describes a balance change on an organisation's own account for its detail page. */
export function toOrganisationAccountChangeDetails(
  change: OrganisationBalanceChange,
  title: string,
  viewer: Viewer,
): RecordDetails {
  const { userBusinessType, money } = change;
  const detail = change.businessDetailVO ?? {};
  // Spreading false adds nothing, so for other codes the result has no proof or notes keys at all.
  const concernsAllocation = userBusinessType?.code === 11 || userBusinessType?.code === 12;
  // For an administrator, detail.amount ranks between the allocated amount and the change's own
  // money. Without distributionMoney, an amount of 20 and money of 50 put 20 in the
  // administrator's header and 50 in the company's.
  const administratorAmount = viewer === 'administrator' ? detail.amount : undefined;
  return {
    ...createHeader(title, detail.distributionMoney || administratorAmount || money),
    rows: toAccountChangeRows(change, viewer),
    ...(concernsAllocation && toVouchersAndReasons(detail)),
  };
}

/** Describes a balance change on one of the organisation's cards for its detail page. */
export function toOrganisationCardChangeDetails(
  { userBusinessType, ...change }: OrganisationBalanceChange,
  title: string,
): RecordDetails {
  const detail = change.businessDetailVO ?? {};
  // Code 0 matches none of the branches, so a change without a type is treated like an unknown
  // one: a header and empty rows.
  const code = userBusinessType?.code ?? 0;
  if (code === 8 || code === 9) {
    const rows = toAllocationRows(detail, detail.updateUserName, detail.createTime);
    return { ...createHeader(title, detail.distributionMoney), rows, ...toVouchersAndReasons(detail) };
  }
  const { cardType, oilPrice, oilCount } = detail;
  if (code === 3 || code === 5) {
    // The check keeps a missing price empty instead of showing ￥undefined, and the litres are
    // treated the same way. A price of 7.5 becomes ￥7.5, and 40 litres become 40 L.
    const price = oilPrice && `￥${oilPrice}`;
    return {
      ...createHeader(title, detail.amount),
      rows: toFuelPurchaseRows(detail, price, oilCount && `${oilCount} L`, detail.createTime),
    };
  }
  // Only code 6 goes on from here. It shows the plate number for card type 1 and the card number
  // for card type 2; other types get neither.
  if (code !== 6) return { ...createHeader(title, change.money), rows: [] };
  return {
    ...createHeader(title, detail.amount),
    rows: [
      toCardTypeRow(detail),
      cardType?.code === 1 && ['车牌号', detail.carNo],
      cardType?.code === 2 && ['卡号', detail.cardNo],
      ['油卡使用人', formatCardUser(detail)],
      ...toRecallRows(detail, '收回'),
    ],
  };
}

/** `verificationStatus` 4 means success. */
type VerificationFields = {
  verificationStatus?: EnumValue;
  userBusinessType?: EnumValue;
  businessDetailVO?: TransactionDetail | null;
};

/** Describes a fuel purchase and the state of its payment for the detail page. */
export function toFuelPurchaseDetails(purchase: FuelPurchase & VerificationFields, title: string): RecordDetails {
  const {
    userBusinessType,
    businessDetailVO,
    oilPrice,
    oilCount,
    cnpcOrderTime,
    verificationStatus: status,
  } = purchase;
  // The vouchers are read from the nested detail, not from the purchase itself. The header is
  // overridden only when a status is present and isn't 4, so a record without a status keeps the
  // success icon.
  const showsVouchers = userBusinessType?.code === 1 || userBusinessType?.code === 2;
  return {
    ...createHeader(title, purchase.amount),
    ...(status && status.code !== 4 && { icon: 'iconWaringGray', state: status.name }),
    rows: toFuelPurchaseRows(purchase, oilPrice, oilCount, cnpcOrderTime),
    ...(showsVouchers && toVouchersAndReasons(businessDetailVO ?? {})),
  };
}

export type OrganisationAllocation = TransactionDetail & {
  businessType?: EnumValue;
  businessDetailVO?: TransactionDetail | null;
};

/** Returns the detail view of an allocation from an organisation to one of its cards. */
export function toOrganisationAllocationDetails(record: OrganisationAllocation, title: string): RecordDetails {
  // Unlike createHeader, this header uses the title without 已 and shows a dash when the amount is
  // missing.
  const { state, businessType, businessDetailVO } = record;
  const businessDetail = businessDetailVO ?? {};
  const showsVouchers = state?.code === 1 || state?.code === 2;
  // Both blocks set notes and this one is spread last, so they must exclude each other: otherwise
  // the remark would replace the recall reason.
  const showsOperator = !showsVouchers && businessType?.code === 6;
  return {
    icon: transactionIconOf(businessType, businessDetail.status),
    state: title,
    amount: record.distributionMoney ? `¥${record.distributionMoney}` : '-',
    caption: '金额',
    rows: [
      ['拨油单号', record.distributionOrderNo],
      ['卡号', record.cardNo],
      toCardTypeRow(record),
      ['油卡使用人', formatCardUser(record)],
      ['油卡状态', state?.name],
      ['油卡操作人', record.updateUserName],
      ['拨油时间', record.updateTime],
    ],
    ...(showsVouchers && toVouchersAndReasons(record)),
    ...(showsOperator && {
      footerRows: [
        ['操作时间:', businessDetail.updateTime],
        ['操作人:', businessDetail.updateUserName],
      ],
      notes: [['备注:', businessDetail.remark]],
    }),
  };
}
