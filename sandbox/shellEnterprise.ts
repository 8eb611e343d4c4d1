/*
 * Lets a company manage its Shell cards: assign and disable them, move money onto them and take it
 * back. Balances live in the ledger, where the company has a main and an internal account and each
 * card has its own. An allocation is both a ledger transfer and a record in the allocations list;
 * a recall reverses the transfer and marks that record. Handlers find cards through cardsOf, which
 * limits them to the caller's company.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { now, type Row } from './data';
import { type Call, type Handler, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import {
  batchAllocationsOf,
  codeOf,
  filterAndPaginateCards,
  formatMoney,
  isInPeriod,
  matchesCodes,
  searchMembers,
  sumAbsoluteValues,
  transferMoney,
  withHolderAndBalance,
} from './oilHelpers';
import { type ShellCard } from './shellSamples';
import { shellTransferKinds, type TransferKinds } from './transferKinds';

/** Whether the request is about the internal account, the company's separate Shell account for Chengdu. */
export const requestsInternalAccount = ({ params }: Call) => params.entAccountType === '1';
/**
 * Gives the two accounts of a company separate ledger ids: company 12 has "shell:12" and
 * "shellInternal:12".
 */
export const shellAccountIdOf = ({ enterprise }: Call, isInternal: boolean) =>
  `${isInternal ? 'shellInternal' : 'shell'}:${enterprise.enterpriseId}`;
const balanceOf = (call: Call, isInternal: boolean) => call.data.ledger.getBalance(shellAccountIdOf(call, isInternal));

const cardsOf = ({ data, enterprise }: Call) =>
  data.oil.shell.cards.filter(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId);
const findCard = (call: Call, id: unknown) =>
  cardsOf(call).find(({ userAccountId }) => userAccountId === id) ?? refuse('没有这张油卡');
/** Returns a card as the company's manager sees it. */
function toCardReply(call: Call, card: ShellCard) {
  // These fields are spread first, so the entries below take precedence over fields of the same
  // name. The warning state is 1 below a balance of 100; exactly 100 gives 0.
  const cardFields = withHolderAndBalance(call, card);
  const { authorizeName, authorizeMobile, balanceMoney } = cardFields;
  return {
    ...cardFields,
    authorizeUserVOList: authorizeName ? [{ authorizeName, authorizeMobile }] : [],
    organizationName: '总部',
    cardType: { code: card.cardType, name: card.cardType === 1 ? '车辆油卡' : '司机油卡' },
    carNo: card.cardType === 1 ? card.cardNo : '',
    state: { code: card.state, name: card.state === 1 ? '启用' : '禁用' },
    warnState: { code: balanceMoney < 100 ? 1 : 0 },
  };
}

/**
 * Moves money from the company to the card, or back if the amount is negative. The card itself
 * determines which company account is used, so a recall returns money to the account that funds
 * this card, whatever the request says.
 */
function transfer(call: Call, card: ShellCard, money: number, kinds: TransferKinds, detailFields: Row) {
  const { cardType, carNo, cardNo, authorizeName: userName, authorizeMobile: mobile } = toCardReply(call, card);
  const operatorFields = { updateUserName: call.caller.name, updateTime: now() };
  transferMoney(call, {
    fromAccountId: shellAccountIdOf(call, card.isInternal),
    toAccountId: card.userAccountId,
    money,
    kinds,
    detail: { cardType, carNo, cardNo, userName, mobile, ...operatorFields, ...detailFields },
  });
}

/**
 * Makes all checks for the whole batch before the first transfer, so a refused entry doesn't leave
 * the entries before it paid out.
 */
function allocate(call: Call, newAllocations: { userAccountId?: unknown; distributionMoney?: unknown }[]) {
  const cardAllocations = newAllocations.map((allocation) => ({
    card: findCard(call, allocation.userAccountId),
    money: Number(allocation.distributionMoney),
  }));
  // The balance must cover the sum: two allocations of 60 don't fit into a balance of 100, though
  // each would on its own.
  const total = cardAllocations.reduce((sum, { money }) => sum + money, 0);
  // Written as a negation so that NaN, the result of a missing or non-numeric amount, is refused
  // as well.
  if (cardAllocations.some(({ money }) => !(money > 0))) refuse('拨油金额必须大于0');
  if (cardAllocations.some(({ card }) => card.state !== 1)) refuse('油卡账户已被禁用');
  if (total > balanceOf(call, cardAllocations[0].card.isInternal)) refuse('企业账户余额不足');
  for (const { card, money } of cardAllocations) {
    const id = call.data.nextId();
    // The id at the end keeps the numbers of one day apart. The same number goes into the transfer
    // and the record, which ties the two together.
    const distributionOrderNo = `SB${dayjs().format('YYYYMMDD')}${id}`;
    transfer(call, card, money, shellTransferKinds.allocation, {
      distributionOrderNo,
      distributionMoney: formatMoney(money),
      distributionTime: now(),
    });
    // Adds the record at the front. listAllocations doesn't sort, so its newest-first order
    // depends on this.
    call.data.oil.shell.allocations.unshift({
      id,
      distributionOrderNo,
      cardId: card.userAccountId,
      money,
      state: 1,
      time: now(),
      distributionUserName: call.caller.name,
    });
  }
}

/**
 * Renames or formats the fields taken out here and passes on the rest, such as the reason and time
 * of a recall, unchanged.
 */
