import type { RouteName } from '@/app/navigation';

/** Some lists send a code bare, others in a record with its name. */
export type Code = number | { code?: number; name?: string } | null;

export const codeOf = (value?: Code) => (typeof value === 'object' ? value?.code : value);

type State = { name: string; tag: string };

/** Where a waybill stands; `tag` is the look of its label. */
export const waybillStates: Record<number, State | undefined> = {
  0: { name: '待接单', tag: 'yellow' },
  1: { name: '待装货', tag: 'orange' },
  2: { name: '运输中', tag: 'blue' },
  3: { name: '已送达', tag: 'green' },
  4: { name: '已完成', tag: 'success' },
  5: { name: '已作废', tag: 'default' },
};

export type WaybillMark = { name: string; colors: readonly [string, string] };

export const waybillTypes: Record<number, WaybillMark | undefined> = {
  1: { name: '普通运单', colors: ['#517AFD', '#61A6FE'] },
  2: { name: '短驳运单', colors: ['#FA642A', '#FC891F'] },
  3: { name: '货源运单', colors: ['#FFA800', '#FFC207'] },
  4: { name: '公铁联运', colors: ['#39BEA4', '#71E3A6'] },
};

/** How far the review of a waybill's receipts is. */
export const receiptStates: Record<number, string | undefined> = { 1: '待上传', 2: '待审核', 3: '已拒绝', 4: '已通过' };

type OwedReport = { name: string; screen: RouteName & ('ReceiptUpload' | 'ReceiptBoxUpload') };

/** What a driver has to report next, by `loadingStatus`. */
export const owedReports: Record<number, OwedReport | undefined> = {
  1: { name: '装货报备', screen: 'ReceiptUpload' },
  2: { name: '卸货报备', screen: 'ReceiptUpload' },
  5: { name: '提箱报备', screen: 'ReceiptBoxUpload' },
  6: { name: '接箱报备', screen: 'ReceiptBoxUpload' },
  7: { name: '回箱报备', screen: 'ReceiptBoxUpload' },
};

/** The report that is due for a waybill; rows may come without it, and then their state says which one it is. */
export const dueReport = ({ loadingStatus = 0, status }: { loadingStatus?: number; status?: Code }) =>
  owedReports[loadingStatus] ? loadingStatus : codeOf(status) === 2 ? 2 : 1;
