/*
 * Answers a company's requests about its drivers' station cards: accounts, balance transfers,
 * allocations and fuel purchases. Each handler works on the call's `data` and changes it in place,
 * so the next query shows what an earlier one changed. Cards hold no balance; it is asked from the
 * ledger by card id, and money moves only as ledger postings. Account queries start from
 * `driverAccountsOf`, whereas allocations and purchases are matched on the enterprise id of the
 * calling company. Checks written as `?? refuse(...)` count on `refuse` not returning, since the
 * code after them uses the value.
 */
import { lists } from '../app/api/tables/lists';

import { createAllocation, getOrCreateStationCard, plateOfDriver, toAllocationReply } from './allocations';
import { now, type Row } from './data';
import { stationCardPurposes } from './entOilSamples';
import { type Call, type Handlers, handlersFor, paginate, paginateAsRecords, refuse, routeOf } from './handlers';
import { formatMoney, isInPeriod, matchesCodes, sumAbsoluteValues } from './oilHelpers';
import { toTransactionReply } from './oilRecords';
import { type StationCard, stationCardChangeKinds, type WriteOff } from './oilSamples';

const findPerson = ({ data }: Call, id: unknown) => data.people.find(({ userId }) => userId === id);

/**
 * Builds the account row that the list filters and sorts on. The balance leaves here formatted, so
 * `queryAccountList` has to turn it back into a number. A card whose driver is not among the
 * people still gets a row, without name and phone, and a card without a status counts as 'N'.
 */
function toAccountReply(call: Call, card: StationCard): Row {
  const driver = findPerson(call, card.userId);
  return {
    id: card.id,
    status: card.status ?? 'N',
    legalCustId: card.legalCustId,
    legalCustName: card.legalName,
    carownerName: driver?.name,
    carownerPhone: driver?.wholeMobile,
    carownerCustId: card.userId,
    ownerBalance: formatMoney(call.data.ledger.getBalance(card.id)),
    carNo: plateOfDriver(call.data, card.userId),
    cardType: { code: 2 },
  };
}

/**
 * Returns the accounts of all drivers who have an account with the company, including their accounts with other
 * companies.
 */
function driverAccountsOf(call: Call) {
  const { data, enterprise } = call;
  // Two passes are needed: the first finds the drivers, the second all their cards. If driver A
  // has cards with companies 1 and 2 and driver B only with company 2, company 1 gets both cards
  // of A and none of B.
  const driverIds = data.oil.stationCards
    .filter(({ legalCustId }) => legalCustId === enterprise.enterpriseId)
    .map(({ userId }) => userId);
  return data.oil.stationCards.filter(({ userId }) => driverIds.includes(userId));
}

/**
 * Moves money from one driver's card to another within the calling company. All checks on the
 * request come before the ledger call, so a refused request posts nothing.
 */
function transferBalance(call: Call) {
  const { data, enterprise, params, caller } = call;
  const { enterpriseId, entName } = enterprise;
  const money = Number(params.transferMoney);
  // Matches driver and company together, because a driver can have cards with several companies
  // and only the card with this one may pay.
  const senderCard =
    data.oil.stationCards.find((card) => card.userId === params.outCustId && card.legalCustId === enterpriseId) ??
    refuse('转出司机没有油卡账户');
  if (params.outEnterpriseId !== enterpriseId) refuse('不能转移其他企业的余额');
  if (params.inCustId === params.outCustId) refuse('转入司机不能是转出司机');
  // Written as a negated comparison so that NaN, from a missing or non-numeric amount, is refused
  // along with zero and negative amounts. `money <= 0` would let NaN through.
  if (!(money > 0)) refuse('转入金额必须大于0');
  const receiver = findPerson(call, params.inCustId) ?? refuse('转入司机不存在');
  const sender = findPerson(call, senderCard.userId);
  // Both postings go into one transaction and cancel out: a transfer of 50 posts -50 to the sender
  // and +50 to the receiver. The sender's balance is not compared here; the outgoing posting
  // carries the message about a low balance to the ledger.
  data.ledger.addTransaction({
    postings: [
      {
        accountId: senderCard.id,
        amount: -money,
        kind: stationCardChangeKinds.outgoingTransfer,
        lowBalanceMessage: '转出司机余额不足',
      },
      {
        accountId: getOrCreateStationCard(data, receiver.userId, enterprise).id,
        amount: money,
        kind: stationCardChangeKinds.incomingTransfer,
      },
    ],
    detail: {
      outEnterpriseName: entName,
      outDriverName: sender?.name,
      outDriverMobile: sender?.wholeMobile,
      inDriverName: receiver.name,
      inDriverMobile: receiver.wholeMobile,
      updateUserName: caller.name,
    },
  });
}

