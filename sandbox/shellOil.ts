/*
 * Serves Shell card holders: their cards and balances, the partner stations, and payment for fuel.
 * Cards and orders are kept in `data.oil.shell`, while money is kept in the ledger under the
 * card's `userAccountId`; `cardsOf` joins the two at each request. A payment first posts to the
 * ledger and then stores an order, which the driver's own list later finds by mobile number.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { now, type Row } from './data';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { formatMoney, getBalanceChangeReplies, getDistanceKm, isInPeriod } from './oilHelpers';

const createStation = (
  code: string,
  name: string,
  city: string,
  address: string,
  lat: number,
  lgt: number,
  price: number,
) => ({
  stationCode: code,
  stationName: name,
  provinceName: '四川省',
  cityName: city,
  districtName: '',
  stationAddress: address,
  gdLatitude: lat,
  gdLongitude: lgt,
  businessStartTime: code === 'SC03' ? '06:00:00' : '00:00:00',
  businessEndTime: code === 'SC03' ? '22:00:00' : '23:59:59',
  price,
});

const stations = [
  createStation('SC01', '攀枝花仁和加油站', '攀枝花市', '仁和区迤沙拉大道88号', 26.5, 101.74, 7.18),
  createStation('SC02', '西昌南坛加油站', '凉山州', '西昌市航天大道三段12号', 27.87, 102.26, 7.05),
  createStation('SC03', '会理城关加油站', '凉山州', '会理市滨河路6号', 26.66, 102.24, 7.26),
];

/**
 * The code is the position before `slice`, so the empty first name makes the codes start at 1.
 * Afterwards the index is one less than the code: `balanceChangeTypes[3]` is code 4, 核销.
 */
const balanceChangeTypes = ['', '拨油', '拨油退回', '企业收回余额', '核销', '核销退款']
  .map((name, code) => ({ code, name }))
  .slice(1);

/**
 * Returns copies with a fresh balance, so a change to one of them does not reach the stored card.
 */
const cardsOf = ({ caller, data }: Call) =>
  data.oil.shell.cards
    .filter(({ userId }) => userId === caller.userId)
    .map((card) => ({ ...card, balanceMoney: data.ledger.getBalance(card.userAccountId) }));

