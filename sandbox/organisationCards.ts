/*
 * Serves the requests that list, create, assign, enable, top up and empty the oil cards of an
 * organisation. The caller's rights are checked in findManagedOrganisation, reached directly or
 * through findCardWithOrganisation, so a new handler should call one of them before it touches a
 * card. Money moves through transfer, and allocate also keeps a record of each payment so that it
 * can be listed and recalled later. The state lives in call.data, where a change made by one
 * handler is seen by the next.
 */
import { lists } from '../app/api/tables/lists';

import { now, type Row } from './data';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import {
  codeOf,
  filterAndPaginateCards,
  formatMoney,
  getBalanceChangeDetails,
  getBalanceChangeReplies,
  isInPeriod,
  matchesCodes,
  sumAbsoluteValues,
  toBalanceChangeReply,
  transferMoney,
  withHolderAndBalance,
} from './oilHelpers';
import { type PetroChinaAccount } from './oilSamples';
import { createOrderNo, findManagedOrganisation, isOrganisation } from './organisations';
import { organisationTransferKinds, type TransferKinds } from './transferKinds';

/**
 * The organisation's own account carries the same organizationId as its cards. Without the first
 * condition it would count towards the card limit and show up in the card lists.
 */
const cardsOf = ({ data }: Call, organizationId: unknown) =>
  data.oil.petroChinaAccounts.filter(
    (account) => !isOrganisation(account) && account.organizationId === organizationId,
  );

/**
 * Returns an organisation's card, and the organisation. Refuses the request if the caller can't manage the
 * organisation.
 */
function findCardWithOrganisation(call: Call, id: unknown) {
  const card = call.data.oil.petroChinaAccounts.find(
    (account) => account.userAccountId === id && account.organizationId,
  );
  if (!card) refuse('没有这张油卡');
  return { card, organisation: findManagedOrganisation(call, card.organizationId) };
}

/**
 * The state is written after the spread, so the reply has a code with a name while the stored card
 * keeps the bare number. A code other than 1 is shown as disabled.
 */
const toCardReply = (call: Call, card: PetroChinaAccount) => ({
  ...withHolderAndBalance(call, card),
  state: { code: card.state, name: card.state === 1 ? '启用' : '禁用' },
});

/** Moves money from an organisation to one of its cards, or back. */
function transfer(call: Call, id: unknown, money: number, kinds: TransferKinds, detailFields: Row) {
  // Looking the card up again repeats the rights check, so no money moves for a caller who can't
  // manage the organisation, whichever handler calls this.
  const { card, organisation } = findCardWithOrganisation(call, id);
  const { authorizeName: userName, authorizeMobile: mobile } = toCardReply(call, card);
  const { cardType, cardNo } = card;
  const operatorFields = {
    updateUserName: call.caller.name,
    createUserName: call.caller.name,
    updateTime: now(),
    createTime: now(),
  };
  // detailFields comes last, so an allocation's own createTime replaces the common one.
  const detail = { ...operatorFields, cardType, cardNo, userName, mobile, ...detailFields };
  // The accounts keep this order in both directions. A recall passes a negative amount instead:
  // 2500 goes out to the card as 2500 and comes back as -2500.
  const [fromAccountId, toAccountId] = [organisation.userAccountId, card.userAccountId];
  transferMoney(call, { fromAccountId, toAccountId, money, kinds, detail, lowBalanceMessage: '机构账户余额不足' });
}

/**
 * Pays money out to one or more cards. The checks run for all rows before the first transfer, so
 * one row that fails them stops the whole batch with nothing paid.
 */
function allocate(call: Call, allocations: { userAccountId?: unknown; distributionMoney?: unknown }[]) {
  const cardAllocations = allocations.map((allocation) => ({
    ...findCardWithOrganisation(call, allocation.userAccountId),
    money: Number(allocation.distributionMoney),
  }));
  // The negated comparison refuses NaN too, which is what Number makes of a missing amount. A
  // plain money <= 0 would let it through.
  if (cardAllocations.some(({ money }) => !(money > 0))) refuse('拨油金额必须大于0');
  if (cardAllocations.some(({ card }) => card.state !== 1)) refuse('油卡已禁用');
  const total = cardAllocations.reduce((sum, { money }) => sum + money, 0);
  // Compares the sum, not the single rows: with a balance of 1000, rows of 600 and 500 each fit,
  // but their total of 1100 is refused.
  if (total > call.data.ledger.getBalance(cardAllocations[0].organisation.userAccountId)) refuse('机构账户余额不足');
  for (const { card, money } of cardAllocations) {
    const id = call.data.nextId();
    // Goes into both the balance change and the allocation record, so the two share one order
    // number.
    const detail = {
      distributionOrderNo: createOrderNo('JB'),
      distributionMoney: formatMoney(money),
      distributionTime: now(),
      createTime: now(),
    };
    transfer(call, card.userAccountId, money, organisationTransferKinds.allocation, {
      ...detail,
      state: { code: 1, name: '已拨油' },
    });
    // Keeps money as a number beside its formatted text, because a recall has to negate it.
    // unshift keeps the newest record first.
    const record = { ...detail, id, cardId: card.userAccountId, money, state: 1, updateUserName: call.caller.name };
    call.data.oil.organisationData.allocations.unshift(record);
  }
}

