/*
 * Lists and creates the organisations of a company, changes their administrator or state, and
 * moves money between the company's account and theirs. An organisation is itself an oil account,
 * kept in the same list as the cards, and its balance sits in the ledger under its account id.
 * Handlers that act on an existing organisation get it from findManagedOrganisation, which also
 * checks the caller's rights. For payments the amount is checked first, then transfer builds the
 * detail and hands it to transferMoney.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { now, type Row } from './data';
import { petroChinaAccountIdOf } from './entOil';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import {
  codeOf,
  formatMoney,
  getBalanceChangeReplies,
  searchMembers,
  sumAbsoluteValues,
  transferMoney,
} from './oilHelpers';
import { type PetroChinaAccount } from './oilSamples';
import { petroChinaTransferKinds, type TransferKinds } from './transferKinds';

/**
 * Card type 3 marks the account of an organisation; the cards below it have type 2.
 */
export const isOrganisation = ({ cardType }: PetroChinaAccount) => codeOf(cardType) === 3;
/**
 * The prefix is followed by 17 digits of local date and time, down to the millisecond.
 */
export const createOrderNo = (kind: string) => `${kind}${dayjs().format('YYYYMMDDHHmmssSSS')}`;

/** Returns an organisation. Only its administrator and the staff of its company can see it. */
export function findManagedOrganisation({ data, caller, enterpriseId }: Call, id: unknown) {
  // Accepts either id, because balanceBack names the organisation by its account id and other
  // requests by organizationId.
  const organisation = data.oil.petroChinaAccounts.find(
    (account) => isOrganisation(account) && (account.organizationId === id || account.userAccountId === id),
  );
  if (!organisation) refuse('没有这个机构');
  const isStaff = data.members.some(
    (member) =>
      member.userId === caller.userId && member.enterpriseId === organisation.enterpriseId && member.type === 'qyyg',
  );
  // The administrator passes whichever company the call is for. Staff need both a qyyg membership
  // in the organisation's company and a call made for that same company, so someone who works for
  // two companies can't manage one while acting for the other.
  if (organisation.userId !== caller.userId && !(isStaff && enterpriseId === organisation.enterpriseId))
    refuse('您无权管理该机构');
  return organisation;
}

function toOrganisationReply({ data }: Call, account: PetroChinaAccount): Row {
  // An organisation created without an administrator has an empty userId. The name and mobile then
  // fall back to empty strings.
  const administrator = data.people.find(({ userId }) => userId === account.userId);
  return {
    organizationId: account.organizationId,
    organizationName: account.organizationName,
    userAccountId: account.userAccountId,
    organizationState: { code: account.state, name: account.state === 1 ? '启用' : '禁用' },
    authorizeUserId: account.userId,
    authorizeUserName: administrator?.name ?? '',
    authorizeUserMobile: administrator?.wholeMobile ?? '',
    balanceMoney: formatMoney(data.ledger.getBalance(account.userAccountId)),
  };
}

/** Moves money between the company's account and an organisation's. */
function transfer(call: Call, organisation: PetroChinaAccount, money: number, kinds: TransferKinds, detailFields: Row) {
  const { enterprise, caller } = call;
  // Here detailFields comes first, so the common fields win over it, unlike in the transfer for
  // cards.
  const detail = {
    ...detailFields,
    distributionOrderNo: createOrderNo('JC'),
    organizationName: organisation.organizationName,
    entName: enterprise.entName,
    cardType: organisation.cardType,
    createUserName: caller.name,
    createTime: now(),
    updateUserName: caller.name,
    updateTime: now(),
  };
  // The company is the source in both directions; taking back 200 is a transfer of -200.
  transferMoney(call, {
    fromAccountId: petroChinaAccountIdOf(call),
    toAccountId: organisation.userAccountId,
    money,
    kinds,
    detail,
  });
}

