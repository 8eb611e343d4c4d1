import dayjs from 'dayjs';

import type { Amount, EnumValue } from '@/app/utils';
import type { AnnexItem } from '@/business/receipt';
import type { DateRange } from '@/common';
import type { PictureName } from '@/images';

/**
 * What the money was spent on. `code` is the kind of cost, which determines the form. `costTypeId` is the exact type.
 */
export type CostType = { code?: string; name?: string; costTypeId?: string };
export type CostTypeRow = { costTypeParentCode?: string; typeName?: string; costTypeId?: string };
export const costTypeOf = ({ costTypeParentCode: code, typeName: name, costTypeId }: CostTypeRow): CostType => ({
  code,
  name,
  costTypeId,
});

/** A reported cost. Expenses are identified by `costVerifyId`, fuel and urea by `costOilId`. */
export type CostRecord = {
  costVerifyId?: string;
  costOilId?: string;
  /** One of `reviewStateCodes`. */
  applyState?: EnumValue | null;
  /** 1 = the driver gets the money back, 2 = not. In lists, this field is called `isReimburse`. */
  whetherReimburse?: EnumValue | null;
  isReimburse?: EnumValue | null;
  carNo?: string;
  carId?: string;
  driverName?: string;
  driverMobile?: string;
  driverUserId?: string;
  fleetName?: string;
  /** The kind of cost, such as "oilCost". */
  code?: string;
  costTypeId?: string;
  typeName?: string;
  costTime?: string;
  money?: Amount;
  /** The amount that the driver reported. */
  oldMoney?: Amount;
  oilCount?: Amount;
  costAddress?: string | null;
  mileage?: Amount;
  /** 1 = the tank was filled up, 2 = not. */
  isFull?: EnumValue | null;
  cardNo?: string | null;
  costDescribe?: string | null;
  annexBusinessRelationList?: AnnexItem[] | null;
  applyTime?: string;
  verifyTime?: string;
  verifyRemark?: string | null;
  updateTime?: string;
  labelValue?: string | null;
  labelValueCode?: string | null;
  labelValueId?: string | null;
  transportNo?: string | null;
  /** 1 = one waybill, otherwise a group of waybills. */
  relaType?: EnumValue | null;
  costWaybillGroupId?: string | null;
};

/** Values of `applyState`: the state of the company's review. */
export const reviewStateCodes = { pending: 1, approved: 2, refused: 3, withdrawn: 4 } as const;
type WithReviewState = Pick<CostRecord, 'applyState'>;
export const isPendingCost = ({ applyState }: WithReviewState) => applyState?.code === reviewStateCodes.pending;
export const isApprovedCost = ({ applyState }: WithReviewState) => applyState?.code === reviewStateCodes.approved;
export const isRefusedCost = ({ applyState }: WithReviewState) => applyState?.code === reviewStateCodes.refused;
export const isWithdrawnCost = ({ applyState }: WithReviewState) => applyState?.code === reviewStateCodes.withdrawn;

export const isFuelOrUreaCost = (kind?: string) => kind === 'oilCost' || kind === 'ureaCost';

type ReviewState = { name: string; icon: PictureName; color: string; tagType: string };
const reviewStates: Record<number, ReviewState | undefined> = {
  [reviewStateCodes.pending]: { name: '审核中', icon: 'iconWaitYellow', color: '#EF9730', tagType: 'orange' },
  [reviewStateCodes.approved]: { name: '已通过', icon: 'iconSuccessGreen', color: '#2CBD26', tagType: 'success' },
  [reviewStateCodes.refused]: { name: '已拒绝', icon: 'iconRefuseRed', color: '#FF4026', tagType: 'denger' },
  [reviewStateCodes.withdrawn]: { name: '已撤销', icon: 'iconRefundGray', color: '#CDCCC9', tagType: 'default' },
};
export const reviewStateOf = ({ applyState }: CostRecord) =>
  reviewStates[applyState?.code ?? reviewStateCodes.withdrawn] ?? reviewStates[reviewStateCodes.withdrawn]!;
export const reviewStateOptions = Object.entries(reviewStates).map(([code, state]) => ({
  name: state?.name ?? '',
  val: Number(code),
}));

/** Formats an amount or a count. Missing values and zeros are shown as a dash. */
export const formatNumberOrDash = (value?: string | number | null) => (Number(value ?? 0) === 0 ? '-' : String(value));

const dateFormat = 'YYYY-MM-DD';
/** Returns the range of the last `count` days, including today. */
export const getLastDaysRange = (count: number): DateRange => ({
  startTime: dayjs()
    .subtract(count - 1, 'day')
    .format(dateFormat),
  endTime: dayjs().format(dateFormat),
});
/** Fills in the missing dates of a range. Without a start date, the range is a single day. */
export function completeRange({ startTime, endTime }: DateRange): DateRange {
  if (!startTime && !endTime) return getLastDaysRange(1);
  return { startTime: startTime || endTime, endTime: endTime || dayjs().format(dateFormat) };
}

/** Filter options: whether the driver has been reimbursed. */
export const reimbursementOptions = [
  { name: '是', val: 1 },
  { name: '否', val: 2 },
];
