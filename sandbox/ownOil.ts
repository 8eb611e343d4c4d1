/*
 * Answers the enterprise side of the oil service from in-memory records: driver accounts, balance
 * transfers, oil allocations and refuel write-offs. Each handler gets a call with the shared data,
 * the current enterprise and the request parameters, and most list handlers filter records,
 * reshape them and pass the rows to a paging helper. Cards, transactions and allocations are
 * changed in place, so a transfer or cancellation shows up in every later query. Handlers check
 * their input with refuse, which has to end the call, because the lines after it use the value or
 * condition it guards.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { type Answers, answers, type Call, page, pageOfRecords, refuse, routeOf } from './answers';
import { cents, now, type Row } from './data';
import { ways } from './entOilSamples';
import { chosen, codeOf, within } from './oilBooks';
import { type OilCard, oilTransaction } from './oilSamples';

/**
 * Gives undefined for an unknown user, so each caller either tolerates missing names or refuses.
 */
const driverBy = ({ data }: Call, id: unknown) => data.people.find(({ userId }) => userId === id);
/**
 * Takes the first car that lists the driver, and gives an empty text for a driver without a car.
 */
const plateOf = ({ data }: Call, id: string) => data.cars.find(({ driverIds }) => driverIds.includes(id))?.carNo ?? '';

/**
 * Joins a stored card with its driver and car. The reply keeps legalCustId and ownerBalance
 * because queryAccountList filters and sorts these replies, not the cards. A card without a status
 * counts as 'N'.
 */
function accountReply(call: Call, card: OilCard): Row {
  const driver = driverBy(call, card.userId);
  return {
    id: card.id,
    status: card.status ?? 'N',
    legalCustId: card.legalCustId,
    legalCustName: card.legalName,
    carownerName: driver?.name,
    carownerPhone: driver?.wholeMobile,
    carownerCustId: card.userId,
    ownerBalance: card.ownerBalance,
    carNo: plateOf(call, card.userId),
    cardType: { code: 2 },
  };
}

/** The accounts of the drivers who work for the enterprise, those at other enterprises too. */
function accountsOf(call: Call) {
  const { data, enterprise } = call;
  // The first pass finds users with a card at this enterprise, and the second returns every card
  // of those users. Filtering by enterprise once would lose their cards elsewhere.
  const drivers = data.oil.cards
    .filter(({ legalCustId }) => legalCustId === enterprise.enterpriseId)
    .map(({ userId }) => userId);
  return data.oil.cards.filter(({ userId }) => drivers.includes(userId));
}

/**
 * Moves money between two drivers' cards at the same enterprise. Every check comes before the
 * first change, so a refused transfer leaves balances, cards and transactions as they were.
 */
function balanceTransfer(call: Call) {
  const { data, enterprise, params, me } = call;
  const { cards, transactions } = data.oil;
  const { enterpriseId, entName } = enterprise;
  const accountOf = (id?: string) => cards.find((one) => one.userId === id && one.legalCustId === enterpriseId);
  const money = Number(params.transferMoney);
  const from = accountOf(params.outCustId) ?? refuse('转出司机没有油卡账户');
  if (params.outEnterpriseId !== enterpriseId) refuse('不能转移其他企业的余额');
  if (params.inCustId === params.outCustId) refuse('转入司机不能是转出司机');
  // The negated comparison also refuses a missing or non-numeric amount: Number gives NaN, and NaN
  // > 0 is false. Written as money <= 0, the check would let NaN through.
  if (!(money > 0)) refuse('转入金额必须大于0');
  // An amount equal to the balance passes, which leaves the sender with 0.
  if (money > from.ownerBalance) refuse('转出司机余额不足');

  const receiver = driverBy(call, params.inCustId) ?? refuse('转入司机不存在');
  // A receiver who has no card at this enterprise gets one with a zero balance. It must be in the
  // shared list, or the credited money would be lost after this call.
  let to = accountOf(receiver.userId);
  if (!to) {
    to = { id: data.nextId(), userId: receiver.userId, legalName: entName, legalCustId: enterpriseId, ownerBalance: 0 };
    cards.push(to);
  }
  // With 100 on the sending card, 20 on the receiving one and a transfer of 30.5, the balances
  // become 69.5 and 50.5. Passing both through cents keeps floating-point remainders out of the
  // stored values.
  from.ownerBalance = cents(from.ownerBalance - money);
  to.ownerBalance = cents(to.ownerBalance + money);
  const sender = driverBy(call, from.userId);
  const detail = {
    outEnterpriseName: entName,
    outDriverName: sender?.name,
    outDriverMobile: sender?.wholeMobile,
    inDriverName: receiver.name,
    inDriverMobile: receiver.wholeMobile,
    updateUserName: me.name,
  };
  // One transfer leaves two records with the same amount and detail: type 5 with the sender's new
  // balance and type 6 with the receiver's. They are built after the balances change and go to the
  // front of the list. The userId ties each record to its driver for the transaction query.
  transactions.unshift(
    { ...oilTransaction(data.nextId(), 5, money, from.ownerBalance, detail), userId: from.userId },
    { ...oilTransaction(data.nextId(), 6, money, to.ownerBalance, detail), userId: to.userId },
  );
}