const requirePositiveAmount = (text?: string) => {
  // A missing text gives NaN and an empty one gives 0. Neither is above 0, so both are refused, as
  // negative amounts are.
  const money = Number(text);
  return money > 0 ? money : refuse('金额必须大于0');
};

const fuelHandlers = handlersFor('fuel', {
  [routeOf(lists.organisation.pageOrganization)]: (call) => {
    const { data, enterprise, params } = call;
    const rows = data.oil.petroChinaAccounts.filter((account) => {
      const matchesName = String(account.organizationName).includes(params.organizationName ?? '');
      return isOrganisation(account) && account.enterpriseId === enterprise.enterpriseId && matchesName;
    });
    return paginate(
      rows.map((row) => toOrganisationReply(call, row)),
      params,
    );
  },
  queryNotRealUserList: (call) => {
    // The page comes back from paginate as list, but this reply carries it as result, next to the
    // remaining paging fields.
    const { list: result, ...rest } = paginate((searchMembers(call) as { result: Row[] }).result, call.params);
    return { result, ...rest };
  },
  editOrganization(call) {
    const { data, enterprise, params } = call;
    // With an id, only the administrator changes, and a name or card limit sent along is ignored.
    // Without one, a new organisation is created below.
    if (params.organizationId) {
      findManagedOrganisation(call, params.organizationId).userId = params.authorizeUserId ?? refuse('请选择管理员');
      return;
    }
    const name = params.organizationName ?? refuse('请输入机构名称');
    // Compares with the organisations of all companies, so two companies can't use the same name.
    if (data.oil.petroChinaAccounts.some((account) => isOrganisation(account) && account.organizationName === name))
      refuse('机构名称已存在');
    const id = data.nextId();
    data.oil.petroChinaAccounts.unshift({
      userId: params.authorizeUserId ?? '',
      userAccountId: `ZS${id}`,
      enterpriseId: enterprise.enterpriseId,
      entName: enterprise.entName,
      cardType: { code: 3, name: '机构油卡' },
      organizationId: id,
      organizationName: name,
      maxCardNumber: params.maxCardNumber,
      state: 1,
    });
  },
  organizationUpdateState(call) {
    findManagedOrganisation(call, call.params.organizationId).state = (
      call.body as { state: { code: number } }
    ).state.code;
  },
  editRechargeRecord(call) {
    const money = requirePositiveAmount(call.params.rechargeMoney);
    transfer(
      call,
      findManagedOrganisation(call, call.params.organizationId),
      money,
      petroChinaTransferKinds.organisationTopUp,
      {
        distributionMoney: formatMoney(money),
        remark: call.params.remark,
      },
    );
  },
  balanceBack(call) {
    const money = requirePositiveAmount(call.params.money);
    transfer(
      call,
      findManagedOrganisation(call, call.params.userAccountId),
      -money,
      petroChinaTransferKinds.organisationBalanceRecall,
      {
        amount: formatMoney(money),
      },
    );
  },
  [routeOf(lists.organisation.pageOrganizationAccountChange)]: (call) => {
    const { params } = call;
    const { userAccountId } = findManagedOrganisation(call, params.organizationId);
    const rows = getBalanceChangeReplies(call, userAccountId);
    // Adds up all changes of the account with one business type, not just those on the returned
    // page.
    const sumByCode = (code: number) =>
      sumAbsoluteValues(
        rows.filter((row) => codeOf(row.userBusinessType) === code),
        'money',
      );
    // Reversing comes before paging, so the first page starts from the other end of the whole
    // history.
    return {
      pageInfo: paginate(params.orderByType === '1' ? rows.toReversed() : rows, params),
      distributionTotal: sumByCode(11),
      distributionBackTotal: sumByCode(12),
      rechargeTotal: sumByCode(10),
    };
  },
});

/** The organisations that get money from a company's PetroChina account, and how the company manages them. */
export const organisationHandlers: Handlers = fuelHandlers;
