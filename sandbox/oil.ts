/*
 * Answers requests about drivers' fuel cards, the pay codes issued for them and the stations that
 * accept them. Cards are read from the sandbox's data for the calling driver, and their balances
 * come from the ledger at each request. For a PetroChina card, a code is issued, looked up by its
 * serial number while it is pending, and then paid or refused by the driver; other codes are
 * charged through a separate handler. The imported pay code functions carry out those steps, while
 * the code here chooses cards, checks states and shapes replies.
 */
import { lists } from '../app/api/tables/lists';

import {
  type Call,
  type Handler,
  type Handlers,
  handlersFor,
  paginate,
  paginateAsRecords,
  refuse,
  routeOf,
} from './handlers';
import {
  chargePayCode,
  failPayment,
  findPayCode,
  issuePayCode,
  startPayment,
  toPetroChinaOrderReply,
} from './oilCodes';
import { formatMoney, getDistanceKm } from './oilHelpers';
import { oilSites, oilStations, type WriteOff } from './oilSamples';

function listStationsByDistance({ params }: Call) {
  const stationTypes = (params.stationTypeList ?? '').split(',');
  return oilStations
    .filter(({ stationType, stationName }) => {
      // Without a list of types, the split gives one empty string, which equals no type code, so
      // no station is returned. A missing name matches all stations.
      return stationTypes.includes(String(stationType.code)) && stationName.includes(params.stationName ?? '');
    })
    .map((oilStation) => ({
      ...oilStation,
      distince: getDistanceKm(oilStation.gdLatitude, oilStation.gdLongitude, params),
    })) // sic
    .toSorted((a, b) => a.distince - b.distince);
}

/**
 * Balances stay numbers here and are formatted by the handlers that need text, whereas
 * `stationCardsOf` formats them at once.
 */
const petroChinaCardsOf = ({ data, caller }: Call) =>
  data.oil.petroChinaAccounts
    .filter(({ userId }) => userId === caller.userId)
    .map((account) => ({ ...account, balanceMoney: data.ledger.getBalance(account.userAccountId) }));
const stationCardsOf = ({ data, caller }: Call) =>
  data.oil.stationCards
    .filter(({ userId }) => userId === caller.userId)
    .map((card) => ({ ...card, ownerBalance: formatMoney(data.ledger.getBalance(card.id)) }));
/**
 * Searches only the caller's own cards, so the id of another driver's card is refused like an
 * unknown one.
 */
const getRequestedPetroChinaCard = (call: Call) =>
  petroChinaCardsOf(call).find(({ userAccountId }) => userAccountId === call.params.userAccountId) ??
  refuse('没有这张油卡');

/**
 * Returns null if the driver hasn't chosen a card, or if the chosen one is no longer among the
 * driver's cards.
 */
function getCurrentPetroChinaCard(call: Call) {
  const selectedId = call.data.oil.currentAccountIds.get(call.caller.userId);
  return petroChinaCardsOf(call).find(({ userAccountId }) => userAccountId === selectedId) ?? null;
}

const rebateHandlers = handlersFor('rebate', {
  queryOilCardList(call) {
    if (!call.caller.isRealName) refuse('用户未实名认证');
    return [
      ...petroChinaCardsOf(call).map(({ state }) => ({ oilCardType: { code: 1 }, state: { code: state } })),
      ...stationCardsOf(call).map(() => ({ oilCardType: { code: 2 }, state: { code: 1 } })),
    ];
  },
  // Replaces the `cardType` object with its bare code for this reply; the handlers under the fuel
  // prefix return the object itself.
  queryUserAccountList: (call) =>
    petroChinaCardsOf(call).map(({ cardType, ...account }) => ({
      ...account,
      cardType: (cardType as { code: number }).code,
    })),
  // The lookup is there for its refusal: an existing card always gives the same positive answer.
  queryCanOilStatus: (call) => getRequestedPetroChinaCard(call) && { resultData: true, canOilTime: '', resultMsg: '' },
  queryCodeAndBalance(call) {
    // Looking up the card first ensures that no code is issued for an account that isn't the
    // caller's.
    const { userAccountId, balanceMoney, carNo } = getRequestedPetroChinaCard(call);
    const { no, text } = issuePayCode(call, 'petroChina', userAccountId);
    return { payCode: text, serialNo: no, balanceMoney: formatMoney(balanceMoney), carNoStr: carNo ?? '' };
  },
  verificationResult: (call) => toPetroChinaOrderReply(findPayCode(call, call.params.serialNo)),
  // Finds a code that still waits for the driver's decision. Status 2 is also the only one that
  // `payConfirm` accepts.
  queryLoadingOrder({ data, caller }) {
    const pendingCode = data.oil.codes.find(({ kind, userId, status }) => {
      return kind === 'petroChina' && userId === caller.userId && status === 2;
    });
    return pendingCode ? toPetroChinaOrderReply(pendingCode) : null;
  },
  payConfirm(call) {
    const code = findPayCode(call, call.params.serialNo);
    // Stops a repeated confirmation from paying or failing the same code twice.
    if (code.status !== 2) refuse('订单已处理');
    // Only the string '1' pays. Any other value, or none, counts as the driver's refusal.
    if (call.params.status === '1') startPayment(call.data, code);
    else failPayment(call.data, code, '司机拒绝付款');
  },
  querySystemNormal: () => ({ systemState: true, alterMsg: '' }),
  queryLatelyOilStation: (call) => listStationsByDistance(call)[0],
  pageOilStation: (call) => paginate(listStationsByDistance(call), call.params),
});

