import type { RouteName } from '@/app/navigation';
import { type Code, codeOf } from '@/common/data/codeOf';

/** Values of `waybillType`: how the cargo came to the company, and how it travels. */
export const typeCodes = { ordinary: 1, shortBarge: 2, sourceByRoad: 3, sourceByRail: 4 } as const;
/** Values of `status`: the state of a waybill. */
export const stateCodes = {
  toAccept: 0,
  toLoad: 1,
  onTheWay: 2,
  delivered: 3,
  finished: 4,
  voided: 5,
  settled: 6,
} as const;
/** Values of `loadingStatus`: which report is due. */
export const dueCodes = { loading: 1, unloading: 2, boxPickUp: 5, boxTakeOver: 6, boxReturn: 7 } as const;
/** Values of `receiptState`: the review status of the receipts. */
export const reviewCodes = { toUpload: 1, toReview: 2, refused: 3, approved: 4 } as const;

type Typed = { waybillType?: number };
export const isShortBarge = ({ waybillType }: Typed) => waybillType === typeCodes.shortBarge;
export const isByRail = ({ waybillType }: Typed) => waybillType === typeCodes.sourceByRail;
export const isFromSource = (waybill: Typed) => waybill.waybillType === typeCodes.sourceByRoad || isByRail(waybill);
export const isRefused = ({ receiptState }: { receiptState?: Code }) => codeOf(receiptState) === reviewCodes.refused;
/** Whether trailers are coupled and dropped on the way. False if the record has no mode. */
export const isHooked = ({ orderMode }: { orderMode?: number }) => orderMode === 2;

export type WaybillMark = { name: string; colors: readonly [string, string] };

export type NextStep = '装货报备' | '卸货报备' | '审核回单' | '查看回单';

/**
 * The states of a waybill. `tag` is the style of the label in lists, and `colors` contains the colours of the badge.
 * `next` is the next step for users who manage the waybill.
 */
export const waybillStates: Record<number, (WaybillMark & { tag: string; next?: NextStep }) | undefined> = {
  [stateCodes.toAccept]: { name: '待接单', tag: 'yellow', colors: ['#FFA800', '#FFC207'], next: '装货报备' },
  [stateCodes.toLoad]: { name: '待装货', tag: 'orange', colors: ['#FA642A', '#FC891F'], next: '装货报备' },
  [stateCodes.onTheWay]: { name: '运输中', tag: 'blue', colors: ['#517AFD', '#61A6FE'], next: '卸货报备' },
  [stateCodes.delivered]: { name: '已送达', tag: 'green', colors: ['#39BEA4', '#71E3A6'], next: '审核回单' },
  [stateCodes.finished]: { name: '已完成', tag: 'success', colors: ['#2CBD26', '#7EE35E'], next: '查看回单' },
  [stateCodes.voided]: { name: '已作废', tag: 'default', colors: ['#B1C0D3', '#CFDAE7'] },
  // Settled waybills have no entry, because their cards show the settled amounts instead of a label.
};

export const waybillTypes: Record<number, WaybillMark | undefined> = {
  [typeCodes.ordinary]: { name: '普通运单', colors: ['#517AFD', '#61A6FE'] },
  [typeCodes.shortBarge]: { name: '短驳运单', colors: ['#FA642A', '#FC891F'] },
  [typeCodes.sourceByRoad]: { name: '货源运单', colors: ['#FFA800', '#FFC207'] },
  [typeCodes.sourceByRail]: { name: '公铁联运', colors: ['#39BEA4', '#71E3A6'] },
};

/** `reviewCodes` as the options of a filter. */
export const receiptStates = ['待上传', '待审核', '已拒绝', '已通过'].map((name, index) => ({ name, val: index + 1 }));

/**
 * Where a report is made: 1 = a loading place, 2 = an unloading place, 3, 4 and 5 = the places where a container is
 * picked up (提箱), taken over (接箱) and returned (回箱).
 */
export type PointKind = 1 | 2 | 3 | 4 | 5;

type OwedReport = {
  name: string;
  screen: RouteName & ('ReceiptUpload' | 'ReceiptBoxUpload');
  /** The `type` of the `ReceiptRecord` for this report. */
  type: PointKind;
  /**
   * The name of this report in error messages, such as 发货单 in 发货单第1单票据必传. Only used when the user corrects a report
   * that was already sent.
   */
  note: string;
  mileage?: string;
  /** The `configCode` of the items that the platform asks for in this report, keyed by `waybillType`. */
  configCodes?: Record<number, string | undefined>;
};
const departure = { [typeCodes.ordinary]: 'waybillDepartReport', [typeCodes.shortBarge]: 'shortBargeDepartReport' };
const arrival = { [typeCodes.ordinary]: 'waybillArriveReport', [typeCodes.shortBarge]: 'shortBargeArriveReport' };

/** The report that a driver has to make next, keyed by `loadingStatus`. */
export const owedReports: Record<number, OwedReport | undefined> = {
  [dueCodes.loading]: {
    name: '装货报备',
    screen: 'ReceiptUpload',
    type: 1,
    note: '发货单',
    mileage: '发车里程',
    configCodes: departure,
  },
  [dueCodes.unloading]: {
    name: '卸货报备',
    screen: 'ReceiptUpload',
    type: 2,
    note: '收货单',
    mileage: '到达里程',
    configCodes: arrival,
  },
  [dueCodes.boxPickUp]: { name: '提箱报备', screen: 'ReceiptBoxUpload', type: 3, note: '提箱地' },
  [dueCodes.boxTakeOver]: { name: '接箱报备', screen: 'ReceiptBoxUpload', type: 4, note: '接箱地' },
  [dueCodes.boxReturn]: { name: '回箱报备', screen: 'ReceiptBoxUpload', type: 5, note: '回箱地' },
};
export const reportOfType = (type: number) => Object.values(owedReports).find((report) => report?.type === type);

/**
 * Returns the `loadingStatus` of a waybill, which says which report is due. If a list omits this field, it is derived
 * from `status`.
 */
export function loadingStatusOf({ loadingStatus = 0, status }: { loadingStatus?: number; status?: Code }) {
  if (owedReports[loadingStatus]) return loadingStatus;
  return codeOf(status) === stateCodes.onTheWay ? dueCodes.unloading : dueCodes.loading;
}
