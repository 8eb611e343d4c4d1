import { api } from '@/app/api';
import { withTimeout } from '@/app/host';
import { goTo, messageBox, msg, openAbove, quietly, type RouteParams, tip } from '@/app/navigation';
import { requireData, type ServerReply } from '@/app/request';
import { store } from '@/app/stores';
import { payOnce } from '@/app/stores/payments';
import { showAlert, showFailure } from '@/common';

import type { ApplyRecord, Coded } from './application';
import { endedStates } from './payOrders';

type Jump = { jumpData: RouteParams['FactoringCashier']['payParam'] };
type Origin = 'ApplyList' | 'ApplyWaitPay' | 'RequestedPayList';

const clientType = 'APP';
const service = api.logisticsInsuranceApi;
const payer = () => store.userStore.enterpriseInfo.enterpriseId ?? '';
const unknown = '未知错误';

/** Where pay orders are that were made and not paid. */
const seeOrders = () => openAbove('FactoringRequestedPayList');

/** Applications have got a pay order or lost it: no list may offer to make another, or to pay one that is gone. */
export function tellOrdersChanged() {
  msg.emit('refreshApplyList');
  msg.emit('refreshFactoringWaitPayList');
  msg.emit('refreshFactoringRequestedPayList');
}

/** Pays an order of which the platform has said that it may be paid; it may not have heard of an earlier payment yet. */
const openCashier = (payOrderNo: string, { jumpData: payParam }: Jump, routerForm: Origin) =>
  payOnce(payOrderNo, '支付', () => goTo('FactoringCashier', { payParam, routerForm, subject: payOrderNo }));

/** Pay orders made on this phone, by application: the platform's records may name them late. */
const made = new Map<string, string>();
export const madeOrder = (applyNo: string) => made.get(applyNo);

/** The number of a new pay order for these applications; nothing when that failed and was told. */
async function makeOrder(applyNos: readonly string[], sent: Promise<ServerReply<string>>, onRefused = () => {}) {
  const reply = await requireData(sent);
  if (!reply.success) {
    const tell = () => {
      tip(reply.msg || '订单创建失败');
      onRefused();
    };
    showFailure(reply, seeOrders, tell, '订单可能已经创建');
    return;
  }
  const payOrderNo = String(reply.data);
  applyNos.forEach((applyNo) => made.set(applyNo, payOrderNo));
  return payOrderNo;
}

/** Pays for an order that exists. */
export async function payOrder(payOrderNo: string) {
  const reply = await requireData(service.queryJumpToPay<Jump>({ clientType, payOrderNo }));
  if (reply.success) openCashier(payOrderNo, reply.data, 'RequestedPayList');
  else tip(reply.msg || unknown);
}

/** Pays for applications of the waiting list by one order, which stays in the company's list of orders until it is paid. */
export async function payTogether(applyNos: readonly string[], on: Record<'ordered' | 'refused', () => void>) {
  const sent = service.querySubmitPay<string>({ clientType, enterpriseId: payer(), applyNos });
  const payOrderNo = await makeOrder(applyNos, sent, on.refused);
  if (!payOrderNo) return;
  on.ordered();
  const reply = await requireData(service.queryJumpToPay<Jump>({ clientType, payOrderNo }));
  if (reply.success) openCashier(payOrderNo, reply.data, 'ApplyList');
  else if (reply.code) tip(reply.msg || unknown);
  else
    showAlert('订单已经创建，请在已申请列表中继续支付', { okText: '查看订单', cancelText: '知道了', okFn: seeOrders });
}

/** The list pays for a quotation, the page of an application for the application. */
const roads = {
  ApplyList: {
    order: ({ quotationId }: ApplyRecord) =>
      service.submitPay<string>({ clientType, enterpriseId: payer(), quotationIds: [quotationId] }),
    jump: service.jumpToPay<Jump>,
  },
  ApplyWaitPay: {
    order: ({ applyNo }: ApplyRecord) =>
      service.querySubmitPay<string>({ clientType, enterpriseId: payer(), applyNos: [applyNo] }),
    jump: service.queryJumpToPay<Jump>,
  },
} satisfies Partial<Record<Origin, object>>;

/** Whether an order was cancelled: the company's list of orders, read until a page brings nothing new, has it no more. */
async function isCancelled(payOrderNo: string) {
  const { enterpriseId } = store.userStore.enterpriseInfo;
  const orders = new Set<string>();
  for (let pageNo = 1, read = -1; orders.size > read && !orders.has(payOrderNo); pageNo++) {
    read = orders.size;
    const reply = await service.queryPaymentApplyNos<{ list?: { payOrderNo: string }[] }>({
      enterpriseId,
      filterApplyStates: endedStates,
      pageNo,
      pageSize: 100,
    });
    if (!reply.success || !reply.data) return false;
    reply.data.list?.forEach((one) => orders.add(one.payOrderNo));
  }
  return !orders.has(payOrderNo);
}

/** How many vehicles an order pays for. Nobody waits long for it: the cashier tells the sum. */
const countVehicles = (payOrderNo: string) =>
  withTimeout(3000, () => quietly(() => service.queryPaymentDetail<object[] | null>(payOrderNo))).then(
    ({ data }) => data?.length || 1,
    () => 1,
  );

/** The cashier's answer for a premium's pay order, made if there is none; nothing when that failed and was told. */
async function orderFor(record: ApplyRecord, routerForm: keyof typeof roads) {
  const { order, jump } = roads[routerForm];
  // The record may still name a cancelled order, and this phone one that was cancelled elsewhere.
  const known = new Set([record.payOrderNo, made.get(record.applyNo)].flatMap((one) => one || []));
  for (const payOrderNo of known) {
    const vehicles = countVehicles(payOrderNo);
    const reply = await requireData(jump({ clientType, payOrderNo }));
    // A cancelled order is made anew; one that is being paid stays the only one.
    const isRefused = !reply.success && reply.code;
    if (!isRefused || !(await isCancelled(payOrderNo))) return { payOrderNo, reply, vehicles };
  }
  if (known.size) {
    made.delete(record.applyNo);
    tellOrdersChanged();
  }
  const payOrderNo = await makeOrder([record.applyNo], order(record));
  return payOrderNo && { payOrderNo, reply: await requireData(jump({ clientType, payOrderNo })), vehicles: 1 };
}

/**
 * Pays the premium of an application. A company that never asked for factoring is invited to first, and can pay all the same;
 * one of which that is not known pays at once.
 */
export async function payPremium(record: ApplyRecord, routerForm: keyof typeof roads, examined?: Coded) {
  const order = await orderFor(record, routerForm);
  if (!order) return;
  const { payOrderNo, reply, vehicles } = order;
  if (!reply.success) return tip(reply.msg || unknown);
  const count = await vehicles;
  const open = () => openCashier(payOrderNo, reply.data, routerForm);
  const pay = () =>
    count === 1
      ? open()
      : messageBox({
          title: '温馨提示',
          text: `该订单包含${count}辆车的保费，需一并支付`,
          okText: '继续支付',
          cancelText: '取消',
          okFn: open,
        });
  if (!examined || examined.code) return pay();
  messageBox({
    title: '开通保险保理',
    text: '保费可由保理垫付，分期归还。是否先开通？',
    okText: '去开通',
    cancelText: '直接支付',
    isClickBg: false,
    okFn: () => goTo('FactoringOpen', {}),
    cancelFn: pay,
  });
}
