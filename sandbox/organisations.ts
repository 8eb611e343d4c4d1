import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { type Call, type Handlers, handlersFor, page, refuse, routeOf } from './answers';
import { now, type Row } from './data';
import { accountOf } from './entOil';
import { type Kinds, petroKinds } from './moneyKinds';
import { changesOf, codeOf, handOver, membersOf, moneyText, sumOf } from './oilBooks';
import { type OilAccount } from './oilSamples';

export const isOrganisation = ({ cardType }: OilAccount) => codeOf(cardType) === 3;
export const orderNo = (kind: string) => `${kind}${dayjs().format('YYYYMMDDHHmmssSSS')}`;

/** Returns an organisation. Only its administrator and the managers of its company can see it. */
export function organisationOf({ data, me, enterpriseId }: Call, id: unknown) {
  const found = data.oil.accounts.find(
    (one) => isOrganisation(one) && (one.organizationId === id || one.userAccountId === id),
  );
  if (!found) refuse('没有这个机构');
  const isManager = data.members.some(
    (one) => one.userId === me.userId && one.enterpriseId === found.enterpriseId && one.type === 'qyyg',
  );
  if (found.userId !== me.userId && !(isManager && enterpriseId === found.enterpriseId)) refuse('您无权管理该机构');
  return found;
}

function reply({ data }: Call, account: OilAccount): Row {
  const administrator = data.people.find(({ userId }) => userId === account.userId);
  return {
    organizationId: account.organizationId,
    organizationName: account.organizationName,
    userAccountId: account.userAccountId,
    organizationState: { code: account.state, name: account.state === 1 ? '启用' : '禁用' },
    authorizeUserId: account.userId,
    authorizeUserName: administrator?.name ?? '',
    authorizeUserMobile: administrator?.wholeMobile ?? '',
    balanceMoney: moneyText(data.ledger.balance(account.userAccountId)),
  };
}

/** Moves money between the company's account and an organisation's. */
function move(call: Call, organisation: OilAccount, money: number, kinds: Kinds, about: Row) {
  const { enterprise, me } = call;
  const detail = {
    ...about,
    distributionOrderNo: orderNo('JC'),
    organizationName: organisation.organizationName,
    entName: enterprise.entName,
    cardType: organisation.cardType,
    createUserName: me.name,
    createTime: now(),
    updateUserName: me.name,
    updateTime: now(),
  };
  handOver(call, { from: accountOf(call), to: organisation.userAccountId, money, kinds, detail });
}

const amountOf = (text?: string) => {
  const money = Number(text);
  return money > 0 ? money : refuse('金额必须大于0');
};

const fuel = handlersFor('fuel', {
  [routeOf(lists.organisation.pageOrganization)]: (call) => {
    const { data, enterprise, params } = call;
    const rows = data.oil.accounts.filter((one) => {
      const isNamed = String(one.organizationName).includes(params.organizationName ?? '');
      return isOrganisation(one) && one.enterpriseId === enterprise.enterpriseId && isNamed;
    });
    return page(
      rows.map((one) => reply(call, one)),
      params,
    );
  },
  queryNotRealUserList: (call) => {
    const { list: result, ...rest } = page((membersOf(call) as { result: Row[] }).result, call.params);
    return { result, ...rest };
  },
  editOrganization(call) {
    const { data, enterprise, params } = call;
    if (params.organizationId) {
      organisationOf(call, params.organizationId).userId = params.authorizeUserId ?? refuse('请选择管理员');
      return;
    }
    const name = params.organizationName ?? refuse('请输入机构名称');
    if (data.oil.accounts.some((one) => isOrganisation(one) && one.organizationName === name)) refuse('机构名称已存在');
    const id = data.nextId();
    data.oil.accounts.unshift({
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
    organisationOf(call, call.params.organizationId).state = (call.body as { state: { code: number } }).state.code;
  },
  editRechargeRecord(call) {
    const money = amountOf(call.params.rechargeMoney);
    move(call, organisationOf(call, call.params.organizationId), money, petroKinds.organisation, {
      distributionMoney: moneyText(money),
      remark: call.params.remark,
    });
  },
  balanceBack(call) {
    const money = amountOf(call.params.money);
    move(call, organisationOf(call, call.params.userAccountId), -money, petroKinds.organisationBalance, {
      amount: moneyText(money),
    });
  },
  [routeOf(lists.organisation.pageOrganizationAccountChange)]: (call) => {
    const { params } = call;
    const { userAccountId } = organisationOf(call, params.organizationId);
    const rows = changesOf(call, userAccountId);
    const total = (code: number) =>
      sumOf(
        rows.filter((one) => codeOf(one.userBusinessType) === code),
        'money',
      );
    return {
      pageInfo: page(params.orderByType === '1' ? rows.toReversed() : rows, params),
      distributionTotal: total(11),
      distributionBackTotal: total(12),
      rechargeTotal: total(10),
    };
  },
});

/** The organisations that get money from a company's PetroChina account, and how the company manages them. */
export const organisations: Handlers = fuel;
