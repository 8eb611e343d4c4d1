/*
 * Keeps the orders of repair stations in the sandbox's repair data, from creation to the scan of a
 * payment code. An order starts with status 1 and can be edited, cancelled or scanned only in that
 * state; scanOrder moves it to 2 and ties it to the code. With a card, the payment is then
 * scheduled to run later; without one, the order records the code's user as payer. The handlers
 * share the object that repairDataOf returns and change it. A second group, under 'fleet', lists
 * vehicles.
 */
import { lists } from '../app/api/tables/lists';

import { now, type Row } from './data';
import { type Call, type Handler, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { isInPeriod, matchesCodes, sumAbsoluteValues } from './oilHelpers';
import {
  findRepairOrder,
  getAvailableBalance,
  processRepairPayment,
  repairDataOf,
  toRepairOrderReply,
} from './repairCodes';
import { repairShop } from './repairData';

/** How long the code of an owner's card can be scanned, including a few seconds for the network. */
const codeLifetimeMs = 75_000;
/** How long a payment from an owner's card takes. */
const paymentDurationMs = 3000;

/** Returns an order of the caller's station, unless somebody was already asked to pay for it. */
function findOpenOrder(call: Call) {
  const order = findRepairOrder(call);
  if (order.enterpriseId !== call.enterprise.enterpriseId) refuse('没有这个检修单');
  // An order leaves status 1 as soon as a code is scanned, so editing, cancelling and a second
  // scan all stop here. The callers rely on refuse not returning.
  if (order.status !== 1) refuse('司机正在付款或已付款，不能操作该检修单');
  return order;
}

const createOrderListHandler =
  (timeField: string): Handler =>
  (call) => {
    const { carNo, userNameOrMobile, verificationStatusList, time1, time2, startTime, endTime } = call.params;
    // time1 and time2 win over startTime and endTime. Only null and undefined fall back, so an
    // empty time1 still hides startTime.
    const period = { startTime: time1 ?? startTime, endTime: time2 ?? endTime };
    const rows = repairDataOf(call).orders.filter(
      (order) =>
        order.enterpriseId === call.enterprise.enterpriseId &&
        matchesCodes(verificationStatusList, order.status) &&
        String(order.carNo).includes(carNo ?? '') &&
        `${String(order.userName)}${String(order.mobile)}`.includes(userNameOrMobile ?? '') &&
        isInPeriod(period, order[timeField]),
    );
    // The count and the sum cover all matching orders; only the list is cut to a page.
    return {
      verificationNum: rows.length,
      verificationMoney: sumAbsoluteValues(rows, 'amount'),
      verificationRecordListVOS: paginate(rows.map(toRepairOrderReply), call.params),
    };
  };

function readOrder({ body }: Call) {
  // amount becomes a number, as scanOrder compares it with a balance: '120.50' turns into 120.5.
  const { purposeRequestList, amount, ...order } = body as Row;
  return { ...order, amount: Number(amount), purposeList: purposeRequestList };
}

const stationHandlers = handlersFor('repair', {
  [routeOf(lists.repair.waitVerification)]: createOrderListHandler('createTime'),
  [routeOf(lists.repair.alreadyVerification)]: createOrderListHandler('verificationTime'), // sic
  createOrder(call) {
    const { enterpriseId } = call.enterprise;
    // These fields are spread after the sent ones, so a body with status 2 or another enterpriseId
    // still gives an open order of the caller's station.
    const newFields = { verificationRecordId: call.data.nextId(), enterpriseId, status: 1 };
    repairDataOf(call).orders.unshift({
      ...readOrder(call),
      ...newFields,
      createUserName: call.caller.name,
      createTime: now(),
    });
  },
  editOrder: (call) => void Object.assign(findOpenOrder(call), readOrder(call)),
  cancelOrder(call) {
    const { orders } = repairDataOf(call);
    // indexOf compares by identity, so findOpenOrder has to return the stored object. With a copy
    // it would give -1, and splice would remove the last order.
    orders.splice(orders.indexOf(findOpenOrder(call)), 1);
  },
  orderDetail(call) {
    const order: Row = toRepairOrderReply(findRepairOrder(call));
    const { verificationStatus, amount, purposeList, remark, carNo, carId, repairProof } = order;
    return { verificationStatus, amount, purposeList, remark, carNo, carId, repairProof };
  },
  scanOrder(call) {
    const order = findOpenOrder(call);
    const code =
      repairDataOf(call).codes.find(({ text }) => text === call.params.qrContent) ?? refuse('不是有效的付款码');
    // A linked order marks a code as used. Age counts only for codes with a card: one issued 80
    // seconds ago gives 80,000 > 75,000 and is refused.
    if (code.order || (code.card && Date.now() - code.issuedAt > codeLifetimeMs))
      refuse('付款码已失效，请司机刷新后重试');
    const { card } = code;
    if (card && getAvailableBalance(call, card) < order.amount) refuse('检修卡余额不足');
    if (card?.empowerNum === 0) refuse('检修卡可用次数已用完');
    // Comes after the checks, so that a refused scan leaves both the code and the order usable.
    code.order = order;
    Object.assign(order, { status: 2, payerId: card ? undefined : code.userId });
    // Payments with an owner's card need no confirmation.
    if (card) call.data.runLater(paymentDurationMs, () => processRepairPayment(call.data, code, card, order));
  },

  queryPurposeList: (call) =>
    repairDataOf(call)
      .items.filter(({ enterpriseId }) => enterpriseId === call.enterprise.enterpriseId)
      .toSorted((a, b) => Number(b.sort) - Number(a.sort)),
  editPurpose(call) {
    const { repairPurposeId, purposeName = '', sort = '', remark = '' } = call.params;
    const { items } = repairDataOf(call);
    const { enterpriseId } = call.enterprise;
    const existingItem = items.find((item) => item.repairPurposeId === repairPurposeId);
    // Replaces all three fields, so one that was not sent is cleared to ''.
    if (existingItem) Object.assign(existingItem, { purposeName, sort, remark });
    else items.push({ repairPurposeId: call.data.nextId(), enterpriseId, purposeName, sort, remark });
  },
  removePurpose(call) {
    // The filtered array has to be assigned to the shared object; a destructured items would
    // change only a local variable.
    const repairData = repairDataOf(call);
    repairData.items = repairData.items.filter((item) => item.repairPurposeId !== call.params.repairPurposeId);
  },
});

const vehicleHandlers = handlersFor('fleet', {
  /** A company's own vehicles. A repair station gets its customers' vehicles instead. */
  listArchives: ({ data, enterprise, params }) =>
    data.cars
      .filter(({ enterpriseId, carNo }) => {
        const isRepairShop = enterprise.enterpriseId === repairShop.enterpriseId;
        return (isRepairShop || enterpriseId === enterprise.enterpriseId) && carNo.includes(params.carNo ?? '');
      })
      .map(({ carId, carNo }) => ({ id: carId, carNo })),
});

/** The orders of repair stations, and their payment with scanned codes. */
export const repairOrderHandlers: Handlers = { ...stationHandlers, ...vehicleHandlers };
