import { type Answer, type Answers, answers, type Call, page, refuse } from './answers';
import { now, type Row } from './data';
import { cents, chosen, codeOf, sumOf, within } from './oilBooks';
import { type Code, type Order, repairBook, repairPeople, stations } from './repairBook';

/** How long a pay code can be scanned, with some seconds for the way. */
const codeLife = 75_000;
/** What the payment from an owner's card takes. */
const payTime = 3000;

const bookOf = ({ data }: Call) => repairBook(data);
const mine = (rows: { userId?: unknown }[], { me }: Call) => rows.filter(({ userId }) => userId === me.userId);
const accountsOf = (call: Call) => mine(bookOf(call).accounts, call) as ReturnType<typeof bookOf>['accounts'];
const balanceOf = (call: Call) => cents(accountsOf(call).reduce((sum, { balanceMoney }) => sum + balanceMoney, 0));
const itemNames = ({ purposeList }: Row) => (purposeList as Row[]).map(({ purposeName }) => purposeName).join('、');

function issue(call: Call, card?: Code['card']) {
  const no = call.data.nextId();
  const text = `JX:${no}:${Math.random().toString().slice(2, 14)}`;
  bookOf(call).codes.unshift({ no, text, userId: call.me.userId, issued: Date.now(), card });
  return text;
}

const stationsNear: Answer = ({ params }) =>
  stations
    .filter(({ stationName }) => stationName.includes(params.stationName ?? ''))
    .map((one) => ({
      ...one,
      // sic
      distince: Math.hypot(
        (one.gdLatitude - Number(params.latitude)) * 111,
        (one.gdLongitude - Number(params.longitude)) * 101,
      ),
    }))
    .toSorted((a, b) => a.distince - b.distince);

/** Takes an order's money from the driver's cards, one after the other. */
function pay(call: Call, order: Order) {
  if (balanceOf(call) < order.amount) refuse('检修卡余额不足');
  let rest = order.amount;
  const entVOList: Row[] = [];
  for (const account of accountsOf(call)) {
    const part = Math.min(rest, account.balanceMoney);
    if (!part) continue;
    account.balanceMoney = cents(account.balanceMoney - part);
    rest = cents(rest - part);
    entVOList.push({ entName: account.entName, cardNo: account.cardNo, money: part.toFixed(2) });
  }
  const { me, data } = call;
  const payer = { userName: me.name, mobile: me.wholeMobile };
  Object.assign(order, { ...payer, status: 4, verificationTime: now() });
  bookOf(call).changes.unshift({
    userAccountChangeId: data.nextId(),
    userId: me.userId,
    userBusinessType: { code: 4, name: '核销' },
    moneyTotal: `-${order.amount.toFixed(2)}`,
    afterBalanceMoneyTotal: balanceOf(call).toFixed(2),
    createTime: now(),
    businessDetailVO: {
      ...payer,
      entVOList,
      wxzEntName: repairPeople.enterprise.entName,
      purposeName: itemNames(order),
    },
  });
}

const driver = answers('repair', {
  queryUserAccount: accountsOf,
  updateCardSort(call) {
    const order = (call.body as Row[]).map(({ userAccountId }) => userAccountId);
    if (call.me) bookOf(call).accounts.sort((a, b) => order.indexOf(a.userAccountId) - order.indexOf(b.userAccountId));
  },
  createQr(call) {
    if (!accountsOf(call).length) refuse('您还没有检修卡');
    return { qrContent: issue(call), balanceTotal: balanceOf(call).toFixed(2) };
  },
  queryLatelyStation: (call) => (stationsNear(call) as unknown[])[0],
  queryStation: stationsNear,
  verificationResult(call) {
    const order = bookOf(call).orders.find(({ payerId, status }) => payerId === call.me.userId && status === 2);
    return order ? { ...shown(order), wxzEntName: repairPeople.enterprise.entName } : null;
  },
  payConfirm(call) {
    const order = orderBy(call);
    if (order.status !== 2 || order.payerId !== call.me.userId) refuse('订单已处理');
    if (call.params.operateType === '1') pay(call, order);
    else Object.assign(order, { status: 1, payerId: undefined });
  },
  'POST repair-app-api/api/v1/driver/queryUserAccountChange': (call) => {
    const types = call.params.userBusinessTypeList;
    const rows = (mine(bookOf(call).changes, call) as Row[]).filter(
      (one) => within(call.params, one.createTime) && chosen(types, codeOf(one.userBusinessType)),
    );
    return page(rows, call.params);
  },
  queryUserAccountChangeDetail: (call) =>
    bookOf(call).changes.find((one) => one.userAccountChangeId === call.params.userAccountChangeId) ??
    refuse('没有这条记录'),
});

