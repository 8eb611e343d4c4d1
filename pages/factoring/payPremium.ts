import { api } from '@/app/api';
import { withTimeout } from '@/app/host';
import { goTo, messageBox, msg, pushPage, type RouteParams, runInBackground, tip } from '@/app/navigation';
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

/** Opens the list of payment orders, which includes the unpaid ones. */
const seeOrders = () => pushPage('FactoringRequestedPayList');

/** Reloads the lists after a payment order is cancelled, so that no list still offers it for payment. */
export function tellOrdersChanged() {
  msg.emit('refreshApplyList');
  msg.emit('refreshFactoringWaitPayList');
  msg.emit('refreshFactoringRequestedPayList');
}

/**
 * Opens the payment page for an order. If the user may have paid already, `payOnce` first asks them, because the
 * platform may not know about that payment yet.
 */
const openCashier = (payOrderNo: string, { jumpData: payParam }: Jump, routerForm: Origin) =>
  payOnce(payOrderNo, '支付', () => goTo('FactoringCashier', { payParam, routerForm, subject: payOrderNo }));

/** Payment orders created on this phone, by application number. The platform's records may not include them yet. */
const made = new Map<string, string>();
export const madeOrder = (applyNo: string) => made.get(applyNo);

/**
 * Creates a payment order for these applications and returns its number. If that fails, shows the reason and returns
 * undefined.
 */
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

/** Opens the payment page for an existing order. */
export async function payOrder(payOrderNo: string) {
  const reply = await requireData(service.queryJumpToPay<Jump>({ clientType, payOrderNo }));
  if (reply.success) openCashier(payOrderNo, reply.data, 'RequestedPayList');
  else tip(reply.msg || unknown);
}

/** Pays for the selected applications with one order. The company can also pay later, from its list of orders. */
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

/**
 * How each page creates and pays for an order: the list uses the quotation's id, the detail page the application
 * number.
 */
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

/** Whether an order was cancelled. The company's list of orders does not contain cancelled ones. */
async function isCancelled(payOrderNo: string) {
  const { enterpriseId } = store.userStore.enterpriseInfo;
  const orders = new Set<string>();
  // Read the list until a page contains nothing new.
  for (let pageNo = 1, read = -1; orders.size > read && !orders.has(payOrderNo); pageNo++) {
    read = orders.size;
    const reply = await service.queryPaymentApplyNos<{ list?: { payOrderNo: string }[] }>({
      enterpriseId,
      filterApplyStates: endedStates,
      pageNo,
      pageSize: 100,
    });
    if (!reply.success || !reply.data) return false;
    reply.data.list?.forEach((item) => orders.add(item.payOrderNo));
  }
  return !orders.has(payOrderNo);
}

/**
 * Returns how many vehicles an order pays for, or 1 if no reply arrives in time. Even then, the user sees the total on
 * the payment page before paying.
 */
const countVehicles = (payOrderNo: string) =>
  withTimeout(3000, () => runInBackground(() => service.queryPaymentDetail<object[] | null>(payOrderNo))).then(
    ({ data }) => data?.length || 1,
    () => 1,
  );

/**
 * Returns the payment order for a premium, and the platform's reply that is needed to open the payment page. Creates an
 * order if there is none. If that fails, shows the reason and returns undefined.
 */
async function orderFor(record: ApplyRecord, routerForm: keyof typeof roads) {
  const { order, jump } = roads[routerForm];
  // The record may still contain a cancelled order, and so may `made` if the order was cancelled on another device.
  const known = new Set([record.payOrderNo, made.get(record.applyNo)].flatMap((item) => item || []));
  for (const payOrderNo of known) {
    const vehicles = countVehicles(payOrderNo);
    const reply = await requireData(jump({ clientType, payOrderNo }));
    // Replace a cancelled order with a new one. There must never be a second order while the first is being paid.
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

/** Pays the premium of an application. A company that never applied for factoring is first invited to do so. */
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
  // Without `examined`, the app can't tell whether the company has applied for factoring.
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
