import { lists } from '../app/api/tables/lists';

import { type Call, type Handler, type Handlers, handlersFor, page, pageOfRecords, refuse, routeOf } from './answers';
import { kilometres, moneyText } from './oilBooks';
import { codeBy, issue, pay, petroOrder, release, writeOff } from './oilCodes';
import { oilSites, oilStations, type WriteOff } from './oilSamples';

function stationsNear({ params }: Call) {
  const types = (params.stationTypeList ?? '').split(',');
  return oilStations
    .filter(({ stationType, stationName }) => {
      return types.includes(String(stationType.code)) && stationName.includes(params.stationName ?? '');
    })
    .map((one) => ({ ...one, distince: kilometres(one.gdLatitude, one.gdLongitude, params) })) // sic
    .toSorted((a, b) => a.distince - b.distince);
}

const accountsOf = ({ data, me }: Call) =>
  data.oil.accounts
    .filter(({ userId }) => userId === me.userId)
    .map((one) => ({ ...one, balanceMoney: data.ledger.balance(one.userAccountId) }));
const cardsOf = ({ data, me }: Call) =>
  data.oil.cards
    .filter(({ userId }) => userId === me.userId)
    .map((one) => ({ ...one, ownerBalance: moneyText(data.ledger.balance(one.id)) }));
const accountOf = (call: Call) =>
  accountsOf(call).find(({ userAccountId }) => userAccountId === call.params.userAccountId) ?? refuse('没有这张油卡');

function currentAccount(call: Call) {
  const chosen = call.data.oil.currentAccount.get(call.me.userId);
  return accountsOf(call).find(({ userAccountId }) => userAccountId === chosen) ?? null;
}

const rebate = handlersFor('rebate', {
  queryOilCardList(call) {
    if (!call.me.isRealName) refuse('用户未实名认证');
    return [
      ...accountsOf(call).map(({ state }) => ({ oilCardType: { code: 1 }, state: { code: state } })),
      ...cardsOf(call).map(() => ({ oilCardType: { code: 2 }, state: { code: 1 } })),
    ];
  },
  queryUserAccountList: (call) =>
    accountsOf(call).map(({ cardType, ...one }) => ({ ...one, cardType: (cardType as { code: number }).code })),
  queryCanOilStatus: (call) => accountOf(call) && { resultData: true, canOilTime: '', resultMsg: '' },
  queryCodeAndBalance(call) {
    const { userAccountId, balanceMoney, carNo } = accountOf(call);
    const { no, text } = issue(call, 'petro', userAccountId);
    return { payCode: text, serialNo: no, balanceMoney: moneyText(balanceMoney), carNoStr: carNo ?? '' };
  },
  verificationResult: (call) => petroOrder(codeBy(call, call.params.serialNo)),
  queryLoadingOrder({ data, me }) {
    const waiting = data.oil.codes.find(({ kind, userId, status }) => {
      return kind === 'petro' && userId === me.userId && status === 2;
    });
    return waiting ? petroOrder(waiting) : null;
  },
  payConfirm(call) {
    const code = codeBy(call, call.params.serialNo);
    if (code.status !== 2) refuse('订单已处理');
    if (call.params.status === '1') pay(call.data, code);
    else release(call.data, code, '司机拒绝付款');
  },
  querySystemNormal: () => ({ systemState: true, alterMsg: '' }),
  queryLatelyOilStation: (call) => stationsNear(call)[0],
  pageOilStation: (call) => page(stationsNear(call), call.params),
});

const fuel = handlersFor('fuel', {
  queryCurrentOilCardInfo: currentAccount,
  queryOilCardInfo: accountOf,
  chooseCard: (call) => void call.data.oil.currentAccount.set(call.me.userId, accountOf(call).userAccountId),
});

const refuelsShown = (refuels: WriteOff[]) =>
  refuels.map((one) => ({ ...one, writeOffAmount: moneyText(one.writeOffAmount) }));

/**
 * Issues a pay code for one of the driver's cards. `id` is the card's id, or the id of the company that puts money on
 * it.
 */
const ownCode: Handler = (call) => {
  const { id } = call.params;
  const card = cardsOf(call).find((one) => one.id === id || one.legalCustId === id) ?? refuse('没有这张油卡');
  const { no, text } = issue(call, 'own', card.id);
  return { qccode: text, no, balance: card.ownerBalance };
};

const oil = handlersFor('oil', {
  listDriverCard: cardsOf,
  getAgreementOilCard: ({ data, me, params }) =>
    pageOfRecords(
      data.oil.agreements.filter(({ userId }) => userId === me.userId),
      params,
    ),
  getFictitiousCardQrCode: ownCode,
  qccodeForAgreement(call) {
    const { no, text } = issue(call, 'agreement', call.params.id ?? '');
    return { qccode: text, no };
  },
  getVerificationResult(call) {
    const { status, order } = codeBy(call, call.params.pumpOilNo);
    return { status, amount: order && moneyText(order.amount), transactionId: order?.transactionId };
  },
  getVerificationDetail: ({ data, params }) =>
    refuelsShown(data.oil.writeOffs).find((one) => one.pumpOilNo === params.pumpOilNo),
  driverVerification: writeOff,
  pageSite: (call) =>
    pageOfRecords(
      oilSites.toSorted((a, b) => kilometres(a.lat, a.lgt, call.params) - kilometres(b.lat, b.lgt, call.params)),
      call.params,
    ),
  findGvrOilRecord: ({ data, params }) =>
    pageOfRecords(
      data.oil.tickets.filter(({ siteNo }) => siteNo === params.siteNo),
      params,
    ),
  [routeOf(lists.energy.pageVerificationDetail)]: ({ me, data, params }) =>
    pageOfRecords(me && refuelsShown(data.oil.writeOffs), params),
});

const energy = handlersFor('energy', {
  queryBalanceTotal: (call) => ({
    balanceTotal: moneyText(call.data.ledger.balance(...cardsOf(call).map(({ id }) => id))),
  }),
  updateDriverCardSort({ data, me, body }) {
    const order = (body as { id: string }[]).map(({ id }) => id);
    if (me) data.oil.cards.sort((a, b) => order.indexOf(a.id) - order.indexOf(b.id));
  },
});

/** Drivers' fuel cards, their pay codes, and the partner stations that write off fuel purchases. */
export const oilCards: Handlers = { ...rebate, ...fuel, ...oil, ...energy };