const fuelHandlers = handlersFor('fuel', {
  queryCurrentOilCardInfo: getCurrentPetroChinaCard,
  queryOilCardInfo: getRequestedPetroChinaCard,
  // `Map.set` returns the whole map, and `void` keeps it out of the reply. If the card is refused,
  // the earlier choice stays.
  chooseCard: (call) =>
    void call.data.oil.currentAccountIds.set(call.caller.userId, getRequestedPetroChinaCard(call).userAccountId),
});

/**
 * Formats copies, so the stored amounts remain numbers.
 */
const toWriteOffReplies = (writeOffs: WriteOff[]) =>
  writeOffs.map((writeOff) => ({ ...writeOff, writeOffAmount: formatMoney(writeOff.writeOffAmount) }));

/**
 * Issues a pay code for one of the driver's cards. `id` is the card's id, or the id of the company that puts money on
 * it.
 */
const issueStationCardCode: Handler = (call) => {
  const { id } = call.params;
  // With a company's id, the first of the driver's cards from that company is used.
  const card =
    stationCardsOf(call).find((other) => other.id === id || other.legalCustId === id) ?? refuse('没有这张油卡');
  const { no, text } = issuePayCode(call, 'own', card.id);
  return { qccode: text, no, balance: card.ownerBalance };
};

const oilHandlers = handlersFor('oil', {
  listDriverCard: stationCardsOf,
  getAgreementOilCard: ({ data, caller, params }) =>
    paginateAsRecords(
      data.oil.agreementCards.filter(({ userId }) => userId === caller.userId),
      params,
    ),
  getFictitiousCardQrCode: issueStationCardCode,
  qccodeForAgreement(call) {
    const { no, text } = issuePayCode(call, 'agreement', call.params.id ?? '');
    return { qccode: text, no };
  },
  getVerificationResult(call) {
    // A code without an order has no amount or transaction id yet, so both stay undefined.
    const { status, order } = findPayCode(call, call.params.pumpOilNo);
    return { status, amount: order && formatMoney(order.amount), transactionId: order?.transactionId };
  },
  getVerificationDetail: ({ data, params }) =>
    toWriteOffReplies(data.oil.writeOffs).find((writeOff) => writeOff.pumpOilNo === params.pumpOilNo),
  driverVerification: chargePayCode,
  /** The attendant's own station comes first, wherever the phone is. */
  pageSite({ enterpriseId, params }) {
    // -1 is below any real distance, so the caller's own stations sort ahead of one at 0 km.
    const sortKeyOf = (site: (typeof oilSites)[number]) =>
      site.enterpriseId === enterpriseId ? -1 : getDistanceKm(site.lat, site.lgt, params);
    return paginateAsRecords(
      oilSites.toSorted((a, b) => sortKeyOf(a) - sortKeyOf(b)),
      params,
    );
  },
  findGvrOilRecord: ({ data, params }) =>
    paginateAsRecords(
      data.oil.tickets.filter(({ siteNo }) => siteNo === params.siteNo),
      params,
    ),
  [routeOf(lists.energy.pageVerificationDetail)]: ({ caller, data, params }) =>
    paginateAsRecords(caller && toWriteOffReplies(data.oil.writeOffs), params),
});

const energyHandlers = handlersFor('energy', {
  // Takes the balances from the ledger again, because those on the cards are already formatted
  // text.
  queryBalanceTotal: (call) => ({
    balanceTotal: formatMoney(call.data.ledger.getBalance(...stationCardsOf(call).map(({ id }) => id))),
  }),
  updateDriverCardSort({ data, caller, body }) {
    const sortedIds = (body as { id: string }[]).map(({ id }) => id);
    // Sorts the shared list of all drivers' cards. Ids missing from the request get index -1, so
    // they move to the front and keep their order among themselves: with x, a, b stored and b, a
    // requested, the result is x, b, a.
    if (caller) data.oil.stationCards.sort((a, b) => sortedIds.indexOf(a.id) - sortedIds.indexOf(b.id));
  },
});

/** Drivers' fuel cards, their pay codes, and the partner stations that write off fuel purchases. */
export const oilCardHandlers: Handlers = { ...rebateHandlers, ...fuelHandlers, ...oilHandlers, ...energyHandlers };
