import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { type Answer, type Answers, answers, type Call, page, refuse, routeOf } from './answers';
import { cents, now } from './data';
import { bookOf, recordsOf } from './entOil';
import { signed, sumOf } from './oilBooks';

type Account = 'petro' | 'shell';
/** Under which name the book keeps the balance of an enterprise's account. */
export const balanceKey = (account: Account, enterpriseId: string) =>
  account === 'shell' ? `shell:${enterpriseId}` : enterpriseId;

/** Both sides see in their account's changes that money came or went. */
function note(call: Call, enterpriseId: string, money: number, balance: number, transfer: { account: Account }) {
  const isIn = money > 0;
  const isShell = transfer.account === 'shell';
  const [into, out] = isShell ? [8, 7] : [20, 19];
  const { accountChanges } = isShell ? call.data.oil.shell : bookOf(call);
  accountChanges.unshift({
    enterpriseAccountChangeId: call.data.nextId(),
    enterpriseId,
    businessType: { code: isIn ? into : out, name: isIn ? '企业转入' : '企业转出' },
    money: signed(money),
    createTime: now(),
    afterBalanceMoney: signed(balance),
    businessDetailVO: transfer,
  });
}

function transferOf(account: Account) {
  const idOf = (enterpriseId: string) => (account === 'petro' ? `EA${enterpriseId}` : enterpriseId);

  const receivers: Answer = (call) => {
    const { data, enterprise, params } = call;
    const { balances } = bookOf(call);
    return data.enterprises
      .filter(({ enterpriseId, entName }) => {
        const isOther = enterpriseId !== enterprise.enterpriseId && balances.has(balanceKey(account, enterpriseId));
        return isOther && entName.includes(params.entName ?? '');
      })
      .map(({ enterpriseId, entName }) => ({
        [account === 'petro' ? 'enterpriseAccountId' : 'enterpriseId']: idOf(enterpriseId),
        entName,
        balanceMoney: balances.get(balanceKey(account, enterpriseId)),
      }));
  };

  const add: Answer = (call) => {
    const { data, me, enterprise, params } = call;
    const { balances, transfers } = bookOf(call);
    const money = Number(params.transferMoney);
    const wanted = params.inEntAccountId ?? params.inEnterpriseId;
    const receiver =
      data.enterprises.find(({ enterpriseId }) => idOf(enterpriseId) === wanted) ?? refuse('收款企业不存在');
    const [from, to] = [enterprise, receiver].map(({ enterpriseId }) => balanceKey(account, enterpriseId));
    const left = cents((balances.get(from) ?? refuse('企业油卡账户未开通')) - money);
    if (from === to) refuse('不能拨给本企业');
    if (!(money > 0)) refuse('拨油金额必须大于0');
    if (left < 0) refuse('企业账户余额不足');
    const reached = cents((balances.get(to) ?? refuse('对方企业油卡账户未开通')) + money);
    balances.set(from, left);
    balances.set(to, reached);

    const transfer = {
      transferId: data.nextId(),
      account,
      enterpriseId: enterprise.enterpriseId,
      transferMoney: signed(money),
      outEntName: enterprise.entName,
      inEntName: receiver.entName,
      orderNo: `QB${dayjs().format('YYYYMMDDHHmmss')}`,
      updateUserName: me.name,
      updateTime: now(),
      remark: params.remark ?? '',
    };
    transfers.unshift(transfer);
    note(call, enterprise.enterpriseId, -money, left, transfer);
    note(call, receiver.enterpriseId, money, reached, transfer);
  };

  const list: Answer = (call) => {
    const rows = recordsOf(call, bookOf(call).transfers, 'updateTime').filter(
      (one) => one.account === account && String(one.inEntName).includes(call.params.entName ?? ''),
    );
    const distributionMoneyTotal = sumOf(rows, 'transferMoney');
    return { pageInfo: page(rows, call.params), distributionNum: rows.length, distributionMoneyTotal };
  };
  const detail: Answer = (call) =>
    bookOf(call).transfers.find(({ transferId }) => transferId === call.params.transferId) ?? refuse('没有这条记录');
  return { list, methods: { queryEntAccountOther: receivers, entTransferAdd: add, transferDetail: detail } };
}

const petro = transferOf('petro');
const shell = transferOf('shell');

/** Money between enterprises, from the accounts of either card. */
export const entTransfers: Answers = {
  ...answers('fuel', { ...petro.methods, [routeOf(lists.fuel.pageTransfer)]: petro.list }),
  ...answers('energy', { ...shell.methods, [routeOf(lists.shell.pageTransfer)]: shell.list }),
};