const orderBy = (call: Call) =>
  bookOf(call).orders.find((one) => one.verificationRecordId === call.params.verificationRecordId) ??
  refuse('没有这个检修单');
const shown = (order: Order) => ({
  ...order,
  verificationStatus: { code: order.status },
  purposeName: itemNames(order),
});
/** Of the station that asks, as long as nobody has been asked to pay. */
function openOrder(call: Call) {
  const order = orderBy(call);
  if (order.enterpriseId !== call.enterprise.enterpriseId) refuse('没有这个检修单');
  if (order.status !== 1) refuse('司机正在付款或已付款，不能操作该检修单');
  return order;
}

const orderList =
  (timeField: string): Answer =>
  (call) => {
    const { carNo, userNameOrMobile, verificationStatusList, time1, time2, startTime, endTime } = call.params;
    const period = { startTime: time1 ?? startTime, endTime: time2 ?? endTime };
    bookOf(call).codes.forEach((code) => settle(call, code));
    const rows = bookOf(call).orders.filter(
      (one) =>
        one.enterpriseId === call.enterprise.enterpriseId &&
        chosen(verificationStatusList, one.status) &&
        String(one.carNo).includes(carNo ?? '') &&
        `${String(one.userName)}${String(one.mobile)}`.includes(userNameOrMobile ?? '') &&
        within(period, one[timeField]),
    );
    return {
      verificationNum: rows.length,
      verificationMoney: sumOf(rows, 'amount'),
      verificationRecordListVOS: page(rows.map(shown), call.params),
    };
  };

function sentOrder({ body }: Call) {
  const { purposeRequestList, amount, ...order } = body as Row;
  return { ...order, amount: Number(amount), purposeList: purposeRequestList };
}

const station = answers('repair', {
  'POST repair-app-api/api/v1/repair/waitVerification': orderList('createTime'),
  'POST repair-app-api//api/v1/repair/alreadyVerification': orderList('verificationTime'), // sic
  createOrder(call) {
    const { enterpriseId } = call.enterprise;
    const own = { verificationRecordId: call.data.nextId(), enterpriseId, status: 1 };
    bookOf(call).orders.unshift({ ...sentOrder(call), ...own, createUserName: call.me.name, createTime: now() });
  },
  editOrder: (call) => void Object.assign(openOrder(call), sentOrder(call)),
  cancelOrder(call) {
    const { orders } = bookOf(call);
    orders.splice(orders.indexOf(openOrder(call)), 1);
  },
  orderDetail(call) {
    bookOf(call).codes.forEach((code) => settle(call, code));
    return shown(orderBy(call));
  },
  scanOrder(call) {
    const order = openOrder(call);
    const code = bookOf(call).codes.find(({ text }) => text === call.params.qrContent) ?? refuse('不是有效的付款码');
    if (code.order || Date.now() - code.issued > codeLife) refuse('付款码已失效，请司机刷新后重试');
    if (code.card && code.card.nowAmount < order.amount) refuse('检修卡余额不足');
    code.order = order;
    Object.assign(order, { status: 2, payerId: code.card ? undefined : code.userId });
    // An owner's card pays without a question.
    if (code.card) code.doneAt = Date.now() + payTime;
  },

  queryPurposeList: (call) =>
    bookOf(call)
      .items.filter(({ enterpriseId }) => enterpriseId === call.enterprise.enterpriseId)
      .toSorted((a, b) => Number(b.sort) - Number(a.sort)),
  editPurpose(call) {
    const { repairPurposeId, purposeName = '', sort = '', remark = '' } = call.params;
    const { items } = bookOf(call);
    const { enterpriseId } = call.enterprise;
    const known = items.find((one) => one.repairPurposeId === repairPurposeId);
    if (known) Object.assign(known, { purposeName, sort, remark });
    else items.push({ repairPurposeId: call.data.nextId(), enterpriseId, purposeName, sort, remark });
  },
  removePurpose(call) {
    const book = bookOf(call);
    book.items = book.items.filter((one) => one.repairPurposeId !== call.params.repairPurposeId);
  },
});

