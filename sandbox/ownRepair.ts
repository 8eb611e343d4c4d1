/*
 * Serves repair cards, their transactions, payment codes and the shares given to drivers, all from
 * the book that bookOf returns for the call. Card lookups go through mine first, so an id outside
 * that selection is refused. Shares are added and marked in place, and later lists show the
 * result.
 */
import { type Answer, type Answers, answers, type Call, pageOfRecords, refuse } from './answers';
import { type Row } from './data';
import { bookOf, issue, mine, settle } from './repairCodes';

const ownCard = (call: Call) =>
  (mine(bookOf(call).cards, call) as ReturnType<typeof bookOf>['cards']).find(({ id }) => id === call.params.id) ??
  refuse('没有这张检修卡');
/**
 * Builds one handler per lookup field: the same id parameter is compared with a trade's account or
 * with its cardId.
 */
const trades =
  (field: 'account' | 'cardId'): Answer =>
  (call) => {
    const { id, transactionType } = call.params;
    const rows = bookOf(call).trades.filter(
      (one) => one[field] === id && (!transactionType || String(one.transactionType) === transactionType),
    );
    return pageOfRecords(call.me && rows, call.params);
  };

/** The repair cards of car owners, and what they share of them. */
export const ownRepair: Answers = answers('repair', {
  pageOilEmpower: (call) => pageOfRecords(mine(bookOf(call).cards, call), call.params),
  repairGetAuthById(call) {
    const card = ownCard(call);
    return { ...card, caronwerCustName: card.carOwnerName }; // sic
  },
  maincode: (call) => issue(call, ownCard(call)),
  verificationSuccess(call) {
    const code = bookOf(call).codes.find(({ no }) => no === call.params.maintenancelNo) ?? refuse('付款码不存在'); // sic
    // Settling has to come before the order is read, so that the reply reflects any change it
    // makes to the code.
    settle(call, code);
    if (!code.order) return { writeOffStatus: 0 };
    return { writeOffStatus: code.doneAt ? 4 : 1, writeOffAmount: code.order.amount };
  },
  pageTransaction: trades('account'),
  pageDriverTransaction: trades('cardId'),
  pageOwnerAuthorization: (call) =>
    pageOfRecords(
      bookOf(call).shares.filter(({ account }) => account === call.params.id),
      call.params,
    ),
  recycling(call) {
    const share = bookOf(call).shares.find(({ id }) => id === call.params.id) ?? refuse('没有这条授权');
    // The share is marked, not removed, so it stays in the authorization list.
    share.isRecovery = 'Y';
  },
  ownerAuthorization(call) {
    const given = call.body as Row;
    const person = call.data.people.find(({ userId }) => userId === given.driverCustId) ?? refuse('用户不存在');
    const shownAs = { driverName: person.name, driverMobil: person.wholeMobile }; // sic
    const id = call.data.nextId();
    const { accountCarownerId: account } = given;
    // The fixed fields follow the spread, so a request body cannot set its own id, type or totals.
    bookOf(call).shares.unshift({ ...given, ...shownAs, id, account, type: 2, isRecovery: 'N', total: 0, number: 0 });
  },
});
