import { api } from '@/app/api';
import { goTo, messageBox, sendEvent, tip } from '@/app/navigation';
import { noteChange, requireData, type ServerReply } from '@/app/request';
import { mayHaveSucceeded, withProgress } from '@/common';

import type { SaleOrder } from './sales';

/** The lists of orders, inquiries and take-outs load anew. */
export const ordersChanged = () => sendEvent('refrashTaskTiyouList');

type Ready = { jumpData?: { sign: string } | null; jumpUrl?: string };
/** To whom the money of an order has to be transferred. */
export type TransferInfo = Partial<
  Record<'businessOrderNo' | 'payeeName' | 'payeeAccount' | 'payeeBank' | 'remark' | 'expireTime', string>
> & { amount?: number | string };

const askContract = (text?: string) =>
  messageBox({
    title: '提示',
    text,
    okText: '去签署合同',
    okFn: () => goTo('WholesaleContractList'),
    isClickBg: false,
  });

/** The order may be paid or cancelled by now. */
const refused = (reply: ServerReply) => () => {
  tip(reply.msg);
  if (!mayHaveSucceeded(reply)) noteChange();
};

/** Asks the platform for the payment of an order; gives what is to be done next. */
async function start({ id, saleNo }: SaleOrder) {
  // The platform wants an address to return to, which a payment by transfer never uses.
  const ready = await requireData(api.wholesale.toPay<Ready>({ id, jumpBackUrl: 'test' }));
  if (!ready.success) return refused(ready);
  const { jumpData, jumpUrl } = ready.data;
  if (!jumpData) return () => askContract(jumpUrl);

  const channelCode = 'BOCM_SCAN_PAY';
  const payment = await requireData(
    api.wholesale.atOncePay<{ tradeTransactionNo: string }>({ sign: jumpData.sign, channelCode }),
  );
  if (!payment.success) return refused(payment);
  const { tradeTransactionNo } = payment.data;
  const transfer = await requireData(api.wholesale.queryScanPayInfoByBusinessOrderNo<TransferInfo>(saleNo));
  if (!transfer.success) return () => tip(transfer.msg);
  return () => goTo('WholesaleBuyPayInfo', { resultData: transfer.data, tradeTransactionNo, id });
}

/** Leads to the transfer that pays an order, or to the contract that has to be signed before. */
export async function pay(order: SaleOrder) {
  const next = await withProgress('loading', () => start(order));
  next();
}

/** Asks whether something is to be cancelled, and cancels it once. */
export const askCancel = (cancel: () => Promise<{ success: boolean; msg: string }>) =>
  messageBox({
    title: '提示',
    text: '确定取消？',
    okText: '确定',
    cancelText: '取消',
    isClickBg: false,
    async okFn() {
      const { success, msg } = await cancel();
      tip(success ? '取消成功' : msg);
      // Without a reply it may have been cancelled all the same: the lists ask.
      ordersChanged();
    },
  });
export const cancelOrder = ({ id }: SaleOrder) => askCancel(() => api.wholesale.cancelSale(id));
