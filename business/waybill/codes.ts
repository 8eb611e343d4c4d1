import type { RouteName } from '@/app/navigation';
import { type CodeField, codeOf } from '@/app/utils';

import type { AddressKind } from '../freight/addresses';

/** Values of `waybillType`: how the cargo came to the company, and how it travels. */
export const waybillTypeCodes = { ordinary: 1, shortHaul: 2, sourceByRoad: 3, sourceByRoadAndRail: 4 } as const;
/** Values of `status`: the state of a waybill. */
export const waybillStateCodes = {
  awaitingAcceptance: 0,
  awaitingLoading: 1,
  inTransit: 2,
  delivered: 3,
  finished: 4,
  voided: 5,
  settled: 6,
} as const;
/** Values of `loadingStatus`: which report is due. */
export const dueReportCodes = { loading: 1, unloading: 2, boxPickUp: 5, boxTakeOver: 6, boxReturn: 7 } as const;
/** Values of `receiptState`: the review status of the receipts. */
export const receiptReviewCodes = { awaitingUpload: 1, awaitingReview: 2, refused: 3, approved: 4 } as const;

type WithWaybillType = { waybillType?: number };
export const isShortHaulWaybill = ({ waybillType }: WithWaybillType) => waybillType === waybillTypeCodes.shortHaul;
export const isByRoadAndRail = ({ waybillType }: WithWaybillType) =>
  waybillType === waybillTypeCodes.sourceByRoadAndRail;
export const isFromSource = (waybill: WithWaybillType) =>
  waybill.waybillType === waybillTypeCodes.sourceByRoad || isByRoadAndRail(waybill);
export const hasRefusedReceipts = ({ receiptState }: { receiptState?: CodeField }) =>
  codeOf(receiptState) === receiptReviewCodes.refused;
/** Whether trailers are coupled and dropped on the way. False if the record has no mode. */
export const isDropAndHook = ({ orderMode }: { orderMode?: number }) => orderMode === 2;

export type WaybillBadge = { name: string; colors: readonly [string, string] };

export type NextStep = '装货报备' | '卸货报备' | '审核回单' | '查看回单';

/**
 * The states of a waybill. `tagType` is the style of the label in lists, and `colors` contains the colours of the
 * badge. `nextStep` is the next step for users who manage the waybill.
 */
export const waybillStates: Record<number, (WaybillBadge & { tagType: string; nextStep?: NextStep }) | undefined> = {
  [waybillStateCodes.awaitingAcceptance]: {
    name: '待接单',
    tagType: 'yellow',
    colors: ['#FFA800', '#FFC207'],
    nextStep: '装货报备',
  },
  [waybillStateCodes.awaitingLoading]: {
    name: '待装货',
    tagType: 'orange',
    colors: ['#FA642A', '#FC891F'],
    nextStep: '装货报备',
  },
  [waybillStateCodes.inTransit]: {
    name: '运输中',
    tagType: 'blue',
    colors: ['#517AFD', '#61A6FE'],
    nextStep: '卸货报备',
  },
  [waybillStateCodes.delivered]: {
    name: '已送达',
    tagType: 'green',
    colors: ['#39BEA4', '#71E3A6'],
    nextStep: '审核回单',
  },
  [waybillStateCodes.finished]: {
    name: '已完成',
    tagType: 'success',
    colors: ['#2CBD26', '#7EE35E'],
    nextStep: '查看回单',
  },
  [waybillStateCodes.voided]: { name: '已作废', tagType: 'default', colors: ['#B1C0D3', '#CFDAE7'] },
  // Settled waybills have no entry, because their cards show the settled amounts instead of a label.
};

export const waybillTypeBadges: Record<number, WaybillBadge | undefined> = {
  [waybillTypeCodes.ordinary]: { name: '普通运单', colors: ['#517AFD', '#61A6FE'] },
  [waybillTypeCodes.shortHaul]: { name: '短驳运单', colors: ['#FA642A', '#FC891F'] },
  [waybillTypeCodes.sourceByRoad]: { name: '货源运单', colors: ['#FFA800', '#FFC207'] },
  [waybillTypeCodes.sourceByRoadAndRail]: { name: '公铁联运', colors: ['#39BEA4', '#71E3A6'] },
};

/** `receiptReviewCodes` as the options of a filter. */
export const receiptStateOptions = ['待上传', '待审核', '已拒绝', '已通过'].map((name, index) => ({
  name,
  val: index + 1,
}));

/**
 * Where a report is made: at a loading or unloading place, or where a container is picked up (3 = 提箱), taken over
 * (4 = 接箱) or returned (5 = 回箱).
 */
export type PlaceTypeCode = AddressKind | 3 | 4 | 5;

type ReportKind = {
  name: string;
  screen: RouteName & ('ReceiptUpload' | 'ReceiptBoxUpload');
  /** The `type` of the `ReceiptRecord` for this report. */
  type: PlaceTypeCode;
  /**
   * The name of this report in error messages, such as 发货单 in 发货单第1单票据必传. Only used when the user corrects a report
   * that was already sent.
   */
  documentName: string;
  mileageLabel?: string;
  /** The `configCode` of the items that the platform asks for in this report, keyed by `waybillType`. */
  configCodes?: Record<number, string | undefined>;
};
const departureConfigCodes = {
  [waybillTypeCodes.ordinary]: 'waybillDepartReport',
  [waybillTypeCodes.shortHaul]: 'shortBargeDepartReport',
};
const arrivalConfigCodes = {
  [waybillTypeCodes.ordinary]: 'waybillArriveReport',
  [waybillTypeCodes.shortHaul]: 'shortBargeArriveReport',
};

/** The report that a driver has to make next, keyed by `loadingStatus`. */
export const reportKindsByLoadingStatus: Record<number, ReportKind | undefined> = {
  [dueReportCodes.loading]: {
    name: '装货报备',
    screen: 'ReceiptUpload',
    type: 1,
    documentName: '发货单',
    mileageLabel: '发车里程',
    configCodes: departureConfigCodes,
  },
  [dueReportCodes.unloading]: {
    name: '卸货报备',
    screen: 'ReceiptUpload',
    type: 2,
    documentName: '收货单',
    mileageLabel: '到达里程',
    configCodes: arrivalConfigCodes,
  },
  [dueReportCodes.boxPickUp]: { name: '提箱报备', screen: 'ReceiptBoxUpload', type: 3, documentName: '提箱地' },
  [dueReportCodes.boxTakeOver]: { name: '接箱报备', screen: 'ReceiptBoxUpload', type: 4, documentName: '接箱地' },
  [dueReportCodes.boxReturn]: { name: '回箱报备', screen: 'ReceiptBoxUpload', type: 5, documentName: '回箱地' },
};
export const reportKindOfType = (type: number) =>
  Object.values(reportKindsByLoadingStatus).find((report) => report?.type === type);

/**
 * Returns the `loadingStatus` of a waybill, which says which report is due. If a list omits this field, it is derived
 * from `status`.
 */
export function loadingStatusOf({ loadingStatus = 0, status }: { loadingStatus?: number; status?: CodeField }) {
  if (reportKindsByLoadingStatus[loadingStatus]) return loadingStatus;
  return codeOf(status) === waybillStateCodes.inTransit ? dueReportCodes.unloading : dueReportCodes.loading;
}
