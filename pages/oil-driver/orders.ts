import { api } from '@/app/api';
import { goTo, showMessageBox } from '@/app/navigation';
import type { Amount } from '@/app/utils';
import type { PictureName } from '@/images';

/** An allocation of money from a company to the driver's fuel card. */
export type AllocationOrder = {
  id: string;
  legalName?: string;
  allianceName?: string;
  carNo?: string;
  /** See `allocationStates`. */
  status?: { value?: number; name?: string };
  oilPumpAmount?: Amount;
  oilPumpNo?: string;
  createTime?: string;
  updateTime?: string;
  rejectReason?: string;
};

/** A card top-up that the driver orders, paid with money and points. */
export type TopUpOrder = {
  orderNo: string;
  productName?: string;
  oilAccountNo?: string;
  /** One of `topUpStateCodes`. */
  status?: number;
  amount?: Amount;
  integral?: Amount;
  payChannel?: number;
  orderTime?: string;
  payTime?: string;
  allianceMemId?: string;
};

type OrderState = { icon: PictureName; text: string; color?: string };

const gold = 'rgba(186,145,74,1)';
const green = '#1ABD13';
const grey = '#999796';

export const allocationStates: Record<number, OrderState | undefined> = {
  1: { icon: 'iconPayWhite', text: '待拨油', color: green },
  2: { icon: 'orderRight', text: '已拨油', color: grey },
  3: { icon: 'iconRefuse', text: '已拒绝', color: grey },
  4: { icon: 'iconBackOff', text: '已回退', color: grey },
};
/** Values of the `status` of a top-up. */
export const topUpStateCodes = { unpaid: 0, paid: 4, cancelled: 5 } as const;
export const topUpStates: Record<number, OrderState | undefined> = {
  [topUpStateCodes.unpaid]: { icon: 'iconPayWhite', text: '待支付', color: gold },
  [topUpStateCodes.paid]: { icon: 'orderRight', text: '已支付', color: green },
  [topUpStateCodes.cancelled]: { icon: 'orderCancel', text: '已取消', color: grey },
};

export const isUnpaid = ({ status }: TopUpOrder) => status === topUpStateCodes.unpaid;
export const isPaid = ({ status }: TopUpOrder) => status === topUpStateCodes.paid;
/** Orders with one of these two payment channels are paid outside the app. */
export const isPayableInApp = (order: TopUpOrder) => isUnpaid(order) && ![6, 11].includes(order.payChannel ?? 0);
export const fullAmountOf = ({ amount, integral }: TopUpOrder) =>
  (Number(amount ?? 0) + Number(integral ?? 0) || 0).toFixed(2);

export const openPayment = (order: TopUpOrder) =>
  goTo('PayOrder', {
    data: { ...order, goodsName: order.productName, amountNeed: fullAmountOf(order) },
    routerFrom: 'oilCard',
    allianceMemId: order.allianceMemId,
  });

export const showMessage = (text?: string) => showMessageBox({ title: '提示', text, okText: '确定', isClickBg: false });

/** Asks the user for confirmation, then cancels an unpaid order. */
export function confirmCancel({ orderNo }: TopUpOrder, onCancelled: () => unknown) {
  async function cancel() {
    const reply = await api.order.closeOrderApp({ orderNo });
    if (reply.success) onCancelled();
    else if (reply.msg) showMessage(reply.msg);
  }
  showMessageBox({ title: '提示', text: '确认要取消订单吗?', okText: '确定', cancelText: '取消', okFn: cancel });
}