const energy = answers('energy', {
  queryAccountList(call) {
    const { minBalance, maxBalance, status, enterpriseId, accountOrderByType, nameOrMobile = '' } = call.params;
    const rows = accountsOf(call)
      .map((one) => accountReply(call, one))
      .filter((one) => {
        const balance = Number(one.ownerBalance);
        // Both limits are inclusive. An empty limit falls back to 0 or Infinity, while the text
        // '0' is truthy and still works as a limit of zero.
        const isInRange = balance >= Number(minBalance || 0) && balance <= Number(maxBalance || Infinity);
        const isOf = chosen(status, one.status) && chosen(enterpriseId, one.legalCustId);
        return isInRange && isOf && `${String(one.carownerName)}${String(one.carownerPhone)}`.includes(nameOrMobile);
      })
      .toSorted((a, b) => (Number(a.ownerBalance) - Number(b.ownerBalance)) * (accountOrderByType === '2' ? -1 : 1));
    return page(rows, call.params);
  },
  queryEnterpriseList: (call) => {
    // The map keeps one entry per enterprise, however many drivers have a card there.
    const names = new Map(accountsOf(call).map(({ legalCustId, legalName }) => [legalCustId, legalName]));
    return [...names].map(([enterpriseId, entName]) => ({ enterpriseId, entName }));
  },
  carwonerUpdate(call) {
    // The card found is the stored object, so setting its status changes what later account lists
    // show.
    const card = accountsOf(call).find(({ id }) => id === call.params.id) ?? refuse('没有这个账户');
    card.status = call.params.status;
  },
  balanceTransfer,
  queryRealUserList: (call) => {
    const { data, enterprise, params } = call;
    // Membership decides who is listed here, not a card: a real-name member of type 'qyyh' appears
    // even without an account, with a balance of 0.
    const members = data.members.filter(
      ({ enterpriseId, type }) => enterpriseId === enterprise.enterpriseId && type === 'qyyh',
    );
    const people = data.people.filter(
      ({ userId, isRealName, name, wholeMobile }) =>
        isRealName &&
        members.some((one) => one.userId === userId) &&
        (name + wholeMobile).includes(params.nameOrMobile ?? ''),
    );
    return {
      list: people.map(({ userId, name, wholeMobile }) => ({
        userId,
        custId: userId,
        uniqueKey: userId,
        userName: name,
        mobile: wholeMobile,
        carNo: plateOf(call, userId),
        ownerBalance:
          data.oil.cards.find((one) => one.userId === userId && one.legalCustId === enterprise.enterpriseId)
            ?.ownerBalance ?? 0,
      })),
    };
  },
  [routeOf(lists.energy.pageTransactionRecord)]: (call) => {
    const { data, params } = call;
    const account = accountsOf(call).find(({ id }) => id === params.accountCarownerId) ?? refuse('没有这个账户');
    // The account id only identifies the driver; transactions carry a userId and are matched by
    // that. The business type is reduced to its code before it is compared with the requested
    // list.
    const rows = data.oil.transactions
      .filter(({ userId, businessType, createTime }) => {
        return (
          userId === account.userId &&
          chosen(params.businessTypeList, codeOf(businessType)) &&
          within(params, createTime)
        );
      })
      .map((one) => ({ ...one, balance: one.afterBalanceTotal }));
    return { pageInfo: page(rows, params) };
  },

  // Allocation
  pagePumpOilWay: (call) => pageOfRecords(ways, call.params),
  insert(call) {
    const { data, enterprise, body } = call;
    // Both amounts must arrive as numbers, since they are added below: 1000 and 50 give 1050,
    // whereas two texts would be joined.
    const given = body as Row & { pumpAmountNomal: number; pumpAmountYouhui: number; wayId: number }; // sic
    const id = data.nextId();
    // The new record is evaluated completely before unshift runs, so an unknown wayId refuses the
    // call without storing anything. Status code 1 is the state from which pumpOilCancel accepts a
    // cancellation.
    data.oil.enterprise.pumps.unshift({
      id,
      enterpriseId: enterprise.enterpriseId,
      status: { code: 1, name: '待审核' },
      oilPumpNo: `BY${dayjs().format('YYYYMMDD')}${id}`,
      carownerCustName: given.ownerCustName,
      carownerPhone: given.ownerPhone,
      carNo: given.carNo,
      oilPumpAmount: cents(given.pumpAmountNomal + given.pumpAmountYouhui),
      oilPumpAmountNomal: given.pumpAmountNomal,
      oilPumpAmountYouhui: given.pumpAmountYouhui,
      oilAmountPer: given.oilAmount,
      wayId: given.wayId,
      pumpWayName: ways.find((one) => one.id === given.wayId)?.name ?? refuse('请选择拨油用途'),
      createTime: now(),
      picUrl: given.picUrl,
    });
  },
  pumpOilCancel({ data, params }) {
    const found = data.oil.enterprise.pumps.find(({ id }) => id === params.id) ?? refuse('没有这条拨油记录');
    // Cancelling moves the record to code 5, so a second attempt is refused here as well.
    if (found.status.code !== 1) refuse('该笔拨油已审核，不能取消');
    Object.assign(found, { status: { code: 5, name: '已取消' }, rejectReason: params.rejectReason });
  },
  queryPumpOilDetail: ({ data, params }) => data.oil.enterprise.pumps.find(({ id }) => id === params.id),
  [routeOf(lists.energy.pumpOilManage)]: ({ data, enterprise, params }) => {
    const rows = data.oil.enterprise.pumps.filter((one) => {
      const isAsked = chosen(params.pumpStatusList, one.status.code) && chosen(params.wayIdList, one.wayId);
      // The search runs over the JSON text of the whole record, so a match in any field counts. An
      // empty search matches everything.
      const isFound = JSON.stringify(one).includes(params.nameOrMobileOrCarNo ?? '');
      return one.enterpriseId === enterprise.enterpriseId && isAsked && isFound && within(params, one.createTime);
    });
    // Only records with code 2 add to the money total, but pumpNum counts all filtered rows. One
    // approved record of 1050 and one pending record of 300 give a total of 1050 and a count of 2.
    const approved = rows.filter(({ status }) => status.code === 2);
    const pumpMoneyTotal = cents(approved.reduce((sum, one) => sum + Number(one.oilPumpAmount), 0));
    return { pageInfo: page(rows, params), pumpMoneyTotal, pumpNum: rows.length };
  },
  [routeOf(lists.energy.pageEntAccountChangeOut)]: ({ data, enterprise, params }) => {
    // Maps an allocation's status to a kind of balance change. Statuses without an entry moved no
    // money and are dropped by the flatMap below.
    const types: Record<number, Row | undefined> = { 2: { code: 1, name: '拨油' }, 4: { code: 2, name: '拨油收回' } };
    const rows = data.oil.enterprise.pumps
      .filter((one) => one.enterpriseId === enterprise.enterpriseId && within(params, one.createTime))
      .flatMap((one): Row[] => {
        const businessType = types[one.status.code];
        // An allocation of 1050 with status 2 becomes '-1050' of type 1; with status 4 it becomes
        // '1050' of type 2.
        const sign = one.status.code === 2 ? '-' : '';
        return businessType && chosen(params.businessTypeList, businessType.code)
          ? [{ id: one.id, businessType, money: `${sign}${String(one.oilPumpAmount)}`, createTime: one.createTime }]
          : [];
      });
    // Drops the sign again, so both totals are positive. They cover all filtered rows, not just
    // the requested page.
    const total = (code: number) =>
      rows.reduce((sum, one) => sum + (codeOf(one.businessType) === code ? Math.abs(Number(one.money)) : 0), 0);
    return {
      pageInfo: page(params.orderByType === '2' ? rows.toReversed() : rows, params),
      distributionMoneyTotal: total(1),
      distributionBackMoneyTotal: total(2),
    };
  },

  // Refuels
  verificationStatistics: ({ data, enterprise }) => ({
    verificationTotal: paidOf(data.oil.writeOffs, enterprise.entName),
  }),
  [routeOf(lists.energy.pageVerification)]: ({ data, enterprise, params }) => {
    // Write-offs are tied to the enterprise by name, not by id. Statuses other than 1 and 2 stay
    // out of the list even when no status filter is given.
    const rows = data.oil.writeOffs
      .filter((one) => one.legalName === enterprise.entName && [1, 2].includes(Number(one.writeOffStatus)))
      .filter((one) => chosen(params.verificationStatusList, one.writeOffStatus) && within(params, one.writeOffTime))
      .map((one) => ({
        id: one.pumpOilNo,
        verificationStatus: { code: one.writeOffStatus, name: one.writeOffStatus === 1 ? '已核销' : '已退款' },
        amount: one.writeOffAmount,
        stationName: one.stationName,
        userName: one.driverName,
        mobile: one.driverMobile,
        createTime: one.writeOffTime,
      }));
    // Refunded rows count towards verificationNum but not towards the money total.
    const paid = rows.filter(({ verificationStatus }) => verificationStatus.code === 1);
    const verificationTotal = cents(paid.reduce((sum, { amount }) => sum + Number(amount), 0));
    return { pageInfo: page(rows, params), verificationTotal, verificationNum: rows.length };
  },
});

/**
 * Sums the write-offs with status 1 regardless of period, unlike the total in the paged list,
 * which follows the request's filters.
 */
function paidOf(writeOffs: Row[], entName: string) {
  const paid = writeOffs.filter((one) => one.legalName === entName && one.writeOffStatus === 1);
  return cents(paid.reduce((sum, one) => sum + Number(one.writeOffAmount), 0));
}

/** The drivers' accounts for the platform's own stations, as their enterprise manages them. */
export const ownOil: Answers = energy;
