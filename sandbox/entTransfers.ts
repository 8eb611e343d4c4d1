import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { type Call, type Handler, type Handlers, handlersFor, page, refuse, routeOf } from './answers';
import { now, type Row } from './data';
import { bookOf } from './entOil';
import { petroKinds, shellKinds } from './moneyKinds';
import { handOver, moneyText, sumOf, within } from './oilBooks';

function transferOf(account: 'petro' | 'shell') {
  const kinds = { petro: petroKinds, shell: shellKinds }[account].transfer;
  const idOf = (enterpriseId: string) => (account === 'petro' ? `EA${enterpriseId}` : enterpriseId);
  const keyOf = ({ enterpriseId }: { enterpriseId: string }) => `${account}:${enterpriseId}`;

  const receivers: Handler = (call) => {
    const { data, enterprise, params } = call;
    return data.enterprises
      .filter((one) => {
        const isOther = one.enterpriseId !== enterprise.enterpriseId && bookOf(call).opened.has(keyOf(one));
        return isOther && one.entName.includes(params.entName ?? '');
      })
      .map((one) => ({
        [account === 'petro' ? 'enterpriseAccountId' : 'enterpriseId']: idOf(one.enterpriseId),
        entName: one.entName,
        balanceMoney: data.ledger.balance(keyOf(one)),
      }));
  };

  const add: Handler = (call) => {
    const { data, me, enterprise, params } = call;
    const { opened } = bookOf(call);
    const money = Number(params.transferMoney);
    const wanted = params.inEntAccountId ?? params.inEnterpriseId;
    const receiver =
      data.enterprises.find(({ enterpriseId }) => idOf(enterpriseId) === wanted) ?? refuse('收款企业不存在');
    const [from, to] = [keyOf(enterprise), keyOf(receiver)];
    if (!opened.has(from)) refuse('企业油卡账户未开通');
    if (!opened.has(to)) refuse('对方企业油卡账户未开通');
    if (from === to) refuse('不能拨给本企业');
    if (!(money > 0)) refuse('拨油金额必须大于0');
    const detail = {
      transferId: data.nextId(),
      transferMoney: moneyText(money),
      outEntName: enterprise.entName,
      inEntName: receiver.entName,
      orderNo: `QB${dayjs().format('YYYYMMDDHHmmss')}`,
      updateUserName: me.name,
      updateTime: now(),
      remark: params.remark ?? '',
    };
    handOver(call, { from, to, money, kinds, detail });
  };

  const sent = ({ data, enterprise }: Call): Row[] =>
    data.ledger
      .changes(keyOf(enterprise))
      .filter(({ kind }) => kind.code === kinds[0].code)
      .map(({ detail }) => detail);
  const list: Handler = (call) => {
    const rows = sent(call).filter(
      (one) => within(call.params, one.updateTime) && String(one.inEntName).includes(call.params.entName ?? ''),
    );
    const distributionMoneyTotal = sumOf(rows, 'transferMoney');
    return { pageInfo: page(rows, call.params), distributionNum: rows.length, distributionMoneyTotal };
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
