import type { Amount } from '@/app/utils';

/** The merchant that the user works for. Both fields are empty if none is selected. */
export type SelectedMerchant = { allianId: string; allianName: string };

/** An option in one of the filters above the orders. */
export type OrderOption = { id: string | number; text: string };

export const orderStateOptions: readonly OrderOption[] = [
  '全部订单',
  '待支付',
  '待自提',
  '待收货',
  '待评价',
  '已完成',
  '订单取消',
  '售后完毕',
  '交易关闭',
].map((text, index) => ({ id: index - 1, text }));

export const allPickUpPointsOption: OrderOption = { id: '', text: '全部自提点' };
const truncate = (text: string, maxLength: number, suffix = '') =>
  text.length > maxLength ? text.slice(0, maxLength) + suffix : text;
export const toPickUpPointOption = ({ id, selfAddressName }: { id: string; selfAddressName: string }): OrderOption => ({
  id,
  text: truncate(selfAddressName, 20, '...'),
});
export const merchantLabelOf = ({ allianName }: SelectedMerchant) => truncate(allianName, 6) || '请选择商户';
export const truncateTabText = (text: string) => truncate(text, 8);

type OrderItem = {
  productPicId?: string;
  productName?: string;
  skuName?: string;
  skuSpecNames?: string;
  productPrice?: Amount;
  num?: number;
};
export type AllianceOrder = {
  businessNo: string;
  verificationCode?: string;
  /** See `orderStateOptions`. */
  status: number;
  /** 1 = refund only, 2 = refund after the goods are returned, 0 or missing = no refund. */
  refundType?: number | null;
  /** See `refundLabels`. */
  refundStatus?: number | null;
  selfAddressDetail?: string;
  goods?: OrderItem[] | null;
  amount?: Amount;
  consignee?: string | null;
  mobile?: string | null;
} & Partial<Record<'orderTime' | 'submitRefundTime' | 'cancelTime' | 'auditTime' | 'selfTime', string | null>>;

const refundLabels: Record<number, string[] | undefined> = {
  1: ['', '退款中', '拒绝退款', '', '已退款', '退款处理中', '取消退款'],
  2: ['', '退款退货中', '拒绝退款退货', '退款退货中', '交易关闭', '退款退货中', '取消退款退货'],
};
export const refundLabelOf = ({ refundType, refundStatus }: AllianceOrder) =>
  refundLabels[refundType ?? 0]?.[refundStatus ?? 0] ?? '';
export const isOpenRefundLabel = (label: string) => label === '退款退货中' || label === '退款中';

type OrderAction = '录入核销' | '审核' | '确认退款退货';

/** Returns what the merchant can do with an order now, if anything. */
export function actionOf(order: AllianceOrder): OrderAction | undefined {
  const { status, refundType, refundStatus } = order;
  const label = refundLabelOf(order);
  const refundAllowsPickUp = (!refundType && !refundStatus) || label === '拒绝退款' || label === '取消退款';
  if (status === 1 && refundAllowsPickUp) return '录入核销';
  if ((refundType === 1 || refundType === 2) && refundStatus === 1) return '审核';
  if (refundType === 2 && refundStatus === 3) return '确认退款退货';
}

/** Returns the lines that say who collects an order, and when it reached its current state. */
export function detailLinesOf(order: AllianceOrder) {
  const { status, consignee, mobile, orderTime, submitRefundTime, cancelTime, auditTime, selfTime } = order;
  const label = refundLabelOf(order);
  const showsAuditTime = status === 7 || ['交易关闭', '拒绝退款', '拒绝退款退货'].includes(label);
  const lines: [title: string, value: string | null | undefined, isShown: boolean][] = [
    ['用户信息', `${consignee} ${mobile}`, !!consignee && !!mobile],
    ['提交订单时间', orderTime, status === 0 || (status === 1 && !label)],
    ['提交申请时间', submitRefundTime, isOpenRefundLabel(label)],
    ['取消时间', cancelTime, status === 5],
    ['审核时间', auditTime, showsAuditTime],
    ['核销时间', selfTime, status === 4 && !label],
  ];
  return lines.filter(([, value, isShown]) => value && isShown).map(([title, value]) => `${title}: ${value}`);
}
