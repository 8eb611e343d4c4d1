import { api } from '@/app/api';
import { withTimeout } from '@/app/host';
import { goTo, msg, pushPage, runInBackground, showMessageBox, tip } from '@/app/navigation';
import { requireData, type ServerReply } from '@/app/request';
import { store } from '@/app/stores';
import { payOnce } from '@/app/stores/payments';
import type { EnumValue } from '@/app/utils';
import { showAlert, showFailure } from '@/common';

import type { ApplicationRecord, JumpToPayData } from './apiTypes';
import { excludedStatesParam } from './payOrders';

type PaymentOrigin = 'ApplyList' | 'ApplyWaitPay' | 'RequestedPayList';

const clientType = 'APP';
const service = api.logisticsInsuranceApi;
const getPayerId = () => store.userStore.enterpriseInfo.enterpriseId ?? '';
const unknownErrorText = '未知错误';

/** Opens the list of payment orders, which includes the unpaid ones. */
const openOrderList = () => pushPage('FactoringRequestedPayList');

/** Reloads the lists after a payment order is cancelled, so that no list still offers it for payment. */
export function notifyOrdersChanged() {
  msg.emit('refreshApplyList');
  msg.emit('refreshFactoringWaitPayList');
  msg.emit('refreshFactoringRequestedPayList');
}

/**
 * Opens the payment page for an order. If the user may have paid already, `payOnce` first asks them, because the
 * platform may not know about that payment yet.
 */
const openCashier = (payOrderNo: string, { jumpData: payParam }: JumpToPayData, routerForm: PaymentOrigin) =>
  payOnce(payOrderNo, '支付', () => goTo('FactoringCashier', { payParam, routerForm, subject: payOrderNo }));

/** Payment orders created on this phone, by application number. The platform's records may not include them yet. */
const createdOrderNosByApplyNo = new Map<string, string>();
export const createdOrderNoOf = (applyNo: string) => createdOrderNosByApplyNo.get(applyNo);

/**
 * Waits for the reply to `request`, which creates a payment order for these applications, and returns the number of the
 * order. If that fails, shows the reason and returns undefined.
 */
async function awaitNewOrderNo(
  applyNos: readonly string[],
  request: Promise<ServerReply<string>>,
  onRefused = () => {},
) {
  const reply = await requireData(request);
  if (!reply.success) {
    const handleRefusal = () => {
      tip(reply.msg || '订单创建失败');
      onRefused();
    };
    showFailure(reply, openOrderList, handleRefusal, '订单可能已经创建');
    return;
  }
  const payOrderNo = String(reply.data);
  applyNos.forEach((applyNo) => createdOrderNosByApplyNo.set(applyNo, payOrderNo));
  return payOrderNo;
}

/** Opens the payment page for an existing order. */
export async function startOrderPayment(payOrderNo: string) {
  const reply = await requireData(service.queryJumpToPay({ clientType, payOrderNo }));
  if (reply.success) openCashier(payOrderNo, reply.data, 'RequestedPayList');
  else tip(reply.msg || unknownErrorText);
}

/** Pays for the selected applications with one order. The company can also pay later, from its list of orders. */
export async function startJointPayment(
  applyNos: readonly string[],
  callbacks: Record<'onOrderCreated' | 'onRefused', () => void>,
) {
  const request = service.querySubmitPay({ clientType, enterpriseId: getPayerId(), applyNos });
  const payOrderNo = await awaitNewOrderNo(applyNos, request, callbacks.onRefused);
  if (!payOrderNo) return;
  callbacks.onOrderCreated();
  const reply = await requireData(service.queryJumpToPay({ clientType, payOrderNo }));
  if (reply.success) openCashier(payOrderNo, reply.data, 'ApplyList');
  else if (!reply.isLost) tip(reply.msg || unknownErrorText);
  else
    showAlert('订单已经创建，请在已申请列表中继续支付', {
      okText: '查看订单',
      cancelText: '知道了',
      okFn: openOrderList,
    });
}

/**
 * How each page creates and pays for an order: the list uses the quotation's id, the detail page the application
 * number.
 */
const requestsByOrigin = {
  ApplyList: {
    submitOrder: ({ quotationId }: ApplicationRecord) =>
      service.submitPay({ clientType, enterpriseId: getPayerId(), quotationIds: [quotationId] }),
    loadJumpData: service.jumpToPay,
  },
  ApplyWaitPay: {
    submitOrder: ({ applyNo }: ApplicationRecord) =>
      service.querySubmitPay({ clientType, enterpriseId: getPayerId(), applyNos: [applyNo] }),
    loadJumpData: service.queryJumpToPay,
  },
} satisfies Partial<Record<PaymentOrigin, object>>;