/**
 * Id and company must both match, so an allocation of another company is refused in the same way
 * as an unknown id.
 */
const findAllocation = ({ data, enterprise, params }: Call) =>
  data.oil.allocations.find(
    (allocation) => allocation.id === params.id && allocation.enterpriseId === enterprise.enterpriseId,
  ) ?? refuse('没有这条拨油记录');

/** Returns the fuel purchases at the platform's own stations that drivers paid for with the company's money. */
const companyWriteOffsOf = ({ data, enterprise }: Call) =>
  data.oil.writeOffs.filter(
    (writeOff) =>
      writeOff.kind !== 'petroChina' &&
      writeOff.enterpriseId === enterprise.enterpriseId &&
      writeOff.writeOffStatus > 0,
  );
/**
 * Adds up status 1 only, although `companyWriteOffsOf` lets every status above 0 through. Amounts
 * of 100 with status 1 and 40 with status 2 give 100.
 */
const sumPaidWriteOffs = (writeOffs: WriteOff[]) =>
  sumAbsoluteValues(
    writeOffs.filter(({ writeOffStatus }) => writeOffStatus === 1),
    'writeOffAmount',
  );

const energyHandlers = handlersFor('energy', {
  queryAccountList(call) {
    const { minBalance, maxBalance, status, enterpriseId, accountOrderByType, nameOrMobile = '' } = call.params;
    // Replies are built before filtering because the filters read reply fields, including the
    // driver's name and phone. Sorting is by rising balance unless `accountOrderByType` is '2':
    // for 30 and 80 the difference is -50, which puts 30 first, and the factor -1 turns it round.
    const rows = driverAccountsOf(call)
      .map((oilCard) => toAccountReply(call, oilCard))
      .filter((account) => {
        const balance = Number(account.ownerBalance);
        // `||` makes an empty text count as no limit, just like a missing one. Both limits are
        // inclusive: an empty minimum and a maximum of '500' keep balances from 0 to 500.
        const isInRange = balance >= Number(minBalance || 0) && balance <= Number(maxBalance || Infinity);
        const matchesFilters = matchesCodes(status, account.status) && matchesCodes(enterpriseId, account.legalCustId);
        return (
          isInRange &&
          matchesFilters &&
          `${String(account.carownerName)}${String(account.carownerPhone)}`.includes(nameOrMobile)
        );
      })
      .toSorted((a, b) => (Number(a.ownerBalance) - Number(b.ownerBalance)) * (accountOrderByType === '2' ? -1 : 1));
    return paginate(rows, call.params);
  },
  queryEnterpriseList: (call) => {
    // The map leaves one entry per company, however many drivers have cards with it: cards of
    // companies 1, 2 and 1 give two entries.
    const enterpriseNames = new Map(
      driverAccountsOf(call).map(({ legalCustId, legalName }) => [legalCustId, legalName]),
    );
    return [...enterpriseNames].map(([enterpriseId, entName]) => ({ enterpriseId, entName }));
  },
  carwonerUpdate(call) {
    const card = driverAccountsOf(call).find(({ id }) => id === call.params.id) ?? refuse('没有这个账户');
    // Sets the field on the stored card itself, so the next account list shows it. An undefined
    // status would be shown as 'N' by `toAccountReply`.
    card.status = call.params.status;
  },
  balanceTransfer: transferBalance,
  queryRealUserList: (call) => {
    const { data, enterprise, params } = call;
    const members = data.members.filter(
      ({ enterpriseId, type }) => enterpriseId === enterprise.enterpriseId && type === 'qyyh',
    );
    // A person must be a member of this company and have `isRealName` set. Name and phone are
    // joined for the search, so one text can match either, and without a search text everyone
    // passes.
    const people = data.people.filter(
      ({ userId, isRealName, name, wholeMobile }) =>
        isRealName &&
        members.some((member) => member.userId === userId) &&
        (name + wholeMobile).includes(params.nameOrMobile ?? ''),
    );
    // The user id is sent under three names. The balance covers only the driver's cards with this
    // company, unlike the account list, which also shows cards with others; for a driver without
    // such a card, `getBalance` gets no ids.
    return {
      list: people.map(({ userId, name, wholeMobile }) => ({
        userId,
        custId: userId,
        uniqueKey: userId,
        userName: name,
        mobile: wholeMobile,
        carNo: plateOfDriver(data, userId),
        ownerBalance: formatMoney(
          data.ledger.getBalance(
            ...data.oil.stationCards
              .filter((card) => card.userId === userId && card.legalCustId === enterprise.enterpriseId)
              .map(({ id }) => id),
          ),
        ),
      })),
    };
  },
  [routeOf(lists.energy.pageTransactionRecord)]: (call) => {
    const { data, params } = call;
    const account = driverAccountsOf(call).find(({ id }) => id === params.accountCarownerId) ?? refuse('没有这个账户');
    // Filtering comes before the conversion because it needs the raw `kind` and `time` of the
    // change. The balance after the change is then repeated as `balance`.
    const rows = data.ledger
      .getChanges(account.id)
      .filter(({ kind, time }) => matchesCodes(params.businessTypeList, kind.code) && isInPeriod(params, time))
      .map(toTransactionReply)
      .map((transaction) => ({ ...transaction, balance: transaction.afterBalanceTotal }));
    return { pageInfo: paginate(rows, params) };
  },

  // Allocation
  pagePumpOilWay: (call) => paginateAsRecords(stationCardPurposes, call.params),
  insert(call) {
    const allocation = call.body as Row & { pumpAmountNomal: number; pumpAmountYouhui: number }; // sic
    // The company comes from the call and not from the body, so the allocation belongs to the
    // caller's company whatever the body contains.
    createAllocation(call, {
      userId: String(allocation.ownerCustId),
      enterpriseId: call.enterprise.enterpriseId,
      amount: allocation.pumpAmountNomal,
      discount: allocation.pumpAmountYouhui,
      wayId: allocation.wayId,
      carNo: allocation.carNo,
      oilAmountPer: allocation.oilAmount,
      picUrl: allocation.picUrl,
    });
  },
  pumpOilCancel(call) {
    const allocation = findAllocation(call);
    // Only status 1 can be cancelled. Cancelling sets 5, so a second attempt is refused as well.
    if (allocation.status !== 1) refuse('该笔拨油已审核，不能取消');
    Object.assign(allocation, { status: 5, rejectReason: call.params.rejectReason, updateTime: now() });
  },
  queryPumpOilDetail: (call) => toAllocationReply(findAllocation(call)),
  [routeOf(lists.energy.pumpOilManage)]: ({ data, enterprise, params }) => {
    const rows = data.oil.allocations.filter((allocation) => {
      const matchesFilters =
        matchesCodes(params.pumpStatusList, allocation.status) && matchesCodes(params.wayIdList, allocation.wayId);
      // Searches the JSON text of the whole allocation, so text in other fields than name, phone
      // and plate matches too.
      const matchesText = JSON.stringify(allocation).includes(params.nameOrMobileOrCarNo ?? '');
      return (
        allocation.enterpriseId === enterprise.enterpriseId &&
        matchesFilters &&
        matchesText &&
        isInPeriod(params, allocation.createTime)
      );
    });
    // Totals come from all filtered rows, not from the returned page, and count status 2 only. A
    // filter that leaves just status 1 therefore fills the list but gives a `pumpNum` of 0.
    const approvedAllocations = rows.filter(({ status }) => status === 2);
    return {
      pageInfo: paginate(rows.map(toAllocationReply), params),
      pumpMoneyTotal: sumAbsoluteValues(approvedAllocations, 'oilPumpAmount'),
      pumpNum: approvedAllocations.length,
    };
  },
  // The company pays for the allocations to its drivers' cards, so its account changes by the same amounts, with the
  // opposite sign.
  [routeOf(lists.energy.pageEntAccountChangeOut)]: ({ data, enterprise, params }) => {
    // Takes only the cards with this company, not `driverAccountsOf`, whose cards with other
    // companies do not concern this company's money.
    const cards = data.oil.stationCards.filter(({ legalCustId }) => legalCustId === enterprise.enterpriseId);
    const changes = data.ledger
      .getChanges(...cards.map(({ id }) => id))
      .filter(({ kind }) => kind === stationCardChangeKinds.allocation || kind === stationCardChangeKinds.recall)
      .filter(({ kind, time }) => matchesCodes(params.businessTypeList, kind.code) && isInPeriod(params, time));
    // An allocation that adds 200 to a card becomes -200 for the company, and a recall of -50
    // becomes 50. `businessType` keeps the kind object itself, because `sumByKind` compares it by
    // reference; a copy would match nothing.
    const rows = changes.map(({ id, kind: businessType, amount, time }) => {
      return { id, businessType, money: formatMoney(-amount), createTime: time };
    });
    const sumByKind = (kind: Row) =>
      sumAbsoluteValues(
        rows.filter(({ businessType }) => businessType === kind),
        'money',
      );
    return {
      pageInfo: paginate(params.orderByType === '2' ? rows.toReversed() : rows, params),
      distributionMoneyTotal: sumByKind(stationCardChangeKinds.allocation),
      distributionBackMoneyTotal: sumByKind(stationCardChangeKinds.recall),
    };
  },

  // Fuel purchases
  verificationStatistics: (call) => ({ verificationTotal: sumPaidWriteOffs(companyWriteOffsOf(call)) }),
  [routeOf(lists.energy.pageVerification)]: (call) => {
    const { params } = call;
    const rows = companyWriteOffsOf(call).filter(
      (writeOff) =>
        matchesCodes(params.verificationStatusList, writeOff.writeOffStatus) &&
        isInPeriod(params, writeOff.writeOffTime),
    );
    // Rows with status 0 or less are already gone, so a status other than 1 is shown as refunded.
    const purchases = rows.map((row) => ({
      id: row.pumpOilNo,
      verificationStatus: { code: row.writeOffStatus, name: row.writeOffStatus === 1 ? '已核销' : '已退款' },
      amount: formatMoney(row.writeOffAmount),
      stationName: row.stationName,
      userName: row.driverName,
      mobile: row.driverMobile,
      createTime: row.writeOffTime,
    }));
    // The number includes refunded purchases, while the total leaves them out: two paid and one
    // refunded give 3 and the sum of two.
    return {
      pageInfo: paginate(purchases, params),
      verificationTotal: sumPaidWriteOffs(rows),
      verificationNum: rows.length,
    };
  },
});

/** Drivers' accounts for the platform's own stations, as their company manages them. */
export const stationCardAccountHandlers: Handlers = energyHandlers;
