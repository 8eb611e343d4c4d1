/*
 * Lets a company send money from its fuel card account to another company's account and look up
 * what it has sent. One factory builds the handlers twice, once per card type, and the type
 * decides the id format, the ledger key and the kinds of ledger entries. There is no separate list
 * of transfers: each one is handed over with its details when the money is moved, and the lists
 * read these details back from the ledger's changes.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { now, type Row } from './data';
import { getAllCompaniesOilData } from './entOil';
import { type Call, type Handler, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { formatMoney, isInPeriod, sumAbsoluteValues, transferMoney } from './oilHelpers';
import { petroChinaTransferKinds, shellTransferKinds } from './transferKinds';

function createTransferHandlers(accountType: 'petroChina' | 'shell') {
  // The order matters: getSentTransfers takes the first kind as the one that marks the sender's
  // entry.
  const kinds = { petroChina: petroChinaTransferKinds, shell: shellTransferKinds }[accountType].transfer;
  // Company 2001 becomes EA2001 for PetroChina and stays 2001 for Shell. The receiver list hands
  // out these ids and addTransfer compares with them, so both must use this function.
  const enterpriseAccountIdOf = (enterpriseId: string) =>
    accountType === 'petroChina' ? `EA${enterpriseId}` : enterpriseId;
  // Must have the same form as the entries of activeAccountIds, such as shell:2003, because it is
  // the key for that set as well as for the ledger.
  const ledgerAccountIdOf = ({ enterpriseId }: { enterpriseId: string }) => `${accountType}:${enterpriseId}`;

  const listReceivers: Handler = (call) => {
    const { data, enterprise, params } = call;
    return data.enterprises
      .filter((other) => {
        const canReceive =
          other.enterpriseId !== enterprise.enterpriseId &&
          getAllCompaniesOilData(call).activeAccountIds.has(ledgerAccountIdOf(other));
        // Without a name to search for, the empty string matches every company that can receive.
        return canReceive && other.entName.includes(params.entName ?? '');
      })
      .map((other) => ({
        [accountType === 'petroChina' ? 'enterpriseAccountId' : 'enterpriseId']: enterpriseAccountIdOf(
          other.enterpriseId,
        ),
        entName: other.entName,
        balanceMoney: data.ledger.getBalance(ledgerAccountIdOf(other)),
      }));
  };

  const addTransfer: Handler = (call) => {
    const { data, caller, enterprise, params } = call;
    const { activeAccountIds } = getAllCompaniesOilData(call);
    const money = Number(params.transferMoney);
    // Either parameter may carry the receiver's id. The second one counts if the first is absent.
    const receiverId = params.inEntAccountId ?? params.inEnterpriseId;
    const receiver =
      data.enterprises.find(({ enterpriseId }) => enterpriseAccountIdOf(enterpriseId) === receiverId) ??
      refuse('收款企业不存在');
    const [fromAccountId, toAccountId] = [ledgerAccountIdOf(enterprise), ledgerAccountIdOf(receiver)];
    if (!activeAccountIds.has(fromAccountId)) refuse('企业油卡账户未开通');
    if (!activeAccountIds.has(toAccountId)) refuse('对方企业油卡账户未开通');
    if (fromAccountId === toAccountId) refuse('不能拨给本企业');
    // Written this way round, the check also refuses the NaN that a missing or malformed amount
    // turns into.
    if (!(money > 0)) refuse('拨油金额必须大于0');
    // This becomes the row that the list and detail requests return, so it keeps the company names
    // as they were at the time of the transfer. Look transfers up by transferId, as orderNo is
    // exact only to the second.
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
    transferMoney(call, { fromAccountId, toAccountId, money, kinds, detail });
  };

  // Entries of other kinds in the same account, which don't describe a sent transfer, are left
  // out.
  const getSentTransfers = ({ data, enterprise }: Call): Row[] =>
    data.ledger
      .getChanges(ledgerAccountIdOf(enterprise))
      .filter(({ kind }) => kind.code === kinds[0].code)
      .map(({ detail }) => detail);
  const listTransfers: Handler = (call) => {
    const rows = getSentTransfers(call).filter(
      (transfer) =>
        isInPeriod(call.params, transfer.updateTime) && String(transfer.inEntName).includes(call.params.entName ?? ''),
    );
    const distributionMoneyTotal = sumAbsoluteValues(rows, 'transferMoney');
    return { pageInfo: paginate(rows, call.params), distributionNum: rows.length, distributionMoneyTotal };
  };
  // Searches the company's own sent transfers, so the id of a transfer between other companies is
  // refused as unknown.
  const findTransfer: Handler = (call) =>
    getSentTransfers(call).find(({ transferId }) => transferId === call.params.transferId) ?? refuse('没有这条记录');
  // listTransfers stays apart from methods because its route comes from a different list
  // definition for each card type.
  return {
    listTransfers,
    methods: { queryEntAccountOther: listReceivers, entTransferAdd: addTransfer, transferDetail: findTransfer },
  };
}

const petroChinaTransferHandlers = createTransferHandlers('petroChina');
const shellTransferHandlers = createTransferHandlers('shell');

/** Money transfers between the accounts of different companies, for both types of cards. */
export const entTransferHandlers: Handlers = {
  ...handlersFor('fuel', {
    ...petroChinaTransferHandlers.methods,
    [routeOf(lists.fuel.pageTransfer)]: petroChinaTransferHandlers.listTransfers,
  }),
  ...handlersFor('energy', {
    ...shellTransferHandlers.methods,
    [routeOf(lists.shell.pageTransfer)]: shellTransferHandlers.listTransfers,
  }),
};
