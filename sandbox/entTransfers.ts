import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { now, type Row } from './data';
import { enterpriseOilOf } from './entOil';
import { type Call, type Handler, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { formatMoney, isInPeriod, sumField, transferMoney } from './oilHelpers';
import { petroTransferKinds, shellTransferKinds } from './transferKinds';

function transferOf(account: 'petro' | 'shell') {
  const kinds = { petro: petroTransferKinds, shell: shellTransferKinds }[account].transfer;
  const idOf = (enterpriseId: string) => (account === 'petro' ? `EA${enterpriseId}` : enterpriseId);
  const keyOf = ({ enterpriseId }: { enterpriseId: string }) => `${account}:${enterpriseId}`;

  const receivers: Handler = (call) => {
    const { data, enterprise, params } = call;
    return data.enterprises
      .filter((other) => {
        const isOther =
          other.enterpriseId !== enterprise.enterpriseId && enterpriseOilOf(call).openAccounts.has(keyOf(other));
        return isOther && other.entName.includes(params.entName ?? '');
      })
      .map((other) => ({
        [account === 'petro' ? 'enterpriseAccountId' : 'enterpriseId']: idOf(other.enterpriseId),
        entName: other.entName,
        balanceMoney: data.ledger.balance(keyOf(other)),
      }));
  };

  const add: Handler = (call) => {
    const { data, caller, enterprise, params } = call;
    const { openAccounts } = enterpriseOilOf(call);
    const money = Number(params.transferMoney);
    const wanted = params.inEntAccountId ?? params.inEnterpriseId;
    const receiver =
      data.enterprises.find(({ enterpriseId }) => idOf(enterpriseId) === wanted) ?? refuse('收款企业不存在');
    const [from, to] = [keyOf(enterprise), keyOf(receiver)];
    if (!openAccounts.has(from)) refuse('企业油卡账户未开通');
    if (!openAccounts.has(to)) refuse('对方企业油卡账户未开通');
    if (from === to) refuse('不能拨给本企业');
    if (!(money > 0)) refuse('拨油金额必须大于0');
    const detail = {
      transferId: data.nextId(),
      transferMoney: formatMoney(money),
      outEntName: enterprise.entName,
      inEntName: receiver.entName,
      orderNo: `QB${dayjs().format('YYYYMMDDHHmmss')}`,
      updateUserName: caller.name,
      updateTime: now(),
      remark: params.remark ?? '',
    };
    transferMoney(call, { from, to, money, kinds, detail });
  };

  const sent = ({ data, enterprise }: Call): Row[] =>
    data.ledger
      .changes(keyOf(enterprise))
      .filter(({ kind }) => kind.code === kinds[0].code)
      .map(({ detail }) => detail);
  const list: Handler = (call) => {
    const rows = sent(call).filter(
      (item) => isInPeriod(call.params, item.updateTime) && String(item.inEntName).includes(call.params.entName ?? ''),
    );
    const distributionMoneyTotal = sumField(rows, 'transferMoney');
    return { pageInfo: paginate(rows, call.params), distributionNum: rows.length, distributionMoneyTotal };
  };
  const detail: Handler = (call) =>
    sent(call).find(({ transferId }) => transferId === call.params.transferId) ?? refuse('没有这条记录');
  return { list, methods: { queryEntAccountOther: receivers, entTransferAdd: add, transferDetail: detail } };
}

const petro = transferOf('petro');
const shell = transferOf('shell');

/** Money transfers between the accounts of different companies, for both types of cards. */
export const entTransfers: Handlers = {
  ...handlersFor('fuel', { ...petro.methods, [routeOf(lists.fuel.pageTransfer)]: petro.list }),
  ...handlersFor('energy', { ...shell.methods, [routeOf(lists.shell.pageTransfer)]: shell.list }),
};
