import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';

type Jump = { jumpData: Record<string, unknown> };

/** Opens the cashier for a pay order; gives whether it could. */
export async function payAtCashier(payOrderNo: string, routerForm: 'ApplyList' | 'RequestedPayList') {
  const reply = await api.logisticsInsuranceApi.queryJumpToPay<Jump>({ clientType: 'APP', payOrderNo });
  if (reply.success) goTo('FactoringCashier', { payParam: reply.data.jumpData, routerForm });
  else tip(reply.msg || '未知错误');
  return reply.success;
}
