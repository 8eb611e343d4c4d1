/*
 * Handles a company's PetroChina fuel account and the cards below it. The ledger holds the
 * balances, while the shared oil data holds the cards and the allocation records. Money moves
 * through transferToCard in both directions, with a negative amount for a recall, and each
 * allocation also leaves a record whose state goes from 1 to 2 once it is recalled. Handlers look
 * cards up through findCard or findVisibleCard, which limit them to those the caller may use. The
 * checks rely on refuse not returning, since many of them have no return of their own.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { now, type Row } from './data';
import { petroChinaPurposes } from './entOilSamples';
import { type Call, type Handler, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import {
  batchAllocationsOf,
  codeOf,
  filterAndPaginateCards,
  formatMoney,
  getBalanceChangeDetails,
  getBalanceChangeReplies,
  isInPeriod,
  matchesCodes,
  searchMembers,
  sumAbsoluteValues,
  transferMoney,
  withHolderAndBalance,
} from './oilHelpers';
import { type PetroChinaAccount } from './oilSamples';
import { petroChinaTransferKinds, type TransferKinds } from './transferKinds';

/**
 * These lists are shared by all companies, so callers have to narrow them: allocations by the
 * cards of the company, other records by their enterpriseId.
 */
export const getAllCompaniesOilData = ({ data }: Call) => data.oil.enterpriseData;
/** Returns the company's PetroChina account. */
export function petroChinaAccountIdOf(call: Call) {
  // The id has to be built exactly as in entAccountIsOpen, since both look it up in the same set.
  const accountId = `petroChina:${call.enterprise.enterpriseId}`;
  return getAllCompaniesOilData(call).activeAccountIds.has(accountId) ? accountId : refuse('企业油卡账户未开通');
}
export const petroChinaBalanceOf = (call: Call) => call.data.ledger.getBalance(petroChinaAccountIdOf(call));
/** Returns the company's records for the requested period. */
export const filterOwnRecordsInPeriod = (call: Call, rows: Row[], timeField = 'createTime') =>
  rows.filter((row) => row.enterpriseId === call.enterprise.enterpriseId && isInPeriod(call.params, row[timeField]));
const cardsOf = ({ data, enterprise }: Call) =>
  data.oil.petroChinaAccounts.filter((account) => account.enterpriseId === enterprise.enterpriseId);
/**
 * Searches only the company's own cards, so the id of another company's card is refused just like
 * an unknown one.
 */
const findCard = (call: Call, id: unknown) =>
  cardsOf(call).find(({ userAccountId }) => userAccountId === id) ?? refuse('没有这张油卡');

/** Returns a card that belongs to the caller or to the caller's company. */
const findVisibleCard = ({ data, caller, enterpriseId }: Call, id: unknown) =>
  data.oil.petroChinaAccounts.find(
    (account) =>
      account.userAccountId === id && (account.userId === caller.userId || account.enterpriseId === enterpriseId),
  ) ?? refuse('没有这张油卡');

/** Returns a driver's card as the company's manager sees it. */
function toCardReply(call: Call, card: PetroChinaAccount) {
  const cardFields = withHolderAndBalance(call, card);
  // The holder and balance are looked up for each reply. The balance is needed as a number here: a
  // card of type 1 gets a warning below 100, while other types never do.
  const { authorizeName, authorizeMobile, balanceMoney } = cardFields;
  return {
    ...cardFields,
    authorizeUserName: authorizeName,
    authorizeUserVOList: authorizeName ? [{ authorizeName, authorizeMobile }] : [],
    organizationName: card.organizationName ?? '总部',
    state: { code: card.state, name: card.state === 1 ? '启用' : '停用' },
    warnState: { code: codeOf(card.cardType) === 1 && balanceMoney < 100 ? 1 : 0 },
  };
}

/**
 * The company account is always the source and the card the target, so a negative amount brings
 * money back. Fields in detailFields come last and replace card fields of the same name. A company
 * without an active account is refused before the transfer.
 */
function transferToCard(call: Call, card: PetroChinaAccount, money: number, kinds: TransferKinds, detailFields: Row) {
  const { authorizeName: userName, authorizeMobile: mobile } = toCardReply(call, card);
  const detail = { ...card, userName, mobile, updateUserName: call.caller.name, ...detailFields };
  transferMoney(call, {
    fromAccountId: petroChinaAccountIdOf(call),
    toAccountId: card.userAccountId,
    money,
    kinds,
    detail,
  });
}