/**
 * Turns a stored record into a reply and, through the card lookup, refuses callers who can't
 * manage the card's organisation. updateTime is set before the spread, so it shows the creation
 * time until a recall has stored its own.
 */
function toAllocationReply(call: Call, { id, cardId, money, state, ...record }: Row): Row {
  const { card } = findCardWithOrganisation(call, cardId);
  const { authorizeName, authorizeMobile } = toCardReply(call, card);
  return {
    updateTime: record.createTime,
    ...record,
    userDistributionRecordId: id,
    cardNo: card.cardNo,
    cardType: card.cardType,
    userName: authorizeName,
    mobile: authorizeMobile,
    authorizeUserName: authorizeName,
    authorizeUserMobile: authorizeMobile,
    distributionMoney: formatMoney(Number(money)),
    state: { code: state, name: state === 1 ? '已拨油' : '已收回' },
  };
}
/**
 * Searches by record id alone. The rights check follows in the handlers that use it, through
 * transfer or toAllocationReply.
 */
const findAllocation = ({ data, params }: Call) =>
  data.oil.organisationData.allocations.find(({ id }) => id === params.userDistributionRecordId) ??
  refuse('没有这条拨油记录');
const getChangeReply = ({ caller, data, params }: Call) =>
  caller && toBalanceChangeReply(data.ledger.findChange(params.userAccountChangeId));

const rebateHandlers = handlersFor('rebate', {
  getNextCardNo: ({ data }) => {
    // Counts the cards with this prefix in every organisation, disabled ones included: after three
    // of them the next number is 9030 0061 0004.
    const cardCount = data.oil.petroChinaAccounts.filter(({ cardNo }) => String(cardNo).startsWith('9030 0061')).length;
    return `9030 0061 ${String(cardCount + 1).padStart(4, '0')}`;
  },
  editOrganizationUserAccount(call) {
    const { data, params } = call;
    const { enterpriseId, entName, organizationId, organizationName, maxCardNumber } = findManagedOrganisation(
      call,
      call.params.organizationId,
    );
    if (!params.userId) refuse('请选择使用人');
    if (data.oil.petroChinaAccounts.some(({ cardNo }) => cardNo === params.cardNo)) refuse('卡号已存在');
    // An organisation without maxCardNumber has no limit. With a limit of 3, the third card is
    // accepted and the fourth refused; disabled cards count too.
    if (maxCardNumber && cardsOf(call, organizationId).length >= Number(maxCardNumber)) refuse('已达到最大子卡数量');
    data.oil.petroChinaAccounts.push({
      userId: params.userId,
      userAccountId: `ZJ${data.nextId()}`,
      enterpriseId,
      entName,
      organizationId,
      organizationName,
      cardType: { code: 2, name: '司机油卡' },
      cardNo: params.cardNo,
      state: 1,
    });
  },
  orgDistributionCard(call) {
    const { userAccountId, userId } = call.params;
    // The left side is evaluated first, so the card and the caller's rights are checked before a
    // missing userId is refused.
    findCardWithOrganisation(call, userAccountId).card.userId = userId ?? refuse('请选择使用人');
  },
  orgUpdateState(call) {
    const { userAccountId, state } = call.body as { userAccountId: string; state: { code: number } };
    findCardWithOrganisation(call, userAccountId).card.state = state.code;
  },
  orgBlanceBack(call) {
    const { card } = findCardWithOrganisation(call, call.params.userAccountId);
    // A balance of 0 is falsy and is refused here, so no empty transfer is made.
    const balance = call.data.ledger.getBalance(card.userAccountId) || refuse('油卡没有可收回的余额');
    transfer(call, card.userAccountId, -balance, organisationTransferKinds.balanceRecall, {
      amount: formatMoney(balance),
    });
  },
  orgDistributionByAccountId: (call) => allocate(call, [call.params]),
  orgDistributionBatch: (call) => allocate(call, (call.body as { detailRequests: Row[] }).detailRequests),
  orgDistributionBack(call) {
    const { backReason } = call.params;
    const allocation = findAllocation(call);
    // Keeps the same allocation from being taken back twice.
    if (allocation.state !== 1) refuse('该笔拨油已收回');
    if (!backReason) refuse('请输入收回理由');
    const recallDetails = { backReason, backTime: now(), updateUserName: call.caller.name };
    const { distributionOrderNo, distributionTime } = allocation;
    // Must come before the record is changed: if the transfer is refused, for instance by the
    // rights check, the record still stands as allocated.
    transfer(call, allocation.cardId, -allocation.money, organisationTransferKinds.recall, {
      ...recallDetails,
      distributionOrderNo,
      distributionTime,
      distributionMoney: formatMoney(allocation.money),
      state: { code: 2, name: '已收回' },
    });
    Object.assign(allocation, recallDetails, { state: 2, updateTime: now() });
  },
  orgDistributionDetail: (call) => toAllocationReply(call, findAllocation(call)),
  orgQueryUserAccountChangeDetail: getBalanceChangeDetails,
  queryOrganizationUserAccountChangeDetail: getChangeReply,
  orgVerificationDetail: ({ data, params }) =>
    data.oil.petroChinaPurchases.find((purchase) => purchase.verificationRecordId === params.verificationRecordId) ??
    refuse('没有这条核销记录'),
});