/** Takes the money from an owner's card once the payment is through. */
function settle({ data }: Call, code: Code) {
  const { card, order, doneAt } = code;
  if (!card || !order || !doneAt || Date.now() < doneAt) return;
  code.doneAt = undefined;
  card.nowAmount = cents(card.nowAmount - order.amount);
  const payer = { userName: card.driverName ?? card.carOwnerName, mobile: card.driverMobile ?? card.carOwnerMobile };
  Object.assign(order, { ...payer, status: 4, verificationTime: now() });
  repairBook(data).trades.unshift({
    id: data.nextId(),
    account: card.accountCarownerId,
    cardId: card.id,
    transactionType: 1,
    state: 2,
    detail: itemNames(order),
    verificationName: repairPeople.enterprise.entName,
    money: order.amount,
    balance: card.nowAmount,
    createTime: now(),
  });
}

const ownCard = (call: Call) =>
  (mine(bookOf(call).cards, call) as ReturnType<typeof bookOf>['cards']).find(({ id }) => id === call.params.id) ??
  refuse('没有这张检修卡');
const trades =
  (field: 'account' | 'cardId'): Answer =>
  (call) => {
    const { id, transactionType } = call.params;
    const rows = bookOf(call).trades.filter(
      (one) => one[field] === id && (!transactionType || String(one.transactionType) === transactionType),
    );
    return page(call.me && rows, call.params);
  };

const owner = answers('repair', {
  pageOilEmpower: (call) => page(mine(bookOf(call).cards, call), call.params),
  repairGetAuthById(call) {
    const card = ownCard(call);
    return { ...card, caronwerCustName: card.carOwnerName }; // sic
  },
  maincode: (call) => issue(call, ownCard(call)),
  verificationSuccess(call) {
    const code = bookOf(call).codes.find(({ no }) => no === call.params.maintenancelNo) ?? refuse('付款码不存在'); // sic
    settle(call, code);
    if (!code.order) return { writeOffStatus: 0 };
    return { writeOffStatus: code.doneAt ? 4 : 1, writeOffAmount: code.order.amount };
  },
  pageTransaction: trades('account'),
  pageDriverTransaction: trades('cardId'),
  pageOwnerAuthorization: (call) =>
    page(
      bookOf(call).shares.filter(({ account }) => account === call.params.id),
      call.params,
    ),
  recycling(call) {
    const share = bookOf(call).shares.find(({ id }) => id === call.params.id) ?? refuse('没有这条授权');
    share.isRecovery = 'Y';
  },
  ownerAuthorization(call) {
    const given = call.body as Row;
    const person = call.data.people.find(({ userId }) => userId === given.driverCustId) ?? refuse('用户不存在');
    const shownAs = { driverName: person.name, driverMobil: person.wholeMobile }; // sic
    const id = call.data.nextId();
    const { accountCarownerId: account } = given;
    bookOf(call).shares.unshift({ ...given, ...shownAs, id, account, type: 2, isRecovery: 'N', total: 0, number: 0 });
  },
});

const vehicles = answers('fleet', {
  /** An enterprise's own vehicles; a repair station has those of its customers. */
  listArchives: ({ data, enterprise, params }) =>
    data.cars
      .filter(({ enterpriseId, carNo }) => {
        const isIts = enterprise.enterpriseId === repairPeople.enterprise.enterpriseId;
        return (isIts || enterpriseId === enterprise.enterpriseId) && carNo.includes(params.carNo ?? '');
      })
      .map(({ carId, carNo }) => ({ id: carId, carNo })),
});

/** Repair cards of drivers and car owners, and the stations that they pay. */
export const repair: Answers = { ...driver, ...station, ...owner, ...vehicles };
