/*
 * Converts two kinds of allocation record, one for the account at the oil company and one for the
 * platform's own stations, into the same view structure. Both converters take the title from the
 * caller and use it as the state text. Codes in the record decide the icon and which optional
 * parts appear. The row builders for operations and own allocations are exported, so other views
 * can show the same rows.
 */
import type { LabelRow } from '@/common';
import { type Coded, type RebateCycle, type RecordView, userOf, yuan } from '@/common/oil';
import type { PictureName } from '@/images';

/** A rebate that is not settled yet looks different from a settled one. */
const isRebate = (type?: Coded) => type?.code === 6 || type?.code === 7;
/**
 * Status 1 means not settled. A rebate with any other status, or none, gets iconFanGreen; a type
 * other than 6 or 7 gets iconSuccessGreen whatever its status.
 */
export const rebateIcon = (type?: Coded, status?: Coded): PictureName => {
  if (!isRebate(type)) return 'iconSuccessGreen';
  return status?.code === 1 ? 'iconSucceedGray' : 'iconFanGreen'; // sic
};

/** When an operation on an account was done, and by whom. */
export const operationRows = (done: { updateTime?: string; updateUserName?: string } = {}): LabelRow[] => [
  ['操作时间:', done.updateTime],
  ['操作人:', done.updateUserName],
];

type PetroField =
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
/**
 * Every field is optional, so each use must cope with undefined. The amount can be a number or a
 * string and is converted to text for display.
 */
export type PetroAllocation = Partial<Record<PetroField, string>> & {
  distributionMoney?: number | string;
  cardType?: Coded;
  state?: Coded;
  businessType?: Coded;
  businessDetailVO?: { status?: Coded; updateTime?: string; updateUserName?: string; remark?: string };
};

/** An allocation of the account at the oil company. */
export function petroAllocationView(record: PetroAllocation, title: string): RecordView {
  const { cardType, businessType, businessDetailVO: vo, state } = record;
  // A record with state 1 or 2 is an allocation even if its business type is 6, so it shows a
  // proof and never the operation rows. With type 6 and no such state, it shows the operation rows
  // and a remark but no proof.
  const isAllocation = state?.code === 1 || state?.code === 2;
  const isOperation = !isAllocation && businessType?.code === 6;
  return {
    icon: rebateIcon(businessType, vo?.status),
    state: title,
    amount: String(record.distributionMoney ?? '-'),
    caption: '金额',
    rows: [
      ['拨油单号', record.distributionOrderNo],
      ['油卡类型', cardType?.name],
      cardType?.code === 1 && ['车牌号', record.carNo],
      cardType?.code === 2 && ['卡号', record.cardNo],
      ['油卡使用人', userOf(record)],
      ['拨油操作人', record.distributionUserName],
      ['拨油用途', record.purposeName],
      ['拨油时间', record.distributionTime],
      ['路线标识', record.roadMarkName],
      ['收回操作人', record.backUserName],
      ['收回时间', record.backTime],
      ['拨油备注', record.remark],
    ],
    closing: isOperation ? operationRows(vo) : undefined,
    proof: isAllocation ? (record.proof ?? null) : undefined,
    reasons: [
      isAllocation && Boolean(record.backReason) && ['收回理由:', record.backReason],
      isOperation && ['备注:', vo?.remark],
    ],
  };
}

type OwnField =
  | 'oilPumpNo'
  | 'carNo'
  | 'carownerCustName'
  | 'carownerPhone'
  | 'pumpWayName'
  | 'createTime'
  | 'picUrl'
  | 'rejectReason'
  | 'backReason';
type OwnAmount = 'oilPumpAmountNomal' | 'oilPumpAmountYouhui' | 'oilAmountPer' | 'oilPumpAmount'; // sic
/**
 * Amounts can be null as well as missing, which is why the view uses ?? before it puts one into a
 * text.
 */
export type OwnAllocation = Partial<Record<OwnField, string>> &
  Partial<Record<OwnAmount, number | string | null>> & {
    status?: Coded;
    businessType?: Coded;
    businessDetailVO?: { detailVOList?: RebateCycle[] };
  };

/**
 * Other codes, and a record without a status, which is looked up as 0, get iconSuccessGreen.
 */
const ownIcons: Record<number, PictureName | undefined> = {
  1: 'iconOilSuccessOrange',
  3: 'iconOilSuccessRed',
  5: 'iconOilSuccessGray',
};

/** The rows that an allocation for the platform's own stations has wherever it is shown. */
export const ownAllocationRows = (no: string | undefined, record: OwnAllocation, price?: string): LabelRow[] => [
  ['拨油单号', no],
  ['车牌号', record.carNo],
  ['拨油司机', record.carownerCustName],
  ['司机号码', record.carownerPhone],
  ['基础金额', yuan(record.oilPumpAmountNomal)],
  ['优惠金额', yuan(record.oilPumpAmountYouhui)],
  ['油价', price],
  ['拨油额度', yuan(record.oilPumpAmount)],
  ['拨油用途', record.pumpWayName],
  ['拨油时间', record.createTime],
];

/**
 * The proof is null if there is no picture, and never undefined as it can be in the other view. A
 * reason appears only if it has text, so an empty string hides it together with its label.
 */
export function ownAllocationView(record: OwnAllocation, title: string): RecordView {
  const { status, businessType, businessDetailVO, oilAmountPer } = record;
  // A price of 7.5 becomes "¥7.5/L". A missing price or the number 0 gives undefined, so no unit
  // is shown without a value.
  const price = oilAmountPer ? `¥${oilAmountPer}/L` : undefined;
  return {
    icon: ownIcons[status?.code ?? 0] ?? 'iconSuccessGreen',
    state: title,
    amount: `¥${record.oilPumpAmount ?? ''}`,
    caption: '金额',
    // Nobody can write a remark when he allocates.
    rows: [...ownAllocationRows(record.oilPumpNo, record, price), ['拨油备注']],
    cycles: businessType?.code === 6 ? businessDetailVO?.detailVOList : undefined,
    proof: record.picUrl ?? null,
    reasons: [
      Boolean(record.rejectReason) && ['取消理由:', record.rejectReason],
      Boolean(record.backReason) && ['退回理由:', record.backReason],
    ],
  };
}