const fuelHandlers = handlersFor('fuel', {
  [routeOf(lists.organisation.pageUserAccount)]: (call) => {
    const { organizationId } = findManagedOrganisation(call, call.params.organizationId);
    const filter = { ...call.params, appUserKeyWord: call.params.authorizeUserOrCardNo };
    return filterAndPaginateCards(
      filter,
      cardsOf(call, organizationId).map((oilAccount) => toCardReply(call, oilAccount)),
    ).pageInfo;
  },
  pageDistributionUserAccount: (call) => {
    const { organizationId } = findManagedOrganisation(call, call.params.organizationId);
    // Leaves out disabled cards, which allocate would refuse.
    const cards = cardsOf(call, organizationId).filter(({ state }) => state === 1);
    const rows = cards.map((card) => toCardReply(call, card));
    // Searches the whole serialised row, so a match in any field counts. A missing search text
    // becomes an empty string, which matches every row.
    const matches = rows.filter((row) => JSON.stringify(row).includes(call.params.authorizeUserOrCardNo ?? ''));
    return paginate(matches, call.params);
  },
  checkDistribution(call) {
    const { organisation } = findCardWithOrganisation(call, call.params.userAccountId);
    const isEnabled = organisation.state === 1;
    return { checkResult: isEnabled, message: isEnabled ? '' : '机构已被禁用，暂时不能拨油' };
  },
  [routeOf(lists.organisation.distributionManage)]: (call) => {
    const { params } = call;
    const organisation = findManagedOrganisation(call, params.organizationId);
    const cardIds = cardsOf(call, organisation.organizationId).map(({ userAccountId }) => userAccountId);
    // Stored records are narrowed to this organisation's cards first, because toAllocationReply
    // would refuse the whole request over a record the caller can't manage. The text search has to
    // wait for the replies, since the card number and holder are only added there.
    const rows = call.data.oil.organisationData.allocations
      .filter(
        (allocation) =>
          cardIds.includes(allocation.cardId) &&
          isInPeriod(params, allocation.createTime) &&
          matchesCodes(params.state, allocation.state),
      )
      .map((allocation) => toAllocationReply(call, allocation))
      .filter((row) => JSON.stringify(row).includes(params.authorizeUserOrCardNo ?? ''));
    // The totals cover all matching rows, not just the returned page. A recalled allocation counts
    // in both: with 2500 standing and 500 recalled, distributionMoneyTotal comes to 3000 and
    // backMoneyTotal to 500.
    const recalledRows = rows.filter(({ state }) => codeOf(state) === 2);
    return {
      accountBalance: formatMoney(call.data.ledger.getBalance(organisation.userAccountId)),
      pageInfo: paginate(rows, params),
      distributionMoneyTotal: sumAbsoluteValues(rows, 'distributionMoney'),
      backMoneyTotal: sumAbsoluteValues(recalledRows, 'distributionMoney'),
    };
  },
  [routeOf(lists.organisation.queryUserAccountChange)]: (call) => {
    const { params } = call;
    const { card } = findCardWithOrganisation(call, params.userAccountId);
    return paginate(getBalanceChangeReplies(call, card.userAccountId), params);
  },
  [routeOf(lists.organisation.pageVerification)]: (call) => {
    const { params } = call;
    const { organizationId } = findManagedOrganisation(call, call.params.organizationId);
    const rows = call.data.oil.petroChinaPurchases.filter(
      (purchase) =>
        purchase.organizationId === organizationId &&
        isInPeriod(params, purchase.createTime) &&
        JSON.stringify(purchase).includes(params.authorizeUserOrCardNo ?? ''),
    );
    // Sum and count also come from all matching purchases, before paging.
    return {
      pageInfo: paginate(rows, params),
      verificationMoney: sumAbsoluteValues(rows, 'amount'),
      verificationNum: rows.length,
    };
  },
});

/** The cards of an organisation, as its administrator manages them. */
export const organisationCardHandlers: Handlers = { ...rebateHandlers, ...fuelHandlers };
