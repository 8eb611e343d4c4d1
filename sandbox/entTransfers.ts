import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { now, type Row } from './data';
import { enterpriseOilOf } from './entOil';
import { type Call, type Handler, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { formatMoney, isInPeriod, sumField, transferMoney } from './oilHelpers';
import { petroTransferKinds, shellTransferKinds } from './transferKinds';

function createTransferHandlers(accountType: 'petro' | 'shell') {
  const kinds = { petro: petroTransferKinds, shell: shellTransferKinds }[accountType].transfer;
  const accountIdOf = (enterpriseId: string) => (accountType === 'petro' ? `EA${enterpriseId}` : enterpriseId);
  const ledgerAccountOf = ({ enterpriseId }: { enterpriseId: string }) => `${accountType}:${enterpriseId}`;

  const listReceivers: Handler = (call) => {
    const { data, enterprise, params } = call;
    return data.enterprises
      .filter((other) => {
        const canReceive =
          other.enterpriseId !== enterprise.enterpriseId &&
          enterpriseOilOf(call).activeAccounts.has(ledgerAccountOf(other));
        return canReceive && other.entName.includes(params.entName ?? '');
      })
      .map((other) => ({
        [accountType === 'petro' ? 'enterpriseAccountId' : 'enterpriseId']: accountIdOf(other.enterpriseId),
        entName: other.entName,
        balanceMoney: data.ledger.getBalance(ledgerAccountOf(other)),
      }));
  };

  const addTransfer: Handler = (call) => {
    const { data, caller, enterprise, params } = call;
    const { activeAccounts } = enterpriseOilOf(call);
    const money = Number(params.transferMoney);
    const receiverId = params.inEntAccountId ?? params.inEnterpriseId;
    const receiver =
      data.enterprises.find(({ enterpriseId }) => accountIdOf(enterpriseId) === receiverId) ?? refuse('收款企业不存在');
    const [from, to] = [ledgerAccountOf(enterprise), ledgerAccountOf(receiver)];
    if (!activeAccounts.has(from)) refuse('企业油卡账户未开通');
    if (!activeAccounts.has(to)) refuse('对方企业油卡账户未开通');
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

  const getSentTransfers = ({ data, enterprise }: Call): Row[] =>
    data.ledger
      .getChanges(ledgerAccountOf(enterprise))
      .filter(({ kind }) => kind.code === kinds[0].code)
      .map(({ detail }) => detail);
  const listTransfers: Handler = (call) => {
    const rows = getSentTransfers(call).filter(
      (transfer) =>
        isInPeriod(call.params, transfer.updateTime) && String(transfer.inEntName).includes(call.params.entName ?? ''),
    );
    const distributionMoneyTotal = sumField(rows, 'transferMoney');
    return { pageInfo: paginate(rows, call.params), distributionNum: rows.length, distributionMoneyTotal };
  };
  const findTransfer: Handler = (call) =>
    getSentTransfers(call).find(({ transferId }) => transferId === call.params.transferId) ?? refuse('没有这条记录');
  return {
    listTransfers,
    methods: { queryEntAccountOther: listReceivers, entTransferAdd: addTransfer, transferDetail: findTransfer },
  };
}

const petroTransfers = createTransferHandlers('petro');
const shellTransfers = createTransferHandlers('shell');

/** Money transfers between the accounts of different companies, for both types of cards. */
export const entTransfers: Handlers = {
  ...handlersFor('fuel', {
    ...petroTransfers.methods,
    [routeOf(lists.fuel.pageTransfer)]: petroTransfers.listTransfers,
  }),
  ...handlersFor('energy', {
    ...shellTransfers.methods,
    [routeOf(lists.shell.pageTransfer)]: shellTransfers.listTransfers,
  }),
};