function toAllocationReply(call: Call, { id, cardId, money, state, time, ...detail }: Row) {
  const { cardType, carNo, cardNo, authorizeName, authorizeMobile } = toCardReply(call, findCard(call, cardId));
  return {
    ...detail,
    userDistributionRecordId: id,
    cardType,
    carNo,
    cardNo,
    authorizeUserName: authorizeName,
    authorizeUserMobile: authorizeMobile,
    distributionMoney: formatMoney(Number(money)),
    distributionTime: time,
    state: { code: state, name: state === 1 ? '已拨油' : '已收回' },
  };
}
/**
 * Searches the allocations of all companies. Callers must still look up the card with findCard,
 * which refuses cards of other companies; both handlers that use this do so before they change or
 * return anything.
 */
const findAllocation = (call: Call) =>
  call.data.oil.shell.allocations.find(({ id }) => id === call.params.userDistributionRecordId) ??
  refuse('没有这条拨油记录');

const listAllocations: Handler = (call) => {
  const { params } = call;
  const cards = cardsOf(call).filter((shellCard) => shellCard.isInternal === requestsInternalAccount(call));
  const rows = call.data.oil.shell.allocations
    .filter(({ cardId, state, time }) => {
      // Has to come before toAllocationReply, whose findCard would refuse the whole request at the
      // first card of another company. The filters for the card type and the search text come
      // later because they need fields of the reply.
      const isAccountCard = cards.some(({ userAccountId }) => userAccountId === cardId);
      return isAccountCard && isInPeriod(params, time) && matchesCodes(params.state, state);
    })
    .map((allocation) => toAllocationReply(call, allocation))
    .filter(
      (row) =>
        matchesCodes(params.cardType, codeOf(row.cardType)) &&
        JSON.stringify(row).includes(params.authorizeUserOrCardNo ?? ''),
    );
  // Recalled allocations count in both totals: the allocated total still includes them.
  const recalledRows = rows.filter(({ state }) => state.code === 2);
  return {
    pageInfo: paginate(rows, params),
    distributionNum: rows.length,
    distributionMoneyTotal: sumAbsoluteValues(rows, 'distributionMoney'),
    backMoneyTotal: sumAbsoluteValues(recalledRows, 'distributionMoney'),
  };
};

/**
 * Creates the list handler for vehicle cards (1) or driver cards (2). The kind matters only for
 * the main account; for the internal account, both handlers return the same cards, narrowed by the
 * requested card type.
 */
const createCardListHandler =
  (kind: 1 | 2): Handler =>
  (call) => {
    const isInternal = requestsInternalAccount(call);
    const cards = cardsOf(call).filter(
      (shellCard) =>
        shellCard.isInternal === isInternal &&
        (isInternal ? matchesCodes(call.params.cardType, shellCard.cardType) : shellCard.cardType === kind),
    );
    return filterAndPaginateCards(
      call.params,
      cards.map((card) => toCardReply(call, card)),
    );
  };

/**
 * What a company manages for its Shell cards: its main account, its internal account for Chengdu, and the sub-cards of
 * both.
 */
export const shellEnterpriseHandlers: Handlers = handlersFor('energy', {
  entAccountDetail: (call) => ({
    entBalanceMoney: balanceOf(call, false),
    inEntBalanceMoney: balanceOf(call, true),
  }),
  [routeOf(lists.shell.pageDriverAccount)]: createCardListHandler(2),
  [routeOf(lists.shell.pageCarAccount)]: createCardListHandler(1),
  // Offers only enabled cards of the main account. The search text is looked up in the JSON of the
  // whole reply, so it can match any field.
  queryDriverUnionUserListOil: (call) => ({
    list: cardsOf(call)
      .filter(
        (shellCard) =>
          !shellCard.isInternal && String(shellCard.cardType) === call.params.selectType && shellCard.state === 1,
      )
      .map((shellCard) => toCardReply(call, shellCard))
      .filter((row) => JSON.stringify(row).includes(call.params.authorizeUserOrCardNo ?? '')),
  }),
  queryUserList: searchMembers,
  distributionCard(call) {
    findCard(call, call.params.userAccountId).userId = call.params.userId ?? refuse('请选择使用人');
  },
  // A card whose state isn't 1 gets no more allocations, but its balance can still be recalled.
  updateState(call) {
    const { userAccountId, state } = call.body as { userAccountId: string; state: { code: number } };
    findCard(call, userAccountId).state = state.code;
  },
  balanceBack(call) {
    const card = findCard(call, call.params.userAccountId);
    // A balance of 0 is falsy and leads to the refusal, so no empty transfer is recorded.
    const balance = call.data.ledger.getBalance(card.userAccountId) || refuse('油卡没有可收回的余额');
    transfer(call, card, -balance, shellTransferKinds.balanceRecall, {});
  },
  // Treats the parameters as a batch of one, so single and batch allocations obey the same checks.
  distributionByAccountId: (call) => allocate(call, [call.params]),
  distributionBatch: (call) => allocate(call, batchAllocationsOf(call)),
  [routeOf(lists.shell.distributionManage)]: listAllocations,
  distributionBack(call) {
    const allocation = findAllocation(call);
    const { backReason } = call.params;
    // An allocation can be recalled only once; otherwise its money would be taken from the card
    // again.
    if (allocation.state !== 1) refuse('该笔拨油已收回');
    if (!backReason) refuse('请输入收回理由');
    // Takes back the full amount of the allocation under its original order number.
    transfer(call, findCard(call, allocation.cardId), -allocation.money, shellTransferKinds.recall, {
      distributionOrderNo: allocation.distributionOrderNo,
      backReason,
    });
    // Follows the transfer, so that an allocation is marked as recalled only after the money has
    // moved.
    Object.assign(allocation, { state: 2, backReason, backTime: now(), backUserName: call.caller.name });
  },
  distributionDetail: (call) => toAllocationReply(call, findAllocation(call)),
});