/** Shell cards. Companies put money on them, and drivers pay with them at the partner stations. */
export const shellOilHandlers: Handlers = handlersFor('energy', {
  queryUserAccountList: cardsOf,
  queryEnableCard: (call) => cardsOf(call).filter(({ state }) => state === 1),
  // Replies with null, not undefined, if none of the caller's cards is current.
  queryCurrentOilCardInfo: (call) => cardsOf(call).find(({ isCurrent }) => isCurrent) ?? null,
  // Works on the stored cards because `cardsOf` returns copies. Setting the flag on each card of
  // the caller clears the previous choice in the same pass; other users' cards are left alone.
  chooseCard({ caller, data, params }) {
    for (const card of data.oil.shell.cards.filter(({ userId }) => userId === caller.userId)) {
      card.isCurrent = card.userAccountId === params.userAccountId;
    }
  },
  // Disabled cards count too, since `cardsOf` does not look at `state`.
  queryCardTotal: (call) =>
    formatMoney(call.data.ledger.getBalance(...cardsOf(call).map((card) => card.userAccountId))),
  getBusinessTypeList: () => balanceChangeTypes,
  [routeOf(lists.shell.pageOilStation)]({ params }) {
    const rows = stations
      .filter(({ stationName }) => stationName.includes(params.stationName ?? ''))
      .map((station) => ({
        ...station,
        distince: getDistanceKm(station.gdLatitude, station.gdLongitude, params), // sic
        oilPriceList: [{ goodsCode: '0', goodsPrice: station.price }],
      }));
    // Only '2' sorts by price; any other value, or none, sorts by distance. Both sorts are
    // ascending and come before paging, so that the first page has the cheapest or nearest
    // stations.
    const sortField = params.orderByType === '2' ? ('price' as const) : ('distince' as const);
    return paginate(
      rows.toSorted((a, b) => a[sortField] - b[sortField]),
      params,
    );
  },
  singleStation({ params }) {
    const station = stations.find(({ stationCode }) => stationCode === params.stationCode) ?? refuse('没有这个油站');
    const createOilPrice = (goodsCode: string, amount: number, oilGunNoList: string[]) => ({
      goodsCode,
      goodsPrice: { amount },
      oilGunNoList,
    });
    return {
      ...station,
      oilPriceList: [createOilPrice('0', station.price, ['1', '2', '5']), createOilPrice('92', 7.95, ['3', '4'])],
    };
  },
  payOrder(call) {
    const { tradeOilOrder, userAccountId, stationName } = call.body as Record<
      'userAccountId' | 'stationName',
      string
    > & {
      tradeOilOrder: Row;
    };
    // Searching in `cardsOf` limits payment to the caller's cards: another user's card gets the
    // same refusal as an unknown one.
    const card = cardsOf(call).find((other) => other.userAccountId === userAccountId) ?? refuse('没有这张油卡');
    if (card.state !== 1) refuse('油卡已禁用');
    const amount = Number(tradeOilOrder.amount);
    // The negated comparison also refuses a missing or unreadable amount, because NaN > 0 is
    // false.
    if (!(amount > 0)) refuse('请输入加油金额');
    const { caller, data } = call;
    const { cardType, cardNo, entName, enterpriseId, isInternal } = card;
    const time = now();
    // The posting comes before the order, so if the ledger throws, no order is stored. The amount
    // is negative because money leaves the card.
    data.ledger.addTransaction({
      postings: [
        { accountId: userAccountId, amount: -amount, kind: balanceChangeTypes[3], lowBalanceMessage: '油卡余额不足' },
      ],
      detail: { stationName, updateUserName: caller.name },
    });
    // New orders go to the front because the lists page through this array without sorting it. The
    // quantity is derived from the amount: 300 at a price of 7.05 gives '42.55'.
    data.oil.shell.orders.unshift({
      stationName,
      oilType: { name: `${String(tradeOilOrder.code)}#` },
      oilGun: tradeOilOrder.oilGun,
      oilPrice: tradeOilOrder.goodsPrice,
      oilCount: (amount / Number(tradeOilOrder.goodsPrice)).toFixed(2),
      verificationRecordId: data.nextId(),
      enterpriseId,
      isInternal,
      entName,
      verificationStatus: { code: 2, name: '已核销' },
      payStatus: { code: 1, name: '已支付' },
      amount: formatMoney(amount),
      createTime: time,
      orderTime: time,
      userName: caller.name,
      mobile: caller.wholeMobile,
      cardType: { code: cardType, name: cardType === 1 ? '车辆油卡' : '司机油卡' },
      cardNo,
      carNo: cardType === 1 ? cardNo : '',
    });
    return { orderNo: `SH${dayjs().valueOf()}` };
  },
  [routeOf(lists.shell.pageDriverVerification)]({ caller, data, params }) {
    // Orders hold no user id, so the mobile number ties them to the driver.
    const rows = data.oil.shell.orders.filter(
      ({ mobile, orderTime }) => mobile === caller.wholeMobile && isInPeriod(params, orderTime),
    );
    return { verificationRecordListVOS: paginate(rows, params) };
  },
  [routeOf(lists.shell.queryUserAccountChange)]: (call) => {
    const { userAccountId } = call.params;
    // Both the holder of a card and the company that owns it may see its changes. The search uses
    // the stored cards, as `cardsOf` would leave out cards that the company's other drivers hold.
    const canSeeCard = call.data.oil.shell.cards.some(
      (card) =>
        card.userAccountId === userAccountId &&
        (card.userId === call.caller.userId || card.enterpriseId === call.enterpriseId),
    );
    return paginate(canSeeCard ? getBalanceChangeReplies(call, userAccountId!) : refuse('没有这张油卡'), call.params);
  },
});
