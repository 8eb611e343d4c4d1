import { api } from '@/app/api';
import { within } from '@/app/host';
import { goBack, goTo, messageBox, msg, quietly, tip } from '@/app/navigation';
import { needed, type ServerReply } from '@/app/request';
import { store } from '@/app/stores';
import { tellRefusal, withProgress } from '@/common';

import type { ApplyRecord, Coded } from './application';
import { endedStates, seeOrders, tellOrdersChanged } from './cashier';

type Jump = { jumpData: object };
type Origin = 'ApplyList' | 'ApplyWaitPay';

const clientType = 'APP';
const service = api.logisticsInsuranceApi;

/** The list pays for a quotation, the page of an application for the application. */
const roads = {
  ApplyList: {
    order: ({ quotationId }: ApplyRecord, enterpriseId: string) =>
      service.submitPay<string>({ clientType, enterpriseId, quotationIds: [quotationId] }),
    jump: service.jumpToPay<Jump>,
  },
  ApplyWaitPay: {
    order: ({ applyNo }: ApplyRecord, enterpriseId: string) =>
      service.querySubmitPay<string>({ clientType, enterpriseId, applyNos: [applyNo] }),
    jump: service.queryJumpToPay<Jump>,
  },
} satisfies Record<Origin, object>;

/** How a company's application to open factoring stands: 0 or no code never made, 1 under review, 2 open, 3 refused. */
export async function askExamination(enterpriseId?: string): Promise<ServerReply<Coded>> {
  const reply = await service.getBxCustomerByEnterpriseId<Coded>({ enterpriseId });
  if (reply.success) return { ...reply, data: reply.data ?? {} };
  return { ...reply, data: undefined, msg: reply.msg || '企业保理开通状态查询失败' };
}

/** Pay orders made on this phone, by application: the platform's records may name them late. */
const made = new Map<string, string>();
export const madeOrder = (applyNo: string) => made.get(applyNo);
export const noteOrder = (applyNos: readonly string[], payOrderNo: string) =>
  applyNos.forEach((applyNo) => made.set(applyNo, payOrderNo));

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
  within(3000, () => quietly(() => service.queryPaymentDetail<object[] | null>(payOrderNo))).then(
    ({ data }) => data?.length || 1,
    () => 1,
  );

/** The cashier's answer for a premium's pay order, made if there is none; nothing when that failed and was told. */
async function cashierFor(record: ApplyRecord, routerForm: Origin) {
  const { order, jump } = roads[routerForm];
  // The record may still name a cancelled order, and this phone one that was cancelled elsewhere.
  const known = new Set([record.payOrderNo, made.get(record.applyNo)].flatMap((one) => one || []));
  for (const payOrderNo of known) {
    const vehicles = countVehicles(payOrderNo);
    const reply = await needed(jump({ clientType, payOrderNo }));
    // A cancelled order is made anew; one that is being paid stays the only one.
    const isRefused = !reply.success && reply.code;
    if (!isRefused || !(await isCancelled(payOrderNo))) return { reply, vehicles };
  }
  if (known.size) {
    made.delete(record.applyNo);
    tellOrdersChanged();
  }
  const created = await needed(order(record, store.userStore.enterpriseInfo.enterpriseId ?? ''));
  if (!created.success) {
    tellRefusal(created, seeOrders, () => tip(created.msg || '订单创建失败'), '订单可能已经创建');
    return;
  }
  noteOrder([record.applyNo], created.data);
  return { reply: await needed(jump({ clientType, payOrderNo: created.data })), vehicles: 1 };
}

/**
 * Pays the premium of an application at the cashier. A company that never asked for factoring is invited to first, and
 * can pay all the same; one of which that is not known pays at once.
 */
export async function payPremium(record: ApplyRecord, routerForm: Origin, examined?: Coded) {
  const cashier = await cashierFor(record, routerForm);
  if (!cashier) return;
  const { reply, vehicles } = cashier;
  if (!reply.success) return tip(reply.msg || '未知错误');
  const { jumpData } = reply.data;
  const count = await vehicles;
  const openCashier = () => goTo('FactoringCashier', { payParam: jumpData, routerForm });
  const pay = () =>
    count === 1
      ? openCashier()
      : messageBox({
          title: '温馨提示',
          text: `该订单包含${count}辆车的保费，需一并支付`,
          okText: '继续支付',
          cancelText: '取消',
          okFn: openCashier,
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

/** Hands in the vouchers of a premium that was paid outside the platform. */
export async function handInVouchers(payOrderNo: string | undefined, payVouchers: readonly string[]) {
  const reply = await withProgress('上传中', () => service.PaymentVoucher({ payOrderNo, payVouchers }));
  if (!reply.success) return tip(reply.code ? '上传失败!' : reply.msg);
  tip('上传成功');
  msg.emit('refreshApplyList');
  goBack();
}
