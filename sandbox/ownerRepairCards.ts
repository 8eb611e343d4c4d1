/*
 * Serves vehicle owners' repair cards, with balances taken from the ledger instead of from the
 * card records. Lookups start from the caller's own rows, and histories are read from the ledger
 * by id once access is established. Shares and payment codes live in the repair data, where new
 * shares are stored and recovered ones are marked.
 */
import { type Row } from './data';
import { type Call, type Handler, type Handlers, handlersFor, paginateAsRecords, refuse } from './handlers';
import { formatMoney } from './oilHelpers';
import { filterOwnRows, getAvailableBalance, issueRepairPayCode, repairDataOf } from './repairCodes';

const cardsOf = (call: Call) => filterOwnRows(repairDataOf(call).cards, call);
const findCard = (call: Call) => cardsOf(call).find(({ id }) => id === call.params.id) ?? refuse('没有这张检修卡');
/**
 * Returns the balance history of one of the caller's repair cards: their own card, or one that its owner shares with
 * them.
 */
const listTransactions: Handler = (call) => {
  const { id = '', transactionType } = call.params;
  // The id may be that of a card or of the account behind it, which lets both transaction routes
  // use this handler.
  const hasAccess = cardsOf(call).some((card) => [card.id, card.accountCarownerId].includes(id));
  // The ledger is read only after the access check. The sign of a change moves into state: an
  // amount of -50 gives state 2 and money formatted from 50, while a positive one gives state 1.
  const rows = (hasAccess ? call.data.ledger.getChanges(id) : refuse('没有这张检修卡')).map((balanceChange) => ({
    ...balanceChange.detail,
    id: balanceChange.id,
    transactionType: balanceChange.kind.code,
    state: balanceChange.amount < 0 ? 2 : 1,
    money: formatMoney(Math.abs(balanceChange.amount)),
    balance: formatMoney(balanceChange.balance),
    createTime: balanceChange.time,
  }));
  return paginateAsRecords(
    rows.filter((row) => !transactionType || String(row.transactionType) === transactionType),
    call.params,
  );
};

/** Vehicle owners' repair cards, and the people they are shared with. */
export const ownerRepairCardHandlers: Handlers = handlersFor('repair', {
  pageOilEmpower: (call) =>
    paginateAsRecords(
      cardsOf(call)
        .filter(({ empowerNum }) => empowerNum !== 0)
        .map((card) => ({ ...card, nowAmount: getAvailableBalance(call, card) })),
      call.params,
    ),
  repairGetAuthById(call) {
    const card = findCard(call);
    // The available balance is worked out for each reply, so it does not depend on a figure stored
    // with the card.
    return { ...card, nowAmount: getAvailableBalance(call, card), caronwerCustName: card.carOwnerName }; // sic
  },
  maincode: (call) => issueRepairPayCode(call, findCard(call)),
  verificationSuccess(call) {
    const code = repairDataOf(call).codes.find(({ no }) => no === call.params.maintenancelNo) ?? refuse('付款码不存在'); // sic
    // A code without an order has not been used for a payment yet and reports 0.
    if (!code.order) return { writeOffStatus: 0 };
    // The two numberings differ: order status 4 is reported as 1, and every other status as 4.
    return { writeOffStatus: code.order.status === 4 ? 1 : 4, writeOffAmount: code.order.amount };
  },
  pageTransaction: listTransactions,
  pageDriverTransaction: listTransactions,
  pageOwnerAuthorization: (call) =>
    paginateAsRecords(
      repairDataOf(call).shares.filter(({ account }) => account === call.params.id),
      call.params,
    ),
  recycling(call) {
    const share = repairDataOf(call).shares.find(({ id }) => id === call.params.id) ?? refuse('没有这条授权');
    // Recovery only sets a mark, so the share remains listed for its account.
    share.isRecovery = 'Y';
  },
  ownerAuthorization(call) {
    const share = call.body as Row;
    const person = call.data.people.find(({ userId }) => userId === share.driverCustId) ?? refuse('用户不存在');
    const driverFields = { driverName: person.name, driverMobil: person.wholeMobile }; // sic
    const id = call.data.nextId();
    // The request names the account accountCarownerId, but pageOwnerAuthorization filters on
    // account, so the value is stored under that name too.
    const { accountCarownerId: accountId } = share;
    repairDataOf(call).shares.unshift({
      ...share,
      ...driverFields,
      id,
      account: accountId,
      type: 2,
      isRecovery: 'N',
      total: 0,
      number: 0,
    });
  },
});