function allocate(call: Call, allocations: { userAccountId?: unknown; distributionMoney?: unknown }[]) {
  const { data, caller, params } = call;
  // Resolves all cards and amounts before any money moves, so one unknown card in a batch stops
  // the whole batch.
  const cardAllocations = allocations.map((allocation) => ({
    card: findCard(call, allocation.userAccountId),
    money: Number(allocation.distributionMoney),
  }));
  // Written as a negation so that NaN, the result of a missing or malformed amount, is refused
  // too.
  if (cardAllocations.some(({ money }) => !(money > 0))) refuse('拨油金额必须大于0');
  // Compares the sum, not the single amounts: with a balance of 1000, three allocations of 400 are
  // refused although each of them would fit.
  if (cardAllocations.reduce((sum, { money }) => sum + money, 0) > petroChinaBalanceOf(call))
    refuse('企业账户余额不足');
  // The purpose applies to the whole batch. If it is unknown, the refusal comes while the first
  // card's detail is built, which is still before the first transfer.
  const purpose = petroChinaPurposes.find(
    (petroChinaPurpose) => String(petroChinaPurpose.distributionPurposeId) === params.distributionPurposeId,
  );
  for (const { card, money } of cardAllocations) {
    const id = data.nextId();
    const detail = {
      distributionOrderNo: `BY${dayjs().format('YYYYMMDD')}${id}`,
      distributionMoney: formatMoney(money),
      purposeName: purpose?.purposeName ?? refuse('请选择拨油用途'),
      roadMarkName: params.roadMarkName,
      distributionTime: now(),
    };
    transferToCard(call, card, money, petroChinaTransferKinds.allocation, detail);
    // The record keeps the amount as a number next to the formatted one, because a later recall
    // has to negate it. State 1 marks it as not yet recalled.
    getAllCompaniesOilData(call).allocations.unshift({
      ...detail,
      id,
      cardId: card.userAccountId,
      money,
      state: 1,
      time: now(),
      distributionUserName: caller.name,
    });
  }
}

/**
 * Takes the internal fields out of the record and returns them under the names of the reply. The
 * holder and plate number come from the card as it is now, not as it was when the money was
 * allocated.
 */
function toAllocationReply(call: Call, { id, cardId, money, state, time, ...detail }: Row) {
  const card = toCardReply(call, findCard(call, cardId));
  return {
    ...detail,
    userDistributionRecordId: id,
    cardType: card.cardType,
    carNo: card.carNo,
    cardNo: card.cardNo,
    userName: card.authorizeName,
    mobile: card.authorizeMobile,
    authorizeUserName: card.authorizeName,
    authorizeUserMobile: card.authorizeMobile,
    distributionMoney: formatMoney(Number(money)),
    distributionTime: time,
    state: { code: state, name: state === 1 ? '已拨油' : '已收回' },
  };
}

const createCardListHandler =
  (kind: 1 | 2): Handler =>
  (call) => {
    // The list for kind 2 also includes cards of type 3, whereas kind 1 is matched exactly.
    const cards = cardsOf(call).filter(
      (card) => codeOf(card.cardType) === kind || (kind === 2 && codeOf(card.cardType) === 3),
    );
    return filterAndPaginateCards(
      call.params,
      cards.map((card) => toCardReply(call, card)),
    );
  };

