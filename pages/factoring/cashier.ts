import { api } from '@/app/api';
import { goTo, msg, openAbove, tip } from '@/app/navigation';
import { needed } from '@/app/request';
import { tellInBox } from '@/common';

type Jump = { jumpData: Record<string, unknown> };

/** Orders in these states are over, and the list of orders leaves them out. */
export const endedStates = 'CANCEL,AUDIT_REJECT';

/** Where pay orders are that were made and not paid. */
export const seeOrders = () => openAbove('FactoringRequestedPayList');

/** Applications have got a pay order or lost it: no list may offer to make another, or to pay one that is gone. */
export function tellOrdersChanged() {
  msg.emit('refreshApplyList');
  msg.emit('refreshFactoringWaitPayList');
  msg.emit('refreshFactoringRequestedPayList');
}

/** Opens the cashier for a pay order, which stays in the company's list of orders until it is paid. */
export async function payAtCashier(payOrderNo: string, routerForm: 'ApplyList' | 'RequestedPayList') {
  const reply = await needed(api.logisticsInsuranceApi.queryJumpToPay<Jump>({ clientType: 'APP', payOrderNo }));
  if (reply.success) return goTo('FactoringCashier', { payParam: reply.data.jumpData, routerForm });
  if (reply.code || routerForm !== 'ApplyList') return tip(reply.msg || '未知错误');
  tellInBox('订单已经创建，请在已申请列表中继续支付', { okText: '查看订单', cancelText: '知道了', okFn: seeOrders });
}
