import { api } from '@/app/api';
import { goTo, sendDeviceEvent, showMessageBox, tip } from '@/app/navigation';
import { markDataOutdated, requireData, type ServerReply } from '@/app/request';
import { mayHaveSucceeded, showResult, withProgress } from '@/common';

import type { SaleOrder } from './sales';

/** Reloads the lists of orders, inquiries and pickups. */
export const reloadOrderLists = () => sendDeviceEvent('refrashTaskTiyouList');

/** The account that receives the money for an order. */
export type TransferInfo = Partial<
  Record<'businessOrderNo' | 'payeeName' | 'payeeAccount' | 'payeeBank' | 'remark' | 'expireTime', string>
> & { amount?: number | string };

const askToSignContract = (text?: string) =>
  showMessageBox({
    title: '提示',
    text,
    okText: '去签署合同',
    okFn: () => goTo('WholesaleContractList'),
    isClickBg: false,
  });

/** Returns a function that shows the error message. */
const createFailureHandler = (reply: ServerReply) => () => {
  tip(reply.msg);
  // The platform may have refused because the order was paid or cancelled in the meantime. Reload the open pages.
  if (!mayHaveSucceeded(reply)) markDataOutdated();
};

/** Starts the payment of an order on the platform, and returns a function that runs the next step. */
async function startPayment({ id, saleNo }: SaleOrder) {
  // The platform requires a return URL, but a payment by bank transfer never uses it.
  const preparationReply = await requireData(api.wholesale.toPay({ id, jumpBackUrl: 'test' }));
  if (!preparationReply.success) return createFailureHandler(preparationReply);
  const { jumpData, jumpUrl } = preparationReply.data;
  if (!jumpData) return () => askToSignContract(jumpUrl);

  const channelCode = 'BOCM_SCAN_PAY';
  const paymentReply = await requireData(api.wholesale.atOncePay({ sign: jumpData.sign, channelCode }));
  if (!paymentReply.success) return createFailureHandler(paymentReply);
  const { tradeTransactionNo } = paymentReply.data;
  const transferReply = await requireData(api.wholesale.queryScanPayInfoByBusinessOrderNo(saleNo));
  if (!transferReply.success) return () => tip(transferReply.msg);
  return () => goTo('WholesaleBuyPayInfo', { resultData: transferReply.data, tradeTransactionNo, id });
}

/** Opens the transfer details for an order, or asks the user to sign the contract first. */
export async function openPayment(order: SaleOrder) {
  const showNextStep = await withProgress('loading', () => startPayment(order));
  showNextStep();
}

/** Asks the user for confirmation, then cancels an order, an inquiry or a pickup. */
export const confirmCancel = (cancel: () => Promise<ServerReply>) =>
  showMessageBox({
    title: '提示',
    text: '确定取消？',
    okText: '确定',
    cancelText: '取消',
    isClickBg: false,
    async okFn() {
      showResult(await cancel(), '取消成功');
      // If no reply arrives, the cancellation may still have gone through, so the lists reload.
      reloadOrderLists();
    },
  });
export const confirmFuelOrderCancellation = ({ id }: SaleOrder) => confirmCancel(() => api.wholesale.cancelSale(id));
