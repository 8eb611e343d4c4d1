import type { RouteName } from '@/app/navigation';

import { type Code, codeOf } from '../data/codeOf';
import type { PointKind } from '../receipt/records';

export type WaybillMark = { name: string; colors: readonly [string, string] };

export type NextStep = '装货报备' | '卸货报备' | '审核回单' | '查看回单';

/**
 * Where a waybill stands; `tag` is the look of its label in lists, `colors` that of its badge. `next` is the next step of
 * those who manage it: a voided one is done with.
 */
export const waybillStates: Record<number, (WaybillMark & { tag: string; next?: NextStep }) | undefined> = {
  0: { name: '待接单', tag: 'yellow', colors: ['#FFA800', '#FFC207'], next: '装货报备' },
  1: { name: '待装货', tag: 'orange', colors: ['#FA642A', '#FC891F'], next: '装货报备' },
  2: { name: '运输中', tag: 'blue', colors: ['#517AFD', '#61A6FE'], next: '卸货报备' },
  3: { name: '已送达', tag: 'green', colors: ['#39BEA4', '#71E3A6'], next: '审核回单' },
  4: { name: '已完成', tag: 'success', colors: ['#2CBD26', '#7EE35E'], next: '查看回单' },
  5: { name: '已作废', tag: 'default', colors: ['#B1C0D3', '#CFDAE7'] },
};

export const waybillTypes: Record<number, WaybillMark | undefined> = {
  1: { name: '普通运单', colors: ['#517AFD', '#61A6FE'] },
  2: { name: '短驳运单', colors: ['#FA642A', '#FC891F'] },
  3: { name: '货源运单', colors: ['#FFA800', '#FFC207'] },
  4: { name: '公铁联运', colors: ['#39BEA4', '#71E3A6'] },
};

/** How far the review of a waybill's receipts is, as filters offer it. */
export const receiptStates = ['待上传', '待审核', '已拒绝', '已通过'].map((name, index) => ({ name, val: index + 1 }));

type OwedReport = {
  name: string;
  screen: RouteName & ('ReceiptUpload' | 'ReceiptBoxUpload');
  /** The kind of its `ReceiptRecord`. */
  type: PointKind;
  /** What its cards are called when they are corrected. */
  note: string;
  mileage?: string;
  /** By the type of the waybill: under which name the platform keeps what has to be uploaded. */
  configCodes?: Record<number, string | undefined>;
};
const departure = { 1: 'waybillDepartReport', 2: 'shortBargeDepartReport' };
const arrival = { 1: 'waybillArriveReport', 2: 'shortBargeArriveReport' };

/** What a driver has to report next, by `loadingStatus`. */
export const owedReports: Record<number, OwedReport | undefined> = {
  1: {
    name: '装货报备',
    screen: 'ReceiptUpload',
    type: 1,
    note: '发货单',
    mileage: '发车里程',
    configCodes: departure,
  },
  2: { name: '卸货报备', screen: 'ReceiptUpload', type: 2, note: '收货单', mileage: '到达里程', configCodes: arrival },
  5: { name: '提箱报备', screen: 'ReceiptBoxUpload', type: 3, note: '提箱地' },
  6: { name: '接箱报备', screen: 'ReceiptBoxUpload', type: 4, note: '接箱地' },
  7: { name: '回箱报备', screen: 'ReceiptBoxUpload', type: 5, note: '回箱地' },
};
export const reportOfType = (type: number) => Object.values(owedReports).find((report) => report?.type === type);

/** The `loadingStatus` of a waybill, which says what is due; rows may come without it, and then their state tells. */
export const loadingStatusOf = ({ loadingStatus = 0, status }: { loadingStatus?: number; status?: Code }) =>
  owedReports[loadingStatus] ? loadingStatus : codeOf(status) === 2 ? 2 : 1;