/**
 * Whether a new order can replace this one, because it was cancelled. The company's list of orders does not contain
 * cancelled ones.
 */
async function canReplaceOrder(payOrderNo: string) {
  const { enterpriseId } = store.userStore.enterpriseInfo;
  const listedOrderNos = new Set<string>();
  // Read the list until a page contains nothing new.
  for (
    let pageNo = 1, previousCount = -1;
    listedOrderNos.size > previousCount && !listedOrderNos.has(payOrderNo);
    pageNo++
  ) {
    previousCount = listedOrderNos.size;
    const reply = await service.queryPaymentApplyNos({
      enterpriseId,
      filterApplyStates: excludedStatesParam,
      pageNo,
      pageSize: 100,
    });
    if (!reply.success || !reply.data) return false;
    reply.data.list?.forEach((item) => listedOrderNos.add(item.payOrderNo));
  }
  return !listedOrderNos.has(payOrderNo);
}

/**
 * Returns how many vehicles an order pays for, or 1 if no reply arrives in time. Even then, the user sees the total on
 * the payment page before paying.
 */
const loadVehicleCount = (payOrderNo: string) =>
  withTimeout(3000, () => runInBackground(() => service.queryPaymentDetail(payOrderNo))).then(
    ({ data }) => data?.length || 1,
    () => 1,
  );

/**
 * Returns the payment order for a premium, and the platform's reply that is needed to open the payment page. Creates an
 * order if there is none. If that fails, shows the reason and returns undefined.
 */
async function findOrCreateOrder(record: ApplicationRecord, routerForm: keyof typeof requestsByOrigin) {
  const { submitOrder, loadJumpData } = requestsByOrigin[routerForm];
  // The record may still contain a cancelled order, and so may `createdOrderNosByApplyNo` if the order was cancelled on
  // another device.
  const earlierOrderNos = new Set(
    [record.payOrderNo, createdOrderNosByApplyNo.get(record.applyNo)].flatMap((orderNo) => orderNo || []),
  );
  for (const payOrderNo of earlierOrderNos) {
    const vehicleCountOrPromise = loadVehicleCount(payOrderNo);
    const reply = await requireData(loadJumpData({ clientType, payOrderNo }));
    // Replace a cancelled order with a new one. There must never be a second order while the first is being paid.
    const isRefused = !reply.success && !reply.isLost;
    if (!isRefused || !(await canReplaceOrder(payOrderNo))) return { payOrderNo, reply, vehicleCountOrPromise };
  }
  if (earlierOrderNos.size) {
    createdOrderNosByApplyNo.delete(record.applyNo);
    notifyOrdersChanged();
  }
  const payOrderNo = await awaitNewOrderNo([record.applyNo], submitOrder(record));
  return (
    payOrderNo && {
      payOrderNo,
      reply: await requireData(loadJumpData({ clientType, payOrderNo })),
      vehicleCountOrPromise: 1,
    }
  );
}

/** Pays the premium of an application. A company that never applied for factoring is first invited to do so. */
export async function startPremiumPayment(
  record: ApplicationRecord,
  routerForm: keyof typeof requestsByOrigin,
  activationStatus?: EnumValue,
) {
  const order = await findOrCreateOrder(record, routerForm);
  if (!order) return;
  const { payOrderNo, reply, vehicleCountOrPromise } = order;
  if (!reply.success) return tip(reply.msg || unknownErrorText);
  const vehicleCount = await vehicleCountOrPromise;
  const openPaymentPage = () => openCashier(payOrderNo, reply.data, routerForm);
  const continueToPayment = () =>
    vehicleCount === 1
      ? openPaymentPage()
      : showMessageBox({
          title: '温馨提示',
          text: `该订单包含${vehicleCount}辆车的保费，需一并支付`,
          okText: '继续支付',
          cancelText: '取消',
          okFn: openPaymentPage,
        });
  // Without `activationStatus`, the app can't tell whether the company has applied for factoring.
  if (!activationStatus || activationStatus.code) return continueToPayment();
  showMessageBox({
    title: '开通保险保理',
    text: '保费可由保理公司垫付，分期归还。是否先开通？',
    okText: '去开通',
    cancelText: '直接支付',
    isClickBg: false,
    okFn: () => goTo('FactoringOpen', {}),
    cancelFn: continueToPayment,
  });
}
