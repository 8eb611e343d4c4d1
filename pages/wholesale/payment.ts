import { api } from '@/app/api';
import { goTo, messageBox, sendDeviceEvent, tip } from '@/app/navigation';
import { reportChange, requireData, type ServerReply } from '@/app/request';
import { mayHaveSucceeded, withProgress } from '@/common';

import type { SaleOrder } from './sales';

/** Reloads the lists of orders, inquiries and pickups. */
export const ordersChanged = () => sendDeviceEvent('refrashTaskTiyouList');

type Ready = { jumpData?: { sign: string } | null; jumpUrl?: string };
/** The account that receives the money for an order. */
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

/** Returns a function that shows the error message. */
const refused = (reply: ServerReply) => () => {
  tip(reply.msg);
  // The platform may have refused because the order was paid or cancelled in the meantime. Reload the open pages.
  if (!mayHaveSucceeded(reply)) reportChange();
};

/** Starts the payment of an order on the platform, and returns a function that runs the next step. */
async function start({ id, saleNo }: SaleOrder) {
  // The platform requires a return URL, but a payment by bank transfer never uses it.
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

/** Opens the transfer details for an order, or asks the user to sign the contract first. */
export async function pay(order: SaleOrder) {
  const next = await withProgress('loading', () => start(order));
  next();
}

/** Asks the user for confirmation, then cancels an order, an inquiry or a pickup. */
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
      // If no reply arrives, the cancellation may still have gone through, so the lists reload.
      ordersChanged();
    },
  });
export const cancelOrder = ({ id }: SaleOrder) => askCancel(() => api.wholesale.cancelSale(id));