const rebateHandlers = handlersFor('rebate', {
  // Checks the set directly, because petroChinaAccountIdOf would refuse the request where a plain
  // false is expected.
  entAccountIsOpen: ({ data, enterpriseId }) =>
    data.oil.enterpriseData.activeAccountIds.has(`petroChina:${enterpriseId}`),
  applyOpenEntAccount: ({ caller }) => void caller,
  entAccountDetail: (call) => ({
    entBalanceMoney: petroChinaBalanceOf(call),
    rebate: 2,
    rebateMoney: 852,
    rebateRule: '按月结算',
  }),
  queryPurposeList: () => petroChinaPurposes,
  queryDriverUnionCar: (call) => ({
    list: cardsOf(call)
      .filter(({ cardType, state, organizationId }) => {
        // Offers only enabled cards of the requested type that belong to no organization. The
        // search text is then looked for in the JSON of the whole reply, and a missing text
        // matches every card.
        return String(codeOf(cardType)) === call.params.selectType && state === 1 && !organizationId;
      })
      .map((oilAccount) => toCardReply(call, oilAccount))
      .filter((card) => JSON.stringify(card).includes(call.params.authorizeUserOrCardNo ?? '')),
  }),
  queryUserList: searchMembers,
  distributionCard(call) {
    const { userAccountId, userId } = call.params;
    // The card is looked up before the user is checked, so an unknown card is reported first.
    findCard(call, userAccountId).userId = userId ?? refuse('请选择使用人');
  },
  updateState(call) {
    const { userAccountId, state } = call.body as { userAccountId: string; state: { code: number } };
    findCard(call, userAccountId).state = state.code;
  },
  balanceBack(call) {
    const card = findCard(call, call.params.userAccountId);
    // A balance of 0 is falsy and is refused, so no empty transfer is recorded. The transfer gets
    // the negated balance, while the detail shows the positive amount.
    const balance = call.data.ledger.getBalance(card.userAccountId) || refuse('油卡没有可收回的余额');
    transferToCard(call, card, -balance, petroChinaTransferKinds.balanceRecall, {
      amount: formatMoney(balance),
      createTime: now(),
    });
  },
  distributionByAccountId: (call) => allocate(call, [call.params]),
  distributionBatch: (call) => allocate(call, batchAllocationsOf(call)),
  distributionBack(call) {
    const { userDistributionRecordId, backReason } = call.params;
    const allocation =
      getAllCompaniesOilData(call).allocations.find(({ id }) => id === userDistributionRecordId) ??
      refuse('没有这条拨油记录');
    // Prevents the same allocation from being recalled twice, since the recall below sets the
    // state to 2.
    if (allocation.state !== 1) refuse('该笔拨油已收回');
    if (!backReason) refuse('请输入收回理由');
    const recallDetails = { backReason, backTime: now(), backUserName: call.caller.name };
    // The transfer comes before the record is changed, so if the card or the account is refused,
    // the allocation keeps state 1 and can still be recalled.
    transferToCard(call, findCard(call, allocation.cardId), -allocation.money, petroChinaTransferKinds.recall, {
      ...allocation,
      ...recallDetails,
      distributionMoney: formatMoney(allocation.money),
    });
    // Changes the stored record itself, so lists and details show it as recalled from now on, with
    // the reason and the person.
    Object.assign(allocation, recallDetails, { state: 2 });
  },
  distributionDetail(call) {
    const allocation = getAllCompaniesOilData(call).allocations.find(
      ({ id }) => id === call.params.userDistributionRecordId,
    );
    return toAllocationReply(call, allocation ?? refuse('没有这条拨油记录'));
  },
});

const fuelHandlers = handlersFor('fuel', {
  [routeOf(lists.fuel.pageDriverAccount)]: createCardListHandler(2),
  [routeOf(lists.fuel.pageCarAccount)]: createCardListHandler(1),
  checkDistributionEnt: (call) => ({ checkResult: Boolean(findCard(call, call.params.userAccountId)), message: '' }),
  [routeOf(lists.fuel.distributionManage)]: (call) => {
    const { params } = call;
    const cardIds = cardsOf(call).map(({ userAccountId }) => userAccountId);
    // The check against the company's cards must come before the mapping, because
    // toAllocationReply refuses cards of other companies and would make the whole list fail.
    const rows = getAllCompaniesOilData(call)
      .allocations.filter(({ cardId, state, time }) => {
        return cardIds.includes(cardId) && isInPeriod(params, time) && matchesCodes(params.state, state);
      })
      .map((allocation) => toAllocationReply(call, allocation))
      .filter((allocation) => {
        // A record keeps only the name of its purpose, so the id for the filter is found through
        // the name. Two purposes with the same name couldn't be told apart.
        const purpose = petroChinaPurposes.find(({ purposeName }) => purposeName === (allocation as Row).purposeName);
        return (
          matchesCodes(params.cardType, codeOf(allocation.cardType)) &&
          matchesCodes(params.distributionPurposeIdList, purpose?.distributionPurposeId) &&
          JSON.stringify(allocation).includes(params.authorizeUserOrCardNo ?? '')
        );
      });
    // The count and totals cover all matching rows, not just the returned page. Recalled
    // allocations are part of distributionMoneyTotal as well as of backMoneyTotal.
    return {
      pageInfo: paginate(rows, params),
      distributionNum: rows.length,
      distributionMoneyTotal: sumAbsoluteValues(rows, 'distributionMoney'),
      backMoneyTotal: sumAbsoluteValues(
        rows.filter(({ state }) => state.code === 2),
        'distributionMoney',
      ),
    };
  },
  // Uses findVisibleCard instead of findCard so that drivers can also open the history of their
  // own card, whichever company it belongs to.
  [routeOf(lists.fuel.queryUserAccountChange)]: (call) =>
    paginate(
      getBalanceChangeReplies(call, findVisibleCard(call, call.params.userAccountId).userAccountId),
      call.params,
    ),
  queryUserAccountChangeDetail: getBalanceChangeDetails,
});

/** The company's PetroChina account: its sub-cards, and the allocation and recall of money. */
export const entOilHandlers: Handlers = { ...rebateHandlers, ...fuelHandlers };
